/*
 * Checks which changes make a view draw again, by giving `sameWidgetProps` the props before and
 * after one change. Some tests go through all known kinds, others through single kinds whose
 * metric decides what they read.
 */
import { expect, test } from 'vitest';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { allWidgetKinds, type WidgetKind, type WidgetSettings } from '@/core/model/widgets/widget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { sameWidgetProps } from './widgetDeps';

/** Which of the kinds are drawn again after a change. */
function redrawn(change: { stats?: Partial<StatsRecord> } & Partial<Omit<WidgetViewProps, 'stats'>>) {
  return allWidgetKinds.filter(kind => redraws(kind, {}, change));
}

function redraws(kind: WidgetKind, settings: WidgetSettings, change: Parameters<typeof redrawn>[0]): boolean {
  // Props left out here are undefined on both sides and so count as the same; the cast hides that
  // they are missing.
  const before = { widget: { kind, settings }, stats: emptyLiveStats } as WidgetViewProps;
  const { stats, ...rest } = change;
  // The stats are a new object each time, even without a change. That alone must not count, as
  // only their fields are compared.
  return !sameWidgetProps(before, { ...before, ...rest, stats: { ...emptyLiveStats, ...stats } });
}

/**
 * Empty is enough: `before` has no games, so any object is a change.
 */
const games = {} as WidgetViewProps['games'];

test('a view is drawn again only for what its kind reads', () => {
  expect(redrawn({ stats: { timeline: [], peakViewers: 9 } })).toEqual([]);
  expect(redrawn({ stats: { jar: { total: 1, items: [] } } })).toEqual(['coinJar']);
  // Compared as sets, since the order of the kinds doesn't matter here.
  expect(new Set(redrawn({ feed: [] }))).toEqual(
    new Set<WidgetKind>([
      'alerts',
      'feed',
      'chat',
      'followAlert',
      'lastGift',
      'fireworks',
      'giftFeed',
      'giftCannon',
      'avatarBomb',
      'emoteWall',
    ]),
  );
  expect(redrawn({ stopAt: 1 })).toEqual(allWidgetKinds);
});

// The last two columns tell whether the change of stats and then new games cause a drawing. A goal
// by `subs` ignores likes but follows the games: false, true.
test.each<[WidgetKind, string | number, Partial<StatsRecord>, statsRedraw: boolean, gamesRedraw: boolean]>([
  ['goal', 'followersTotal', { streamer: { name: '', handle: '', avatar: '', followers: 1 } }, true, false],
  ['goal', 'subs', { likes: 1 }, false, true],
  ['goal', 'custom', { startedAt: 1 }, true, true],
  ['goal', 'hearts', { likes: 1 }, true, false],
  ['goal', 7, { likes: 1 }, true, false],
  ['leaderboard', 'engagers', { topPoints: [] }, true, true],
  ['leaderboard', 'likes', { viewers: 1 }, false, false],
])('%s by %s', (kind, metric, stats, statsRedraw, gamesRedraw) => {
  expect(redraws(kind, { metric }, { stats })).toBe(statsRedraw);
  expect(redraws(kind, { metric }, { games })).toBe(gamesRedraw);
});

// Its lists of reads must come back without `games` in them, and without an error.
test('a kind that this version does not know is no reason to fail', () => {
  expect(redraws('hologram' as WidgetKind, {}, { games })).toBe(false);
});
