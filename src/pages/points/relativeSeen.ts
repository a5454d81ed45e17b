import { currentLocale, dateFormat } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';

const units = [
  ['minute', 60],
  ['hour', 3600],
  ['day', 86_400],
] as const;
const monthSeconds = 30 * 86_400;
const dates = dateFormat();

/** When somebody was last there: "now", "5 minutes ago", "yesterday", or a date. */
export function relativeSeen(at: number, now = Date.now()): string {
  const seconds = Math.max(0, (now - at) / 1000);
  if (seconds < 60) return translate('עכשיו');
  if (seconds >= monthSeconds) return dates().format(at);
  const [unit, length] = units.findLast(([, least]) => seconds >= least)!;
  const text = new Intl.RelativeTimeFormat(currentLocale(), { numeric: 'auto' }).format(
    -Math.round(seconds / length),
    unit,
  );
  // Hebrew has a word for one, and the number behind it.
  return text.replace(/\s*\(\d+\)$/, '');
}
