import type { AutomationRule } from '@/core/model/automations/automations';
import { minutesOf } from '@/core/model/automations/triggers/interval';
import type { HostContext } from '../contract';
import type { Ruleset } from './ruleset';

const mostMinutes = 60;

/** Runs the rules that come round every few minutes, counted from when the live room was joined. */
export function watchIntervals(
  { clock, services }: Pick<HostContext, 'clock' | 'services'>,
  rules: Ruleset,
  run: (rule: AutomationRule) => void,
): void {
  let joinedAt = 0;
  /** When each of them is due. */
  const due = new Map<string, { ms: number; at: number }>();

  clock.every(1000, () => {
    const intervals = rules.of('interval');
    const room = services.find('room')?.current;
    if (!room) return;
    // A connection that breaks and comes back leaves it as it is.
    if (room.since !== joinedAt || intervals.length === 0) due.clear();
    joinedAt = room.since;
    const now = clock.steady();
    for (const id of due.keys()) if (!rules.isInForce(id)) due.delete(id);
    for (const rule of intervals) {
      const minutes = Math.min(mostMinutes, minutesOf(rule));
      const ms = minutes * 60_000;
      const next = due.get(rule.id);
      if (next?.ms !== ms) due.set(rule.id, { ms, at: now + ms });
      else if (now >= next.at) {
        // Also when the computer has slept: once, not for all that was missed.
        next.at = now + ms - ((now - next.at) % ms);
        run(rule);
      }
    }
  });
}
