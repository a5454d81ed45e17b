/** Points are reckoned in whole hundredths: 1.13 times 100 are 113, which plain fractions make 112.99999999999999. */
const hundredths = (value: number): number => Math.round(value * 100);

/** Points times a factor, such as a multiplier with two decimals; never more than the exact product. */
export const timesPoints = (points: number, factor: number): number =>
  Math.floor((hundredths(points) * hundredths(factor)) / 100) / 100;

/**
 * Divides a whole number by weights into whole parts that add up to it exactly. What is left over after rounding down
 * goes to the largest fractions, then to the largest weights, then to those who come first. Without any weight
 * everybody gets 0.
 */
export function shareOut(whole: number, weights: readonly number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  if (total <= 0) return weights.map(() => 0);
  // Fractions are compared by what a division leaves, which is exact: written out, equal ones may differ.
  const shares = weights.map((weight, index) => ({ index, weight, rest: (whole * weight) % total }));
  const parts = shares.map(({ weight, rest }) => Math.round((whole * weight - rest) / total));
  const left = whole - parts.reduce((sum, part) => sum + part, 0);
  const order = shares.sort((a, b) => b.rest - a.rest || b.weight - a.weight || a.index - b.index);
  for (const { index } of order.slice(0, left)) parts[index]!++;
  return parts;
}

/** Divides a pot by what each has staked, to the last hundredth of a point. */
export const sharePoints = (pot: number, stakes: readonly number[]): number[] =>
  shareOut(hundredths(pot), stakes).map(part => part / 100);
