import { Clock } from '@/core/games/Clock';
import { formatDuration } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { AuctionState } from '../rules';

interface TimeLeftProps {
  auction: AuctionState;
  /** The bar is measured by it where the auction doesn't say how long it is. */
  usualMs: number;
}

/** The clock of a running auction, and why it has become longer. */
export function TimeLeft({ usualMs, auction }: TimeLeftProps) {
  const { phase, endsAt, totalMs = usualMs } = auction;
  return (
    <Clock runs every={250}>
      {now => {
        const leftMs = Math.max(0, endsAt - now);
        return (
          <div className="auction-time" data-phase={phase}>
            <div className="row row-between">
              <span>{phaseText(phase)}</span>
              <b role="timer" aria-live="off" dir="ltr">
                {formatDuration(leftMs)}
              </b>
            </div>
            <div className="auction-bar own-colors bar-track">
              <span style={{ width: `${Math.min(100, (leftMs / totalMs) * 100)}%` }} />
            </div>
          </div>
        );
      }}
    </Clock>
  );
}

function phaseText(phase: AuctionState['phase']): string {
  if (phase === 'snipe') return translate('הגנת צליפה: הזמן הוארך');
  return phase === 'overtime' ? translate('תיקו! הארכה') : translate('נשאר');
}
