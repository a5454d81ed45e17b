/*
 * Shows the installed version beside a single button whose job follows the update status. Once an
 * update is ready the button installs it; in the other states it checks for one. The status and
 * the install action come from two desktop hooks, and updateStatusText turns the status into the
 * note at the end.
 */
import { checkForUpdates, useInstallUpdate, useUpdateStatus } from '@/core/desktop/desktop';
import { updateStatusText } from '@/core/desktop/updateStatusText';
import { Button } from '@/core/kit/controls/Button';
import { appVersion } from '@/core/model/service/version';
import { translate } from '@/core/model/text/translate';

/** The application's version, and whether there is a newer one; only where the application can update itself. */
export function HomeUpdateCard({ onAir }: { onAir: boolean }) {
  const status = useUpdateStatus();
  const { installing, install } = useInstallUpdate();
  // Stays below the hooks, which have to run in the same order on each render.
  if (!status || status.state === 'unavailable') return null;
  // Takes onAir too, as a ready update can't be installed during a stream: the button is disabled
  // then.
  const note = updateStatusText(status, onAir);

  return (
    <div className="home-update">
      {status.state === 'ready' ? (
        <Button
          size="sm"
          variant="primary"
          icon="download"
          disabled={onAir}
          busy={installing}
          onClick={install}
        >
          {translate('עדכן עכשיו')}
        </Button>
      ) : (
        <Button
          size="sm"
          icon="refresh"
          busy={status.state === 'checking'}
          disabled={status.state === 'downloading'}
          onClick={checkForUpdates}
        >
          {translate('בדוק עדכונים')}
        </Button>
      )}
      <span>{translate('הגרסה שלך: {0}', appVersion)}</span>
      {note && (
        <span className="home-update-note" data-tone={note.tone} role="status">
          {note.text}
        </span>
      )}
    </div>
  );
}
