import type { Turn } from '@/core/model/games/gameEngine';
import type { RocketSetup } from '../rules';

export const doublingMs = { slow: 6000, normal: 4000, fast: 2500 } as const;

/**
 * The rocket gets beyond a multiplier with a chance of `reach` / multiplier ** `steep`. So whoever always jumps at the
 * same one gets back no more than was bet, whichever it is: nobody can make points out of nothing.
 */
const chances = {
  low: { reach: 1, steep: 1 },
  normal: { reach: 1, steep: 1.1 },
  // Now and then it doesn't even take off.
  wild: { reach: 0.92, steep: 1.25 },
} as const;

/** The multiplier at which the rocket will explode. */
export function drawCrash({ risk, maxMult }: RocketSetup, { random }: Pick<Turn, 'random'>): number {
  const { reach, steep } = chances[risk];
  const drawn = (reach / (1 - random())) ** (1 / steep);
  return Math.min(maxMult, Math.max(1, Math.floor(100 * drawn) / 100));
}

/** How long the rocket flies until it reaches a multiplier. */
export const flightMs = (multiplier: number, doubling: number): number =>
  Math.ceil(doubling * Math.log2(multiplier));
