/*
 * Edits the range of coins for a gift trigger: a least worth and an optional ceiling. Both are
 * kept in the rule as text and read back as numbers through countOf. The hint under the first
 * field names gifts that reach the least worth, so the streamer sees what the number means.
 */
import { AmountField } from '@/core/forms/AmountField';
import { defaultTriggerValue } from '@/core/model/automations/rule';
import { isolateNoWrap } from '@/core/model/automations/steps/words';
import { countOf } from '@/core/model/automations/triggers/counts';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import type { TriggerFormProps } from './triggerForm';

export function GiftMinTrigger({ rule, edit, gifts, error }: TriggerFormProps) {
  const least = countOf(rule.value, Number(defaultTriggerValue('gift_min')));
  // The filter makes a new array, so sorting doesn't reorder the caller's gifts. Sorting has to
  // come before the slice, or the three wouldn't be the cheapest: for 100 and gifts of 500, 1,
  // 199, 100 and 300 they are 100, 199 and 300.
  const examples = gifts
    .filter(({ coins }) => coins >= least)
    .sort((one, other) => one.coins - other.coins)
    .slice(0, 3)
    .map(({ name, coins }) => isolateNoWrap(`${name} (${formatHe(coins)})`));
  // No ceiling is saved as an empty text: 0.4 rounds to 0 and gives '', while 99.6 gives '100'.
  return (
    <div className="fields">
      <AmountField
        label={translate('לפחות כמה מטבעות')}
        error={error}
        hint={
          examples.length > 0
            ? translate(
                'נספר השווי של כל הקומבו: 5 ורדים = 5 מטבעות. מתנות בשווי הזה: {0}.',
                withCommas(examples),
              )
            : translate('נספר השווי של כל הקומבו: 5 ורדים = 5 מטבעות.')
        }
        min={1}
        max={1_000_000}
        unit={translate('מטבעות¦unit')}
        value={least}
        onChange={coins => edit({ value: String(Math.round(coins)) })}
      />
      <AmountField
        label={translate('עד כמה מטבעות (לא חובה)')}
        hint={translate('ריק או 0 = בלי תקרה. למשל 90 עד 100 לאנימציות של מתנות בטווח הזה.')}
        name={translate('עד כמה מטבעות')}
        min={0}
        max={1_000_000}
        unit={translate('מטבעות¦unit')}
        value={countOf(rule.valueMax, 0)}
        onChange={coins => edit({ valueMax: Math.round(coins) > 0 ? String(Math.round(coins)) : '' })}
      />
    </div>
  );
}
