// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { resolveGlow } from '@/overlay/looks';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { reactionGlow } from '@/overlay/reactions';
import { EmoteEngine } from './EmoteEngine';
import type { EmoteItem } from './rules';
import { emoteConfig } from './settings';
import type { EmoteWallStore } from './storedWall';

/**
 * Shared by all tests. Each must open a wall, since the clean-up disposes of the last one.
 */
let page: ReturnType<typeof fakeCanvas>;
let wall: EmoteEngine;
beforeEach(() => {
  page = fakeCanvas();
});
afterEach(() => {
  wall.dispose();
  page.remove();
});

/**
 * The glow is resolved from empty settings, so it stays the same whatever a test sets.
 */
const config = (settings: WidgetSettings) =>
  emoteConfig(settings, reactionGlow(resolveGlow({ kind: 'emoteWall', settings: {} })));
/**
 * The texts count from 0 in each call, so they tell the order within one batch.
 */
const emojis = (count: number): EmoteItem[] =>
  Array.from({ length: count }, (_, index) => ({ kind: 'emoji', text: String(index) }));

/**
 * Opens a wall on a stage of 360 by 500. `saved` gives what was last handed to the store, or
 * undefined if nothing was.
 */
function open(settings: WidgetSettings, stored: EmoteWallStore | null = null) {
  const save = vi.fn<(wall: EmoteWallStore) => void>();
  const onWall = vi.fn();
  wall = new EmoteEngine(page.canvas, config(settings), { stored, save, onWall });
  wall.resize({ w: 360, h: 500, ratio: 1, unit: 1 });
  return { save, onWall, saved: () => save.mock.lastCall?.[0] };
}
/**
 * Brackets reach the private fields, which a dot would not be allowed to.
 */
const flying = () => wall['flyers'].map(({ item }) => 'text' in item && item.text);
const tiles = () => wall['cells'].filter(Boolean).length;
/**
 * Six tiles; with a flight of one second an emoji lands after 0.8 seconds.
 */
const small = { theme: 'mosaic', cols: 3, rows: 2, flight: 1 };

// Four emojis leave 160 ms apart and five 90 ms apart; the second batch begins at 480, when the
// first has ended.
test('a few emojis follow one another slowly, many quickly, and both after those that came before', async () => {
  open({});
  const start = performance.now();
  wall.add(emojis(4));
  wall.add(emojis(5));
  await page.pass(2000);
  const born = wall['flyers'].map(flyer => Math.round((flyer.born - start) / 10) * 10);
  // Each leaves with the frame after its time.
  const due = [0, 160, 320, 480, 480, 570, 660, 750, 840];
  expect(born.every((at, place) => at >= due[place]! && at <= due[place]! + 30)).toBe(true);
});

// Sixty emojis a second for twelve seconds, far more than the 120 that the waiting line is made
// with.
test('in a flood that goes on the wall keeps filling the stage', async () => {
  open({ maxOnScreen: 200 });
  for (let second = 0; second < 12; second++) {
    for (let line = 0; line < 20; line++) wall.add(emojis(3));
    await page.pass(1000);
  }
  expect(flying().length).toBeGreaterThan(20);
});

// The eleventh emoji pushes out '0'. With a flight of 2 seconds and no linger each lasts 2500 ms,
// so at 2400 '1' is still fading.
test('whoever has flown longest makes room, the others fade at their place, and then nothing is drawn', async () => {
  open({ maxOnScreen: 10, flight: 2, linger: 0 });
  wall.add(emojis(11));
  await page.pass(1000);
  expect(flying()).toEqual(['1', '2', '3', '4', '5', '6', '7', '8', '9', '10']);
  await page.pass(1400);
  expect([flying()[0], page.isSeen()]).toEqual(['1', true]);
  await page.pass(3200);
  expect(flying()).toEqual([]);
  // From here on an idle wall must copy nothing and keep no timer.
  page.copied.mockClear();
  await page.pass(60_000);
  expect([page.copied.mock.calls.length, vi.getTimerCount(), page.isSeen()]).toEqual([0, 0, false]);
});

// Eight emojis for six tiles: the last two find no place and are dropped.
test('a full wall celebrates, loses what comes meanwhile, and begins anew', async () => {
  const { onWall, saved } = open(small);
  wall.add(emojis(8));
  await page.pass(2000);
  expect([onWall.mock.calls, saved()?.cells.includes(null)]).toEqual([[[1, true]], false]);
  // These come due during the celebration and are taken from the line without being launched.
  wall.add(emojis(3));
  await page.pass(2000);
  expect([tiles(), flying()]).toEqual([6, []]);
  await page.pass(1500);
  expect([tiles(), onWall.mock.lastCall]).toEqual([0, [1, false]]);
  expect(saved()).toEqual({ cells: Array(6).fill(null), walls: 1, epoch: 0 });
  wall.add(emojis(1));
  await page.pass(1000);
  expect(tiles()).toBe(1);
});

// Two of six tiles are stored. Another emoji size leaves the layout as it is, so nothing is
// emptied or saved.
test('the wall outlives the page, unless its size differs or it was full', async () => {
  const [first, second] = emojis(2) as [EmoteItem, EmoteItem];
  const cells = [first, null, second, null, null, null];
  const { save, saved } = open(small, { cells, walls: 4, epoch: 0 });
  wall.configure(config({ ...small, emojiSize: 200 }));
  expect([tiles(), save.mock.calls.length, page.isSeen()]).toEqual([2, 0, true]);
  wall.add([first]);
  await page.pass(1000);
  expect([tiles(), saved()?.walls]).toEqual([3, 4]);
  wall.dispose();

  // Four columns make eight tiles, which the six stored ones do not fit.
  open({ ...small, cols: 4 }, { cells, walls: 4, epoch: 0 });
  expect(tiles()).toBe(0);
  wall.dispose();

  // A stored full wall comes back empty, so one emoji makes one tile.
  open(small, { cells: emojis(6), walls: 4, epoch: 0 });
  wall.add([first]);
  await page.pass(1000);
  expect(tiles()).toBe(1);
});

// The sixth emoji is halted while it still waits, so five tiles remain; the next one fills the
// wall.
test('emptying the wall also ends its celebration; stopping all that plays leaves it standing', async () => {
  const { saved, onWall } = open(small);
  wall.add(emojis(5));
  await page.pass(1500);
  wall.add(emojis(1));
  wall.halt();
  await page.pass(1000);
  expect(tiles()).toBe(5);
  wall.add(emojis(1));
  await page.pass(1000);
  expect(onWall).toHaveBeenLastCalledWith(1, true);
  // The new epoch ends the celebration and is saved with the emptied wall, while the count stays
  // 1.
  wall.configure(config({ ...small, wallEpoch: 77 }));
  expect(saved()).toEqual({ cells: Array(6).fill(null), walls: 1, epoch: 77 });
  expect(onWall).toHaveBeenLastCalledWith(1, false);
  wall.configure(config({ ...small, wallEpoch: 77, theme: 'magnet' }));
  expect(wall['cells']).toEqual([]);
});
