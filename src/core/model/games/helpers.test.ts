/*
 * Checks the helpers for arithmetic, chance, clock and storage that the games share. The tests
 * stand alone and share no state; chance and time come in as fixed values, so that results can be
 * compared exactly. Two of them use "constructor" as a key, a name that plain objects inherit.
 */
import { expect, test } from 'vitest';
import { drawByWeight, seededRandom, shuffled } from './chance';
import { earlier } from './earlier';
import { type GameGift, giftReaches } from './gameEvent';
import { comesBack, pack, unpack } from './keeping';
import { shareOut, sharePoints, timesPoints } from './sums';

// In floating point 0.1 * 3 is 0.30000000000000004, so a bare product won't do. The last row shows
// that 16.665 isn't rounded up.
test.each([
  [100, 1.13, 113],
  [100, 2.01, 201],
  [50, 2.21, 110.5],
  [0.1, 3, 0.3],
  [33.33, 0.5, 16.66],
])('%d points times %d are %d', (points, factor, product) => {
  expect(timesPoints(points, factor)).toBe(product);
});

test('a pot is divided to the last hundredth, and percentages add up to 100', () => {
  expect(sharePoints(100, [1, 1, 1])).toEqual([33.34, 33.33, 33.33]);
  // A single hundredth can't be split: it goes to the 7, whose share of about 0.0058 is the larger
  // one.
  expect(sharePoints(0.01, [5, 7])).toEqual([0, 0.01]);
  expect(sharePoints(10, [])).toEqual([]);
  expect(shareOut(100, [1, 1, 1])).toEqual([34, 33, 33]);
  expect(shareOut(100, [2, 1])).toEqual([67, 33]);
  expect(shareOut(100, [0, 0])).toEqual([0, 0]);
  // Equal fractions: the larger one comes first.
  expect(shareOut(2, [1, 3])).toEqual([0, 2]);
  // The exact shares are 8.33, 8.33 and 83.33; rounded down they make 99, and the one left over
  // goes to the largest.
  expect(shareOut(100, [1, 1, 10])).toEqual([8, 8, 84]);
});

test('draws follow the weights, and without any all are alike', () => {
  const at = (random: number, ...weights: number[]) => drawByWeight(weights, { random: () => random });
  // The weights add up to 4, so 0.24 lands at 0.96, inside the first, and 0.25 at 1, just past it.
  // The weight of 0 between them is never drawn.
  expect([0, 0.24, 0.25, 0.9999].map(random => at(random, 1, 0, 3))).toEqual([0, 0, 2, 2]);
  expect([0, 0.5, 0.9999].map(random => at(random, 0, 0))).toEqual([0, 1, 1]);
  // This is the largest number below 1: rounding mustn't carry the draw on to the last item, whose
  // weight is 0.
  expect(at(1 - Number.EPSILON / 2, 0.1, 0.2, 0.3, 0)).toBe(2);

  const items = [1, 2, 3, 4];
  expect(shuffled(items, { random: () => 0 })).toEqual([2, 3, 4, 1]);
  expect(items).toEqual([1, 2, 3, 4]);

  const draw = (seed: number) => Array.from({ length: 3 }, seededRandom(seed));
  expect(draw(1)).toEqual([0.6270739405881613, 0.002735721180215478, 0.5274470399599522]);
  expect(draw(0)).toEqual(draw(2654435769));
});

test("a clock that is set back takes a game's moments along, and nothing else", () => {
  const now = Date.UTC(2026, 0, 5, 18);
  const noa = { name: 'Noa', at: now };
  const rules = { seconds: 60 };
  // `stream` holds the very value of a moment and still has to stay, as do the 0 and the 500.
  const game = { rules, stream: now, endsAt: now + 60_000, wonAt: 0, winsAt: 500, king: noa, players: [noa] };
  const moved = earlier({ ...game, hitAt: new Map([['constructor', now]]) }, 60_000);
  expect(moved).toEqual({
    ...game,
    endsAt: now,
    king: { name: 'Noa', at: now - 60_000 },
    players: [{ name: 'Noa', at: now - 60_000 }],
    hitAt: new Map([['constructor', now - 60_000]]),
  });
  expect(moved.players[0]).toBe(moved.king);
  // Getting the same object back is how `setBack` knows that there is nothing to change.
  expect(earlier(rules, 60_000)).toBe(rules);
});

// `away` and `endedFor` are in minutes. What has ended is fresh for 10 of them; after 6 hours not
// even a paid round returns.
test.each<[string, { isOver?: boolean; isPaid?: boolean; endedFor?: number }, number, boolean]>([
  ['a round without a clock', {}, 5 * 60, true],
  ['one of another evening', { isPaid: true }, 7 * 60, false],
  ['one that time ended a moment ago', { endedFor: 5 }, 6, true],
  ['one that time ended long ago', { endedFor: 30 }, 31, false],
  ['a result that was there a moment ago', { isOver: true }, 5, true],
  ['an old result', { isOver: true }, 30, false],
  ['an old result that viewers have paid for', { isOver: true, isPaid: true }, 5 * 60, true],
])(
  'after a crash %s comes back or not',
  (_, { isOver = false, isPaid = false, endedFor = 0 }, away, comes) => {
    const [now, minute] = [Date.UTC(2026, 0, 5, 18), 60_000];
    const due = () => (endedFor > 0 ? now - endedFor * minute : null);
    const engine = {
      load: () => 0,
      state: () => ({}),
      ops: {},
      isOver: () => isOver,
      isPaid: () => isPaid,
      due,
    };
    expect(comesBack(engine, 0, now - away * minute, now)).toBe(comes);
  },
);

test('a record with maps and sets in it outlives the host as it is', () => {
  const votes = new Map([['constructor', { options: [1, 2] }]]);
  const record = { rules: { seconds: 5 }, teams: [votes, new Map()], round: { done: new Set([1]) } };
  expect(unpack(JSON.parse(JSON.stringify(pack(record))))).toEqual(record);
});

test('a growing streak reaches a value once', () => {
  const gift = (count: number, total: number): GameGift => ({
    type: 'gift',
    user: { id: 'noa', name: 'Noa' },
    gift: 'Rose',
    coins: 5,
    count,
    total,
    streak: '1',
  });
  // The totals are worth 5, 15, 50 and 55 coins, so 20 is crossed by the third part alone.
  const streak = [gift(1, 1), gift(2, 3), gift(7, 10), gift(1, 11)];
  expect(streak.map(part => giftReaches(part, 20))).toEqual([false, false, true, false]);
  expect(streak.map(part => giftReaches(part, 5))).toEqual([true, false, false, false]);
  expect(streak.some(part => giftReaches(part, 0))).toBe(false);
});
