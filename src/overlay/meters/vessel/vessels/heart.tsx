/*
 * A glass heart, with sparkles in the accent added over the glass.
 */
import { sparklePath } from '../../sparklePath';
import { GlassBody, GlassEdge } from '../GlassBody';
import type { VesselShape } from '../vesselShape';

const body =
  'M100 224C72 200 22 164 22 110C22 76 44 56 69 56C84 56 95 64 100 76C105 64 116 56 131 56C156 56 178 76 178 110C178 164 128 200 100 224Z';

/**
 * The notch between the lobes reaches down to y 76, below the area's top of 62, so the topmost
 * places in the middle fall outside the outline and are dropped.
 */
export const heart: VesselShape = {
  inside: body,
  area: { left: 22, right: 178, top: 62, bottom: 224 },
  Back: part => <GlassBody {...part} d={body} />,
  Front: ({ color }) => (
    <>
      <GlassEdge d={body} shine="M40 116C37 96 46 78 62 73" />
      <path
        d={sparklePath(166, 44, 13) + sparklePath(186, 66, 7) + sparklePath(20, 48, 9)}
        fill={color}
        stroke="#fff"
        strokeOpacity={0.6}
      />
    </>
  ),
};
