/*
 * Draws the stream's running time, as digits to see and as words in the timer's label.
 */
import { clockDuration, durationWords } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';

/** How long the stream has been running, to the second. */
export function StreamClock({ startedAt }: { startedAt: number }) {
  // A start time ahead of this computer's clock would give a negative duration, so it counts as 0.
  const runs = Math.max(0, useNow(true, 1000) - startedAt);
  return (
    <div className="home-clock" role="timer" aria-label={translate('בשידור כבר {0}', durationWords(runs))}>
      <span className="dim small">{translate('בשידור כבר')}</span>
      <span className="home-clock-time ltr">{clockDuration(runs)}</span>
    </div>
  );
}
