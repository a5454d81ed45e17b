/*
 * Wraps live records so that listeners are told of changes too, at most once per 200 ms for each
 * record. Every change still goes on to the pages at once; the first also starts a wait, which
 * later ones join.
 */
import type { Clock, LiveRecordName, LiveRecords, Log } from '../contract';
import { tellAll } from '../server/tellAll';

const gatherMs = 200;

/** Lets domains hear of changes as well, where otherwise only the pages would. */
export function hearChanges(
  records: Omit<LiveRecords, 'onChange'>,
  { clock, log }: { clock: Clock; log: Log },
): LiveRecords {
  const listeners = new Map<LiveRecordName, (() => void)[]>();
  const due = new Set<LiveRecordName>();

  function tell(name: LiveRecordName): void {
    // Cleared before the listeners run, so a change that one of them makes starts a new wait.
    due.delete(name);
    tellAll(log, `A change of "${name}" was not taken up everywhere`, listeners.get(name) ?? []);
  }

  return {
    read: records.read,
    part(name, read) {
      const part = records.part(name, read);
      return {
        changed(when) {
          part.changed(when);
          if (!listeners.has(name) || due.has(name)) return;
          due.add(name);
          clock.after(gatherMs, () => tell(name));
        },
      };
    },
    onChange(name, listener) {
      listeners.set(name, [...(listeners.get(name) ?? []), listener]);
    },
  };
}
