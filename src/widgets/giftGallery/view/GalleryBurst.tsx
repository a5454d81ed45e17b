/*
 * Works out eighteen flight paths once, on loading, and draws a particle for each.
 */
import type { CSSProperties } from 'react';

const particles = Array.from({ length: 18 }, (_, t) => {
  const angle = (t / 18) * 2 * Math.PI + (t % 2 ? 0.17 : 0);
  // Goes through 5, 8 and 11 em in turn, so neighbours fly differently far.
  const distance = 5 + 3 * (t % 3);
  return {
    '--x': `${(distance * Math.cos(angle)).toFixed(2)}em`,
    '--y': `${(distance * Math.sin(angle)).toFixed(2)}em`,
    animationDelay: `${0.04 * (t % 4)}s`,
  } as CSSProperties;
});

/** Flies apart once; under a new key it flies again. */
export const GalleryBurst = () => (
  <span className="gg-burst" aria-hidden="true">
    {particles.map((style, t) => (
      <i key={t} style={style} />
    ))}
  </span>
);
