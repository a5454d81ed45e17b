/*
 * Draws the clock from the host's timer state, the widget's settings, and the plates and kicks
 * that useTimerPlates makes of the deltas. Each render works out the time left, with the demo's
 * time counted in, and takes digits, status, ring and fuse from that one value. The difference
 * from the render before tells the digits which way to roll. A clock that has ended may show a
 * message or leave after a wait, depending on endStyle.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { clampToUnit } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { useStillAt } from '@/core/time/motion';
import { useTicker } from '@/core/time/useTicker';
import { useUnit } from '@/overlay/stage/useUnit';
import { FittedText } from '@/overlay/text/FittedText';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { type TimerSettings, timerSettings } from '../settings';
import { CoinShower } from './CoinShower';
import { clockStatus, shownTime, turnsFrom } from './clockFace';
import { timerDigitParts, timerMotion } from './digits';
import { RingTrack } from './RingTrack';
import { TimerDigitGroups } from './TimerDigitGroups';
import { TimerPlateBadge } from './TimerPlateBadge';
import { timerVars } from './timerVars';
import { useTimerPlates } from './useTimerPlates';
import './timer.css';
import './designs.css';

/** The clock of a subathon, with everything that moves it. */
export default function SubathonTimer({ widget, games: { timer }, preview, demoAt }: WidgetViewProps) {
  const settings = useMemo(() => timerSettings(widget.settings), [widget.settings]);
  const vars = useMemo(() => timerVars(settings), [settings]);
  const { design, hours, endStyle } = settings;
  const { plate, kick, demoMs } = useTimerPlates(timer.deltas, demoAt);

  useTicker(timer.running, timer.endsAt);
  const stillAt = useStillAt();
  // Not the time of the last tick: a clock that has just been moved would show a second too much, and roll back.
  const now = stillAt ?? Date.now();
  const left = shownTime(timer, demoMs, now);
  const parts = timerDigitParts(left, hours);
  const digits = parts.join('').length;

  const seconds = Math.ceil(left / 1000);
  const last = useRef(seconds);
  // The ref still holds the seconds of the commit before, as the layout effect below writes it
  // afterwards: from 60 to 90 the rise is 30. Written during the render, it would make the rise 0.
  const rise = seconds - last.current;
  useLayoutEffect(() => {
    last.current = seconds;
  });
  // A kick brings its own gain or loss; where there is none, its 0 falls through to the rise
  // between renders.
  const motion = timerMotion(kick.seconds || rise);

  const status = clockStatus(left, timer, { demoMs, lowMs: settings.lowMs });
  const isOver = status === 'ended';
  // In a preview the clock stays in place even where endStyle would hide it.
  const isGone = useGone(isOver && endStyle === 'hide') && !preview;

  const root = useRef<HTMLDivElement>(null);
  useUnit(root, digitFrame(settings, parts.length, digits), '--tm-em');
  useUnit(root, wholeHeight, '--tm-high');
  // This has to stay below the hooks, as React needs the same ones in the same order at each
  // render.
  if (isGone) return null;

  // The time left is in here because it can lie beyond the host's peak, as in a demo, and the 1
  // keeps the ring from dividing by 0.
  const peak = Math.max(timer.peakMs ?? 0, left, 1);
  const boost = timer.boost ?? 1;
  return (
    <div
      ref={root}
      className="tm"
      style={vars}
      data-theme={design.id}
      data-state={status}
      data-running={timer.running ? '' : undefined}
      data-end={isOver ? endStyle : undefined}
      data-labels={settings.labels ? '' : undefined}
      data-gain={plate ? (plate.seconds < 0 ? 'down' : 'up') : undefined}
      // The last seconds are no decoration.
      data-tells={status === 'normal' ? undefined : ''}
    >
      <div
        className="tm-back"
        data-panel="own"
        data-filled={settings.hasPanel ? '' : undefined}
        data-glow-part={settings.hasPanel ? 'card' : undefined}
      />
      {design.id === 'ring' && <RingTrack progress={clampToUnit(left / peak)} />}
      <div className="tm-head" data-boost={boost > 1 ? '' : undefined}>
        {plate && settings.showBadge ? (
          <TimerPlateBadge key={plate.key} plate={plate} showWho={settings.showWho} />
        ) : (
          settings.title && <FittedText text={settings.title} className="tm-title" />
        )}
        {boost > 1 && (
          <span className="tm-boost" dir="ltr" title={translate('שעת שמחה')} data-own-color="">
            ×{Number(boost.toFixed(1))}
          </span>
        )}
      </div>
      <div className="tm-body">
        <div className="tm-face" dir="ltr" role="timer" aria-label={parts.join(':')}>
          {isOver && endStyle === 'message' ? (
            <FittedText text={settings.endText} className="tm-end" />
          ) : (
            <TimerDigitGroups
              {...{ parts, spin: motion.spin, turns: motion.turns }}
              kind={design.digits}
              metal={design.id === 'gold'}
              up={rise > 0}
              turnsFrom={turnsFrom(seconds, rise, hours)}
              kickId={kick.seconds > 0 ? kick.id : 0}
              labels={settings.labels}
            />
          )}
        </div>
        {kick.id !== 0 && (
          <i key={kick.id} className="tm-flash" data-kind={kick.seconds > 0 ? 'gain' : 'loss'} />
        )}
      </div>
      {settings.coins && kick.seconds > 0 && (
        <CoinShower kickId={kick.id} coins={motion.coins} digits={Math.max(1, digits)} />
      )}
      {settings.fuse && (
        <div className="tm-fuse" data-glow-part="bar">
          <TimeBar
            runs={timer.running}
            endsAt={timer.running ? timer.endsAt + demoMs : now + left}
            totalMs={peak}
            stillAt={now}
          />
        </div>
      )}
    </div>
  );
}

/**
 * Stands outside the component, so that each render hands useUnit the same object.
 */
const wholeHeight = { width: 0, height: 1 };

/** The frame that the digits are as large as one unit of: they fill the width or a good half of the height. */
function digitFrame({ design, labels }: TimerSettings, groups: number, digits: number) {
  const isFlip = design.digits === 'flip';
  // Each gap between groups, and for flip cards each digit, adds a fraction of a character. 01:00
  // has 4 digits in 2 groups: 4 + 0.42 = 4.42, or with flip cards 4 + 0.35 + 0.72 = 5.07.
  const characters = digits + (groups - 1) * (isFlip ? 0.35 : 0.42) + (isFlip ? 0.18 * digits : 0);
  // Within the ring there is less room on both sides, and least of all down where the words stand.
  return design.id === 'ring'
    ? { width: characters * 0.76 * (labels ? 1.45 : 1.25) + 0.6, height: 1 / 0.46 }
    : { width: characters * 0.76 + 0.9, height: 1 / 0.58 };
}

const goneMs = 4000;

/** Whether it is time to leave. What was over before the view came doesn't flash up. */
function useGone(leaves: boolean): boolean {
  // True from the first render if the clock is already over; the wait is for an end that comes
  // while it shows.
  const [gone, setGone] = useState(leaves);
  useEffect(() => {
    if (!leaves) {
      // Otherwise a second end would find this still true and hide the clock without the wait.
      setGone(false);
      return;
    }
    const timer = setTimeout(() => setGone(true), goneMs);
    // New time within the four seconds calls off the leaving.
    return () => clearTimeout(timer);
  }, [leaves]);
  // With new time, leaves turns false one render before the effect resets gone; asking for both
  // shows the clock at once.
  return leaves && gone;
}
