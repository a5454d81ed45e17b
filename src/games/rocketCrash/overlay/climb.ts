import { rocketMultiplier } from '../rules';

/** Where the rocket reaches the corner of the sky. */
const topOf = (maxMult: number): number => Math.min(10, maxMult);

/** How far up the sky a multiplier is, from 0 to 1: by its logarithm, so that the rocket climbs evenly. */
export const rocketScaleFraction = (multiplier: number, maxMult: number): number =>
  Math.min(1, Math.log2(Math.max(1, multiplier)) / Math.log2(topOf(maxMult)));

/** How long the whole way takes. */
export const climbMs = (maxMult: number, doublingMs: number): number =>
  Math.log2(topOf(maxMult)) * doublingMs;

interface Flying {
  launchedAt: number;
  doublingMs: number;
  maxMult: number;
}

/** How far up the rocket is at a moment. */
export const climbedAt = ({ launchedAt, doublingMs, maxMult }: Flying, now: number): number =>
  rocketScaleFraction(rocketMultiplier(now - launchedAt, doublingMs), maxMult);

/** How the multiplier glows: from 2, from 5 and from 10. */
export const rocketHeat = (multiplier: number): 0 | 1 | 2 | 3 =>
  multiplier >= 10 ? 3 : multiplier >= 5 ? 2 : multiplier >= 2 ? 1 : 0;
