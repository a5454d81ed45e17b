import { useTickEvery } from './useTickEvery';

/**
 * For things that are shown one after another, each for `periodMs`: the index of the one whose turn it is, the same on
 * every overlay. Nothing runs for a single one.
 *
 *     const slide = slides[useInTurn(slides.length, 1000 * seconds)];
 */
export function useInTurn(count: number, periodMs: number): number {
  const tick = useTickEvery(Math.max(1, Math.round(periodMs)), count > 1);
  return count > 1 ? tick % count : 0;
}
