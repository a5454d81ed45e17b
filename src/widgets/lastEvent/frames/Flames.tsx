/** The frame's drawings count in frame units from the middle of the face, whose edge is 28 away. */
export const frameBox = '-42 -42 84 84';

interface Tongues {
  count: number;
  /** Half the width of a tongue, and its length on top of the face. */
  width: number;
  length: number;
}

/** Tongues of fire around the face. They rise: the lower one stands, the more it bends, and the shorter it is. */
function flames({ count, width, length }: Tongues): string {
  const tongues = Array.from({ length: count }, (_, i) => {
    // From the bottom up on either side, so that those above cover the feet of those below.
    const angle = Math.PI - (i + 0.5) * (Math.PI / count) * (i % 2 ? 1 : -1);
    const up = (1 + Math.cos(angle)) / 2;
    const long = length * (0.45 + 0.55 * up) * (i % 3 ? 1 : 0.75);
    const lean = 0.6 * Math.atan2(Math.sin(angle), Math.cos(angle));
    const at = (x: number, y: number) => {
      const [sin, cos] = [Math.sin(lean), Math.cos(lean)];
      const px = 27 * Math.sin(angle) + x * width * cos + y * long * sin;
      const py = -27 * Math.cos(angle) + x * width * sin - y * long * cos;
      return `${px.toFixed(1)} ${py.toFixed(1)}`;
    };
    const side = i % 2 ? 1 : -1;
    return `M${at(-1, -0.15)}C${at(-1.25, 0.4)} ${at(-0.1 * side, 0.5)} ${at(0.35 * side, 1)}C${at(0.5 * side, 0.6)} ${at(1.3, 0.4)} ${at(1, -0.15)}Z`;
  });
  return tongues.join('');
}

const layers = [
  flames({ count: 14, width: 7, length: 16 }),
  flames({ count: 13, width: 6, length: 10.5 }),
  flames({ count: 15, width: 4.5, length: 6 }),
];

export const Flames = () =>
  layers.map(d => (
    <svg key={d} className="lf-flames" viewBox={frameBox} aria-hidden="true">
      <path d={d} />
    </svg>
  ));
