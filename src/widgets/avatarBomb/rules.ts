/** How a bomb comes and how it threatens. All times are in milliseconds. */
import { clampToUnit } from '@/core/model/text/format';

export const introMs = 2100;
/** A bomb comes so much larger than it will be. */
export const introScale = 1.6;

/** The gift pops up, turns into its sender, and shrinks to a bomb. */
export function introAt(age: number): { scale: number; giftOpacity: number; faceOpacity: number } {
  const pop = clampToUnit(age / 500);
  const grown = pop < 1 ? 0.1 + 0.9 * (1 - (1 - pop) ** 3) + 0.12 * Math.sin(pop * Math.PI) : 1;
  const turned = clampToUnit((age - 500) / 800);
  const shrunk = clampToUnit((age - 1700) / 400);
  return {
    scale: grown * (1 - shrunk * (1 - 1 / introScale)),
    giftOpacity: (1 - turned) * pop,
    faceOpacity: turned,
  };
}

export const pulseMs = 1800;
const hastyMs = 600;

/** By how much a bomb swells in its last seconds, and twice as fast at the very end. */
export const pulseAt = (left: number, now: number): number =>
  left < pulseMs ? 0.09 * Math.abs(Math.sin(now / (left < hastyMs ? 45 : 90))) : 0;
