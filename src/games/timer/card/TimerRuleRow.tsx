/*
 * Draws one rule as an editable sentence, with its example and its optional limits below. The rule
 * lives in the parent's draft: every control calls `edit`, which merges a partial change into the
 * rule and sends the whole of it up, and the new rule comes back as a prop. The trigger decides
 * which extra fields appear. Only the folding of the limits is state of the row itself.
 */
import { useState } from 'react';
import { TextInput } from '@/core/forms/TextInput';
import { rangeOf } from '@/core/games/rangeOf';
import { ruleFields } from '@/core/games/ruleFields';
import { IconButton } from '@/core/kit/controls/IconButton';
import { NumberField } from '@/core/kit/controls/NumberField';
import { Switch } from '@/core/kit/controls/Switch';
import type { TimerRule, TimerTrigger } from '@/core/model/data/appData';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { timer } from '@/core/model/schemas/games';
import { translate } from '@/core/model/text/translate';
import { isTimerValueTrigger } from '../rules';
import { TimerGiftList } from './TimerGiftList';
import { timerTriggerChoices, timerTriggerUnits } from './timerChoices';
import { timerRuleExample } from './timerRuleExample';

interface TimerRuleRowProps {
  rule: TimerRule;
  /** Cheapest first. */
  gifts: readonly CatalogueGift[];
  /** Of the form, for the example. */
  multiplier: number;
  /**
   * Receives the complete rule, not just the changed fields.
   */
  onChange: (rule: TimerRule) => void;
  onRemove: () => void;
}

/**
 * The schema of a single rule within the timer's list. The number fields take their ranges from
 * it, so the form and the stored data share one set of bounds.
 */
const schema = timer.shape.rules.element;

/** A rule as a sentence: when this happens, so much time is added or taken. */
export function TimerRuleRow({ rule, gifts, multiplier, onChange, onRemove }: TimerRuleRowProps) {
  const { enabled, trigger, action, seconds, every } = rule;
  // A rule that already has a limit opens unfolded, so the limit isn't overlooked. This is worked
  // out once, when the row mounts; setting a limit back to 0 later doesn't fold the row under the
  // streamer's hands.
  const [unfolded, setUnfolded] = useState(
    () => rule.cooldown > 0 || rule.maxPerEvent > 0 || rule.minCoins > 0,
  );
  // Builds on the `rule` of this render. Two calls in one handler would both start from it and the
  // second would undo the first, so fields that change together go in one call.
  const edit = (change: Partial<TimerRule>) => onChange({ ...rule, ...change });
  // Triggers without an amount have no unit; the empty text is then not shown, as the amount field
  // is hidden too.
  const unit = timerTriggerUnits()[trigger] ?? '';
  // Likes come whole, so their `every` gets a minimum of 1, spread after the schema's range to
  // override it, and is rounded: 99.6 becomes 100.
  const isLikes = trigger === 'likes';
  const more = unfolded ? translate('פחות אפשרויות') : translate('עוד אפשרויות');

  return (
    <li className="timer-rule" data-action={action} data-off={enabled ? undefined : ''}>
      <div className="timer-rule-main">
        <Switch checked={enabled} onChange={on => edit({ enabled: on })} label={translate('החוק פעיל')} />
        <span className="timer-rule-when">
          {translate('כש')}
          <select
            className="input"
            aria-label={translate('מה קורה')}
            value={trigger}
            onChange={event => {
              // The options come from `timerTriggerChoices`, so the value is one of its triggers
              // and the cast holds.
              const next = event.target.value as TimerTrigger;
              // The old amount makes no sense in another unit, so it starts over: from 5 dollars
              // to likes gives 100, and back to dollars gives 1. The seconds, gifts and text stay,
              // so they are still there when the streamer switches back.
              edit({ trigger: next, every: next === 'likes' ? 100 : 1 });
            }}
          >
            {timerTriggerChoices().map(([value, label]) => (
              <option key={value} value={value}>
                {label}
              </option>
            ))}
          </select>
        </span>
        <select
          className="input timer-rule-action"
          aria-label={translate('מוסיף או מוריד')}
          value={action}
          onChange={event => edit({ action: event.target.value as TimerRule['action'] })}
        >
          <option value="add">{translate('מוסיף')}</option>
          <option value="remove">{translate('מוריד')}</option>
        </select>
        <NumberField
          value={seconds}
          {...rangeOf(schema, 'seconds')}
          step={0.5}
          unit={translate('שנ׳')}
          label={translate('שניות')}
          onChange={value => edit({ seconds: value })}
        />
        {isTimerValueTrigger(trigger) && (
          <span className="timer-rule-every">
            {translate('לכל')}
            <NumberField
              value={every}
              {...rangeOf(schema, 'every')}
              {...(isLikes && { min: 1 })}
              unit={unit}
              label={translate('כמה {0}', unit)}
              onChange={value => edit({ every: isLikes ? Math.round(value) : value })}
            />
          </span>
        )}
        {trigger === 'gift' && <span>{translate('לכל מתנה')}</span>}
      </div>

      {trigger === 'gift' && <TimerGiftList {...{ rule, gifts }} onChange={list => edit({ gifts: list })} />}
      {trigger === 'chat' && (
        <TextInput
          value={rule.text}
          onChange={text => edit({ text })}
          maxLength={60}
          placeholder="!time"
          label={translate('הפקודה בצ׳אט')}
        />
      )}
      <div className="timer-rule-foot">
        <p className="timer-rule-example">{timerRuleExample(rule, multiplier)}</p>
        <span className="timer-rule-end">
          <IconButton
            size="sm"
            icon={unfolded ? 'up' : 'down'}
            label={more}
            aria-expanded={unfolded}
            onClick={() => setUnfolded(!unfolded)}
          />
          <IconButton size="sm" icon="trash" label={translate('מחק את החוק')} onClick={onRemove} />
        </span>
      </div>
      {unfolded && <Limits {...{ rule, edit }} />}
    </li>
  );
}

/**
 * The limits that most rules leave at 0, meaning none. The least price applies to coins alone, so
 * that field is hidden for other triggers, though its value stays in the rule.
 */
function Limits({ rule, edit }: { rule: TimerRule; edit: (change: Partial<TimerRule>) => void }) {
  // `ruleFields` takes a value with its `edit`, so a single rule can stand where the column passes
  // its whole draft.
  const { number, whole } = ruleFields({ value: rule, edit }, schema);
  return (
    <div className="fields">
      {number('cooldown', translate('המתנה לכל צופה'), {
        hint: translate('0 = בלי. אחרת אותו צופה נספר שוב רק אחרי הזמן הזה'),
        unit: translate('שנ׳'),
      })}
      {number('maxPerEvent', translate('הכי הרבה בפעם אחת'), {
        hint: translate('0 = בלי הגבלה'),
        unit: translate('שנ׳'),
      })}
      {rule.trigger === 'coins' &&
        whole('minCoins', translate('רק ממתנות של לפחות'), {
          hint: translate('0 = כל מתנה'),
          unit: translate('מטבעות¦unit'),
        })}
    </div>
  );
}
