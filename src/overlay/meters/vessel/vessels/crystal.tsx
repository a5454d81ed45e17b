/*
 * A cut gem of glass, whose facets are drawn over the coins.
 */
import { GlassBody, GlassEdge } from '../GlassBody';
import type { VesselShape } from '../vesselShape';

const body = 'M62 44H138L176 88L100 226L24 88Z';

/**
 * The area is the box around the gem; places in the corners that the slanted sides cut off are
 * dropped by `slotsInside`.
 */
export const crystal: VesselShape = {
  inside: body,
  area: { left: 24, right: 176, top: 46, bottom: 224 },
  Back: part => <GlassBody {...part} d={body} />,
  // The facet lines repeat the corners of `body` as numbers, so a change to the outline has to be
  // made here too.
  Front: ({ color }) => (
    <>
      <path d={body} fill={color} fillOpacity={0.08} />
      <path
        d="M24 88H176M62 44L74 88L100 226M138 44L126 88L100 226M74 88L100 44L126 88"
        fill="none"
        stroke="#fff"
        strokeOpacity={0.35}
        strokeWidth={2}
        strokeLinejoin="round"
      />
      <path d="M62 44L74 88H24Z" fill="#fff" fillOpacity={0.14} />
      <GlassEdge d={body} shine="M40 96L66 144" />
    </>
  ),
};
