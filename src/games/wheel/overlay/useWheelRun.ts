import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { longHoldMs, shortHoldMs, type WheelState } from '../rules';
import type { WheelPhase, WheelRun } from './drawing';

/** What the overlay reads of a spin; older hosts leave some of it out. */
export type ShownSpin = Pick<WheelState, 'id' | 'resultIndex'> & Partial<WheelState>;

const usualDurationMs = 5500;

interface TakenSpin {
  run: WheelRun;
  /** When the result leaves the screen, on the clock of `performance.now`. */
  endsAt: number;
}

/**
 * Follows a spin from its start to the end of its result. An overlay that opens in the middle joins in, and stops in
 * the same moment as all others.
 */
export function useWheelRun(
  spin: ShownSpin | null,
  isDemo: boolean,
  onStop: () => void,
): { run: WheelRun | null; phase: WheelPhase } {
  const [taken, setTaken] = useState<TakenSpin | null>(null);
  const [phase, setPhase] = useState<WheelPhase>('idle');
  const lastId = useRef<number | null>(null);
  /** Known before the page is drawn anew, which a busy one does late. */
  const lastRun = useRef<WheelRun | null>(null);

  const takeUp = useEffectEvent(() => {
    // Without a spin the last one goes on to its end, as when the host restarts.
    if (!spin || spin.id === lastId.current) return;
    const isFirst = lastId.current === null;
    lastId.current = spin.id;
    const { id, resultIndex, startedAt, durationMs = usualDurationMs, queued = 0 } = spin;
    // Nobody knows how old it is.
    if (isFirst && !isDemo && !startedAt) return;

    const elapsed = startedAt ? Math.max(0, Date.now() - startedAt) : 0;
    const hold = queued > 0 ? shortHoldMs : longHoldMs;
    if (elapsed >= durationMs + hold) return;
    const begin = performance.now() - elapsed;
    const run = { key: id, index: resultIndex, durationMs, startedAt: begin };
    lastRun.current = run;
    setTaken({ run, endsAt: begin + durationMs + hold });
    setPhase(elapsed >= durationMs ? 'result' : 'spinning');
  });
  const id = spin?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a spin is taken up when its id is a new one
  useEffect(() => takeUp(), [id]);

  const stop = useEffectEvent(() => {
    setPhase('result');
    onStop();
  });
  useEffect(() => {
    if (!taken) return;
    const { run, endsAt } = taken;
    // The next spin begins in the moment in which this one leaves, and must neither be hidden nor told by it.
    const at = (moment: number, then: () => void) =>
      setTimeout(() => run === lastRun.current && then(), Math.max(0, moment - performance.now()));
    const timers = [at(run.startedAt + run.durationMs, () => stop()), at(endsAt, () => setPhase('idle'))];
    return () => timers.forEach(clearTimeout);
  }, [taken]);

  return { run: taken?.run ?? null, phase };
}
