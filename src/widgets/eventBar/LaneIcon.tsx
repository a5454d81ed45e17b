/*
 * Draws the icon of a lane as a single path in a box of 24 by 24 units. It is hidden from screen
 * readers, so the words beside it must say what it shows.
 */
import type { LaneId } from './rules';

/**
 * Typed by lane id, so a lane without a drawing doesn't compile.
 */
const drawings: Record<LaneId, string> = {
  follow: 'M10 11a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM3 20c0-4 3-6 7-6s7 2 7 6M19 7v6M16 10h6',
  gift: 'M4 11h16v9H4zM3 7h18v4H3zM12 7v13M12 7C9 7 7 6 7 4.500S9 2.5 10 3.5 12 7 12 7s1-2.5 2-3.5 3-.5 3 1S15 7 12 7z',
  top: 'M3 7l5 4 4-7 4 7 5-4-2 11H5zM5 21h14',
  share: 'M14 5l7 6-7 6v-4c-5 0-8 1-11 5 0-6 4-9 11-9z',
  like: 'M12 20C6 16 3 12.5 3 9a4.5 4.5 0 0 1 9-1.500A4.5 4.5 0 0 1 21 9c0 3.5-3 7-9 11z',
  subscribe: 'M12 3l2.7 5.7 6.3.8-4.6 4.3 1.2 6.2-5.6-3.100L6.4 20l1.2-6.200L3 9.500l6.3-.800z',
  join: 'M13 4h7v16h-7M3 12h11M10 8l4 4-4 4',
};

/** What kind of event a lane shows, in its colour. */
export const LaneIcon = ({ lane }: { lane: LaneId }) => (
  <svg className="eb-icon" viewBox="0 0 24 24" aria-hidden="true" data-glow-part="art">
    <path d={drawings[lane]} />
  </svg>
);
