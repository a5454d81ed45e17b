/** How a round goes: the host plays by these rules, and previews play samples by them. Times are in milliseconds. */
import { pickFreeSlot } from '@/core/model/effects/reactionRules';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { stringOr } from '@/core/model/text/format';
import { testsLast } from '@/core/model/viewers/testViewer';
import { choice, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export interface LootGrab {
  /** Which one of the round's coins. */
  coin: number;
  user: GameViewer;
  at: number;
}

export interface LootRound {
  /** How many rounds have begun. */
  round: number;
  /** `drop` while coins can be grabbed, `done` while the results show. */
  phase: 'idle' | 'drop' | 'done';
  /** Scatters the coins alike on every overlay. */
  seed: number;
  coins: number;
  startedAt: number;
  endsAt: number;
  /** 0 while the round goes on. */
  doneAt: number;
  /** What viewers write to grab a coin. */
  command: string;
  /** In their order; no coin comes twice. */
  grabs: LootGrab[];
}

declare module '@/core/model/live/live' {
  interface GamesState {
    /** Absent until the host has told of it. */
    reactions?: { lootDrop?: LootRound };
  }
}

export const defaultCommand = '!grab';
export const mostCoins = 60;
export const resultsMs = 9000;
const shortestRoundMs = 5000;

export const idleLootRound: LootRound = {
  round: 0,
  phase: 'idle',
  seed: 0,
  coins: 0,
  startedAt: 0,
  endsAt: 0,
  doneAt: 0,
  command: defaultCommand,
  grabs: [],
};

export const lootSettings = {
  /** What drops coins besides the streamer's button. */
  dropOn: choice('gift', 'manual'),
  minCoins: number(100, 1, 1_000_000),
  coinCount: whole(12, 1, mostCoins),
  limitPerViewer: whole(1, 1, 20),
  /** In seconds. */
  duration: number(45, 10, 300),
};

export interface LootRules {
  command: string;
  coinCount: number;
  /** Coins that one viewer may grab in a round. */
  limit: number;
  durationMs: number;
  /** A gift of so many coins drops coins; null where only the button does. */
  minCoins: number | null;
}

export function lootRules(settings: WidgetSettings): LootRules {
  const { dropOn, minCoins, coinCount, limitPerViewer, duration } = readSettings(lootSettings, settings);
  return {
    command: stringOr(settings.command, '').trim() || defaultCommand,
    coinCount,
    limit: limitPerViewer,
    durationMs: 1000 * duration,
    minCoins: dropOn === 'manual' ? null : minCoins,
  };
}

interface NewRound extends Pick<LootRound, 'coins' | 'seed' | 'command'> {
  now: number;
  durationMs: number;
}

/** Begins a round; in the middle of one, the coins come on top of it. */
export function startLootRound(
  round: LootRound,
  { now, coins, durationMs, seed, command }: NewRound,
): LootRound {
  const more = Math.max(1, Math.floor(coins));
  if (round.phase === 'drop' && now < round.endsAt) {
    return {
      ...round,
      coins: Math.min(mostCoins, round.coins + more),
      endsAt: Math.max(round.endsAt, now + durationMs / 2),
    };
  }
  return {
    round: round.round + 1,
    phase: 'drop',
    seed: seed >>> 0,
    coins: Math.min(mostCoins, more),
    startedAt: now,
    endsAt: now + Math.max(shortestRoundMs, durationMs),
    doneAt: 0,
    command,
    grabs: [],
  };
}

export function freeLootCoins({ coins, grabs }: Pick<LootRound, 'coins' | 'grabs'>): number[] {
  const taken = new Set(grabs.map(({ coin }) => coin));
  return Array.from({ length: coins }, (_, coin) => coin).filter(coin => !taken.has(coin));
}

export const lootGrabsOf = ({ grabs }: Pick<LootRound, 'grabs'>, userId: string): number =>
  grabs.filter(({ user }) => user.id === userId).length;

/** The viewer gets one of the free coins, by `fraction`; the same round comes back when there is none to get. */
export function grabLootCoin(
  round: LootRound,
  { id, name, avatar }: GameViewer,
  now: number,
  limit: number,
  fraction: number,
): LootRound {
  if (round.phase !== 'drop' || now >= round.endsAt) return round;
  if (lootGrabsOf(round, id) >= Math.max(1, limit)) return round;
  const free = freeLootCoins(round);
  const coin =
    free[
      pickFreeSlot(
        free.map(() => false),
        fraction,
      )
    ];
  if (coin === undefined) return round;
  const grabs = [...round.grabs, { coin, user: { id, name, avatar }, at: now }];
  return { ...round, grabs, ...(free.length === 1 && { phase: 'done', doneAt: now }) };
}

export function advanceLootRound(round: LootRound, now: number): LootRound {
  const next: LootRound =
    round.phase === 'drop' && now >= round.endsAt ? { ...round, phase: 'done', doneAt: round.endsAt } : round;
  return next.phase === 'done' && now >= next.doneAt + resultsMs ? { ...next, phase: 'idle' } : next;
}

export interface LootGrabber {
  user: GameViewer;
  coins: number;
  /** When the last one was grabbed. */
  at: number;
}

/** Who has most; among equals, who had them first. */
export function topLootGrabbers(grabs: readonly LootGrab[], most = 5): LootGrabber[] {
  const grabbers = new Map<string, LootGrabber>();
  for (const { user, at } of grabs) {
    grabbers.set(user.id, { user, coins: (grabbers.get(user.id)?.coins ?? 0) + 1, at });
  }
  return [...grabbers.values()]
    .sort((one, other) => testsLast(one.user, other.user) || other.coins - one.coins || one.at - other.at)
    .slice(0, Math.max(1, most));
}
