import type { CSSProperties } from 'react';

const colors = ['#ff4f7b', '#ffd447', '#3ddc84', '#3fa9ff', '#c66bff', '#ffffff'];

interface ConfettiBurstProps {
  count: number;
  x: number;
  y: number;
  /** How far each piece flies. */
  reach: (piece: number) => number;
  /** How unevenly they are spread. */
  twist?: number;
  /** How far all of them sink meanwhile. */
  sink?: number;
  ms?: number;
  delay?: number;
}

/** Pieces of paper that fly out from a point. */
export const ConfettiBurst = ({
  count,
  x,
  y,
  reach,
  twist = 0.25,
  sink = 20,
  ms = 1100,
  delay = 0,
}: ConfettiBurstProps) => (
  <g transform={`translate(${x - 2} ${y - 2})`}>
    {Array.from({ length: count }, (_, piece) => {
      const angle = (piece / count) * 2 * Math.PI + (piece % 3) * twist;
      const style = {
        '--x': `${(reach(piece) * Math.cos(angle)).toFixed(1)}px`,
        '--y': `${(reach(piece) * Math.sin(angle) + sink).toFixed(1)}px`,
        '--turn': `${(piece * 67) % 360}deg`,
        animationDuration: `${ms}ms`,
        animationDelay: `${delay}ms`,
      } as CSSProperties;
      const [width, height] = piece % 2 ? [4, 6] : [6, 3];
      return (
        <rect
          key={piece}
          className="lbn-bit"
          width={width}
          height={height}
          rx={1}
          fill={colors[piece % colors.length]}
          style={style}
        />
      );
    })}
  </g>
);

/** Evenly spread, some pieces further than others. */
export const within = (spread: number) => (piece: number) => spread * (0.6 + (piece % 4) * 0.15);
