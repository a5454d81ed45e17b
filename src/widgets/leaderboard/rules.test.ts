/*
 * Pins down the rules of a leaderboard: what actions are worth, who is ranked and in what order,
 * how a board is headed, and which rankings take turns. The helpers build viewers and counts with
 * little text, and the tables run many settings through one check.
 */
import { expect, test } from 'vitest';
import type { ChatUser } from '@/core/model/events/events';
import { emptyLiveStats } from '@/core/model/live/stats';
import type { EngagementCounts, Engager } from '@/core/model/live/streamTracker';
import { engagementWeights, topKByInsertion } from './engagement';
import { engagerRows, leaderboardTitle, metricRows, rotationPlan, shownPlaces } from './rules';

/**
 * The name serves as id too, which is why names must differ within a test.
 */
const user = (name: string): ChatUser => ({ id: name, name, avatar: '' });
const engager = (name: string, counts: Partial<EngagementCounts>): Engager => ({
  user: user(name),
  counts: { likes: 0, chats: 0, shares: 0, follows: 0, subs: 0, coins: 0, ...counts },
});

test('each action counts as much as the streamer says, within sense', () => {
  // Covers each way a weight can go astray: empty, a word, too high, negative and, for sub, not
  // there at all. Numbers written as text still count.
  const weights = { 'ew.like': '', 'ew.chat': 'many', 'ew.share': 5000, 'ew.follow': -3, 'ew.coin': '0.5' };
  expect(engagementWeights(weights)).toEqual({
    like: 1,
    chat: 1,
    share: 1000,
    follow: 0,
    sub: 25,
    coin: 0.5,
  });
});

test('ranks whoever has points by them, then by name, and tells what they did', () => {
  // Worth 11, 0, 11 and 27 points by default. The coins earn nothing, so Watcher is left out
  // although 900 is the highest count, yet דנה still gets the coin icon, which goes by what was
  // done.
  const engagers = [
    engager('נועה', { likes: 11 }),
    engager('Watcher', { coins: 900 }),
    engager('איתי', { follows: 1, chats: 1 }),
    engager('דנה', { subs: 1, coins: 1, shares: 2 }),
  ];
  const rows = engagerRows(engagers, {});
  expect(rows.map(({ name, value, parts }) => [name, value, parts])).toEqual([
    ['דנה', 27, '↗⭐🪙'],
    ['איתי', 11, '💬➕'],
    ['נועה', 11, '❤'],
  ]);
  // Half a point is shown as 1, and without the breakdown the row has no icons.
  const coinsCount = engagerRows([engager('Giver', { coins: 1 })], { 'ew.coin': 0.5, showBreakdown: false });
  expect(coinsCount).toEqual([{ id: 'Giver', name: 'Giver', avatar: '', value: 1 }]);
  // Scores run from 1 to 25 in rising order, so the ten best come last and have to be found and
  // turned round.
  const crowd = Array.from({ length: 25 }, (_, index) => engager(`v${index}`, { likes: 1 + index }));
  expect(engagerRows(crowd, {}).map(({ value }) => value)).toEqual([25, 24, 23, 22, 21, 20, 19, 18, 17, 16]);
});

test('the best few are those of a whole sorting, equal ones in the order in which they came', () => {
  // The field came tells equal ranks apart; without it a wrong order among them would pass
  // unnoticed.
  const items = [3, 1, 3, 2, 3, 1, 2].map((rank, came) => ({ rank, came }));
  const byRank = (a: { rank: number }, b: { rank: number }) => a.rank - b.rank;
  const sorted = [...items].sort(byRank);
  // Sort is stable, so it gives the expected order of equals. The counts include none at all and
  // 9, more than the seven items.
  for (const count of [0, 1, 3, 5, 9])
    expect(topKByInsertion(items, count, byRank)).toEqual(sorted.slice(0, count));
});

