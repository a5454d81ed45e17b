/*
 * Describes the note as a vessel, with one path for the clip, the back and the frame. The fill
 * goes by height and not by surface: at 50 percent the liquid stands at 130, halfway between 40
 * and 220.
 */
import type { VesselShape } from '@/overlay/meters/vessel/vesselShape';

/** TikTok's musical note. */
const note =
  'M103.9 40.1c9.8-0.1 19.6-0.1 29.3-0.1 0.6 11.5 4.7 23.2 13.1 31.3 8.4 8.3 20.2 12.2 31.8 13.4v30.2c-10.8-0.4-21.7-2.6-31.5-7.3-4.3-2-8.2-4.4-12.2-7-0.1 21.9 0.1 43.8-0.1 65.6-0.6 10.5-4.1 20.9-10.1 29.6-9.8 14.4-26.9 23.8-44.3 24.1-10.7 0.6-21.4-2.3-30.6-7.7-15.2-8.9-25.8-25.3-27.4-42.8-0.1-3.8-0.2-7.5-0.1-11.2 1.3-14.2 8.4-27.9 19.4-37.2 12.4-10.8 29.9-16 46.1-12.9 0.1 11.1-0.3 22.2-0.3 33.3-7.4-2.4-16.1-1.7-22.6 2.8-4.7 3.1-8.3 7.8-10.2 13.1-1.6 3.8-1.1 8-1.1 12.1 1.8 12.3 13.7 22.6 26.2 21.5 8.4-0.1 16.4-5 20.8-12.1 1.4-2.5 3-5 3.1-8 0.8-13.4 0.4-26.8 0.5-40.2 0.1-30.2-0.1-60.4 0.1-90.5z';

export const bottle: VesselShape = {
  inside: note,
  area: { left: 22, right: 178, top: 40, bottom: 220 },
  // The dark note comes last and covers the middle of the two coloured ones, so that only their
  // shifted edges show. The shift is on the path and the class on the group around it, as a CSS
  // transform on the path itself would replace the shift.
  Back: () => (
    <>
      <g className="x-glitch">
        <path d={note} fill="#25f4ee" transform="translate(-5 -4)" />
      </g>
      <g className="x-glitch">
        <path d={note} fill="#fe2c55" transform="translate(5 4)" />
      </g>
      <path d={note} fill="#0b0b10" />
    </>
  ),
  Front: () => (
    <g fill="none" stroke="#fff" strokeLinecap="round" strokeLinejoin="round">
      <path d={note} strokeOpacity={0.92} strokeWidth={3} />
      <path d="M36 150C31 166 35 184 46 196M112 52V84" strokeOpacity={0.6} strokeWidth={5} />
    </g>
  ),
};
