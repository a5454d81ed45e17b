/** How numbers are written. All languages write them alike, as viewers know them from TikTok. */

const inFull = new Intl.NumberFormat('en-US');
const ofHebrew = new Intl.NumberFormat('he-IL', { maximumFractionDigits: 2 });

export const formatNumber = (value: number): string => inFull.format(value);

/** As the dashboard writes it: 1,234,567 and 0.25, with the minus on its side in a line of Hebrew. */
export const formatHe = (value: number): string => ofHebrew.format(value);

/** One decimal, which goes when it is 0. */
const oneDecimal = (value: number): string => value.toFixed(1).replace(/\.0$/, '');

/** On overlays, where room is short: 9,999 stays; 12,345 becomes 12.3K, 150,000 150K, 1,500,000 1.5M. */
export function formatCompact(value: number): string {
  if (value >= 10_000_000) return `${(value / 1_000_000).toFixed(0)}M`;
  // 999,500 would be 1000K.
  if (value >= 999_500) return `${oneDecimal(value / 1_000_000)}M`;
  if (value >= 100_000) return `${(value / 1000).toFixed(0)}K`;
  if (value >= 10_000) return `${oneDecimal(value / 1000)}K`;
  return formatNumber(value);
}

/** On the dashboard, also below zero; its decimal stays, so that a figure that counts doesn't change its width. */
export function compactNumber(n: number): string {
  const size = Math.abs(n);
  if (size < 10_000) return formatHe(n);
  // From here on it would be rounded to 1000K.
  if (size < 999_500) return `${(n / 1000).toFixed(size < 100_000 ? 1 : 0)}K`;
  return `${(n / 1_000_000).toFixed(1)}M`;
}
