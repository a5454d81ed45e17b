import type { AppData } from '@/core/model/data/appData';
import { formatHe } from '@/core/model/text/numbers';
import { translate, translatedOnce, wordAfter } from '@/core/model/text/translate';

interface Rate {
  key: 'perCoin' | 'perLike' | 'perShare' | 'perFollow' | 'perMessage';
  label: string;
  /** How many of it the example under the field speaks of. */
  sample: number;
  example: string;
  step: number;
}

export const rates = translatedOnce((): Rate[] => [
  { key: 'perCoin', label: translate('לכל מטבע במתנה'), sample: 100, example: 'מתנה של {0} מטבעות', step: 1 },
  { key: 'perLike', label: translate('לכל לייק'), sample: 1000, example: '{0} לייקים', step: 0.01 },
  { key: 'perShare', label: translate('לכל שיתוף'), sample: 1, example: 'שיתוף', step: 1 },
  { key: 'perFollow', label: translate('על עקיבה'), sample: 1, example: 'עקיבה', step: 1 },
  { key: 'perMessage', label: translate('לכל הודעה בצ׳אט'), sample: 10, example: '{0} הודעות', step: 0.01 },
]);

/** What a rate comes to, such as "a gift of 100 coins = 100 points". */
export function rateHint(rate: number, { sample, example }: Rate, unit: string): string {
  if (rate <= 0) return translate('לא נותן נקודות');
  const worth = Math.round(rate * sample * 100) / 100;
  return `${translate(example, formatHe(sample))} = ${formatHe(worth)} ${wordAfter(formatHe(worth), unit)}`;
}

/** The unit as a heading: the word that came with the program has another form for it. */
export const headingOf = (unit: string): string =>
  unit === translate('נקודות¦unit') ? translate('נקודות') : unit;

/** The unit without a number before it: "everybody's points". The word that came with the program may have another form here too. */
export const severalOf = (unit: string): string =>
  unit === translate('נקודות¦unit') ? translate('נקודות¦several') : unit;

export const unitOf = ({ name }: Pick<AppData['points'], 'name'>): string =>
  name.trim() || translate('נקודות¦unit');
