/** The sparks that a gift throws about. */
import type { LastGiftTier } from './rules';

/** How far the waves of a gift reach, by its tier. */
export const ringScales: Record<LastGiftTier, number> = { 1: 1.18, 2: 1.26, 3: 1.36, 4: 1.5, 5: 1.66 };

const sparkCounts: Record<LastGiftTier, number> = { 1: 5, 2: 7, 3: 9, 4: 12, 5: 16 };

export interface Spark {
  /** Where it ends, from the middle of the gift, and its size: in frame units. */
  x: number;
  y: number;
  size: number;
  delayMs: number;
  /** In degrees. */
  turn: number;
}

/** The same seed always gives the same sparks, however often the card is drawn. */
export function sparkBurst(tier: LastGiftTier, seed: number, small: boolean): Spark[] {
  let state = (seed * 7919 + 104_729) % 233_280;
  const draw = () => {
    state = (state * 9301 + 49_297) % 233_280;
    return state / 233_280;
  };
  const count = small ? 4 : sparkCounts[tier];
  const radius = (small ? 62 : 74) * ringScales[tier];
  return Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI + (draw() - 0.5) * 0.6 - Math.PI / 2;
    const distance = radius * (0.8 + draw() * 0.4);
    return {
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance,
      size: 7 + draw() * 6 + tier,
      delayMs: Math.round(draw() * 160),
      turn: 120 + Math.round(draw() * 120),
    };
  });
}
