/*
 * Plays a made-up streak that counts from 0 to a target, holds there for a moment and then
 * disappears. Each step is a timer that sets the next run state, and that state sets the next
 * timer. A run begins through the repeat in editors or through a fresh demoAt; either way begin
 * replaces the run in progress.
 */
import { useEffect, useState } from 'react';
import { translate } from '@/core/model/text/translate';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { sampleGift } from '@/overlay/reactions/samples';
import { useRepeat } from '@/overlay/time/useRepeat';
import { demoPause, demoStep, type ShownStreak } from './rules';

const firstMs = 1200;
const betweenMs = 3500;
const againMs = 800;
const endMs = 2600;
const demoHoldsMs = 5000;

interface Run {
  /**
   * Becomes part of the streak's key, so each run counts as a new streak and not as a fall back to
   * 0.
   */
  number: number;
  count: number;
}

interface DemoOptions {
  /** Whether runs begin by themselves. */
  repeats: boolean;
  /** The count that a run ends with. */
  target: number;
  /**
   * A time in milliseconds, compared with Date.now().
   */
  demoAt: number | undefined;
}

/** A streak that runs by itself: again and again in editors, and once wherever a demo is asked for. */
export function useDemoRun({ repeats, target, demoAt }: DemoOptions): ShownStreak | null {
  const [run, setRun] = useState<Run | null>(null);
  const [runs, setRuns] = useState(0);
  const begin = () => {
    setRuns(runs + 1);
    setRun({ number: runs + 1, count: 0 });
  };
  // Active only while no run is on, so the repeat cannot cut a run short.
  useRepeat(begin, betweenMs, {
    active: repeats && run === null,
    firstMs: runs === 0 ? firstMs : betweenMs,
    againMs,
  });
  useOnChange(demoAt, () => {
    // An old request is ignored, and so is a missing one: undefined gives NaN, which is never less
    // than the limit.
    if (Date.now() - demoAt! < demoHoldsMs) begin();
  });

  const done = run !== null && run.count >= target;
  useEffect(() => {
    if (!run) return;
    const { count } = run;
    // From 100 the step is 10, so 110 follows; the last step is cut so that the run ends exactly
    // on the target. After the end, null clears the run.
    const next = done ? null : { ...run, count: Math.min(target, count + demoStep(count)) };
    const timer = setTimeout(() => setRun(next), done ? endMs : demoPause(count));
    // Without this, the timer of a replaced run would still fire and put its old count back.
    return () => clearTimeout(timer);
  }, [run, done, target]);
  return run && { ...sampleStreak(), key: `demo-${run.number}`, count: run.count, done };
}

export const sampleStreak = (): ShownStreak => ({
  key: 'sample',
  name: translate('נועה'),
  avatar: '',
  gift: 'Rose',
  image: sampleGift('Rose')?.image ?? '',
  count: 77,
  unitCoins: 1,
  done: false,
  best: false,
});
