/** Points up for a row that has climbed, and down for one that has fallen. */
export const TrendArrow = ({ move }: { move: number }) =>
  move === 0 ? null : (
    <svg
      // Made anew when it turns, so that it fades in.
      key={move}
      className={`lb-trend lb-trend-${move > 0 ? 'up' : 'down'}`}
      viewBox="0 0 12 10"
      aria-hidden="true"
    >
      <polyline
        points={move > 0 ? '1,9 6,2 11,9' : '1,1 6,8 11,1'}
        fill="none"
        stroke="currentColor"
        strokeWidth="2.4"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
