/*
 * Feeds a scripted battle into a tracker of its own, applying what is due and setting one timer
 * for the next event. After a timer the caller hears onChange, or onEnd once the script has run
 * out.
 */
import { BattleTracker } from '@/core/model/battles/BattleTracker';
import { battleDemoScript, demoOwn, type FogMode } from '@/core/model/battles/battleDemoScript';
import { earlier } from '@/core/model/games/earlier';
import type { Clock } from '../contract';

interface Demo {
  tracker: BattleTracker;
  /** The computer's clock was set back by so much. */
  setBack: (ms: number) => void;
  stop: () => void;
}

/** Plays the demo battle as a room would, in its own time. */
export function playDemo(
  clock: Clock,
  fog: FogMode,
  { onChange, onEnd }: { onChange: () => void; onEnd: () => void },
): Demo {
  const tracker = new BattleTracker(true);
  tracker.setOwn(demoOwn.roomId, demoOwn.anchorId);
  let events = battleDemoScript(clock.now(), fog);
  let cancel = () => {};

  function play(): void {
    const now = clock.now();
    while (events.length > 0 && events[0]!.at <= now) tracker.apply(events.shift()!);
    const [next] = events;
    if (next) cancel = clock.after(next.at - now, onTime);
  }
  function onTime(): void {
    play();
    if (events.length > 0) onChange();
    else onEnd();
  }

  function setBack(ms: number): void {
    tracker.setBack(ms);
    events = earlier(events, ms);
    // The old timer has to go first, or it would run beside the one that play sets for the moved
    // events.
    cancel();
    play();
  }

  play();
  return { tracker, setBack, stop: () => cancel() };
}
