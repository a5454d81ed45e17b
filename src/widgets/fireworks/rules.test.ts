/*
 * Checks the fireworks' rules with plain numbers, without drawing: how finely a gift is cut, which
 * launches stay in line, where and when rockets burst, and how the pieces move. Chance is replaced
 * by fixed values where places are compared.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { assembledAfter, assemblePiece, cutGift, dissolvePiece, scatterPiece } from './burst/pieces';
import {
  burstPlace,
  fireworksGrid,
  fireworksStyles,
  flightSeconds,
  type LaunchQueueEntry,
  mergeLaunch,
} from './rules';

// Otherwise a fixed Math.random would carry over into the tests that follow.
afterEach(() => {
  vi.restoreAllMocks();
});

// A piece is about 16 wide, within 8 to 20 a side: 100 / 16 rounds to 6 and is raised to 8, 136 /
// 16 = 8.5 rounds to 9. NaN counts as 320.
test.each([
  [100, 8],
  [136, 9],
  [200, 13],
  [320, 20],
  [700, 20],
  [Number.NaN, 20],
])('a gift of size %s is cut into %s pieces a side', (size, pieces) => {
  expect(fireworksGrid(size)).toBe(pieces);
});

test('waiting gifts of one kind from one viewer are one firework, and the oldest are given up', () => {
  const queue: LaunchQueueEntry[] = [];
  for (const count of [undefined, 4.9, 0])
    mergeLaunch(queue, { gifterName: 'Noa', giftImageUrl: '/a', count });
  mergeLaunch(queue, { gifterName: 'Noa', giftImageUrl: '/b' });
  mergeLaunch(queue, { gifterName: 'Noa' });
  // A missing count is 1, 4.9 is cut to 4 and 0 is raised to 1, together 6. Another picture, or
  // none, makes an entry of its own.
  expect(queue.map(({ count }) => count)).toEqual([6, 1, 1]);
  for (let viewer = 0; viewer < 30; viewer++) mergeLaunch(queue, { gifterName: `${viewer}` });
  expect(queue.map(({ launch }) => Number(launch.gifterName))).toEqual(
    Array.from({ length: 25 }, (_, i) => i + 5),
  );
  // Entries worth nothing go first, then the oldest of those worth 100. The dearest stays although
  // it has waited longest.
  mergeLaunch(queue, { gifterName: 'Universe', coins: 44_999 });
  for (let viewer = 0; viewer < 30; viewer++) mergeLaunch(queue, { gifterName: `${viewer}`, coins: 100 });
  expect(queue.map(({ coins }) => coins)).toEqual([44_999, ...Array(24).fill(100)]);
});

test('rockets burst where the gift can be seen', () => {
  const usual = { style: 'classic', giftSize: 320, fireworkScale: 100 } as const;
  for (const chance of [0, 0.5, 0.999]) {
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    // Too narrow for two margins of 150, so chance no longer moves x. The height leaves 400 - 160
    // - 40 = 200 as the highest place.
    expect(burstPlace(usual, { width: 200, height: 400 })).toEqual({ x: 150, y: 200 });
    expect(burstPlace({ ...usual, style: 'heart' }, { width: 500, height: 100 })).toEqual({ x: 250, y: 0 });
    const { x, y } = burstPlace(usual, { width: 1080, height: 1920 });
    expect([x, y]).toEqual([150 + chance * 780, 1920 * (0.55 + chance * 0.3)]);
    // The viewer's picture stands above the rider's gift.
    const rider = burstPlace({ ...usual, style: 'rider' }, { width: 1080, height: 1000 });
    // The highest place is 1000 - 160 - 100 = 740, which holds back the 849.7 that a chance of
    // 0.999 would give.
    expect(rider.y).toBeLessThanOrEqual(1000 - 160 - 96);
  }
  expect([1, 0.5, 0.1].map(speed => flightSeconds(speed).toFixed(3))).toEqual(['0.500', '1.889', '3.000']);
});

test.each(fireworksStyles)('the pieces of a gift fly out, come home and dissolve: %s', style => {
  const pieces = cutGift(style, 1, 320, 20);
  const shown = { x: 0, y: 0, scale: 0, opacity: 0 };
  const at = (index: number, seconds: number) => {
    assemblePiece(pieces[index]!, seconds, style === 'galaxy', shown);
    // A copy, because every call writes to the same object and two moments are compared below.
    return { ...shown };
  };
  // Each piece is 320 / 20 = 16 wide, so the outermost centres lie at 160 - 8 = 152.
  expect([pieces.length, pieces[0]!.final, pieces[399]!.final]).toEqual([400, [-152, 152], [152, -152]]);
  expect(at(0, 0)).toMatchObject({ x: 0, y: 0 });
  const { x, y } = at(7, 0.5);
  expect(Math.hypot(x, y)).toBeGreaterThan(30);
  // Neither the way out nor the way home begins with a leap.
  for (let seconds = 0.15; seconds < assembledAfter; seconds += 0.01) {
    const [before, after] = [at(7, seconds), at(7, seconds + 0.001)];
    expect(Math.hypot(after.x - before.x, after.y - before.y)).toBeLessThan(6);
  }
  const home = at(7, 3.5);
  expect([home.x, home.y].map(Math.round)).toEqual(pieces[7]!.final);
  expect(home.opacity).toBe(1);

  // Dissolving starts from the whole gift: at 0 seconds the piece is still in place at full size,
  // and after 2 it is half as large and invisible.
  scatterPiece(pieces[7]!);
  dissolvePiece(pieces[7]!, 0, shown);
  expect([shown.x, shown.y, shown.scale, shown.opacity]).toEqual([...pieces[7]!.final, 1, 1]);
  dissolvePiece(pieces[7]!, 2, shown);
  expect([shown.scale, shown.opacity]).toEqual([0.5, 0]);
});
