/*
 * Describes a heart with a face as a vessel, in the form that the figure expects. The liquid is
 * cut to the body and rises from 216 to 64, so half full stands at 140.
 */
import { sparklePath } from '@/overlay/meters/sparklePath';
import type { VesselShape } from '@/overlay/meters/vessel/vesselShape';

const body =
  'M100 216C66 200 18 170 18 114C18 82 40 64 64 64C81 64 94 73 100 88C106 73 119 64 136 64C160 64 182 82 182 114C182 170 134 200 100 216Z';
/**
 * Shared by the eyes and the line around the mouth.
 */
const ink = '#17121c';

/** What a shape looks like that has no drawing of its own. */
export const plumpHeart: VesselShape = {
  inside: body,
  area: { left: 18, right: 182, top: 64, bottom: 216 },
  Back: () => <path d={body} fill="#ffd9e6" />,
  // Drawn after the liquid and outside of its clip, so the face stays visible at any fill and the
  // sparkles can stand beside the body. Within it the order counts as well: the lights lie on the
  // eyes and the teeth on the mouth.
  Front: () => (
    <>
      <path d={body} fill="none" stroke="#ffeeb0" strokeWidth={7} strokeLinejoin="round" />
      <path
        d="M50 142l10-6M62 146l10-6M128 140l10 6M140 136l10 6"
        stroke="#ff7d9c"
        strokeWidth={4}
        strokeLinecap="round"
      />
      <g fill={ink}>
        <ellipse cx={74} cy={120} rx={8} ry={11} />
        <ellipse cx={126} cy={120} rx={8} ry={11} />
      </g>
      <g fill="#fff">
        <circle cx={77} cy={115} r={3.2} />
        <circle cx={129} cy={115} r={3.2} />
      </g>
      <path d="M80 140Q100 148 120 140Q116 168 100 168T80 140Z" fill="#d4213d" stroke={ink} strokeWidth={3} />
      <path d="M86 143Q100 148 114 143L112 149Q100 153 88 149Z" fill="#fff" />
      <path
        d={
          sparklePath(24, 62, 10) +
          sparklePath(178, 58, 12) +
          sparklePath(28, 196, 8) +
          sparklePath(176, 190, 9)
        }
        fill="#ffe27a"
      />
    </>
  ),
};
