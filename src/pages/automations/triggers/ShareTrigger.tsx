/*
 * Edits how many shares by one viewer set off a rule and, above 1, whether that happens at each
 * multiple or once per viewer.
 */
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { countOf } from '@/core/model/automations/triggers/counts';
import { translate } from '@/core/model/text/translate';
import type { TriggerFormProps } from './triggerForm';

export function ShareTrigger({ rule, edit }: TriggerFormProps) {
  const shares = countOf(rule.value, 1);
  // One share is saved as an empty text: 1.4 rounds to 1 and gives '', while 2.6 gives '3'. The
  // second field is left out at 1, where the rule is meant to run on each share.
  return (
    <div className="fields">
      <AmountField
        label={translate('כמה שיתופים של אותו צופה')}
        hint={translate('1 = על כל שיתוף. מעל 1, הצופה צריך לשתף כמה פעמים.')}
        name={translate('כמה שיתופים')}
        min={1}
        max={1000}
        unit={translate('שיתופים¦unit')}
        value={shares}
        onChange={typed => edit({ value: Math.round(typed) > 1 ? String(Math.round(typed)) : '' })}
      />
      {shares > 1 && (
        <ChoiceField
          label={translate('מתי להפעיל')}
          value={rule.once}
          options={[
            [false, translate('בכל כפולה')],
            [true, translate('פעם אחת לכל צופה')],
          ]}
          onChange={next => edit({ once: next })}
        />
      )}
    </div>
  );
}
