import type { ChatUser, GiftEvent } from '@/core/model/events/events';
import type { GiftStreak } from '@/core/model/live/stats';
import type { GiftComboState, StreakRecord, TopStreakState } from '@/core/model/live/streamTracker';
import { isTestViewer } from '@/core/model/viewers/testViewer';
import type { Streak } from '../contract';

export interface StreakBoard {
  readonly best: StreakRecord | null;
  /** The same without what was tried out. */
  readonly untested: StreakRecord | null;
  /** A streak has grown or ended. `counted` are its gifts that belong to this stream's count. */
  follow(gift: GiftEvent, user: ChatUser, streak: Streak, counted: number, at: number): void;
  /** Drops the streaks that have shown their end long enough; answers whether there were any. */
  drop(now: number): boolean;
  /** Leaves the test viewer out: the best one is a viewer's again. */
  forgetTests(): void;
  clear(best?: StreakRecord | null): void;
  state(): TopStreakState;
  /** The best one as the statistics carry it. */
  record(): GiftStreak | null;
}

/** The widgets stamp "end" on a finished streak before it goes. */
const endShownMs = 4000;
const combosSent = 5;
/** One gift is no streak yet. */
const least = 2;

export function keepStreaks(stored: StreakRecord | null): StreakBoard {
  let best = stored;
  let untested = stored;
  const combos = new Map<string, { combo: GiftComboState; endedAt: number }>();

  return {
    get best() {
      return best;
    },
    get untested() {
      return untested;
    },

    follow(gift, user, streak, counted, at) {
      const { key, startedAt, total, ended } = streak;
      const known = combos.get(key);
      // The end is told twice, with the last gift and with the whole streak.
      if (known?.combo.done || total < least) return;
      const record = {
        key,
        user,
        gift: gift.gift,
        image: gift.image ?? '',
        count: total,
        unitCoins: gift.coins,
      };
      combos.set(key, { combo: { ...record, startedAt, done: ended }, endedAt: ended ? at : 0 });
      if (counted < least) return;
      const reached = { ...record, count: counted };
      if (counted > (best?.count ?? 0)) best = reached;
      if (!isTestViewer(user) && counted > (untested?.count ?? 0)) untested = reached;
    },

    drop(now) {
      // The clock may have been set back since.
      const over = [...combos].filter(
        ([, { combo, endedAt }]) => combo.done && Math.abs(now - endedAt) >= endShownMs,
      );
      for (const [key] of over) combos.delete(key);
      return over.length > 0;
    },

    forgetTests() {
      best = untested;
      for (const [key, { combo }] of combos) if (isTestViewer(combo.user)) combos.delete(key);
    },

    clear(known = null) {
      best = known;
      untested = known;
      combos.clear();
    },

    state: () => ({
      // The widget shows the first one: also the end of a long streak comes before a short one that runs.
      combos: [...combos.values()]
        .map(({ combo }) => combo)
        .sort((a, b) => b.count - a.count || Number(a.done) - Number(b.done))
        .slice(0, combosSent),
      best,
    }),

    record: () =>
      best && {
        user: best.user,
        gift: best.gift,
        image: best.image,
        coins: best.count * best.unitCoins,
        count: best.count,
      },
  };
}
