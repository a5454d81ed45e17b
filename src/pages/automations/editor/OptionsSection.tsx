/*
 * Shows the fourth section of the rule form: the two waits, in seconds, and a combo choice for
 * triggers whose `hasCombos` is set. The rule stores no combo mode. `comboModeOf` works it out
 * from `burst` and `perGift`, and `ComboField` turns a chosen mode back into those two fields with
 * a single `edit`.
 */
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import type { AutomationRule } from '@/core/model/automations/automations';
import { triggerKinds } from '@/core/model/automations/triggers';
import { translate } from '@/core/model/text/translate';
import { EditorSection } from './EditorSection';
import type { RuleFormProps } from './ruleForm';
import { waitInWords } from './waitInWords';

/** How soon the rule can run again. */
export function OptionsSection({ rule, edit }: Pick<RuleFormProps, 'rule' | 'edit'>) {
  // Both hints end in a place for `waitInWords`; the trim takes away the space that an empty text
  // would leave there.
  const { trigger, cooldown, userCooldown } = rule;
  return (
    <EditorSection
      number={4}
      title={translate('אפשרויות')}
      description={translate('כמה מהר אפשר להפעיל אותה שוב')}
    >
      <div className="fields">
        <AmountField
          label={translate('המתנה בין הפעלות')}
          hint={translate('לכולם. 0 = בלי המתנה. {0}', waitInWords(cooldown)).trim()}
          name={translate('המתנה בין הפעלות, בשניות')}
          min={0}
          max={3600}
          unit={translate('שניות')}
          value={cooldown}
          onChange={seconds => edit({ cooldown: seconds })}
        />
        <AmountField
          label={translate('המתנה לאותו צופה')}
          hint={translate('צופים אחרים לא מחכים. {0}', waitInWords(userCooldown)).trim()}
          name={translate('המתנה לאותו צופה, בשניות')}
          min={0}
          max={86_400}
          unit={translate('שניות')}
          value={userCooldown}
          onChange={seconds => edit({ userCooldown: seconds })}
        />
      </div>
      {triggerKinds[trigger].hasCombos && <ComboField rule={rule} edit={edit} />}
    </EditorSection>
  );
}

/** How often a combo runs the rule: once, for every gift, or once as long as the viewer keeps sending. */
type ComboMode = 'combo' | 'each' | 'burst';

/**
 * Used when the burst mode is chosen while `burst` is 0. It has to be above 0, or `comboModeOf`
 * would not read the rule as a burst.
 */
const firstBurstSeconds = 5;

/**
 * `burst` outranks `perGift`: a burst of 5 is 'burst' even with `perGift` set. With a burst of 0,
 * `perGift` decides between 'each' and 'combo'.
 */
const comboModeOf = ({ burst, perGift }: AutomationRule): ComboMode =>
  burst > 0 ? 'burst' : perGift ? 'each' : 'combo';

/**
 * A choice writes both fields, so nothing of the former mode is left over. Going from a burst of 8
 * to 'each' gives `perGift: true, burst: 0`, and a later return to 'burst' starts at 5, since the
 * 8 is gone. The window starts at 1 because a burst of 0 would switch the mode and take the field
 * away.
 */
function ComboField({ rule, edit }: Pick<RuleFormProps, 'rule' | 'edit'>) {
  const label = translate('מצב התראת מתנה');
  const mode = comboModeOf(rule);
  return (
    <>
      <ChoiceField
        label={label}
        hint={comboHint(mode, rule)}
        value={mode}
        options={[
          ['combo', translate('פעם אחת לכל קומבו')],
          ['each', translate('על כל מתנה בקומבו')],
          ['burst', translate('פעם אחת ברצף')],
        ]}
        onChange={next =>
          edit({
            perGift: next === 'each',
            burst: next === 'burst' ? rule.burst || firstBurstSeconds : 0,
          })
        }
      />
      {mode === 'burst' && (
        <AmountField
          label={translate('חלון הרצף בשניות')}
          min={1}
          max={60}
          unit={translate('שניות')}
          value={rule.burst}
          onChange={seconds => edit({ burst: Math.round(seconds) })}
        />
      )}
    </>
  );
}

/**
 * Only 'each' needs the trigger. Under 'gift_min' with a threshold of 10, five gifts of 12 run the
 * rule 5 times by this text, but five gifts of 3 reach 15 only together and run it once.
 */
function comboHint(mode: ComboMode, { trigger }: AutomationRule): string {
  if (mode === 'combo') return translate('קומבו של ×5 מפעיל פעם אחת.');
  if (mode === 'burst') return translate('אותו צופה ששולח שוב את אותה מתנה בתוך החלון לא מפעיל שוב.');
  return trigger === 'gift_min'
    ? translate(
        'קומבו של ×5 יפעיל 5 פעמים (עד 10) רק אם כל מתנה לבד מגיעה לסף. קומבו שרק הסכום שלו מגיע לסף מפעיל פעם אחת.',
      )
    : translate('קומבו של ×5 יפעיל 5 פעמים (עד 10).');
}
