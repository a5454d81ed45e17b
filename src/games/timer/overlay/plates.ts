import type { TimerDelta } from '../rules';
import { timerMotion } from './digits';

/** What tells of a change on the overlay. Those that come close together are one. */
export interface TimerPlate extends Pick<TimerDelta, 'seconds' | 'trigger' | 'user' | 'gift' | 'image'> {
  /** Of the change that has opened it. */
  key: number;
  /** How many changes it stands for. */
  count: number;
  /** When it goes. */
  until: number;
}

export function mergeTimerPlate(plate: TimerPlate | null, delta: TimerDelta, now: number): TimerPlate {
  const open =
    plate && now < plate.until && Math.sign(plate.seconds) === Math.sign(delta.seconds) ? plate : null;
  const seconds = (open?.seconds ?? 0) + delta.seconds;
  const { user, trigger, gift, image } = delta.user || !open ? delta : open;
  return {
    key: open?.key ?? delta.id,
    seconds,
    count: (open?.count ?? 0) + 1,
    ...(user ? { user, trigger, gift, image } : { trigger }),
    until: now + timerMotion(seconds).holdMs,
  };
}
