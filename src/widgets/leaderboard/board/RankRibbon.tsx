/**
 * Writes the place in the middle of a dark red ribbon, with `color` on both outline and digits;
 * `dy` lowers the baseline to centre them.
 */
interface RankRibbonProps {
  place: number;
  color: string;
}

/** The place on a ribbon with two tails. */
export const RankRibbon = ({ place, color }: RankRibbonProps) => (
  <svg className="lb-ribbon" viewBox="0 0 48 20" aria-hidden="true">
    <path
      d="M1.5 1.5h45L41 10l5.5 8.5h-45L7 10z"
      fill="#7a1022"
      stroke={color}
      strokeWidth="1.6"
      strokeLinejoin="round"
    />
    <text x="24" y="10" dy="0.36em" textAnchor="middle" fill={color}>
      {place}
    </text>
  </svg>
);
