import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import { useAnimatedNumber } from '@/core/time/useAnimatedNumber';

interface CountUpNumberProps {
  value: number;
  /** 12.3K in place of 12,345. */
  compact?: boolean;
}

/** A figure that counts up to its newest value. Only its digits are drawn anew meanwhile, not the row around them. */
export function CountUpNumber({ value, compact = false }: CountUpNumberProps) {
  const shown = useAnimatedNumber(value);
  return compact ? formatCompact(shown) : formatNumber(shown);
}
