/*
 * Pins the sample battle to exact moments and the arena's seats to exact places. The sample
 * depends on nothing but the elapsed time and the start, so the expected values can be worked out
 * by hand.
 */
import { expect, test } from 'vitest';
import { royaleDemo } from './demo';
import { seatPlace, stormScale } from './overlay/seats';

const start = 1_000_000;

test('the sample battle ends with one player, who stays the winner', () => {
  expect(royaleDemo(0, start)).toMatchObject({ phase: 'joining', total: 4, alive: 4, storm: null });
  // 2600 ms after the gates close, floor(2600 / 1500) + 1 gives round 2. Two storms have taken 4 +
  // 3 players, which leaves 7 of 14.
  const still = royaleDemo(5600, start);
  expect(still).toMatchObject({ phase: 'fighting', round: 2, total: 14, alive: 7, winner: null });
  expect(still.storm).toMatchObject({ count: 3, saved: [{ name: 'Lior' }], at: start + 4500 });
  expect(still.roster.map(({ fell }) => fell)).toEqual([0, 0, 0, 0, 0, 0, 0, 2, 2, 2, 1, 1, 1, 1]);
  // The battle is won at 3000 + 5 * 1500 = 10,500 ms, and much later the end still has that same
  // moment.
  for (const elapsed of [10_500, 90_000]) {
    const end = royaleDemo(elapsed, start);
    expect(end).toMatchObject({ phase: 'won', alive: 1, endedAt: start + 10_500 });
    expect(end.winner).toEqual(end.roster[0]?.user);
  }
});

test('fourteen sit around the arena, all others behind them', () => {
  const rounded = (index: number, players: number) => {
    const { x, y, size } = seatPlace(index, players);
    return [x, y, size].map(value => Math.round(value));
  };
  // Rounding a tiny negative number gives -0, which toEqual tells apart from 0, so the sign here
  // matters.
  expect([rounded(0, 14), rounded(7, 14), rounded(1, 4)]).toEqual([
    [0, -31, 20],
    [0, 31, 20],
    [31, -0, 20],
  ]);
  // Both places lie about 44 from the centre, as the root of 38² + 22² is 43.8, against 31 for the
  // first fourteen.
  expect([rounded(14, 15), rounded(14, 17)]).toEqual([
    [0, 44, 15],
    [38, -22, 15],
  ]);
  // An arena without players has scale 1, the same as one in which everybody still stands.
  expect([stormScale(0, 0), stormScale(1, 10), stormScale(10, 10)]).toEqual([1, 0.478, 1]);
});
