/*
 * Checks how the field moves, drops and reuses sparks, and how many each burst throws, without
 * drawing anything. One test fixes Math.random; the bursts whose sparks are counted stay below
 * 800, above which some would be left out by chance.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { FireworksStyle } from '../rules';
import { burstSparks, galaxyArms } from './burstSparks';
import { SparkField } from './SparkField';

// Without this the fixed Math.random would reach the tests that come later.
afterEach(() => {
  vi.restoreAllMocks();
});

const dot = { size: 10, color: [1, 1, 1] } as const;

test('a spark flies the same way at any frame rate, and comes to rest by its drag', () => {
  const restingPlace = (frames: number) => {
    const field = new SparkField();
    // Three seconds at this decay spend 0.18 of its life, so it is still active; its size would be
    // 10 - 4 * 3 = -2 and is held at 0.
    field.spawn({ ...dot, vx: 1000, friction: 0.92, decay: 0.001, grow: -4 });
    for (let frame = 0; frame < frames; frame++) field.update(3 / frames);
    return field.active[0]!;
  };
  expect(restingPlace(30).x).toBeCloseTo(restingPlace(360).x, 6);
  expect(restingPlace(90).x).toBeCloseTo(1000 / (-60 * Math.log(0.92)), 2);
  // It has shrunk to nothing and lives on.
  expect(restingPlace(90)).toMatchObject({ size: 0 });
});

test('sparks die of age and make room, in whatever order they came', () => {
  const field = new SparkField();
  for (const decay of [0.1, 0.001, 0.1, 0.002, 0.1]) field.spawn({ ...dot, decay });
  // Half a second is 30 sixtieths: a decay of 0.1 spends 3 lives, one of 0.002 only 0.06.
  field.update(0.5);
  expect(field.active.map(({ decay }) => decay).sort()).toEqual([0.001, 0.002]);
  for (let spark = 0; spark < 5000; spark++) field.spawn(dot);
  expect(field.count).toBeLessThanOrEqual(1000);
  field.clear();
  field.spawnAt(100, 0, 0.5, { ...dot, x: 40, vx: 8, gravity: -6, grow: 2 });
  expect(field.active[0]).toMatchObject({ x: 120, vx: 4, size: 5, gravity: -3, grow: 1, life: 1 });
});

test('in a crowd, and on a slow computer, sparks are left out', () => {
  const field = new SparkField();
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  for (let spark = 0; spark < 900; spark++) field.spawn(dot);
  // With 900 sparks the chance to be left out is 100 / 200 * 0.8 = 0.4, so at 0.39 the spark is
  // dropped and at 0.41 it flies.
  random.mockReturnValue(0.39);
  field.spawn(dot);
  expect(field.count).toBe(900);
  random.mockReturnValue(0.41);
  field.spawn(dot);
  expect(field.count).toBe(901);

  field.clear();
  // Math.random still gives 0.41, just above this density.
  field.density = 0.4;
  field.spawn(dot);
  expect(field.count).toBe(0);
});

test.each<[FireworksStyle, number, number]>([
  ['classic', 25, 7 + 5 + 3 + 4],
  ['classic', 300, 75 + 60 + 36 + 45],
  ['rider', 25, 18 + 6],
  ['rider', 300, 210 + 72],
  ['heart', 25, 30 + 13],
  ['heart', 300, 360 + 150],
  ['galaxy', 300, 14 + 46],
])('a burst of the style %s at %s percent has %s sparks', (style, percent, count) => {
  const sparks = new SparkField();
  burstSparks[style]({ sparks, x: 0, y: 0, scale: 1, power: percent / 100 });
  expect(sparks.count).toBe(count);
});

test('the arms of a galaxy grow with the time, not with the frames', () => {
  const sparks = new SparkField();
  const blast = { sparks, x: 0, y: 0, scale: 1, power: 1 };
  galaxyArms(blast, 0.35, 0.4);
  expect(sparks.count).toBe(2 * 13);
  sparks.clear();
  galaxyArms(blast, 0, 0.8);
  // The radius passes 200 halfway along an arm, so about half of the 416 sparks lie on each side
  // of it.
  const reaches = sparks.active.map(({ x, y }) => Math.hypot(x, y));
  expect(reaches.filter(reach => reach < 200).length).toBeGreaterThan(100);
  expect(reaches.filter(reach => reach > 200).length).toBeGreaterThan(100);
});
