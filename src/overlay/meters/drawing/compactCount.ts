import { formatNumber } from '@/core/model/text/numbers';

/** 9,999 stays, 10,999 becomes 10K and 1,299,999 1.2M: a meter never claims likes that haven't come yet. */
export function compactCount(value: number): string {
  const count = Math.max(0, Math.floor(value));
  if (count >= 1_000_000) return `${Math.floor(count / 100_000) / 10}M`;
  return count >= 10_000 ? `${Math.floor(count / 1000)}K` : formatNumber(count);
}
