import { useMemo } from 'react';
import { useStillAt } from '@/core/motion';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import { showCycle } from './rules';

/** Whether a link that comes and goes is there now; it always is where it doesn't. */
export function useShowCycle(enabled: boolean, everySeconds: number, staySeconds: number): boolean {
  const isStill = useStillAt() !== null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another rhythm begins anew
  const begunAt = useMemo(() => Date.now(), [enabled, everySeconds, staySeconds]);
  const at = (now: number) => showCycle(now - begunAt, everySeconds, staySeconds);
  const now = useWakeAt(time => (enabled ? time + at(time).restMs : null), [enabled, begunAt]);
  return !enabled || isStill || at(now).shown;
}
