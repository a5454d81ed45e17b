/*
 * Plays a scripted throne game with the overlay's demo viewers and turns its current step into a
 * ThroneState.
 */
import { useStillAt } from '@/core/time/motion';
import { arenaDemoViewers } from '@/overlay/art';
import { useScript } from '@/overlay/time/useScript';
import { demoThroneState, throneDemo } from '../demo';
import type { ThroneState } from '../rules';

/**
 * Built once as the module loads, so useScript gets the same script on every render.
 */
const script = throneDemo(arenaDemoViewers.map(({ id, name }) => ({ id, name, avatar: '' })));

/** The throne that previews show while there is no real one. */
export function useThroneKingDemo(active: boolean): ThroneState | null {
  const stillAt = useStillAt();
  const book = useScript(active, script);
  // A still time replaces the clock, so that a motionless preview does not count on.
  return book && demoThroneState(book, stillAt ?? Date.now());
}
