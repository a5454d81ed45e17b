/*
 * Checks the packing of coins and what a vessel holds and remembers, as plain functions without
 * drawing anything. Slots are given as bare numbers, 48 for the jar and 20 for the volcano.
 */
import { expect, test } from 'vitest';
import { firstMemory, remember, type VesselCoin, type VesselLife, vesselContents } from './contents';
import { coinPlacement, coinRadius, hexSlots, slotsInside } from './packing';

const coins = (from: number, to: number): VesselCoin[] =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ id: from + i }));
const alive: VesselLife = { shatter: true, eruptAt: 1000, total: 0 };
const idsOf = (list: readonly VesselCoin[]) => [list[0]?.id, list.at(-1)?.id, list.length];

test('packs coins row by row, only where they lie inside as a whole', () => {
  const area = { left: 0, right: 66, top: 0, bottom: 45 };
  // The width leaves nothing over, so the first row starts at 11. The second lies 18.7 higher and
  // 11 aside, and a third at -3.4 would stick out at the top.
  expect(hexSlots(area).map(({ x, y }) => [x, Math.round(y)])).toEqual([
    [11, 34],
    [33, 34],
    [55, 34],
    [22, 15],
    [44, 15],
  ]);
  // A coin needs 9.9 to its right: 11, 22 and 33 have that before 50, while 44 and 55 don't.
  expect(slotsInside(area, x => x < 50)).toHaveLength(3);
});

test('lays no coin over the one beside it', () => {
  const aside = Array.from({ length: 200 }, (_, id) => coinPlacement(id).dx);
  // `i` counts from the shortened list, so `aside[i]` is the neighbour before `dx`.
  const closest = Math.min(...aside.slice(1).map((dx, i) => dx - aside[i]!));
  expect(closest).toBeGreaterThan(-0.05 * coinRadius);
  // Without this, coins that all lie exactly in place would pass as well.
  expect(Math.max(...aside) - Math.min(...aside)).toBeGreaterThan(0.4 * coinRadius);
});

test('a full vessel gives way to a new one, which holds what came after', () => {
  const contents = (count: number, life?: VesselLife) =>
    vesselContents('jar', coins(Math.max(1, count - 59), count), 48, life);
  const full = contents(48, alive);
  const next = contents(49, alive);
  // The 48th coin still fits; the 49th opens the next vessel, and the 97th the one after, as 2 ×
  // 48 = 96.
  expect([full.generation, next.generation, contents(97, alive).generation]).toEqual([0, 1, 2]);
  expect(idsOf(next.coins)).toEqual([49, 49, 1]);
  expect(idsOf(contents(60).coins)).toEqual([13, 60, 48]);
  expect(contents(0, alive).coins).toEqual([]);

  const broken = remember(firstMemory(full), next);
  expect(idsOf(broken.spilled)).toEqual([1, 48, 48]);
  // `toBe` asks for the very same record, not just an equal one.
  expect(remember(broken, next)).toBe(broken);
});

test('a volcano fills with what has come since it last erupted', () => {
  const at = (total: number) => vesselContents('volcano', coins(1, 60), 20, { ...alive, total });
  expect(at(2350)).toMatchObject({ eruptions: 2, pressure: 0.35 });
  // 0.35 of 20 slots are 7 coins. At 2001 the share rounds to none, yet one coin shows; at 3000
  // the volcano has just erupted and is empty.
  expect([at(2350), at(2001), at(3000)].map(({ coins }) => coins.length)).toEqual([7, 1, 0]);
  expect(vesselContents('volcano', coins(1, 30), 20).coins).toHaveLength(20);
});

test('up to twelve new coins fall in, more are there at once', () => {
  const fallen = (count: number) => {
    const contents = (to: number) => vesselContents('jar', coins(1, to), 48);
    const { settled } = remember(firstMemory(contents(5)), contents(5 + count));
    return 5 + count - settled;
  };
  // With 13 arriving, `settled` jumps to the highest id, so none is left to fall.
  expect([fallen(1), fallen(12), fallen(13)]).toEqual([1, 12, 0]);
});
