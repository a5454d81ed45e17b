/*
 * Turns the update status into a line of text, a progress bar while downloading, and one button.
 * That button installs while an update is downloading or ready, and otherwise checks for one.
 * Installing is disabled on air.
 */
import { checkForUpdates, useInstallUpdate, useUpdateStatus } from '@/core/desktop/desktop';
import { type UpdateNote, updateStatusText } from '@/core/desktop/updateStatusText';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { appVersion } from '@/core/model/service/version';
import { translate } from '@/core/model/text/translate';

/** The application's version and its updates; without its own window, only where to get them. */
export function UpdateCard({ onAir }: { onAir: boolean }) {
  const status = useUpdateStatus();
  const { installing, install } = useInstallUpdate();
  // No status counts as unavailable, which also disables the check button.
  const state = status?.state ?? 'unavailable';
  // The fallback serves when there is no status or when the status yields no text. A null status
  // gives the hint about the installed version; an idle one without text says that checks run by
  // themselves.
  const note: UpdateNote = (status && updateStatusText(status, onAir)) ?? {
    text:
      state === 'idle'
        ? translate('TAVRO בודק לבד כל כמה שעות ומוריד עדכונים ברקע.')
        : translate('עדכונים זמינים בגרסה המותקנת של TAVRO.'),
  };

  return (
    <Card title={translate('עדכוני תוכנה')} description={translate('הגרסה שלך: {0}', appVersion)}>
      <p className="settings-update" data-tone={note.tone} role="status">
        {note.text}
      </p>
      {state === 'downloading' && (
        <div className="settings-progress own-colors bar-track">
          <span style={{ width: `${status?.percent}%` }} />
        </div>
      )}
      {state === 'downloading' || state === 'ready' ? (
        <Button variant="primary" icon="download" disabled={onAir} busy={installing} onClick={install}>
          {translate('עדכן עכשיו')}
        </Button>
      ) : (
        <Button
          icon="refresh"
          busy={state === 'checking'}
          disabled={state === 'unavailable'}
          onClick={checkForUpdates}
        >
          {translate('בדוק עדכונים')}
        </Button>
      )}
    </Card>
  );
}
