/*
 * A glass jar under a closed metal lid.
 */
import { GlassBody, GlassEdge } from '../GlassBody';
import { metalOf, type VesselShape } from '../vesselShape';

const body = 'M30 92Q30 64 58 64H142Q170 64 170 92V202Q170 228 144 228H56Q30 228 30 202Z';

/**
 * The width of 140 leaves 8 over, so rows start at 30 + 11 + 4 = 45 and hold six coins and five in
 * turn.
 */
export const jar: VesselShape = {
  inside: body,
  area: { left: 30, right: 170, top: 66, bottom: 226 },
  Back: part => <GlassBody {...part} d={body} />,
  // The metal gradient is partly see-through, so the lid needs the dark rectangle beneath it.
  Front: ({ id }) => (
    <>
      <GlassEdge d={body} shine="M45 98V188M45 202v4" />
      <rect x={38} y={30} width={124} height={34} rx={9} fill="#2a2431" />
      <rect x={38} y={30} width={124} height={34} rx={9} fill={metalOf(id)} />
      <path d="M46 41H154M46 48.5H154M46 56H154" stroke="#000" strokeOpacity={0.2} strokeWidth={2.4} />
      <path d="M50 34.5H112" stroke="#fff" strokeOpacity={0.55} strokeWidth={3} strokeLinecap="round" />
    </>
  ),
};
