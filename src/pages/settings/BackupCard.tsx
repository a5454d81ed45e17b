/*
 * Offers the setup as a download and restores it from a chosen file. The download is a plain link,
 * while a restore passes through reading, a confirmation and then the request to the host. The
 * component tracks just whether a restore is running; the outcome is told to the user in toasts or
 * a window, not returned.
 */
import { useState } from 'react';
import { api } from '@/core/host/api';
import { keepText } from '@/core/host/hostFetch';
import { Card } from '@/core/kit/Card';
import { buttonClass } from '@/core/kit/controls/Button';
import { FileButton } from '@/core/kit/controls/FileButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

/** The whole setup in one file, and back. */
export function BackupCard() {
  // Stays true while the confirmation is open too, since choose waits for the whole of restore.
  const [restoring, setRestoring] = useState(false);

  const choose = async (file: File) => {
    setRestoring(true);
    // An unreadable file and a declined confirmation both end in a normal return, so the busy
    // state is cleared after them as well.
    await restore(file);
    setRestoring(false);
  };

  return (
    <Card
      title={translate('גיבוי ושחזור')}
      description={translate(
        'כל ההגדרות בקובץ אחד: לשמור בצד, להעביר למחשב אחר, או לחזור אחורה אחרי שינוי גדול. מפתח החתימה לא נכלל בקובץ.',
      )}
    >
      <div className="row">
        <a className={buttonClass()} href={keepText('/api/backup')} download>
          <Icon name="download" size={18} />
          {translate('הורד גיבוי')}
        </a>
        <FileButton
          busy={restoring}
          accept=".json,application/json"
          onChoose={([file]) => void choose(file!)}
        >
          {translate('שחזר מגיבוי')}
        </FileButton>
      </div>
      <p className="dim small">
        {translate(
          'קבצי הסרטונים והצלילים נשארים בתיקיית הנתונים. כדי להעביר אותם למחשב אחר, העתק גם את התיקייה media.',
        )}
      </p>
      <p className="dim small">
        {translate(
          'הסיסמה של OBS וה-Token של Streamlabs לא נכללים בקובץ. אחרי שחזור במחשב אחר מזינים אותם שוב.',
        )}
      </p>
      <p className="dim small">
        {translate('כתובות ה-Webhook כן נכללות, ולפעמים יש בהן מפתח. שתף את הקובץ רק עם מי שאתה סומך עליו.')}
      </p>
    </Card>
  );
}

async function restore(file: File): Promise<void> {
  // Parsing proves that the file is JSON, not that it is a backup. The type stays unknown and the
  // host's answer decides.
  let backup: unknown;
  try {
    backup = JSON.parse(await file.text());
  } catch {
    toast.error(translate('לא הצלחנו לקרוא את הקובץ. בחר קובץ גיבוי של TAVRO.'));
    return;
  }
  const sure = await confirm({
    title: translate('לשחזר מהגיבוי?'),
    body: translate(
      'כל ההגדרות הנוכחיות (סטודיו, אוטומציות, כניסות VIP, משחקים) יוחלפו במה שבקובץ. קבצי המדיה והנקודות של הצופים לא משתנים.',
    ),
    confirmLabel: translate('שחזר'),
    danger: true,
  });
  // Up to here nothing has been sent, so declining leaves the setup as it was.
  if (!sure) return;
  // The message has two roles: with ok false it gives the reason, and with ok true it is something
  // to read after a restore that worked. An empty one means the standard text or a simple toast.
  const { ok, message } = await api.restoreBackup(backup);
  if (!ok) toast.error(message || translate('השחזור נכשל'));
  else if (!message) toast(translate('ההגדרות שוחזרו מהגיבוי'));
  // There is something to be looked at, which a toast would take away again.
  else
    void confirm({
      title: translate('ההגדרות שוחזרו מהגיבוי'),
      body: message,
      confirmLabel: translate('הבנתי'),
      notice: true,
    });
}
