/*
 * Describes an upright battery as a vessel. One outline serves as the clip of the liquid, the
 * faint back and the frame, so a change to it moves all three.
 */
import type { VesselShape } from '@/overlay/meters/vessel/vesselShape';

const body = 'M62 48H138Q152 48 152 62V214Q152 228 138 228H62Q48 228 48 214V62Q48 48 62 48Z';

export const battery: VesselShape = {
  inside: body,
  area: { left: 48, right: 152, top: 50, bottom: 226 },
  Back: () => <path d={body} fill="#fff" fillOpacity={0.07} />,
  // The three bars lie 2 units above the levels of 75, 50 and 25 percent, which are 94, 138 and
  // 182.
  Front: () => (
    <>
      <rect x={82} y={30} width={36} height={16} rx={5} fill="#fff" fillOpacity={0.75} />
      <path d="M52 92H148M52 136H148M52 180H148" stroke="#0b0b10" strokeOpacity={0.45} strokeWidth={4} />
      <path d={body} fill="none" stroke="#fff" strokeOpacity={0.75} strokeWidth={6} />
      <path d="M60 70V200" stroke="#fff" strokeOpacity={0.4} strokeWidth={5} strokeLinecap="round" />
    </>
  ),
};
