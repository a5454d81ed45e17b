import type { GiftEvent } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { Clock, Section, Streak } from '../contract';

/** What a report of the room amounts to. */
export interface StreakReport {
  event: GiftEvent;
  streak: Streak;
  /** Gifts that no earlier report held. */
  added: number;
  /** Gifts to be told of as one, now that the streak has ended; 0 while it runs. */
  told: number;
}

export interface KnownStreak {
  name: string;
  key: string;
  startedAt: number;
  grownAt: number;
  event: GiftEvent;
  /** The highest total that the room reported. */
  total: number;
  /** How much of it has been told already. */
  told: number;
  endMarked: boolean;
  /** Has the room's own id, so that no later streak is taken for it. */
  named?: boolean;
  cancel?: () => void;
}

const silenceMs = 5000;
/** How long a finished streak is remembered, so that late reports of it don't count twice. */
const rememberMs = 60_000;
/**
 * How long one is remembered that the room hasn't ended: its viewer may send on while the connection is broken, and the
 * next total holds all that was counted before.
 */
const rememberOpenMs = 15 * 60_000;
/** A wait that ends later than this was ended by a computer that stood still. */
const longestDelayMs = 1000;

/**
 * Turns the room's running totals into what is new and what is finished. Streaks that the room hasn't ended are `kept`
 * over a restart, through which it counts on: its next total must not count as new from the first gift.
 */
export function followStreaks(
  clock: Clock,
  kept: Section<KnownStreak[]>,
  onSilence: (report: StreakReport) => void,
) {
  const known = new Map<string, KnownStreak>();
  let count = 0;
  const nextKey = () => `${clock.now().toString(36)}-${++count}`;

  for (const streak of kept.get()) {
    const age = Math.abs(clock.now() - streak.grownAt);
    if (age >= holdMs(streak)) continue;
    // Nobody is to see an alert of what is long past.
    if (age >= rememberMs) streak.told = streak.total;
    known.set(streak.name, streak);
    if (streak.told < streak.total) expectMore(streak);
    else forgetLater(streak);
  }

  function keep(): void {
    kept.set([...known.values()].filter(({ endMarked }) => !endMarked));
  }

  /** Where the computer stood still, what the room has reported meanwhile is yet to be read: the wait begins anew. */
  function wait(streak: KnownStreak, ms: number, run: () => void): void {
    streak.cancel?.();
    const due = clock.steady() + ms;
    streak.cancel = clock.after(ms, () => {
      if (clock.steady() - due > longestDelayMs) wait(streak, ms, run);
      else run();
    });
  }

  function forgetLater(streak: KnownStreak): void {
    wait(streak, holdMs(streak), () => known.delete(streak.name));
  }

  function expectMore(streak: KnownStreak): void {
    wait(streak, silenceMs, () => onSilence(finish(streak, 0)));
    keep();
  }

  function finish(streak: KnownStreak, added: number): StreakReport {
    forgetLater(streak);
    const told = streak.total - streak.told;
    streak.told = streak.total;
    keep();
    return { event: streak.event, streak: viewOf(streak, true), added, told };
  }

  return {
    /** A gift that the room never repeats is a whole streak. */
    single(event: GiftEvent): StreakReport {
      const streak = { key: nextKey(), startedAt: clock.now(), total: event.count, ended: true };
      return { event, streak, added: event.count, told: event.count };
    },

    /** More than one answer when the room began the next streak without having ended the last. */
    report(event: GiftEvent, mark: { ended: boolean; id?: string }): StreakReport[] {
      const reports: StreakReport[] = [];
      const name = JSON.stringify([viewerKey(event.user), event.giftId ?? event.gift, mark.id ?? null]);
      let streak = known.get(name);

      // Without the room's own id only the totals tell that another streak has begun.
      if (streak && mark.id === undefined && (streak.endMarked || event.count < streak.total)) {
        if (streak.told < streak.total) reports.push(finish(streak, 0));
        streak.cancel?.();
        streak = undefined;
      }
      if (!streak) {
        streak = {
          name,
          key: nextKey(),
          startedAt: clock.now(),
          grownAt: clock.now(),
          event,
          total: 0,
          told: 0,
          endMarked: false,
          named: mark.id !== undefined,
        };
        known.set(name, streak);
      }

      const added = Math.max(0, event.count - streak.total);
      streak.total += added;
      if (added > 0) streak.grownAt = clock.now();
      streak.event = event;
      if (mark.ended) {
        streak.endMarked = true;
        reports.push(finish(streak, added));
      } else if (added > 0) {
        expectMore(streak);
        reports.push({ event, streak: viewOf(streak, false), added, told: 0 });
      }
      return reports;
    },
  };
}

const holdMs = ({ endMarked, named }: KnownStreak): number =>
  named && !endMarked ? rememberOpenMs : rememberMs;

const viewOf = ({ key, startedAt, total }: KnownStreak, ended: boolean): Streak => ({
  key,
  startedAt,
  total,
  ended,
});
