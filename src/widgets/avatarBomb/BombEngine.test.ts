// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { resolveGlow } from '@/overlay/looks';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { reactionGlow } from '@/overlay/reactions';
import { type BombDrop, BombEngine } from './BombEngine';
import { bombConfig } from './settings';

let page: ReturnType<typeof fakeCanvas>;
let bombs: BombEngine;

beforeEach(() => {
  page = fakeCanvas();
});
afterEach(() => {
  bombs.dispose();
  page.remove();
});

const config = (settings: WidgetSettings) =>
  bombConfig(settings, reactionGlow(resolveGlow({ kind: 'avatarBomb', settings: {} })));
/**
 * Stores the engine in `bombs`, which `afterEach` disposes of, so every test has to open one. At
 * this size and with default settings a bomb has a radius of 20.
 */
function open(settings = {}, preview = false) {
  bombs = new BombEngine(page.canvas, config(settings), preview);
  // With the margins around the box.
  bombs.resize({ w: 480, h: 480, ratio: 1, unit: 1 });
}
const rose: BombDrop = { avatar: '', name: 'נועה', gift: '', coins: 1 };
const dropNamed = (...names: (string | number)[]) => {
  for (const name of names) bombs.drop({ ...rose, name: String(name) });
};
/**
 * Brackets reach the private world with its types kept. Names come in the world's order, oldest
 * first.
 */
const lying = () => bombs['world'].bodies().map(({ tag }) => tag.drop.name);
const blasts = () => bombs['blasts'].length;

test('a bomb comes, lies still, swells in time and explodes; nothing is drawn between and after', async () => {
  open({ fuse: 12 });
  dropNamed('Ari');
  // The entrance lasts 2100 ms: at 2050 the bomb is still only drawn, at 2150 it is a body in the
  // world.
  await page.pass(2050);
  expect([lying(), page.isSeen()]).toEqual([[], true]);
  await page.pass(100);
  expect(lying()).toEqual(['Ari']);
  // Armed at about 2100 with a fuse of 12 seconds, it ends at about 14100 and pulses from 12300.
  // The quiet stretch checked here runs from 9150 to 11650.
  await page.pass(7000);
  page.copied.mockClear();
  await page.pass(2500);
  expect(page.copied).not.toHaveBeenCalled();
  await page.pass(1000);
  // Widths are compared in tenths of a pixel; more than five different ones show that the bomb
  // swells.
  const widths = new Set(page.copied.mock.calls.map(([, , , width]) => Math.round(10 * width)));
  expect(widths.size).toBeGreaterThan(5);
  expect(lying()).toEqual(['Ari']);
  await page.pass(1600);
  expect([lying().length, blasts(), page.isSeen()]).toEqual([0, 1, true]);
  await page.pass(5000);
  expect([blasts(), vi.getTimerCount(), page.isSeen()]).toEqual([0, 0, false]);
});

test('a dear gift sets off all bombs one after another, and its own is the first of the next pile', async () => {
  open({ fuse: 0, detonateCoins: 500 });
  dropNamed(1, 2, 3, 4, 5);
  await page.pass(60_000);
  expect(lying()).toHaveLength(5);
  bombs.drop({ ...rose, coins: 499 });
  // Lion's 500 coins reach the limit, where 499 did not. The five go off at 0, 110, 220, 330 and
  // 440 ms, so two are gone after 150 ms. Both new bombs are still making their entrance and
  // escape the chain.
  bombs.drop({ ...rose, name: 'Lion', coins: 500 });
  await page.pass(150);
  expect(lying()).toEqual(['3', '4', '5']);
  await page.pass(400);
  expect(lying()).toEqual([]);
  await page.pass(3000);
  expect(lying()).toEqual(['נועה', 'Lion']);

  // A limit of 0 turns this off: a million coins only add a third bomb.
  bombs.configure(config({ fuse: 0, detonateCoins: 0 }));
  bombs.drop({ ...rose, coins: 1_000_000 });
  await page.pass(3000);
  expect(lying()).toHaveLength(3);
});

test('one too many blows up the oldest, also when the streamer wants fewer', async () => {
  open({ maxBombs: 3, fuse: 0 });
  dropNamed(1, 2, 3, 4);
  await page.pass(2200);
  expect([lying(), blasts()]).toEqual([['2', '3', '4'], 1]);
  // Outlasts the first explosion's 720 ms, so the two blasts counted next belong to bombs 2 and 3.
  await page.pass(1000);
  bombs.configure(config({ maxBombs: 1, fuse: 0 }));
  expect([lying(), blasts()]).toEqual([['4'], 2]);
});

test('bombs whose fuse has ended while nobody saw them are gone without a bang', async () => {
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  const hide = (hidden: boolean) => {
    isHidden.mockReturnValue(hidden);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  open({ fuse: 60 });
  dropNamed('old');
  await page.pass(40_000);
  dropNamed('new');
  // By now 45 seconds have passed. With the 30 hidden ones the old bomb is past its end at about
  // 62 seconds, while the new one has until about 102.
  await page.pass(5000);
  hide(true);
  await page.pass(30_000);
  hide(false);
  await page.pass(100);
  expect([lying(), blasts()]).toEqual([['new'], 0]);
});

test('in a flood only the newest make their entrance', async () => {
  open({ fuse: 0 });
  // One more than the 12 entrances that are kept, so bomb 0 is lost without ever landing.
  dropNamed(...Array.from({ length: 13 }, (_, index) => index));
  await page.pass(2200);
  expect([lying().length, lying()[0], blasts()]).toEqual([12, '1', 0]);
});

test('on a stage that grows, what lies there and what is to come grow with it', async () => {
  open({ fuse: 0 });
  dropNamed(1, 2);
  await page.pass(20_000);
  dropNamed(3);
  // Bomb 3 is still in its entrance when the stage doubles, so its later radius of 40 proves that
  // entrances are scaled too.
  await page.pass(500);
  const placed = () => bombs['world'].bodies().map(({ x, y, r, tag }) => [x, y, r, tag.r]);
  const before = placed();
  bombs.resize({ w: 960, h: 960, ratio: 1, unit: 2 });
  expect(placed()).toEqual(before.map(lengths => lengths.map(length => 2 * length)));
  await page.pass(3000);
  expect(placed().map(([, , r]) => r)).toEqual([40, 40, 40]);
});

test('a still shows bombs at rest and one that explodes, whatever the fuse', () => {
  open({ fuse: 1 }, true);
  bombs.pose();
  // The second call must add nothing, as a still may be posed again.
  bombs.pose();
  expect([lying().length, blasts()]).toEqual([6, 1]);
});
