/*
 * Edits how many likes set off a rule and how they are counted. The rule keeps the counting as two
 * flags, perViewer and once; the form turns them into one choice and back, and the hint spells out
 * that choice with the number now set.
 */
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { likeStep } from '@/core/model/automations/triggers/like';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { TriggerFormProps } from './triggerForm';

type LikeCounting = 'together' | 'perViewer' | 'once';

export function LikeTrigger({ rule, edit }: TriggerFormProps) {
  const likes = likeStep(rule);
  // When both flags are set, once wins.
  const counting: LikeCounting = rule.once ? 'once' : rule.perViewer ? 'perViewer' : 'together';
  // With 100 likes the hints speak of 100 and 200, the double being where a 'once' rule doesn't
  // run again.
  const [count, double] = [formatHe(likes), formatHe(2 * likes)];
  const hints: Readonly<Record<LikeCounting, string>> = {
    together: translate('כל {0} לייקים בשידור, לא משנה ממי.', count),
    perViewer: translate('כל צופה שמגיע ל-{0} לייקים מפעיל בעצמו, ושוב כל {1}.', count, count),
    once: translate('צופה שמגיע ל-{0} לייקים מפעיל פעם אחת בשידור, בלי לחזור על זה ב-{1}.', count, double),
  };
  // Both flags are written on each choice, so picking one clears the other and 'together' clears
  // both.
  return (
    <div className="fields">
      <AmountField
        label={translate('כל כמה לייקים')}
        min={1}
        max={1_000_000}
        unit={translate('לייקים¦unit')}
        value={likes}
        onChange={typed => edit({ value: String(Math.round(typed)) })}
      />
      <ChoiceField
        label={translate('איך סופרים')}
        name={translate('איך סופרים לייקים')}
        hint={hints[counting]}
        value={counting}
        options={[
          ['together', translate('מכל הצופים יחד')],
          ['perViewer', translate('לכל צופה, בכל כפולה')],
          ['once', translate('לכל צופה, פעם אחת')],
        ]}
        onChange={next => edit({ perViewer: next === 'perViewer', once: next === 'once' })}
      />
    </div>
  );
}
