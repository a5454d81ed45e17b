/*
 * Shows a form that edits a draft of stored settings and saves it after a delay. `stored` holds
 * what has been saved, and `useDraft` gets it together with the function that saves. Typing goes
 * into the draft, and the save bar sends it with the spaces around the keyword cut off. The
 * controls below the card make saving fail or change `stored` from outside, and the text beside
 * them shows what is stored.
 */
import { useState } from 'react';
import '../kit/base.css';
import { Card } from '../kit/Card';
import { Field } from '../kit/controls/Field';
import { NumberField } from '../kit/controls/NumberField';
import { SaveBar } from '../kit/controls/SaveBar';
import { Switch } from '../kit/controls/Switch';
import { Toaster } from '../kit/windows/Toaster';
import { useDraft } from './useDraft';

/** Saving takes a second. Changing the winners elsewhere shows at once, also while the keyword is being edited. */
export function SettingsForm() {
  const [stored, setStored] = useState({ keyword: 'אני', winners: 1 });
  const [refuse, setRefuse] = useState(false);
  const draft = useDraft(stored, async (_, change) => {
    await new Promise(done => setTimeout(done, 1000));
    // `refuse` is the value from the drawing that made this function, so the switch has no effect
    // on a save that is already waiting. A refused one leaves `stored` as it was.
    if (refuse) return { ok: false };
    setStored(change);
    return { ok: true };
  });
  return (
    <div className="page">
      <Card
        title="הגרלה"
        footer={
          <SaveBar
            draft={draft}
            onSave={() =>
              void draft.save({ normalize: value => ({ ...value, keyword: value.keyword.trim() }) })
            }
          />
        }
      >
        <div className="row">
          <Field label="מילת ההצטרפות" htmlFor="d-word">
            <input
              id="d-word"
              className="input"
              value={draft.value.keyword}
              onChange={event => draft.edit({ keyword: event.target.value })}
            />
          </Field>
          <Field label="כמה זוכים" htmlFor="d-winners">
            <NumberField
              id="d-winners"
              min={1}
              max={20}
              value={draft.value.winners}
              onChange={winners => draft.edit({ winners })}
            />
          </Field>
        </div>
      </Card>
      <div className="row">
        <Switch checked={refuse} onChange={setRefuse} label="השמירה נכשלת" />
        <span className="muted">השמירה נכשלת</span>
        <button
          type="button"
          className="chip"
          onClick={() => setStored(now => ({ ...now, winners: now.winners + 1 }))}
        >
          עוד זוכה, מחלון אחר
        </button>
        <span className="dim">שמור: {JSON.stringify(stored)}</span>
      </div>
      <Toaster />
    </div>
  );
}
