/*
 * Draws one eruption in the vessel's own coordinates: a glow over the crater, two flows down the
 * slopes and a burst of bombs, whose flights are handed on as custom properties.
 */
import type { CSSProperties } from 'react';

/**
 * Worked out once, so that each eruption throws alike. Bomb 3 gets radius 6, the pale fill, x 123
 * - 75 = 48px, y -70 - 7 = -77px and a delay of 210ms.
 */
const bombs = Array.from({ length: 14 }, (_, i) => ({
  r: 3 + (i % 4),
  fill: i % 3 === 0 ? '#ffd27a' : '#ff7a1a',
  style: {
    '--x': `${((41 * i) % 150) - 75}px`,
    '--y': `${-70 - ((29 * i) % 80)}px`,
    animationDelay: `${70 * (i % 5)}ms`,
  } as CSSProperties,
}));

/** Lava shoots out of the crater and runs down the mountain. */
export function Eruption({ id }: { id: string }) {
  return (
    <>
      <radialGradient id={`${id}lava`}>
        <stop stopColor="#ffe08a" stopOpacity={0.95} />
        <stop offset="45%" stopColor="#ff7a1a" stopOpacity={0.6} />
        <stop offset="100%" stopColor="#ff3a0a" stopOpacity={0} />
      </radialGradient>
      <ellipse className="vs-lava" cx={100} cy={92} rx={60} ry={30} fill={`url(#${id}lava)`} />
      <g className="vs-flows">
        <path pathLength={1} d="M90 95C82 116 72 136 66 158C60 178 48 200 36 218" />
        <path pathLength={1} d="M110 95C117 118 126 134 132 156C138 180 152 202 166 219" />
      </g>
      <g transform="translate(100 92)">
        {bombs.map((bomb, i) => (
          <circle key={i} className="vs-bomb" {...bomb} />
        ))}
      </g>
    </>
  );
}
