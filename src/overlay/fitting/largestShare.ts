const precision = 0.03;

/**
 * The largest share of its size, down to the least one, at which something fits; it is left at that share. Null when
 * it is too large even at the least. By trial: smaller letters need fewer lines, and no sum would tell how many.
 */
export function largestShare(least: number, fitsAt: (share: number) => boolean): number | null {
  if (fitsAt(1)) return 1;
  if (!fitsAt(least)) return null;
  let [fits, tooLarge] = [least, 1];
  while (tooLarge - fits > precision) {
    const share = (fits + tooLarge) / 2;
    if (fitsAt(share)) fits = share;
    else tooLarge = share;
  }
  fitsAt(fits);
  return fits;
}
