import { useMemo } from 'react';
import { useMotion } from '@/core/time/motion';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import { showCycle } from './rules';

/** Whether a link that comes and goes is there now; it always is where it doesn't. */
export function useShowCycle(enabled: boolean, everySeconds: number, staySeconds: number): boolean {
  const motion = useMotion();
  const runs = enabled && motion !== 'paused';
  // biome-ignore lint/correctness/useExhaustiveDependencies: another rhythm begins anew
  const begunAt = useMemo(() => Date.now(), [enabled, everySeconds, staySeconds]);
  const at = (now: number) => showCycle(now - begunAt, everySeconds, staySeconds);
  const now = useWakeAt(time => (runs ? time + at(time).restMs : null), [runs, begunAt]);
  return !enabled || motion === 'still' || at(now).shown;
}
