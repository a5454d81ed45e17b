/*
 * Checks the gallery's rules with a fixed Monday as the clock and a constant in place of chance,
 * so the results can be written down exactly. Small builders prepare the input: a record of gifts
 * becomes a week, and giftGoalProgress turns that week into the rows which the rules take. From
 * there the tests go through the choice of source, the shuffle bag, the celebrations, the steps of
 * a test and the sample week.
 */
import { expect, test } from 'vitest';
import type { GalleryGift, GalleryState } from '@/core/model/gifts/gallery';
import { giftGoalProgress, weekMs } from '@/core/model/gifts/giftGoals';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import {
  drawFromBag,
  drawNext,
  emptyGalleryWeek,
  emptyShuffleBag,
  type GalleryMoment,
  galleryMoment,
  galleryTestWeeks,
  newParties,
  nextGalleryEnd,
  resolveGallerySource,
  sampleGalleryWeek,
  shortName,
} from './rules';
import { giftGallerySettings } from './settings';

const viewer = (id: string) => ({ id, name: id, avatar: '' });
/**
 * Months count from 0, so this is 2 March 2026.
 */
const monday = Date.UTC(2026, 2, 2);
const goals = [
  { gift: 'Rose', goal: 12 },
  { gift: 'Lion', goal: 2 },
];
/**
 * The place in the list serves as the time: of two equal counts, the one named first came first.
 */
const gift = (name: string, ...sent: [string, number][]): GalleryGift => ({
  gift: name,
  leaders: sent.map(([id, count], at) => ({ user: viewer(id), count, at })),
});
const weekOf = (gifts: Record<string, GalleryGift>) => ({ ...emptyGalleryWeek(monday), gifts });
const rowsOf = (gifts: Record<string, GalleryGift>) =>
  giftGoalProgress(goals, weekOf(gifts), new Map(), monday);

test('goes by TikTok’s gallery while its week runs, and by the typed list otherwise', () => {
  const synced = { items: goals, gifts: {}, completeAt: 0, league: 'B1', leagueIcon: 'b.png' };
  // TikTok's week ends after one second and the host's after seven days, so monday + 1000 lies
  // between the two ends.
  const gallery: GalleryState = {
    ...weekOf({}),
    periodEnd: monday + weekMs,
    synced: { ...synced, periodStart: monday, periodEnd: monday + 1000 },
  };
  const read = (settings: WidgetSettings, now = monday, record = gallery) =>
    resolveGallerySource(giftGallerySettings(settings), record, now);
  expect(read({})).toMatchObject({ goals, synced: true, waiting: false, league: 'B1', leagueIcon: 'b.png' });
  // Trimmed first, then cut to eight characters, which leaves the space after "Diamond". A typed
  // league also drops TikTok's icon.
  expect(read({ league: ' Diamond League ' })).toMatchObject({ league: 'Diamond ', leagueIcon: '' });
  expect(read({ source: 'manual', gallery: '[]' })).toMatchObject({
    goals: [],
    synced: false,
    waiting: false,
  });
  // The end itself no longer belongs to the week, so exactly at monday + 1000 the source falls
  // back just as it does without synced data.
  for (const late of [read({}, monday + 1000), read({}, monday, { ...gallery, synced: undefined })])
    expect(late).toMatchObject({ goals: expect.any(Array), synced: false, waiting: true, week: weekOf({}) });
  // What the streamer has typed need not wait for it.
  expect(read({ gallery: '[{"gift":"Rose","goal":3}]' }, monday + 1000)).toMatchObject({ waiting: false });
  // An end counts only while it is still ahead: at 0 the nearer of two, at 1000 the one that is
  // left, at weekMs none.
  expect([0, 1000, weekMs].map(ms => nextGalleryEnd(gallery, monday + ms))).toEqual([
    monday + 1000,
    monday + weekMs,
    null,
  ]);
});

