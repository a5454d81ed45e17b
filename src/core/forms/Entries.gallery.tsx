/*
 * Shows a list of greetings that can be added, edited, copied, switched and deleted, with a host
 * that is played by the page itself. Changes go through `greetings` to one save function, which
 * shows the result at once, waits, and then settles on what the host holds. `stored` is the host's
 * list and `list` the one on the page. Adding, editing and copying open the editor through
 * `opened`, while switches and deletions go straight to `greetings`. A checkbox makes the host
 * refuse.
 */
import { useRef, useState } from 'react';
import '../kit/base.css';
import { Card } from '../kit/Card';
import { Button } from '../kit/controls/Button';
import { IconButton } from '../kit/controls/IconButton';
import { NumberField } from '../kit/controls/NumberField';
import { Switch } from '../kit/controls/Switch';
import { ConfirmHost } from '../kit/windows/ConfirmHost';
import { Dialog } from '../kit/windows/Dialog';
import { Toaster } from '../kit/windows/Toaster';
import { confirmLeaving } from './confirmLeaving';
import { entryList } from './entryList';
import { InputField } from './InputField';
import { SelectField } from './SelectField';
import { TextField } from './TextField';
import { type OpenEntry, useEntryDraft } from './useEntryDraft';

interface Greeting {
  id: string;
  enabled: boolean;
  handle: string;
  text: string;
  seconds: number;
  when: string;
}

/**
 * Makes a new id with each call, also for the empty greeting that the add button opens, since the
 * id is what tells rows and editors apart.
 */
const greeting = (handle: string, text: string): Greeting => ({
  id: crypto.randomUUID(),
  enabled: true,
  handle,
  text,
  seconds: 5,
  when: 'join',
});

/** What a page with a list of entries is made of. The host here takes half a second, and may refuse. */
export function GreetingsPage() {
  // Built by a function, so the ids are made once and not with each drawing.
  const [list, setList] = useState(() => [
    greeting('noa_live', 'נועה כאן! 🎉'),
    greeting('muhammad.al.khwarizmi', 'أهلا وسهلا يا محمد'),
    greeting('a', 'Welcome back, captain of the longest name in this room'),
  ]);
  const stored = useRef(list);
  // A ref and not a state: the save function below is made once and would see the first value for
  // good.
  const refuses = useRef(false);
  const [opened, open] = useState<OpenEntry<Greeting> | null>(null);
  const [greetings] = useState(() =>
    entryList<Greeting>(
      async change => {
        // Shown before the host has agreed. `change` runs here and again below, so it must build a
        // new list: altering the stored one would leave nothing to return to after a refusal.
        setList(change(stored.current));
        await new Promise(done => setTimeout(done, 500));
        // Applied to what is stored now, not to the list from before the wait. If A is switched
        // off and B 200 ms later, B's change finds A already off and keeps it so.
        if (!refuses.current) stored.current = change(stored.current);
        // After a refusal this brings the old list back.
        setList(stored.current);
        return { ok: !refuses.current };
      },
      { newest: 'first' },
    ),
  );
  // Taken before the change, so both the ids and the number in the message are of those that were
  // on.
  const on = list.filter(({ enabled }) => enabled).map(({ id }) => id);

  return (
    <div className="page">
      <Card
        title="ברכות"
        actions={
          <>
            <Button
              disabled={on.length === 0}
              onClick={() =>
                void greetings.change(on, { enabled: false }, { done: `${on.length} ברכות כובו`, undo: {} })
              }
            >
              כבה הכל
            </Button>
            <Button variant="primary" icon="plus" onClick={() => open({ entry: greeting('', '') })}>
              הוסף ברכה
            </Button>
          </>
        }
      >
        <div className="stack">
          {list.map(entry => (
            <div key={entry.id} className="row">
              <Switch
                label="פעיל"
                checked={entry.enabled}
                onChange={enabled => void greetings.change(entry.id, { enabled })}
              />
              <span className="ltr">@{entry.handle}</span>
              <bdi className="cut grow">{entry.text}</bdi>
              <IconButton icon="edit" label="ערוך" onClick={() => open({ entry })} />
              <IconButton
                icon="copyPlus"
                label="שכפל"
                onClick={() => open({ entry: { ...entry, id: crypto.randomUUID() }, after: entry.id })}
              />
              <IconButton
                icon="trash"
                label="מחק"
                onClick={() =>
                  void greetings.remove(entry.id, { done: 'הברכה נמחקה', undo: { done: 'הברכה הוחזרה' } })
                }
              />
            </div>
          ))}
        </div>
      </Card>
      <label className="row">
        <input
          type="checkbox"
          onChange={event => {
            refuses.current = event.target.checked;
          }}
        />
        השמירה נכשלת
      </label>
      {opened && (
        <GreetingEditor
          key={opened.entry.id}
          opened={opened}
          list={list}
          greetings={greetings}
          onClose={() => open(null)}
        />
      )}
      <Toaster />
      <ConfirmHost />
    </div>
  );
}

interface GreetingEditorProps {
  opened: OpenEntry<Greeting>;
  list: Greeting[];
  greetings: ReturnType<typeof entryList<Greeting>>;
  onClose: () => void;
}

function GreetingEditor({ opened, list, greetings, onClose }: GreetingEditorProps) {
  const draft = useEntryDraft(greetings, list, opened);
  // Keeps a missing name from being marked before the first attempt to save.
  const [checked, setChecked] = useState(false);
  const { handle, text, seconds, when } = draft.value;
  const save = async () => {
    setChecked(true);
    // Without a name nothing is sent, and the dialog stays open with the error. It also stays open
    // when `draft.save` yields nothing true. An empty text is no obstacle here.
    if (handle && (await draft.save({ success: draft.isNew ? 'הברכה נוספה' : 'הברכה נשמרה' }))) onClose();
  };
  // An untouched draft closes without a question. Saving one is possible only when it is new: a
  // copy may be wanted just as it is.
  return (
    <Dialog
      title={draft.isNew ? 'ברכה חדשה' : 'עריכת ברכה'}
      mayClose={() => !draft.dirty || confirmLeaving('השינויים בברכה הזו לא יישמרו.')}
      onClose={onClose}
      footer={
        <Button
          variant="primary"
          busy={draft.busy}
          disabled={!draft.dirty && !draft.isNew}
          onClick={() => void save()}
        >
          שמור
        </Button>
      }
    >
      <div className="stack">
        <TextField
          label="שם המשתמש"
          dir="ltr"
          placeholder="@username"
          maxLength={60}
          value={handle}
          onChange={next => draft.edit({ handle: next })}
          error={checked && !handle ? 'כתוב שם משתמש' : undefined}
          suggestions={['noa_live', 'dana.levi']}
        />
        <TextField
          label="הברכה"
          hint="{שם} מוחלף בשם הצופה"
          placeholder="ברוכים הבאים, {שם}"
          maxLength={200}
          value={text}
          onChange={next => draft.edit({ text: next })}
        />
        <InputField label="כמה זמן" hint="בין 1 ל-60">
          <NumberField
            min={1}
            max={60}
            unit="שניות"
            value={seconds}
            onChange={next => draft.edit({ seconds: next })}
          />
        </InputField>
        <SelectField label="מתי" value={when} onChange={next => draft.edit({ when: next })}>
          <option value="join">כשהוא נכנס לשידור</option>
          <option value="gift">כשהוא שולח מתנה</option>
        </SelectField>
      </div>
    </Dialog>
  );
}
