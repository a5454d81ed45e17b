/*
 * A glass cup on a metal foot. Coins lie in the cup alone; the handles stand behind it, and the
 * metal covers its upper and lower ends.
 */
import { GlassBody, GlassEdge } from '../GlassBody';
import { metalOf, type VesselShape } from '../vesselShape';

const cup = 'M46 40H154C154 98 138 152 100 152C62 152 46 98 46 40Z';

/** The rim, the stem and the two steps of the base. */
const metalParts = [
  'M40 32H160Q164 32 164 37T160 42H40Q36 42 36 37T40 32Z',
  'M92 150H108L112 184H88Z',
  'M66 184H134Q138 184 138 190V200H62V190Q62 184 66 184Z',
  'M50 200H150Q156 200 156 208V226H44V208Q44 200 50 200Z',
];

/**
 * Two units wider than the cup on either side, which shifts the rows but lets no coin out, as each
 * place is still tested against the outline.
 */
export const trophy: VesselShape = {
  inside: cup,
  area: { left: 44, right: 156, top: 42, bottom: 150 },
  // The handles' ends lie within the cup's outline, so they go before the glass and show through
  // it.
  Back: part => (
    <>
      <g fill="none" stroke={part.color} strokeWidth={9} strokeLinecap="round">
        <path d="M50 54C20 50 14 66 20 84C26 102 44 110 60 112" />
        <path d="M150 54C180 50 186 66 180 84C174 102 156 110 140 112" />
      </g>
      <GlassBody {...part} d={cup} />
    </>
  ),
  // The rim and the stem overlap the cup at 40 to 42 and 150 to 152, which hides the glass edge
  // there. Each part has a dark copy beneath its see-through metal.
  Front: ({ id }) => (
    <>
      <GlassEdge d={cup} shine="M60 58C61 84 66 108 78 126" />
      <g stroke="#000" strokeOpacity={0.25} strokeWidth={1.6}>
        {metalParts.map(part => (
          <g key={part}>
            <path d={part} fill="#2a2431" />
            <path d={part} fill={metalOf(id)} />
          </g>
        ))}
      </g>
      <rect x={72} y={206} width={56} height={13} rx={3} fill="#1d1622" />
      <path d="M80 212.5H120" stroke="#fff" strokeOpacity={0.5} strokeWidth={2} strokeLinecap="round" />
    </>
  ),
};
