/*
 * Builds the rocket from numbered pieces that stay once their step is reached. The outline, the
 * beam and the ground are there from stage 0, and the pieces are painted over them in the order of
 * the markup, since SVG has no other depth. The flame, the smoke and the blast are in the markup
 * at every stage, so the stage number does not decide whether they show. Eight bits of debris are
 * worked out once and shared by all drawings.
 */
import type { CSSProperties, ReactNode } from 'react';

/**
 * The bits lie an eighth of a turn apart on a flattened ring, raised by 18. Place 2 points
 * straight down: x is about 0, y is 52 - 18 = 34 and the turn is 134 degrees. Place 6 flies up to
 * y = -70.
 */
const debris = Array.from({ length: 8 }, (_, place) => {
  const angle = (place * Math.PI) / 4;
  return { x: 70 * Math.cos(angle), y: 52 * Math.sin(angle) - 18, turn: place * 67 };
});

/** A rocket that is put together on its pad, a part with every step. */
export function RocketArt({ stage }: { stage: number }) {
  // Gives false below its step, which React draws as nothing. When the stage rises from 2 to 3,
  // the first two pieces keep their elements and just the hull is added, so an animation on entry
  // would not run again for the old ones.
  const part = (step: number, drawing: ReactNode) =>
    stage >= step && (
      <g key={step} className="hgm-piece">
        {drawing}
      </g>
    );
  // The flame comes first inside the ship, so the hull and the fins cover its upper end.
  return (
    <svg className="hgm-art hgm-rocket" viewBox="0 0 220 170" aria-hidden="true">
      <defs>
        <linearGradient id="hgm-steel">
          <stop offset="0" stopColor="#8e98ad" />
          <stop offset="0.4" stopColor="#f3f6fc" />
          <stop offset="1" stopColor="#6f7890" />
        </linearGradient>
        <linearGradient id="hgm-beam" x1="0" y1="1" x2="0" y2="0">
          <stop offset="0" stopColor="#fff3" />
          <stop offset="1" stopColor="#fff0" />
        </linearGradient>
        <pattern
          id="hgm-hazard"
          width="12"
          height="6"
          patternUnits="userSpaceOnUse"
          patternTransform="skewX(-35)"
        >
          <path d="M0 0h6v6H0z" fill="#ffc83d" />
          <path d="M6 0h6v6H6z" fill="#1b1d26" />
        </pattern>
      </defs>
      <path className="hgm-beam" d="M40 152 18 0h44z" fill="url(#hgm-beam)" />
      <path d="M0 152h220v18H0z" fill="#10131d" />
      <g className="hgm-outline">
        <path d="M110 18q-20 22-20 48v68h40V66q0-26-20-48zM90 104l-16 30h16M130 104l16 30h-16M152 28h16v114h-16z" />
      </g>
      {part(
        1,
        <>
          <path d="M62 142h116v10H62z" fill="#262a38" />
          <path d="M62 142h116v4H62z" fill="url(#hgm-hazard)" />
        </>,
      )}
      {part(
        2,
        <>
          <path d="M154 28v114M168 28v114M154 34l14 18-14 18 14 18-14 18 14 18-14 18" className="hgm-truss" />
          <circle className="hgm-beacon" cx="161" cy="23" r="4" />
        </>,
      )}
      <g className="hgm-ship">
        <path className="hgm-flame" d="M98 136q12 44 24 0z" />
        {part(
          3,
          <>
            <path d="M90 90h40v46H90z" fill="url(#hgm-steel)" />
            <path d="M90 96h40v5H90z" fill="var(--wd-accent)" />
            <text x="110" y="122">
              T-1
            </text>
          </>,
        )}
        {part(4, <path d="M90 106 72 138h18zM130 106l18 32h-18z" fill="var(--wd-accent)" />)}
        {part(
          5,
          <>
            <path d="M90 52h40v40H90z" fill="url(#hgm-steel)" />
            <circle cx="110" cy="72" r="9" fill="#12324a" stroke="#dfe7f5" strokeWidth="3" />
            <path d="M105 69q3-4 7-3" stroke="#9fdcff" strokeWidth="2" fill="none" />
          </>,
        )}
        {part(6, <path d="M90 53q2-22 20-37 18 15 20 37z" fill="var(--wd-accent)" />)}
      </g>
      {part(7, <path className="hgm-clamps" d="M130 62h24M130 112h24" />)}
      {part(
        8,
        <>
          <circle className="hgm-warning" cx="70" cy="139" r="4" />
          <circle className="hgm-warning" cx="146" cy="139" r="4" />
        </>,
      )}
      <g className="hgm-smoke">
        {[92, 110, 128].map((x, place) => (
          <circle key={x} cx={x} cy="144" r="13" style={{ '--k': place } as CSSProperties} />
        ))}
      </g>
      <g className="hgm-blast">
        <circle className="hgm-fireball" cx="110" cy="92" r="38" />
        <circle className="hgm-shock" cx="110" cy="92" r="40" />
        {debris.map(({ x, y, turn }, place) => (
          <path
            key={place}
            className="hgm-debris"
            d="M105 88l8-3 4 7-7 5z"
            style={{ '--x': `${x}px`, '--y': `${y}px`, '--turn': `${turn}deg` } as CSSProperties}
          />
        ))}
        <path className="hgm-flash" d="M0 0h220v170H0z" />
      </g>
    </svg>
  );
}
