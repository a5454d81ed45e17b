import type { EngagementCounts, Engager } from '@/core/model/live/streamTracker';
import type { Guest } from './guests';
import { type TopList, topList } from './topList';

const engagementKinds = ['likes', 'chats', 'shares', 'follows', 'subs', 'coins'] as const;

/** What taking part is worth unless a widget weighs it otherwise. */
const usualWeights = { likes: 1, chats: 1, shares: 1, follows: 10, subs: 25, coins: 0 };
const countingKinds = engagementKinds.filter(kind => usualWeights[kind] > 0);

/**
 * Every widget weighs the kinds of taking part in its own way. So the leaders in each kind are sent, and those
 * by the usual weights, from which it can pick its ten.
 */
export function keepEngagement(ranked: number) {
  const leaders = engagementKinds.map(() => topList<Guest>(ranked));
  const overall = topList<Guest>(ranked);
  const scoreOf = ({ counts }: Guest) =>
    engagementKinds.reduce((sum, kind) => sum + counts[kind] * usualWeights[kind], 0);
  let latest = 0;

  /** Takes up viewers who were stored. */
  function enter(guests: Iterable<Guest>): void {
    for (const guest of guests) {
      const { counts, turns } = guest;
      const turnOf = (kind: keyof EngagementCounts) => turns[kind] ?? 0;
      for (const [place, kind] of engagementKinds.entries())
        leaders[place]!.raise(guest, counts[kind], turnOf(kind));
      overall.raise(guest, scoreOf(guest), Math.max(...countingKinds.map(turnOf)));
      latest = Math.max(latest, ...engagementKinds.map(turnOf));
    }
  }

  return {
    enter,
    raise(guest: Guest, kind: keyof EngagementCounts): void {
      guest.turns[kind] = ++latest;
      leaders[engagementKinds.indexOf(kind)]!.raise(guest, guest.counts[kind], latest);
      overall.raise(guest, scoreOf(guest), latest);
    },
    /** For viewers who are gone; `everyone` else may move up. */
    leaveOut(gone: readonly Guest[], everyone: Iterable<Guest>): void {
      const lists = [overall, ...leaders];
      if (!lists.some(({ rows }) => rows.some(({ item }) => gone.includes(item)))) return;
      for (const list of lists) list.clear();
      enter(everyone);
    },
    leaders: (kind: keyof EngagementCounts) => leaders[engagementKinds.indexOf(kind)]!.rows,
    rows(): Engager[] {
      const everyone = new Set(
        [overall, ...leaders].flatMap((list: TopList<Guest>) => list.rows.map(row => row.item)),
      );
      return [...everyone]
        .sort((a, b) => scoreOf(b) - scoreOf(a))
        .map(({ user, counts }) => ({ user, counts: { ...counts } }));
    },
  };
}
