import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

const rounded = (value: number): string => formatHe(Math.round(10 * value) / 10);

/** Adds to a long wait how much it is in minutes or hours; empty below a minute. */
export function waitInWords(seconds: number): string {
  if (seconds < 60) return '';
  return seconds < 3600
    ? translate('= {0} דקות', rounded(seconds / 60))
    : translate('= {0} שעות', rounded(seconds / 3600));
}
