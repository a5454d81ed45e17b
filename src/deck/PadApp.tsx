/*
 * Decides what the phone shows from the key and from what usePadState reports. A missing or
 * replaced key comes first, as no waiting helps there; then a deck without pages; and only what is
 * left draws the buttons. The deck reports back through refresh and loseKey.
 */
import { translate } from '@/core/model/text/translate';
import { PadDeck } from './PadDeck';
import { PadNotice } from './PadNotice';
import { isOffline, type PadResult } from './rules';
import { usePadState } from './usePadState';
import { useWakeLock } from './useWakeLock';

interface PadAppProps {
  deckKey: string | null;
  /** What the host has said before anything was drawn. */
  first: PadResult | null;
}

/** The phone as a control deck: the buttons, or why there are none. */
export function PadApp({ deckKey, first }: PadAppProps) {
  const { state, refresh, loseKey } = usePadState(deckKey, first);
  // Called before any of the returns, as hooks must be, so it runs under the notices too.
  useWakeLock();
  if (!deckKey || state.status === 'nokey')
    return (
      <PadNotice title={translate('הסטרים דק של TAVRO')}>
        {translate('כדי לחבר את המכשיר, פתח ב-TAVRO במחשב את המסך "סטרים דק" וסרוק את הקוד עם המצלמה.')}
      </PadNotice>
    );
  if (state.status === 'badkey')
    return (
      <PadNotice title={translate('קוד הגישה הוחלף')}>
        {translate(
          'מישהו החליף את קוד הגישה ב-TAVRO, ולכן המכשיר הזה נותק. סרוק שוב את הקוד מהמסך "סטרים דק".',
        )}
      </PadNotice>
    );
  const offline = isOffline(state);
  // Covers both no view yet and a view without pages. PadDeck relies on this, as it reads a page
  // without checking.
  if (!state.view?.view.pages.length)
    return (
      <PadNotice title={offline ? translate('אין חיבור ל-TAVRO') : translate('מתחבר ל-TAVRO…')}>
        {translate('ודא ש-TAVRO פתוח במחשב, שהסטרים דק מופעל בו, ושהמכשיר והמחשב מחוברים לאותה רשת.')}
      </PadNotice>
    );
  // A deck that was already received stays on screen when the host is lost, marked as offline.
  return (
    <PadDeck deckKey={deckKey} state={state.view} offline={offline} onStale={refresh} onBadKey={loseKey} />
  );
}