test('takes the rows of each metric from its own list; one that is missing is empty', () => {
  // Donations are kept in hundredths, so 1234 becomes 12.34. No supporters are given, and an
  // unknown metric falls back to the likers.
  const stats = {
    ...emptyLiveStats,
    topLikers: [{ user: user('Liker'), value: 5 }],
    topGifters: [{ user: user('Gifter'), coins: 9 }],
    topPoints: [{ user: user('Fan'), value: 30_396.3 }],
    topDonors: [{ user: user('Donor'), value: 1234 }],
  };
  const first = (metric: string) => metricRows(stats, metric).map(({ name, value }) => `${name} ${value}`);
  expect(['likes', 'something newer', 'coins', 'donors', 'points', 'supporters'].map(first)).toEqual([
    ['Liker 5'],
    ['Liker 5'],
    ['Gifter 9'],
    ['Donor 12.34'],
    // Without the hundredths that a like may be worth.
    ['Fan 30396'],
    [],
  ]);
});

// A count of 0 means the default 5, not the minimum, while -2 is raised to 1. The upper limit is
// 20 for supporters and 10 for likes.
test.each([
  [{}, 'likes', 5],
  [{ count: 0 }, 'likes', 5],
  [{ count: 50 }, 'likes', 10],
  [{ count: 50 }, 'supporters', 20],
  [{ count: -2 }, 'likes', 1],
])('shows with %o by %s %i places', (settings, metric, places) => {
  expect(shownPlaces(settings, metric)).toBe(places);
});

test.each([
  ['', { metric: 'coins' }, 'טופ מתנות'],
  // The default of another ranking, also in the words of an older version.
  ['טופ לייקים', { metric: 'coins' }, 'טופ מתנות'],
  ['מלכי הלייקים', { metric: 'coins' }, 'טופ מתנות'],
  ['Our best', { metric: 'coins' }, 'Our best'],
  ['Our best', { metric: 'combined' }, 'טופ מתנות'],
])('a board titled "%s" with %o is headed "%s"', (title, settings, expected) => {
  // Coins are what is shown in each case. A combined board follows them even with a title of the
  // streamer's own, as its ranking changes by turns.
  expect(leaderboardTitle({ title, ...settings }, 'coins').title).toBe(expected);
});

test('a board of points is headed by the name that the streamer gave them', () => {
  // The points' name is passed for likes as well, to show that it changes nothing there.
  const headed = (title: string, metric: string) => leaderboardTitle({ title, metric }, metric, 'יהלומים');
  expect(headed('טופ נקודות', 'points')).toEqual({ title: 'טופ יהלומים', unit: 'יהלומים' });
  expect(headed('Our best', 'points').title).toBe('Our best');
  expect(headed('טופ לייקים', 'likes').title).toBe('טופ לייקים');
});

test('the best supporters are headed by as many as there are places', () => {
  // The title says 20 but is a known default, so its number is made anew from the count: 0 gives 5
  // places.
  const titleOf = (count: number) => leaderboardTitle({ title: 'טופ 20 תומכים', count }, 'supporters').title;
  expect([0, 20].map(titleOf)).toEqual(['טופ 5 תומכים', 'טופ 20 תומכים']);
});

test('a board that ranks something unknown is headed in general words', () => {
  expect(leaderboardTitle({}, 'something newer')).toEqual({ title: 'מובילים', unit: '' });
});

/**
 * Likes and gifts are on by default, so choosing nothing takes switching both off.
 */
const none = { showLikes: false, showGifts: false };
// With nothing on, the first two return and keep their own seconds, hence 9000 for coins. Seconds
// of 1 and 500 are pulled to 3 and 120, and 0 gives the default 7. The order is that of the plan,
// not of the keys in the settings.
test.each([
  ['as a new one', {}, 'likes 7000 coins 7000'],
  ['with nothing chosen', { ...none, giftsSec: 9 }, 'likes 7000 coins 9000'],
  ['with one ranking alone', { ...none, showShares: true, sharesSec: 1 }, 'shares 3000'],
  [
    'with all',
    {
      showShares: true,
      'rot.chat': true,
      'rot.points': true,
      'rot.engagers': true,
      'rot.pointsSec': 500,
      likesSec: 0,
    },
    'likes 7000 coins 7000 shares 7000 engagers 7000 points 120000 chat 7000',
  ],
])('a combined board %s shows in turn what it should', (_, settings, plan) => {
  expect(
    rotationPlan(settings)
      .map(({ metric, ms }) => `${metric} ${ms}`)
      .join(' '),
  ).toBe(plan);
});
