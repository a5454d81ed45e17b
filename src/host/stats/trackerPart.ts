import type { LiveEvent } from '@/core/model/events/events';
import {
  type Engager,
  emptyTotals,
  type StatsTrackerSample,
  type StreamTotals,
} from '@/core/model/live/streamTracker';
import type { HostContext } from '../contract';
import { addToTotals, keepPace, type StoredPace } from './pace';
import type { StreakBoard } from './streakBoard';

/** The part of the games record that widgets read figures of the last minutes, streaks and engagement from. */
export interface TrackerPart {
  count(event: LiveEvent, at: number, lasting: boolean): void;
  /** Without an event: to those of all streams, and of the last minutes where they have come just now. */
  addLikes(likes: number, justNow: boolean): void;
  streaksChanged(): void;
  engagersChanged(): void;
  noteViewers(viewers: number): void;
  resetLifetime(): void;
  /** A new stream: the last minutes belong to the old one. */
  clear(): void;
  save(): void;
}

/** The widgets count up to new figures by themselves, so they need them no more often. */
const renewMs = 500;
/** Without events the figures of the last minute still fall for a while, and the curve moves on. */
const fallingMs = 65_000;
const fallingStepMs = 5000;
const quietStepMs = 60_000;

export function addTrackerPart(
  { live, store, clock }: HostContext,
  from: { streaks: StreakBoard; startedAt: () => number; engagers: () => Engager[] },
): TrackerPart {
  const storedPace = store.section<StoredPace | null>('stream.pace', { version: 1, initial: () => null });
  const lifetime = store.section<{ totals: StreamTotals; since: number }>('lifetime', {
    version: 1,
    initial: () => ({ totals: emptyTotals(), since: clock.now() }),
  });
  lifetime.set(lifetime.get());
  const pace = keepPace(storedPace.get());

  let shown: { stats: StatsTrackerSample; engagers: Engager[] } | null = null;
  let changed = false;
  let countedAt = 0;
  let renewedAt = 0;
  let staleAt = 0;

  /** Also when the clock was set back: nothing may stand still until it has caught up. */
  const mayRenew = (now: number) => Math.abs(now - renewedAt) >= renewMs;

  function renew(now: number) {
    const { totals, since } = lifetime.get();
    changed = false;
    renewedAt = now;
    staleAt = !pace.busy(now)
      ? Number.POSITIVE_INFINITY
      : now + (now - countedAt < fallingMs ? fallingStepMs : quietStepMs);
    shown = {
      stats: {
        at: now,
        ...pace.read(now),
        streamStart: from.startedAt(),
        lifetime: { ...totals },
        lifetimeSince: since,
      },
      engagers: from.engagers(),
    };
    return shown;
  }

  const part = live.part('games', () => {
    const now = clock.now();
    const due = !shown || now >= staleAt || (changed && mayRenew(now));
    const { stats, engagers } = due ? renew(now) : shown!;
    return { stats: { stats, topStreak: from.streaks.state(), engagers } };
  });

  clock.every(renewMs, () => {
    const now = clock.now();
    if (from.streaks.drop(now) || changed || now >= staleAt) part.changed();
  });

  const markChanged = () => {
    changed = true;
    if (mayRenew(clock.now())) part.changed();
  };

  return {
    count(event, at, lasting) {
      pace.count(event, at);
      countedAt = at;
      if (lasting) {
        addToTotals(lifetime.get().totals, event);
        lifetime.set(lifetime.get());
      }
      markChanged();
    },
    addLikes(likes, justNow) {
      if (justNow) pace.addLikes(likes, clock.now());
      lifetime.get().totals.likes += likes;
      lifetime.set(lifetime.get());
    },
    streaksChanged: () => part.changed(),
    engagersChanged: markChanged,
    noteViewers(viewers) {
      pace.noteViewers(viewers);
      markChanged();
    },
    resetLifetime() {
      lifetime.set({ totals: emptyTotals(), since: clock.now() });
      shown = null;
      part.changed();
    },
    clear() {
      pace.clear();
      shown = null;
      part.changed();
    },
    save: () => storedPace.set(pace.save()),
  };
}
