import { useMemo } from 'react';
import { useStillAt } from '@/core/time/motion';
import { useReached } from '@/overlay/time/useReached';
import type { DemoScript } from './demoScript';
import { useDemoClock } from './useDemoClock';

export interface PlayStateOptions<State> {
  /** The game's record in the live state. */
  live: State | null | undefined;
  /** Whether a game is in progress. */
  active: (state: State) => boolean;
  /** When a game that isn't active ended; 0 when it has no end. */
  endedAt: (state: State) => number;
  /** How long a game that has ended stays; 0 until the next round. */
  holdMs: number;
  /** The live record stays whatever its status. */
  alwaysShow: boolean;
  /** In an editor, where a sample stands in for a game that isn't played. */
  preview: boolean;
  demoAt: number | undefined;
  /** Another script begins another sample. */
  script: DemoScript<State>;
}

export interface PlayedState<State> {
  state: State;
  /** It comes from the script: no clock of its runs. */
  sample: boolean;
  /** The moment that a still sample shows; absent when time passes. */
  stillAt?: number;
}

/** A moment at which every sample round has something to show. */
const stillMs = 5600;

/** What a party overlay draws now: a demo, the live game, its result for a while, a still sample, or nothing. */
export function usePlayState<State>({
  live,
  active,
  endedAt,
  holdMs,
  alwaysShow,
  preview,
  demoAt,
  script,
}: PlayStateOptions<State>): PlayedState<State> | null {
  const elapsed = useDemoClock(demoAt);
  const demo = useMemo(
    () =>
      elapsed === null || demoAt === undefined ? null : { state: script(elapsed, demoAt), sample: true },
    [elapsed, demoAt, script],
  );
  const pictureAt = useStillAt();
  const still = useMemo(() => {
    if (!preview) return null;
    // A picture's own moment is that of its time bars, too: a later one would draw them a little shorter.
    const stillAt = pictureAt ?? Date.now();
    return { state: script(stillMs, stillAt - stillMs), sample: true, stillAt };
  }, [preview, script, pictureAt]);
  const real = useMemo(() => (live ? { state: live, sample: false } : null), [live]);

  const isActive = real !== null && active(real.state);
  const end = real && !isActive ? endedAt(real.state) : 0;
  const isOver = useReached(end > 0 && holdMs > 0 ? end + holdMs : 0);

  if (demo) return demo;
  if (isActive || alwaysShow) return real ?? still;
  return end > 0 && (preview || !isOver) ? real : still;
}
