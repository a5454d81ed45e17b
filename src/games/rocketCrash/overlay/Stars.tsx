import { memo } from 'react';
import { seededRandom } from '@/core/model/games/chance';

const [width, height] = [280, 300];
const random = seededRandom(5);
const stars = Array.from({ length: 80 }, () => ({
  cx: width * random(),
  cy: height * random(),
  r: 0.4 + 0.6 * random() ** 2,
  opacity: 0.5 + random() / 2,
}));

/** Strewn by chance: in a pattern that repeats, they stand in rows. */
export const Stars = memo(() => (
  <svg viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="xMidYMid slice" aria-hidden="true">
    {stars.map((star, index) => (
      <circle key={index} {...star} />
    ))}
  </svg>
));
