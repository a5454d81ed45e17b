/*
 * Shows the windows and toasts of the kit for trying them by hand, on two separate pages. On the
 * first, a button picks a size and thereby mounts the dialog; closing it asks through `confirm`,
 * and only a yes lets it fade and then unmount. The hosts for toasts and questions are mounted
 * beside it, because `toast` and `confirm` are plain calls that draw nothing themselves.
 */
import { useState } from 'react';
import '../base.css';
import { Button } from '../controls/Button';
import { Field } from '../controls/Field';
import { Switch } from '../controls/Switch';
import { ConfirmHost } from './ConfirmHost';
import { confirm } from './confirm';
import { Dialog } from './Dialog';
import { Toaster } from './Toaster';
import { toast } from './toast';

/**
 * `undefined` is a real choice here, the dialog without a size class, and is written as "normal"
 * on its button.
 */
const sizes = ['narrow', undefined, 'wide', 'widest'] as const;

export function Dialogs() {
  // Closed is `null`, since `undefined` already means the normal size: a check for truthiness
  // would never open that one.
  const [open, setOpen] = useState<(typeof sizes)[number] | null>(null);
  const [on, setOn] = useState(true);
  // Asks at every close, whether or not a field was changed. A no leaves the dialog open with what
  // was typed.
  const mayClose = () =>
    confirm({
      title: 'לצאת בלי לשמור?',
      body: 'השינויים בכניסה הזו לא יישמרו.',
      confirmLabel: 'צא בלי לשמור',
      cancelLabel: 'המשך לערוך',
      danger: true,
    });
  return (
    <div className="page">
      <div className="row">
        {sizes.map(size => (
          <Button key={size ?? 'normal'} onClick={() => setOpen(size)}>
            {size ?? 'normal'}
          </Button>
        ))}
        <Button onClick={() => void confirm({ title: 'להתחיל סבב חדש?' })}>confirm</Button>
      </div>
      {open !== null && (
        <Dialog
          size={open}
          title="כניסת VIP"
          description="מה יקרה כשהצופה הזה נכנס"
          actions={<Switch label="פעיל" checked={on} onChange={setOn} />}
          mayClose={mayClose}
          onClose={() => setOpen(null)}
          typingKeepsOpen
          footer={close => (
            <>
              <Button variant="primary" onClick={() => toast('הכניסה נשמרה')}>
                שמור
              </Button>
              <Button variant="ghost" onClick={close}>
                ביטול
              </Button>
              <span className="grow" />
              <Button variant="danger" icon="trash">
                מחק
              </Button>
            </>
          )}
        >
          <div className="stack">
            {['שם', 'הודעה', 'פקודה'].map(label => (
              <Field key={label} label={label} htmlFor={label}>
                <input className="input" id={label} />
              </Field>
            ))}
          </div>
        </Dialog>
      )}
      <Toaster />
      <ConfirmHost />
    </div>
  );
}

/**
 * The last toast's action doesn't set `undoes`, so Ctrl+Z passes it by; pressing its button merely
 * dismisses it.
 */
export function Toasts() {
  return (
    <div className="page">
      <div className="row">
        <Button onClick={() => toast('הלינק הועתק')}>ok</Button>
        <Button onClick={() => toast.info('השינוי ייכנס בסבב הבא')}>info</Button>
        <Button onClick={() => toast.error('האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.')}>err</Button>
        <Button onClick={() => toast('הגלגל נוסף לסטודיו', { action: { label: 'פתח', run: () => {} } })}>
          action
        </Button>
      </div>
      <Toaster />
    </div>
  );
}
