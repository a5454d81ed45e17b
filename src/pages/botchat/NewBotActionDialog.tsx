/*
 * A short form that creates a rule with a trigger, at most one value and a chat message. The draft
 * lives in useEdits and starts from the usual one for gift_min; choosing a trigger swaps in that
 * trigger's usual value. Create checks the texts, adds the rule through botRules and closes only
 * if that succeeded.
 */
import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { useEdits } from '@/core/forms/useEdits';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { triggerInfo } from '@/core/model/automations/automationTexts';
import { isSameJson } from '@/core/model/data/mergeEdits';
import { translate } from '@/core/model/text/translate';
import { botRules } from './bot';
import { type BotTrigger, botTriggers, draftFor, newBotRule } from './newBotRule';

/** The quick way to a rule that writes into the chat. Everything else about it is set on the automations page. */
export function NewBotActionDialog({ onClose }: { onClose: () => void }) {
  // Kept in state so that useEdits gets the same starting object on every render.
  const [first] = useState(() => draftFor('gift_min'));
  const { value: draft, edit, discard } = useEdits(first, { keepAs: 'new bot action' });
  const [busy, setBusy] = useState(false);
  const { trigger, value, message } = draft;
  // The value starts over with each trigger, because a number of coins would make no sense as a
  // command. The message changes along only while it still equals the usual one of the trigger
  // being left.
  const choose = (next: BotTrigger) => {
    const usual = draftFor(next);
    // Words of the streamer's own stay.
    edit(message === draftFor(trigger).message ? usual : { ...usual, message });
  };
  // Triggers listed here get a number field, those in words a text field. Both fields write
  // draft.value, so a trigger belongs in one table at most; one in neither shows just the message.
  const numbers: Partial<Record<BotTrigger, string>> = {
    gift_min: translate('לפחות כמה מטבעות'),
    like: translate('כל כמה לייקים'),
    interval: translate('כל כמה דקות'),
  };
  // The third entry is the toast shown when create finds the value blank.
  const words: Partial<Record<BotTrigger, [label: string, example: string, missing: string]>> = {
    gift_named: [translate('שם המתנה'), 'Rose', translate('כתוב את שם המתנה')],
    command: [translate('הפקודה'), '!discord', translate('כתוב את הפקודה')],
  };
  const number = numbers[trigger];
  const word = words[trigger];

  // Discards the edits before closing, both on leaving and after a successful save, so they are
  // not carried into the next new action.
  const close = () => {
    discard();
    onClose();
  };
  const create = async () => {
    // Ignores a second call while the first is still saving, which would otherwise add the rule
    // twice.
    if (busy) return;
    // Spaces alone count as missing. Number triggers skip this check, as they have no entry in
    // words.
    if (word && !value.trim()) return void toast.error(word[2]);
    if (!message.trim()) return void toast.error(translate('כתוב מה הבוט יכתוב'));
    setBusy(true);
    // On failure saved is falsy, so the dialog stays open with the draft intact for another try.
    const saved = await botRules.add(newBotRule(draft), { done: translate('אקשן הבוט נוצר') });
    setBusy(false);
    if (saved) close();
  };

  // mayClose compares the draft with the usual one of the trigger now chosen, not with the first.
  // Merely switching triggers therefore closes without a question, while a changed value or
  // message asks.
  return (
    <Dialog
      title={translate('אקשן בוט חדש')}
      description={translate(
        'מתי הבוט כותב, ומה. אפשר לערוך את האקשן אחר כך במסך האקשנים, למשל להוסיף מרווח בין הודעות.',
      )}
      mayClose={() => isSameJson(draft, draftFor(trigger)) || confirmLeaving()}
      onClose={close}
      footer={leave => (
        <>
          <Button variant="ghost" onClick={leave}>
            {translate('ביטול')}
          </Button>
          <Button variant="primary" busy={busy} onClick={() => void create()}>
            {translate('צור')}
          </Button>
        </>
      )}
    >
      <div className="stack">
        <SelectField label={translate('מתי')} value={trigger} onChange={choose}>
          {botTriggers.map(each => (
            <option key={each} value={each}>
              {triggerInfo()[each].name}
            </option>
          ))}
        </SelectField>
        {number && (
          <AmountField
            label={number}
            min={1}
            max={trigger === 'interval' ? 60 : 1_000_000}
            value={Number(value) || 1}
            onChange={next => edit({ value: String(Math.round(next)) })}
          />
        )}
        {word && (
          <TextField
            label={word[0]}
            value={value}
            placeholder={word[1]}
            onChange={next => edit({ value: next })}
          />
        )}
        <TextField
          label={translate('הודעת הבוט')}
          hint={translate('{שם} – הצופה, {מתנה} – המתנה, {מטבעות} – השווי. עד 150 תווים.')}
          value={message}
          maxLength={150}
          onChange={next => edit({ message: next })}
        />
      </div>
    </Dialog>
  );
}
