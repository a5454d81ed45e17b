/*
 * Checks the weekly gift goals from the typed list to the texts on screen. One gallery state, goal
 * list and catalogue are built once; giftGoalProgress turns them into rows, and those rows feed
 * the checks of order, completion and texts. The functions under test copy what they get instead
 * of changing it, so the tests can share these values. The current time is handed in as a plain
 * number, which spares the tests a fake clock.
 */
import { expect, test } from 'vitest';
import type { GalleryState } from './gallery';
import {
  countdownStepMs,
  defaultGiftGoals,
  fillRemainingText,
  fillTakeoverText,
  formatCountdown,
  giftGoalProgress,
  isGoalPeriodDone,
  orderGalleryRows,
  parseGiftGoals,
  weekMs,
  weekStartUtc,
} from './giftGoals';

test('reads the list of goals, forgiving what the streamer typed', () => {
  for (const unreadable of ['', '  ', 'Rose', '{"gift":"Rose"}', undefined])
    expect(parseGiftGoals(unreadable)).toEqual(defaultGiftGoals);
  expect(parseGiftGoals('[]')).toEqual([]);
  // The first spelling of a gift wins, so "Rose" with 5 is dropped after " rose ". Counts are
  // rounded and then held between 1 and 9999: 0 becomes 1, "7.6" becomes 8. "many" is no number,
  // so its entry goes.
  const typed = [
    { gift: ' rose ', goal: 0 },
    { gift: 'Rose', goal: 5 },
    { gift: 'Lion', goal: 12000 },
    { gift: 'Corgi', goal: '7.6' },
    { gift: 'GG', goal: 'many' },
    null,
  ];
  expect(parseGiftGoals(JSON.stringify(typed))).toEqual([
    { gift: 'rose', goal: 1 },
    { gift: 'Lion', goal: 9999 },
    { gift: 'Corgi', goal: 8 },
  ]);
});

const leader = (id: string, count: number) => ({ user: { id, name: id, avatar: '' }, count, at: 1 });
/**
 * The gifts lie under normalized names, as giftGoalProgress looks them up. Lion is left out on
 * purpose, so that its picture and price must come from the catalogue.
 */
const state: GalleryState = {
  periodStart: 0,
  periodEnd: weekMs,
  completeAt: 0,
  tiktokSignals: false,
  gifts: {
    rose: { gift: 'Rose', leaders: [leader('noa', 30), leader('dan', 4)], coins: 1, takeover: 31 },
    corgi: { gift: 'Corgi', leaders: [leader('dan', 2)], coins: 299 },
  },
};
const goals = parseGiftGoals(
  '[{"gift":"Rose","goal":30},{"gift":"Lion","goal":1},{"gift":"Corgi","goal":8}]',
);
const catalogue = new Map([['lion', { image: 'lion.png', coins: 29999 }]]);

test('works out each goal, and shows the nearest first', () => {
  const [rose, lion, corgi] = giftGoalProgress(goals, state, catalogue, 5);
  expect(rose).toMatchObject({ lit: true, progress: 1, remaining: 0, takeover: 31, sponsor: { id: 'noa' } });
  expect(lion).toMatchObject({ lit: false, leader: null, sent: 0, image: 'lion.png', coinsToLight: 29999 });
  // 2 of 8 sent is a quarter; the 6 still to send cost 6 × 299 = 1,794 coins.
  expect(corgi).toMatchObject({ sent: 2, remaining: 6, coinsToLight: 1794, progress: 0.25, sponsor: null });
  const rows = [rose!, lion!, corgi!];
  const order = (...options: [Parameters<typeof orderGalleryRows>[1], boolean, boolean?]) =>
    orderGalleryRows(rows, ...options).map(row => row.gift);
  // Corgi at 0.25 stands before Lion at 0, and the lit Rose is left out.
  expect(order('closest', false)).toEqual(['Corgi', 'Lion']);
  expect(order('custom', true)).toEqual(['Lion', 'Corgi', 'Rose']);
  // 1,794 coins come before 29,999. Rose is lit, yet it joins at the end because it can be taken
  // over.
  expect(order('cheapest', false, true)).toEqual(['Corgi', 'Lion', 'Rose']);
  expect(isGoalPeriodDone(rows, state, 5)).toBe(false);
  expect(isGoalPeriodDone(rows, { ...state, completeAt: 3 }, 5)).toBe(true);
  // Last week's numbers count for nothing.
  expect(giftGoalProgress(goals, state, catalogue, weekMs)[0]).toMatchObject({
    lit: false,
    sent: 0,
    leader: null,
  });
});

test('fills its texts in one pass', () => {
  const [rose, , corgi] = giftGoalProgress(goals, state, catalogue, 5);
  // A name that looks like a placeholder must come out as typed, which would fail if the
  // placeholders were filled one after another.
  const taken = { ...rose!, sponsor: { id: 'x', name: '{count}', avatar: '' } };
  expect(
    fillTakeoverText('{count} × {gift} from {name}: {coins}', 'Rose', { ...taken, takeover: 1200 }),
  ).toBe('1,200 × Rose from {count}: 1,200');
  const templates = { one: 'only {gift}', many: '{count} × {gift} ({coins})' };
  expect(fillRemainingText(templates, 'Corgi', corgi!)).toBe('6 × Corgi (1,794)');
  expect(fillRemainingText(templates, 'Corgi', { ...corgi!, remaining: 1 })).toBe('only Corgi');
});

test('knows the week and counts it down', () => {
  const monday = Date.UTC(2026, 2, 2);
  expect(weekStartUtc(monday)).toBe(monday);
  // The last millisecond of Sunday still belongs to the week that began on Monday.
  expect(weekStartUtc(monday + weekMs - 1)).toBe(monday);
  expect(formatCountdown(((3 * 24 + 4) * 60 + 5) * 60_000, '{0} d')).toBe('3 d 04:05');
  expect(formatCountdown(65_000, '{0} d')).toBe('00:01:05');
  // 86,490,000 ms is over a day, so the text moves by minutes: 30,000 ms are left of the current
  // one, plus 5. Under a day it moves by seconds, so 1500 gives 500 + 5.
  expect([86_490_000, 1500, 2000, 0].map(countdownStepMs)).toEqual([30_005, 505, 1005, 0]);
});
