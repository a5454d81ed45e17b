/*
 * Places eleven twinkling stars around the face, worked out once when the module loads.
 */
import { sparklePath } from '@/overlay/meters/sparklePath';
import { frameBox } from './Flames';

const stars = Array.from({ length: 11 }, (_, i) => {
  const angle = (i / 11) * 2 * Math.PI + 0.2;
  // Every third star, from the first, stands further out at 37.5 and is also the largest. Star 1
  // lies at 23, -23.7 with size 3.
  const r = 33 + 4.5 * ((i * 2) % 3 === 0 ? 1 : 0);
  return {
    d: sparklePath(
      Number((r * Math.sin(angle)).toFixed(1)),
      Number((-r * Math.cos(angle)).toFixed(1)),
      [5, 3, 4][i % 3]!,
    ),
    style: { animationDelay: `${-((i * 7) % 11) * 0.22}s` },
  };
});

export const Stars = () => (
  <svg className="lf-stars" viewBox={frameBox} aria-hidden="true">
    {stars.map(star => (
      <path key={star.d} {...star} />
    ))}
  </svg>
);
