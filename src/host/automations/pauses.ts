import type { AutomationRule } from '@/core/model/automations/automations';
import type { LiveUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { Clock, Passage } from '../contract';

const longestBurstMs = 60_000;

export interface Pauses {
  /** Whether the rule may run again; if so, its pauses begin now. `gift` names the one that a viewer sends in a row. */
  pass(
    rule: AutomationRule,
    viewer: LiveUser | null,
    passage: Pick<Passage, 'at' | 'source' | 'streak' | 'limits'>,
    gift?: string,
  ): boolean;
}

/** The waits between two runs of a rule. */
export function keepPauses(clock: Clock): Pauses {
  /** When a gift last came that belongs to a row, by rule, viewer and gift. */
  const rows = new Map<string, number>();
  /** The last runs: in a busy stream most rules are asked thousands of times within one pause. */
  const runs = new Map<string, { at: number; streak?: string }>();
  clock.every(longestBurstMs, () => {
    for (const [key, at] of rows) if (Math.abs(clock.now() - at) > longestBurstMs) rows.delete(key);
  });

  return {
    pass({ id, cooldown, userCooldown, burst, perGift }, viewer, { at, source, streak, limits }, gift) {
      const scope = source === 'simulated' ? 'test ' : '';
      const who = viewer ? viewerKey(viewer) : '';
      const row = gift !== undefined && burst > 0 ? `${scope}${id} ${who} ${gift}` : null;
      if (row !== null) {
        const last = rows.get(row);
        // A combo may last longer than the row's pause, so what counts is when it began. What lies ahead is from before the
        // clock was set back.
        if (last !== undefined && last <= at && (streak?.startedAt ?? at) - last < burst * 1000) {
          rows.set(row, at);
          return false;
        }
      }
      if (cooldown > 0 || (userCooldown > 0 && viewer)) {
        const asOne = perGift && streak ? { streak: streak.key } : {};
        const run = runs.get(scope + id);
        const since = at - (run?.at ?? 0);
        const isSameStreak = run?.streak !== undefined && run.streak === asOne.streak;
        if (since >= 0 && since < cooldown * 1000 && !isSameStreak) return false;
        const waits = {
          [`automation ${id}`]: cooldown * 1000,
          ...(viewer && { [`automation ${id} ${who}`]: userCooldown * 1000 }),
        };
        if (!limits.pass(waits, asOne)) return false;
        if (cooldown > 0) runs.set(scope + id, { at, ...asOne });
      }
      if (row !== null) rows.set(row, at);
      return true;
    },
  };
}
