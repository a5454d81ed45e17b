import type { Turns } from './fitQueue';

/** Few sizes: each new one makes the browser build its font anew, which takes longer than to lay out a text. */
const step = 0.05;

/**
 * The largest share of its size, down to the least one, at which something fits; it is left at that share. Null when
 * it is too large even at the least. By trial: smaller letters need fewer lines, and no sum would tell how many. But
 * each trial lays it out anew, so how many times too large it was tells the next one. `excess` answers 1 or less when
 * it fits. Begins and ends in a turn of writing.
 */
export function* largestShare(
  least: number,
  setShare: (share: number) => void,
  excess: () => number,
): Turns<number | null> {
  const shareAfter = (steps: number) => Math.max(least, 1 - steps * step);
  const steps = Math.ceil((1 - least) / step);
  let [tooLarge, tried, fits] = [-1, 0, steps + 1];
  while (fits - tooLarge > 1) {
    setShare(shareAfter(tried));
    yield;
    const times = excess();
    yield;
    if (times <= 1) fits = tried;
    else tooLarge = tried;
    const likely = times <= 1 ? tried - 1 : Math.ceil((1 - shareAfter(tried) / times) / step);
    tried = Math.min(fits - 1, Math.max(tooLarge + 1, likely));
  }
  if (fits > steps) return null;
  setShare(shareAfter(fits));
  return shareAfter(fits);
}
