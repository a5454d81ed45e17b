const shapes = {
  a: '14,6 46,6 40,12 20,12',
  b: '48,8 48,46 42,42 42,14',
  c: '48,54 48,92 42,86 42,58',
  d: '14,94 46,94 40,88 20,88',
  e: '12,54 12,92 18,86 18,58',
  f: '12,8 12,46 18,42 18,14',
  g: '15,50 20,45 40,45 45,50 40,55 20,55',
};

/** Which segments each digit lights. */
const lit = ['abcdef', 'bc', 'abdeg', 'abcdg', 'bcfg', 'acdfg', 'acdefg', 'abc', 'abcdefg', 'abcdfg'];

/** A digit of an old display: seven lights, on or off. */
export const SegmentDigit = ({ digit }: { digit: number }) => (
  <span className="tm-seg">
    <svg viewBox="0 0 60 100" aria-hidden="true">
      {Object.entries(shapes).map(([segment, points]) => (
        <polygon key={segment} points={points} data-lit={lit[digit]?.includes(segment) ? '' : undefined} />
      ))}
    </svg>
  </span>
);
