/*
 * Shows the timer on its card and lets the streamer start, pause, reset and nudge it. Clock hands
 * the current time to Controls and to the happy hour panel, and clockStanding turns timer and time
 * into what is left and whether it is over or fresh. The buttons change nothing here: they send an
 * order through orderTimer, and the display follows the timer that comes in as a prop.
 */
import { Clock } from '@/core/games/Clock';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import type { TimerConfig } from '@/core/model/data/appData';
import type { TimerState } from '@/core/model/live/live';
import { formatDuration } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { clockStanding } from './clockStanding';
import { ExactTime } from './ExactTime';
import { HappyHourPanel } from './HappyHourPanel';
import { orderTimer } from './timerOrder';
import { isolatedDelta } from './timerRuleExample';

interface ClockColumnProps {
  timer: TimerState;
  /** As stored. */
  settings: TimerConfig;
}

/** The minus sign is that of figures, as wide as the plus. */
const timerNudges = translatedOnce(() => {
  const [minutes, seconds] = [translate('דק׳'), translate('שנ׳')];
  // The figure is for the eye and by is what is sent, in seconds, so the two must be changed
  // together: five minutes are 300. Each by also serves as the button's key and must not occur
  // twice.
  return [
    { figure: '−5', unit: minutes, by: -300 },
    { figure: '−1', unit: minutes, by: -60 },
    { figure: '−30', unit: seconds, by: -30 },
    { figure: '+30', unit: seconds, by: 30 },
    { figure: '+1', unit: minutes, by: 60 },
    { figure: '+5', unit: minutes, by: 300 },
    { figure: '+10', unit: minutes, by: 600 },
  ];
});

/** The card's live side: the clock, and all that the streamer can do with it. */
export function ClockColumn({ timer, settings }: ClockColumnProps) {
  // A paused timer still has to tick while a happy hour runs, since that one ends by the clock. A
  // missing boostUntil counts as long past.
  const runs = timer.running || (timer.boostUntil ?? 0) > Date.now();
  // ExactTime stands between the two clocks and not inside one, so the ticks four times a second
  // do not render it.
  return (
    <>
      <Clock runs={runs} every={250}>
        {now => <Controls {...{ timer, settings, now }} />}
      </Clock>
      <ExactTime />
      <Clock runs={runs} every={250}>
        {now => <HappyHourPanel {...{ timer, settings, now }} />}
      </Clock>
    </>
  );
}

function Controls({ timer, settings, now }: ClockColumnProps & { now: number }) {
  // Worked out anew for each tick from the timer and now, so no count is kept that could drift
  // from the timer.
  const { left, isOver, isFresh } = clockStanding(timer, now);
  const { running, boost = 1 } = timer;
  const startMs = settings.startMinutes * 60_000;

  const reset = async () => {
    // Nothing is lost only when the timer is fresh and still at its start length. With 60 start
    // minutes, a fresh timer at 3_600_000 is reset without a question, while one at 3_630_000 asks
    // first.
    const loses = !(isFresh && left === startMs);
    const question = {
      title: translate('לאפס את הטיימר?'),
      body: translate('הטיימר ייעצר ויחזור ל-{0}. הזמן שהצופים הוסיפו יימחק.', formatDuration(startMs)),
      confirmLabel: translate('אפס'),
      danger: true,
    };
    // The question is put only when there is something to lose, and a refusal sends no order.
    if (!loses || (await confirm(question))) await orderTimer(translate('הטיימר אופס'), 'reset');
  };

  // A timer at zero cannot be started and cannot lose more time: both kinds of button are disabled
  // until time is added or the timer is reset. The face counts as ended only if the timer had been
  // started, so one that stands at zero without a start does not look finished.
  return (
    <>
      <div
        className="timer-face"
        data-state={running ? 'running' : isOver && timer.started ? 'ended' : undefined}
      >
        <div className="timer-face-time">
          <span role="timer" aria-live="off" dir="ltr">
            {formatDuration(left)}
          </span>
          {boost > 1 && (
            <span className="badge badge-gold" dir="ltr">
              ×{boost}
            </span>
          )}
        </div>
        <p className="small muted">{standingText(timer, settings, { isOver, isFresh })}</p>
      </div>

      <div className="row">
        {running ? (
          <Button
            className="grow"
            size="lg"
            icon="pause"
            onClick={() => void orderTimer(translate('הטיימר מושהה'), 'pause')}
          >
            {translate('השהה')}
          </Button>
        ) : (
          <Button
            className="grow"
            size="lg"
            variant="ok"
            icon="play"
            disabled={isOver}
            onClick={() => void orderTimer(translate('הטיימר רץ'), 'start')}
          >
            {isFresh ? translate('התחל') : translate('המשך')}
          </Button>
        )}
        <Button size="lg" icon="replay" onClick={() => void reset()}>
          {translate('אפס')}
        </Button>
      </div>

      <div className="timer-nudges" role="group" aria-label={translate('שינוי הזמן')}>
        {timerNudges().map(({ figure, unit, by }) => {
          // One text for both the tooltip and the message after the order, so they name the same
          // change. The sign of by picks the wording around it.
          const change = isolatedDelta(by);
          return (
            <Button
              key={by}
              size="sm"
              disabled={by < 0 && isOver}
              title={by > 0 ? translate('הוסף {0}', change) : translate('הורד {0}', change)}
              onClick={() =>
                void orderTimer(
                  by > 0
                    ? translate('נוסף זמן לטיימר: {0}', change)
                    : translate('הורד זמן מהטיימר: {0}', change),
                  'add',
                  by,
                )
              }
            >
              <b dir="ltr">{figure}</b>
              <span>{unit}</span>
            </Button>
          );
        })}
      </div>
    </>
  );
}

/**
 * The first case that fits wins. A running timer comes before all others, and the end comes before
 * the pause, because at zero the advice is to add time or reset and not to continue.
 */
function standingText(
  { running }: TimerState,
  { countWhilePaused }: TimerConfig,
  { isOver, isFresh }: { isOver: boolean; isFresh: boolean },
): string {
  if (running) return translate('מתנות, עוקבים ושאר החוקים מזיזים את השעון עכשיו');
  if (isFresh) return translate('החוקים מתחילים לספור כשלוחצים התחל');
  if (isOver) return translate('הזמן נגמר. הוסף זמן או אפס');
  // Here the timer is paused with time left, and the setting decides what the streamer is told
  // about gifts that arrive meanwhile.
  return countWhilePaused
    ? translate('מושהה. מתנות עדיין מוסיפות זמן')
    : translate('מושהה. מתנות לא מוסיפות זמן עד שממשיכים');
}
