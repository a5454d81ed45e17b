/*
 * Starts and stops the bonus time, and shows how long it still runs. Whether it is on follows from
 * the timer state and `now` alone; a click only sends a `boost` order, and the panel changes when
 * a new state arrives as a prop.
 */
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import type { TimerConfig } from '@/core/model/data/appData';
import type { TimerState } from '@/core/model/live/live';
import { formatDuration } from '@/core/model/text/format';
import { isolateFactor } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { orderTimer } from './timerOrder';

interface HappyHourPanelProps {
  timer: TimerState;
  /** As stored: what the form beside it says counts only once it is saved. */
  settings: TimerConfig;
  /**
   * In milliseconds, on the same scale as `boostUntil`. The panel has no ticking of its own, so
   * the remaining time moves only when the parent passes a newer value.
   */
  now: number;
}

/**
 * In minutes, while the order takes seconds: 30 is sent as 1800. The numbers are also the React
 * keys, so they must differ.
 */
const lengths = [10, 30, 60];

/** A while in which all added time is worth more. */
export function HappyHourPanel({ timer, settings, now }: HappyHourPanelProps) {
  // The two multiply each other: 3 and 1.5 show as ×4.5. `toFixed(2)` cuts floating-point noise
  // and `Number` drops the trailing zero.
  const { happyMultiplier, multiplier } = settings;
  // Without a `boostUntil` this is far below zero, which reads as off.
  const leftMs = (timer.boostUntil ?? 0) - now;
  const isOn = leftMs > 0;
  return (
    <section className="timer-happy" data-on={isOn ? '' : undefined}>
      <strong>
        <Icon name="zap" size={16} />
        {isolateFactor(translate('שעת בונוס ×{0}', happyMultiplier))}
      </strong>
      {isOn ? (
        <>
          <p className="small muted">
            {isolateFactor(
              translate(
                'פעילה עוד {0}. השעון מציג ×{1} בשידור.',
                formatDuration(leftMs),
                Number((happyMultiplier * multiplier).toFixed(2)),
              ),
            )}
          </p>
          <Button
            size="sm"
            icon="stop"
            onClick={() => void orderTimer(translate('שעת הבונוס נגמרה'), 'boost', 0)}
          >
            {translate('עצור')}
          </Button>
        </>
      ) : (
        <>
          <p className="small muted">
            {translate('לזמן מוגבל, כל זמן שנוסף מוכפל. הצופים רואים את ההכפלה על השעון.')}
          </p>
          <div className="row">
            {lengths.map(minutes => (
              <Button
                key={minutes}
                size="sm"
                onClick={() =>
                  void orderTimer(
                    isolateFactor(translate('שעת בונוס התחילה: כל זמן שנוסף ×{0}', happyMultiplier)),
                    'boost',
                    minutes * 60,
                  )
                }
              >
                {translate('{0} דק׳', minutes)}
              </Button>
            ))}
          </div>
        </>
      )}
    </section>
  );
}
