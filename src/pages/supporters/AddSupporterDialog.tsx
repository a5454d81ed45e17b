import { useState } from 'react';
import { api } from '@/core/api';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { InputField } from '@/core/forms/InputField';
import { TextField } from '@/core/forms/TextField';
import { tellSaved } from '@/core/forms/tellSaved';
import { Button } from '@/core/kit/Button';
import { Dialog } from '@/core/kit/Dialog';
import { NumberField } from '@/core/kit/NumberField';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/model/text/translate';

interface AddSupporterDialogProps {
  onClose: () => void;
  onChanged: () => void;
}

/** For somebody who gave before the program was there to count. */
export function AddSupporterDialog({ onClose, onChanged }: AddSupporterDialogProps) {
  const [username, setUsername] = useState('');
  const [coins, setCoins] = useState(0);
  const [busy, setBusy] = useState(false);

  const save = async () => {
    if (busy) return;
    const name = username.trim().replace(/^@+/, '');
    if (!/^[a-z0-9_.]+$/i.test(name))
      return void toast.error(translate('כתוב שם משתמש של TikTok, בלי רווחים'));
    setBusy(true);
    const result = await api.addSupporter(name, coins);
    setBusy(false);
    tellSaved(result, {
      done: translate('@{0} נוסף לטבלה', name),
      failure: translate('ההוספה נכשלה. נסה שוב.'),
      whenDone() {
        onChanged();
        onClose();
      },
    });
  };

  return (
    <Dialog
      title={translate('הוספת תומך')}
      description={translate(
        'למשל מישהו שתמך לפני שהתחלת להשתמש ב-TAVRO. אם הוא כבר בטבלה, הסכום שלו יוחלף.',
      )}
      mayClose={() => (!username.trim() && coins === 0) || confirmLeaving()}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="ghost" onClick={close}>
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
          onChange={setUsername}
        />
        <InputField label={translate('סה״כ מטבעות')}>
          <NumberField
            min={0}
            max={1_000_000_000}
            value={coins}
            onChange={next => setCoins(Math.round(next))}
          />
        </InputField>
      </div>
    </Dialog>
  );
}