test('random turns show each gift once before any comes again, and none twice in a row', () => {
  const chance = () => 0.3;
  let bag = emptyShuffleBag;
  const draw = (count: number) => {
    const drawn = drawFromBag(bag, count, chance);
    bag = drawn.bag;
    return drawn.pick;
  };
  const picks = Array.from({ length: 12 }, () => draw(3));
  // Twelve draws make four rounds of three, and each round must hold three different places.
  for (let round = 0; round < 12; round += 3) expect(new Set(picks.slice(round, round + 3)).size).toBe(3);
  expect(picks.some((pick, i) => pick === picks[i - 1])).toBe(false);
  // Place 4 doesn't exist in a list of three, so the bag is filled anew with three and one of them
  // is drawn.
  expect(drawFromBag({ left: [4, 0], last: 1 }, 3, chance).bag.left).toHaveLength(2);
  expect(drawFromBag({ left: [3], last: 2 }, 1, chance)).toEqual({ pick: 0, bag: { left: [], last: 0 } });
  // The bag gives 1, which is shown already, so a second draw gives 2.
  expect(drawNext({ left: [1, 2], last: 0 }, 3, 1, chance).pick).toBe(2);
});

test('celebrates what is new in the same week, in its order', () => {
  const moment = (gifts: Record<string, GalleryGift>, more: Partial<GalleryMoment> = {}) =>
    galleryMoment(rowsOf(gifts), { period: monday, complete: false, testing: false, ...more });
  const before = { rose: gift('Rose', ['noa', 12]) };
  const after = { rose: gift('Rose', ['dan', 13], ['noa', 12]), lion: gift('Lion', ['noa', 2]) };
  const told = (from: GalleryMoment | null, more: Partial<GalleryMoment> = {}) =>
    newParties(from, moment(after, { complete: true, ...more }), rowsOf(after)).map(party =>
      party.kind === 'complete' ? 'complete' : `${party.kind} ${party.row.gift}`,
    );
  // Newly lit gifts come before takeovers, and the full gallery comes last. Rose was lit before,
  // so dan's 13 against noa's 12 is a takeover only.
  expect(told(moment(before))).toEqual(['gift Lion', 'takeover Rose', 'complete']);
  expect(told(moment(after, { complete: true }))).toEqual([]);
  // Nothing is told without an earlier moment, across a change of week, or when a test has just
  // ended.
  for (const from of [null, moment(before, { period: 0 }), moment(before, { testing: true })])
    expect(told(from)).toEqual([]);
});

test('a test lights a gift in at most five steps and leaves the others their places', () => {
  const counts = (gifts: Record<string, GalleryGift>) =>
    galleryTestWeeks(rowsOf(gifts)[0]!, weekOf(gifts), monday).map(
      ({ gifts }) => gifts.rose!.leaders.find(({ user }) => user.id === 'test_viewer')?.count,
    );
  // A fifth of 12 is 2.4, so the steps 2.4, 4.8, 7.2, 9.6 and 12 are rounded.
  expect(counts({})).toEqual([2, 5, 7, 10, 12]);
  expect(counts({ rose: gift('Rose', ['noa', 11]) })).toEqual([12]);
  // A gift that is lit already starts again from zero.
  expect(counts({ rose: gift('Rose', ['noa', 12]) })).toEqual([2, 5, 7, 10, 12]);
  // The tester's old 6 is taken out before the new count goes in, so nobody stands there twice;
  // ben falls off as only three places are kept.
  const others = { rose: gift('Rose', ['noa', 8], ['dan', 7], ['test_viewer', 6], ['ben', 5]) };
  const [first] = galleryTestWeeks(rowsOf(others)[0]!, weekOf(others), monday);
  expect(first!.gifts.rose!.leaders.map(({ user, count }) => `${user.id} ${count}`)).toEqual([
    'test_viewer 9',
    'noa 8',
    'dan 7',
  ]);
});

test('a sample shows a lit gift and others under way; names are cut where they are too long', () => {
  const sample = sampleGalleryWeek([...goals, { gift: 'GG', goal: 10 }], monday);
  const sent = Object.values(sample.gifts).map(({ leaders }) => leaders[0]?.count);
  // Shares of 1, 0.7 and 0.4: 12 of 12, 1.4 of 2 rounded to 1, and 4 of 10.
  expect(sent).toEqual([12, 1, 4]);
  // Fifteen letters stay whole and sixteen become fourteen with the mark. A family emoji counts as
  // one letter, though it is made of several code points.
  expect(['  fifteen letters', 'sixteen letters!', '👩‍👩‍👧'.repeat(15)].map(name => shortName(name))).toEqual(
    ['fifteen letters', 'sixteen letter…', '👩‍👩‍👧'.repeat(15)],
  );
});
