/*
 * Puts the timer's card together from the saved settings and the live state. The selector given to
 * `gameSection` picks the timer alone out of the games, and `TimerSection` spreads it over the
 * status, the clock's column and the rules' column. The moment by which the status is judged comes
 * from `Clock`, which is told whether the timer runs.
 */
import { Clock } from '@/core/games/Clock';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import type { TimerState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { ClockColumn } from './card/ClockColumn';
import { clockStanding } from './card/clockStanding';
import { RulesColumn } from './card/RulesColumn';
import './card/card.css';

/** The timer's card, on the games page and among the challenges. */
export default gameSection(({ timer }) => ({ timer }), TimerSection);

/**
 * `timer` is the clock as it stands now, `data.timer` what the streamer has set for it. The rules'
 * column gets no live state.
 */
function TimerSection({ data, timer }: { data: AppData; timer: TimerState }) {
  return (
    <GameCard
      id="game-timer"
      icon="clock"
      title={translate('טיימר סאבאתון')}
      description={translate('השידור נמשך כל עוד יש זמן בשעון. אתה קובע מה מוסיף זמן, מה מוריד, וכמה.')}
      state={<Clock runs={timer.running}>{now => <TimerPill {...{ timer, now }} />}</Clock>}
      link="timer"
      studio={<AddToStudioButton data={data} kind="timer" what={translate('הטיימר')} />}
      live={<ClockColumn timer={timer} settings={data.timer} />}
      settings={<RulesColumn data={data} />}
    />
  );
}

/**
 * The order decides. An ended clock says so even while its state still counts as running, and one
 * that stands at 0 without having been started is not called ended. What is left at the bottom is
 * a pause.
 */
function TimerPill({ timer, now }: { timer: TimerState; now: number }) {
  const { isOver, isFresh } = clockStanding(timer, now);
  if (isOver && timer.started) return <StatusPill kind="err">{translate('הזמן נגמר')}</StatusPill>;
  if (timer.running) return <StatusPill kind="live">{translate('רץ')}</StatusPill>;
  if (isFresh) return <StatusPill kind="idle">{translate('מוכן')}</StatusPill>;
  return <StatusPill kind="busy">{translate('מושהה')}</StatusPill>;
}
