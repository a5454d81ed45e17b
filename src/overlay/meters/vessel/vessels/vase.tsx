/*
 * A round-bellied glass vase with a metal lip around its mouth.
 */
import { GlassBody, GlassEdge } from '../GlassBody';
import { metalOf, type VesselShape } from '../vesselShape';

const body =
  'M72 52C74 58 79 62 79 68C79 90 28 104 28 150C28 192 60 210 80 228H120C140 210 172 192 172 150C172 104 121 90 121 68C121 62 126 58 128 52Z';

/**
 * The neck is narrowest at y 68 and the area starts at 70, so coins fill the belly and none lies
 * in the mouth above.
 */
export const vase: VesselShape = {
  inside: body,
  area: { left: 28, right: 172, top: 70, bottom: 226 },
  Back: part => <GlassBody {...part} d={body} />,
  // The lip covers the outline's open-looking top at 52, and its dark copy keeps the background
  // from shining through the metal.
  Front: ({ id }) => (
    <>
      <GlassEdge d={body} shine="M46 132C40 150 44 172 56 186" />
      <rect x={66} y={36} width={68} height={18} rx={9} fill="#2a2431" />
      <rect x={66} y={36} width={68} height={18} rx={9} fill={metalOf(id)} />
      <path d="M75 41H112" stroke="#fff" strokeOpacity={0.6} strokeWidth={3} strokeLinecap="round" />
    </>
  ),
};
