/*
 * Shows the log of sent events, newest state straight from the log that is passed in, with buttons
 * to clear it and to send an entry again. While nothing is logged, an empty state explains what to
 * do, and the clear button is left out. When no overlay is open, a notice above the log offers the
 * portrait link for copying.
 */
import { overlayUrl } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { copyText } from '@/core/kit/controls/copyText';
import { EmptyState } from '@/core/kit/EmptyState';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import './ResultsCard.css';
import { SimLogItem } from './SimLogItem';
import type { SimulatorLog } from './useSimulatorLog';

interface ResultsCardProps {
  log: SimulatorLog;
  /** No overlay is open, so nobody sees what the events set off. */
  unseen: boolean;
}

export function ResultsCard({ log, unseen }: ResultsCardProps) {
  // Sending again passes the entry's own body to send, so it repeats what was sent then, whatever
  // the form holds by now. The shared busy flag goes to every entry.
  const { entries, busy, send, clear } = log;
  return (
    <Card
      className="sim-results"
      title={translate('מה זה הפעיל')}
      description={translate('כל שליחה מופיעה כאן, עם כל מה שהיא הפעילה בשידור.')}
      actions={
        entries.length > 0 && (
          <Button size="sm" variant="ghost" onClick={clear}>
            {translate('נקה')}
          </Button>
        )
      }
    >
      {unseen && <UnseenNotice />}
      {entries.length === 0 && (
        <EmptyState icon="flask" title={translate('עוד לא נשלח כלום')}>
          {translate(
            'בחר צופה ואירוע ולחץ "שלח את האירוע". כאן תראה אילו אוטומציות, כניסות VIP ומשחקים הוא הפעיל, ואם לא הפעיל כלום, למה.',
          )}
        </EmptyState>
      )}
      {/* There from the start, or a screen reader wouldn't tell of the first entry. */}
      <ol className="sim-log" aria-live="polite">
        {entries.map(entry => (
          <SimLogItem key={entry.id} entry={entry} busy={busy} onAgain={() => void send(entry.body)} />
        ))}
      </ol>
      <p className="dim small">
        {translate('אירועים מהסימולטור נספרים בסטטיסטיקה של השידור הנוכחי ומוסיפים נקודות לצופה.')}
        {` ${translate('בזמן שידור צופה הבדיקה יורד מהטבלאות ומהמשחקים אחרי חצי דקה.')}`}
      </p>
    </Card>
  );
}

/**
 * Drawn only while unseen is true, so it goes away once the parent reports an open overlay.
 */
function UnseenNotice() {
  // copyText reports through its result whether copying worked, so the success message waits for
  // it, and a false result shows the error instead. The click handler discards the promise with
  // void, as nothing follows it.
  const copy = async () => {
    if (await copyText(overlayUrl('portrait'))) toast(translate('הלינק לאורך הועתק'));
    else toast.error(translate('ההעתקה נכשלה'));
  };
  return (
    <Notice kind="warn">
      {translate(
        'הלינקים לא פתוחים עכשיו, אז ההתראות לא יופיעו בשום מקום. פתח את הלינק ב-LIVE Studio או ב-OBS, או',
      )}{' '}
      <button type="button" className="sim-copy" onClick={() => void copy()}>
        {translate('העתק את הלינק לאורך')}
      </button>{' '}
      {translate('ופתח אותו בדפדפן.')}
    </Notice>
  );
}
