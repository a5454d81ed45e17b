/*
 * Turns the state of the gallery sync into one row: a warning, a request to sign in, or a line of
 * text with a button. The cases are tried in a fixed order, since each one relies on those before
 * it: no status, a program that can't read the gallery, no way to sign in, a missing login, and
 * then the rest. Both buttons run through `whileBusy` and end in a refresh that makes the host
 * read anew.
 */
import { useState } from 'react';
import { botSignIn } from '@/core/desktop/desktop';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import { timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { GallerySyncStatus } from './useGallerySync';

interface GallerySyncRowProps {
  status: GallerySyncStatus | null;
  refresh: (readAnew?: boolean) => Promise<void>;
}

/** Tells how it stands with reading the gallery from TikTok, and what the streamer can do for it. */
export function GallerySyncRow({ status, refresh }: GallerySyncRowProps) {
  const [busy, setBusy] = useState(false);
  if (!status) return null;
  if (!status.available)
    return (
      <Notice kind="warn">
        {translate(
          'TAVRO לא יכול לקרוא כרגע את הגלריה שלך מ-TikTok. בשידור מוצגת הרשימה הידנית, אחרי שכותבים אותה למטה.',
        )}
      </Notice>
    );
  // Without a sign-in function there is nothing to offer, so the buttons below may count on having
  // one.
  const signIn = botSignIn();
  if (!signIn)
    return (
      <Notice kind="warn">
        {translate('הסנכרון עם TikTok עובד רק באפליקציה למחשב. בינתיים מוצגת הרשימה הידנית.')}
      </Notice>
    );

  // Ignores a press while earlier work is under way, and keeps the button busy until the work, its
  // refresh included, has ended.
  const whileBusy = async (work: () => Promise<void>) => {
    if (busy) return;
    setBusy(true);
    await work();
    setBusy(false);
  };
  if (status.state === 'login') {
    const connect = async () => {
      // An unfinished sign-in stops here, so the host is not made to read a gallery it still has
      // no login for.
      if (!(await signIn())) return toast.error(translate('ההתחברות לא הושלמה'));
      toast(translate('מחובר ל-TikTok. הגלריה מסתנכרנת.'));
      await refresh(true);
    };
    return (
      <Notice kind="warn">
        <p>
          {translate(
            'כדי לקרוא את הגלריה שלך, TAVRO משתמש בחשבון ה-TikTok שמחובר לבוט הצ׳אט. בינתיים מוצגת הרשימה הידנית.',
          )}
        </p>
        <Button variant="primary" size="sm" busy={busy} onClick={() => void whileBusy(connect)}>
          {translate('התחבר ל-TikTok כדי לסנכרן את הגלריה')}
        </Button>
      </Notice>
    );
  }
  return (
    <div className="row">
      <p className="small muted grow">{syncText(status)}</p>
      <Button
        size="sm"
        icon="refresh"
        busy={busy || status.state === 'syncing'}
        onClick={() => void whileBusy(() => refresh(true))}
      >
        {translate('סנכרן עכשיו')}
      </Button>
    </div>
  );
}

/**
 * The order matters: a missing user name and an error outrank the time, which may remain from an
 * earlier success. A failure with code 504 after a reading at 09:05 names both; with `syncedAt` 0
 * it names the code and the manual list.
 */
function syncText({ state, syncedAt, error, gifts, lit, league }: GallerySyncStatus): string {
  const at = syncedAt > 0 ? timeOfDay(syncedAt, false) : null;
  if (state === 'no-user')
    return translate('כתוב את שם המשתמש שלך ב-TikTok במסך החיבור, כדי שנדע איזו גלריה לקרוא.');
  if (state === 'error')
    return at
      ? translate('הסנכרון האחרון נכשל ({0}). ננסה שוב לבד; בינתיים מוצג מה שסונכרן ב-{1}.', error, at)
      : translate('הסנכרון נכשל ({0}). ננסה שוב לבד; בינתיים מוצגת הרשימה הידנית.', error);
  // Never read and nothing in the way: it is told as syncing, whatever the state is called.
  if (!at) return translate('מסנכרן עם TikTok…');
  const synced = translate('סונכרן עם TikTok ב-{0}: {1} מתנות, {2} דולקות.', at, gifts, lit);
  return league ? `${synced} ${translate('ליגה {0}.', league)}` : synced;
}
