/*
 * A dialog that enters a supporter and a coin total by hand; for somebody already in the table the
 * total is replaced. The fields live in useEdits, so they can be kept under a name and compared
 * with the empty start. Saving cleans and checks the username, calls the host and leaves the
 * message, the parent's reload and the closing to tellSaved.
 */
import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { TextField } from '@/core/forms/TextField';
import { tellSaved } from '@/core/forms/tellSaved';
import { useEdits } from '@/core/forms/useEdits';
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

interface AddSupporterDialogProps {
  onClose: () => void;
  onChanged: () => void;
}

/**
 * The state from which the edits begin. It stands outside the component so that each render passes
 * the same object.
 */
const nobody = { username: '', coins: 0 };

/** For somebody who gave before the program was there to count. */
export function AddSupporterDialog({ onClose, onChanged }: AddSupporterDialogProps) {
  const { value, dirty, edit, discard } = useEdits(nobody, { keepAs: 'new supporter' });
  const { username, coins } = value;
  const [busy, setBusy] = useState(false);

  // Drops the edits kept as 'new supporter' before closing; otherwise the next opening could begin
  // with the old name and amount. Both leaving and a finished save come through here.
  const close = () => {
    discard();
    onClose();
  };
  const save = async () => {
    if (busy) return;
    const name = username.trim().replace(/^@+/, '');
    // At least one character is required, so an empty name is refused here as well, and so is
    // 'dana k' because of its space.
    if (!/^[a-z0-9_.]+$/i.test(name))
      return void toast.error(translate('כתוב שם משתמש של TikTok, בלי רווחים'));
    setBusy(true);
    const result = await api.addSupporter(name, coins);
    setBusy(false);
    tellSaved(result, {
      done: translate('@{0} נוסף לטבלה', name),
      failure: translate('ההוספה נכשלה. נסה שוב.'),
      // Runs through tellSaved and not right after the call, since a failed result must leave the
      // dialog open with its text.
      whenDone() {
        onChanged();
        close();
      },
    });
  };

  // Leaving asks for confirmation only when something was changed. Amounts are rounded to whole
  // coins before they are kept.
  return (
    <Dialog
      title={translate('הוספת תומך')}
      description={translate(
        'למשל מישהו שתמך לפני שהתחלת להשתמש ב-TAVRO. אם הוא כבר בטבלה, הסכום שלו יוחלף.',
      )}
      mayClose={() => !dirty || confirmLeaving()}
      onClose={close}
      footer={leave => (
        <>
          <Button variant="ghost" onClick={leave}>
            {translate('ביטול')}
          </Button>
          <Button variant="primary" busy={busy} onClick={() => void save()}>
            {translate('שמור')}
          </Button>
        </>
      )}
    >
      <div className="stack">
        <TextField
          label={translate('שם המשתמש ב-TikTok (בלי @)')}
          dir="ltr"
          value={username}
          placeholder="username"
          onChange={text => edit({ username: text })}
        />
        <AmountField
          label={translate('סה״כ מטבעות')}
          min={0}
          max={1_000_000_000}
          value={coins}
          onChange={next => edit({ coins: Math.round(next) })}
        />
      </div>
    </Dialog>
  );
}
