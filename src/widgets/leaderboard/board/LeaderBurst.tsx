const rays = Array.from({ length: 12 }, (_, index) => {
  const isLong = index % 2 === 0;
  return {
    turn: 30 * index,
    from: isLong ? 24 : 18,
    to: isLong ? 46 : 34,
    width: isLong ? 4 : 2.5,
    white: index % 3 === 0,
  };
});

/** Rays that shoot out around whoever has just taken the lead; it plays once. */
export const LeaderBurst = ({ color }: { color: string }) => (
  <svg className="lb-burst" viewBox="0 0 100 100" aria-hidden="true">
    {rays.map(({ turn, from, to, width, white }) => (
      <path
        key={turn}
        d={`M50 ${50 - from}V${50 - to}`}
        stroke={white ? '#fff' : color}
        strokeWidth={width}
        strokeLinecap="round"
        transform={`rotate(${turn} 50 50)`}
      />
    ))}
  </svg>
);
