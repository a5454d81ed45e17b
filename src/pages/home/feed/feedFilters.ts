/*
 * Decides which events a feed filter lets through and which can be shown again. The card runs the
 * same matches functions for its rows and for the count on each filter.
 */
import type { FeedItem } from '@/core/model/events/events';

export interface FeedFilter {
  id: string;
  label: string;
  matches: (item: FeedItem) => boolean;
}

const ofType =
  (type: FeedItem['event']['type']) =>
  ({ event }: FeedItem): boolean =>
    event.type === type;

/** An item that came without the record set nothing off. */
const firedNames = ({ fired }: { fired?: Partial<FeedItem['fired']> }) => ({
  automations: fired?.automations ?? [],
  vips: fired?.vips ?? [],
});

export function firedSomething(item: FeedItem): boolean {
  const { automations, vips } = firedNames(item);
  return automations.length + vips.length > 0;
}

/**
 * In the order of the buttons. The feed card starts on the id all, so that entry has to remain.
 */
export const feedFilters: readonly FeedFilter[] = [
  { id: 'all', label: 'הכל', matches: () => true },
  { id: 'fired', label: 'הפעילו משהו', matches: firedSomething },
  { id: 'gift', label: 'מתנות', matches: ofType('gift') },
  { id: 'follow', label: 'עוקבים', matches: ofType('follow') },
  { id: 'share', label: 'שיתופים', matches: ofType('share') },
  { id: 'subscribe', label: 'מנויים', matches: ofType('subscribe') },
  { id: 'chat', label: 'צ׳אט', matches: ofType('chat') },
  { id: 'join', label: 'כניסות¦joins', matches: ofType('join') },
];

/** Whether the stream showed something for the item that can be shown again. */
export function isReplayable(item: FeedItem): boolean {
  // Chat and joins qualify through an entrance alone: a chat message that set off just automations
  // gets no replay, and a like gets none even with an entrance.
  switch (item.event.type) {
    case 'gift':
    case 'follow':
    case 'share':
    case 'subscribe':
      return true;
    case 'chat':
    case 'join':
      return firedNames(item).vips.length > 0;
    default:
      return false;
  }
}
