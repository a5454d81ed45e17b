/*
 * Fills a heart with a night sky of gradient, clouds, dots and stars, and draws a pale line around
 * it. One seeded generator gives the places, sizes and shades in turn, so a draw added, removed or
 * moved changes whatever is painted after it.
 */
import {
  type Context,
  fillCircle,
  glyphTransform,
  heartPath,
  radial,
  sparkleStar,
  strokeOutline,
  white,
} from './glyphs';

/** Chance that comes out the same for the same seed. */
export function lcgRandom(seed: number): () => number {
  // A seed of 0 becomes 1.
  let state = seed >>> 0 || 1;
  return () => {
    // `Math.imul` keeps the low 32 bits, which a plain product would round away once it passes 2
    // ** 53. The state stays below 2 ** 32, so the answer never reaches 1.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}

/** One for each of the skies: they differ, and stay the same from stream to stream. */
const seeds = [7, 91, 233];

export function paintGalaxyHeart(context: Context, side: number, _color: string, variant: number): void {
  // A variant outside the list gets the sky of variant 0.
  const chance = lcgRandom(seeds[variant] ?? 7);
  glyphTransform(context, side);
  context.save();
  context.clip(heartPath());
  context.fillStyle = radial(
    context,
    [40 + 20 * chance(), 40, 2, 50, 47, 60],
    [
      [0, '#d29bff'],
      [0.22, '#a855f7'],
      [0.6, '#5b21b6'],
      [1, '#1e0b4f'],
    ],
  );
  context.fillRect(0, 0, 100, 100);
  // From here colours add up, so clouds and stars can only brighten the ground.
  context.globalCompositeOperation = 'lighter';
  nebula(context, 25 + 20 * chance(), 55 + 15 * chance(), 34, '219,39,119', 0.32);
  nebula(context, 55 + 20 * chance(), 25 + 20 * chance(), 30, '14,165,233', 0.26);
  for (let star = 0; star < 26; star++) {
    const color = white(0.2 + 0.45 * chance());
    fillCircle(context, 100 * chance(), 90 * chance(), 0.5 + 1.1 * chance(), color);
  }
  for (let star = 0; star < 4; star++) {
    const [x, y] = [15 + 70 * chance(), 15 + 55 * chance()];
    nebula(context, x, y, 6, '255,255,255', 0.8);
    sparkleStar(context, x, y, 4.5, white(0.95));
  }
  // Ends both the clip and the adding of colours, so the line keeps its outer half and its own
  // colour.
  context.restore();
  strokeOutline(context, heartPath(), 'rgba(224,196,255,.6)', 2.4);
}

function nebula(
  context: Context,
  x: number,
  y: number,
  radius: number,
  channels: string,
  alpha: number,
): void {
  const light = radial(
    context,
    [x, y, 0, x, y, radius],
    [
      [0, `rgba(${channels},${alpha})`],
      [1, `rgba(${channels},0)`],
    ],
  );
  fillCircle(context, x, y, radius, light);
}
