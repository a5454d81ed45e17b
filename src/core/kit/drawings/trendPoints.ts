export const trendHeight = 36;
/** Keeps the line's ends and the dot inside the box. */
const edge = 5;
/** Where a value of zero lies, or the lowest one when it is below zero. */
export const trendBase = trendHeight - edge;

/** Where each value of a trend lies in a box of the width, to a tenth of a pixel. */
export function trendPoints(values: readonly number[], width: number): [x: string, y: string][] {
  const top = Math.max(...values);
  const bottom = Math.min(...values, 0);
  const range = top - bottom || 1;
  return values.map((value, i) => [
    (edge + (i / (values.length - 1)) * (width - 2 * edge)).toFixed(1),
    (trendBase - ((value - bottom) / range) * (trendHeight - 2 * edge)).toFixed(1),
  ]);
}
