/*
 * Edits the timer's settings as a draft: the start time, the rules, the multipliers, the cap and
 * what happens at the end. Rows, templates and add buttons all pass a new `rules` array to `edit`,
 * and nothing is stored until the save bar calls `draft.save`. `memo` skips a render while `data`
 * is the same object, so the parent has to keep that reference steady for it to help.
 */
import { memo, useMemo } from 'react';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { AutomationOptions } from '@/core/games/AutomationOptions';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { ruleFields } from '@/core/games/ruleFields';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { confirm } from '@/core/kit/windows/confirm';
import type { AppData, TimerRule } from '@/core/model/data/appData';
import { timer as timerSchema } from '@/core/model/schemas/games';
import { translate } from '@/core/model/text/translate';
import { useGifts } from '@/overlay/gifts';
import { newTimerRule } from '../rules';
import { TimerRuleRow } from './TimerRuleRow';
import { timerTemplates, timerTriggerChoices } from './timerChoices';

/**
 * With 39 rules the add buttons still show; the fortieth hides them until one is removed.
 */
const mostRules = 40;

/** The card's form. It stands still while gifts move the clock beside it. */
export const RulesColumn = memo(function RulesColumn({ data }: { data: AppData }) {
  // `value` holds the unsaved edits. The rows get their multiplier from it, so their examples
  // follow what is being typed before it is saved.
  const draft = useSectionDraft(data, 'timer');
  const { value, edit } = draft;
  // Both helpers work on this draft, so a field drawn by them joins the same save as the rules.
  const { number, toggle } = ruleFields(draft, timerSchema);
  // Treated as read-only: changes go through `with`, `toSpliced` or a spread, which leave the old
  // array as it was. The index that a row uses belongs to this render's array, while `rule.id` is
  // the key, so a row keeps its own state when one above it is removed.
  const { rules } = value;
  const { gifts } = useGifts();
  // `toSorted` copies, so the gift list that `useGifts` hands out keeps its order. The memo saves
  // sorting it again on every keystroke in the form.
  const byPrice = useMemo(() => gifts.toSorted((one, other) => one.coins - other.coins), [gifts]);
  const minutes = translate('דק׳');

  // With no rules there is nothing to lose, so `||` skips the question and the template is taken
  // at once.
  const takeTemplate = async (fresh: () => TimerRule[]) => {
    const replaces =
      rules.length === 0 ||
      (await confirm({
        title: translate('להחליף את החוקים?'),
        body: translate('החוקים שיש עכשיו יוחלפו בחוקים של התבנית. אפשר לבטל לפני השמירה.'),
        confirmLabel: translate('החלף'),
      }));
    // `fresh` is called only after the consent, and makes rules with new ids even if the same
    // template is taken twice. The whole list is replaced, so the result doesn't depend on the
    // `rules` captured before the dialog opened. It is still only a draft that can be undone
    // before saving.
    if (replaces) edit({ rules: fresh() });
  };

  return (
    <>
      {number('startMinutes', translate('זמן התחלה'), {
        hint: translate('השעון חוזר לזמן הזה באיפוס.'),
        unit: minutes,
      })}

      <h4>{translate('מה מוסיף ומוריד זמן')}</h4>
      <div className="row" role="group" aria-label={translate('תבניות מוכנות')}>
        <span className="muted small">{translate('תבנית מוכנה:')}</span>
        {timerTemplates().map(template => (
          <button
            key={template.name}
            type="button"
            className="chip"
            onClick={() => void takeTemplate(template.rules)}
          >
            {template.name}
          </button>
        ))}
      </div>
      {rules.length > 0 ? (
        <ul className="timer-rules">
          {rules.map((rule, index) => (
            <TimerRuleRow
              key={rule.id}
              {...{ rule }}
              gifts={byPrice}
              multiplier={value.multiplier}
              onChange={changed => edit({ rules: rules.with(index, changed) })}
              onRemove={() => edit({ rules: rules.toSpliced(index, 1) })}
            />
          ))}
        </ul>
      ) : (
        <p className="muted">{translate('אין חוקים: השעון זז רק מהכפתורים. הוסף חוק או בחר תבנית.')}</p>
      )}
      {rules.length < mostRules && (
        <div className="row" role="group" aria-label={translate('הוסף חוק')}>
          <span className="muted small">{translate('הוסף חוק:')}</span>
          {timerTriggerChoices().map(([trigger, label]) => (
            <Button
              key={trigger}
              size="sm"
              icon="plus"
              onClick={() => edit({ rules: [...rules, newTimerRule(trigger)] })}
            >
              {label}
            </Button>
          ))}
        </div>
      )}

      <div className="fields">
        {number('multiplier', translate('מכפיל קבוע'), {
          hint: translate('כל זמן שנוסף מוכפל בזה. 1 = כמו בחוקים'),
          step: 0.1,
          unit: '×',
        })}
        {number('happyMultiplier', translate('מכפיל בשעת בונוס'), {
          hint: translate('מופעל מהכפתור "שעת בונוס" למעלה'),
          step: 0.5,
          unit: '×',
        })}
        {number('capMinutes', translate('הכי הרבה זמן בשעון'), {
          hint: translate('0 = בלי תקרה'),
          unit: minutes,
        })}
      </div>
      {toggle(
        'countWhilePaused',
        translate('לספור גם כשהטיימר מושהה'),
        translate('בהפסקה באמצע הסאבאתון מתנות עדיין מוסיפות זמן. לפני ההתחלה הראשונה שום דבר לא נספר.'),
      )}
      <Field
        label={translate('מה קורה כשהזמן נגמר')}
        hint={translate('השעון נעצר ב-0. אפשר להפעיל אוטומציה באותו רגע, למשל סרטון סיום או צליל.')}
        htmlFor="timer-end"
      >
        <select
          className="input"
          id="timer-end"
          value={value.onEndAutomation}
          onChange={event => edit({ onEndAutomation: event.target.value })}
        >
          <AutomationOptions
            data={data}
            value={value.onEndAutomation}
            none={translate('כלום, רק לעצור')}
            unnamed={translate('אוטומציה ללא שם')}
          />
        </select>
      </Field>
      <GameCardFoot>
        <SaveBar draft={draft} onSave={() => void draft.save({ success: translate('חוקי הטיימר נשמרו') })} />
      </GameCardFoot>
    </>
  );
});
