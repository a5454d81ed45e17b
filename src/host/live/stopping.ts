/*
 * Keeps the waits that are still ahead, so that a stop cancels these first, then tells the pages,
 * then runs the listeners; a wait leaves the set once it fires or is cancelled.
 */
import type { Clock, Log, Sender, Stopping } from '../contract';
import { tellAll } from '../server/tellAll';

export function gatherStops({ clock, log, send }: { clock: Clock; log: Log; send: Sender }): Stopping {
  const listeners = new Set<() => void>();
  const waits = new Set<() => void>();
  return {
    stop() {
      // Each `cancel` deletes itself from the set during this loop, which a Set allows.
      for (const cancel of waits) cancel();
      waits.clear();
      send.all({ t: 'stop' });
      tellAll(log, 'Not everything has stopped', listeners);
    },
    after(ms, run) {
      const forget = () => waits.delete(cancel);
      const cancelTimer = clock.after(ms, () => {
        forget();
        run();
      });
      const cancel = () => {
        forget();
        cancelTimer();
      };
      waits.add(cancel);
      return cancel;
    },
    onStop(listener) {
      listeners.add(listener);
    },
  };
}
