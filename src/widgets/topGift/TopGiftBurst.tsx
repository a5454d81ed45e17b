import type { CSSProperties } from 'react';

/** Where each spark ends, in frame units from the middle of the gift. */
const sparks = [
  { size: 5, delayMs: 0, x: 0, y: -33 },
  { size: 3.5, delayMs: 70, x: 29, y: -23 },
  { size: 4.5, delayMs: 140, x: 33, y: 8 },
  { size: 4, delayMs: 0, x: -31, y: 16 },
  { size: 3.5, delayMs: 70, x: -29, y: -22 },
  { size: 5, delayMs: 140, x: 24, y: 20 },
];

/** A new gift has come to the top. */
export const TopGiftBurst = () => (
  <span className="tg-burst" aria-hidden="true">
    <i className="tg-ring" />
    {sparks.map(({ size, delayMs, x, y }, index) => (
      <i
        key={index}
        className="tg-spark"
        style={{ '--s': size, '--x': x, '--y': y, animationDelay: `${delayMs}ms` } as CSSProperties}
      />
    ))}
  </span>
);
