/*
 * Shows the progress of a running import, with a bar, the current file and a button to cancel. It
 * draws the status it is given and keeps none of its own, so cancelling only sends a request and
 * the display changes when a new status arrives.
 */
import { api } from '@/core/host/api';
import { Button } from '@/core/kit/controls/Button';
import { toast } from '@/core/kit/windows/toast';
import type { ImportStatus } from '@/core/model/service/tikfinityImport';
import { translate } from '@/core/model/text/translate';

async function cancel(): Promise<void> {
  // A refusal means that no import was running any more, for example because it ended just before
  // the click.
  const { ok } = await api.cancelTikFinityImport();
  if (!ok) toast.error(translate('אין ייבוא שרץ עכשיו.'));
}

export function ImportRunning({ phase, done, total, current }: ImportStatus) {
  // With no files to move, 0 / 0 would give NaN, so the bar counts as full. Otherwise 1 of 3
  // becomes 33.
  const percent = total === 0 ? 100 : Math.round((done / total) * 100);
  return (
    <div className="stack" aria-live="polite">
      <div className="row row-between">
        <strong>
          {phase === 'saving'
            ? translate('שומר את האוטומציות והכניסות…')
            : translate('מעביר קבצים: {0} מתוך {1}', done, total)}
        </strong>
        <span className="tabular ltr">{percent}%</span>
      </div>
      <div
        className="settings-progress own-colors bar-track"
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percent}
      >
        <span style={{ width: `${percent}%` }} />
      </div>
      {current && (
        <p className="dim small cut">
          <bdi>{current}</bdi>
        </p>
      )}
      <div className="row row-between">
        <span className="dim small">{translate('אפשר להמשיך לעבוד באפליקציה בזמן שהייבוא רץ.')}</span>
        {phase === 'media' && (
          <Button variant="ghost" icon="x" onClick={() => void cancel()}>
            {translate('בטל ייבוא')}
          </Button>
        )}
      </div>
    </div>
  );
}
