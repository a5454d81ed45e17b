import { formatHe } from './formatHe';

/** A count where room is short: 9,999 stays; then 12.3K, 250K, 1.5M. */
export function compactNumber(n: number): string {
  const size = Math.abs(n);
  if (size < 10_000) return formatHe(n);
  // From here on it would be rounded to 1000K.
  if (size < 999_500) return `${(n / 1000).toFixed(n < 100_000 ? 1 : 0)}K`;
  return `${(n / 1_000_000).toFixed(1)}M`;
}
