/** Few sizes: each new one makes the browser build its font anew, which takes longer than to lay out a text. */
const step = 0.05;

/**
 * The largest share of its size, down to the least one, at which something fits; it is left at that share. Null when
 * it is too large even at the least. By trial: smaller letters need fewer lines, and no sum would tell how many.
 */
export function largestShare(least: number, fitsAt: (share: number) => boolean): number | null {
  if (fitsAt(1)) return 1;
  if (!fitsAt(least)) return null;
  const shareAfter = (steps: number) => Math.max(least, 1 - steps * step);
  let [tooLarge, fits] = [0, Math.ceil((1 - least) / step)];
  while (fits - tooLarge > 1) {
    const middle = Math.floor((fits + tooLarge) / 2);
    if (fitsAt(shareAfter(middle))) fits = middle;
    else tooLarge = middle;
  }
  fitsAt(shareAfter(fits));
  return shareAfter(fits);
}
