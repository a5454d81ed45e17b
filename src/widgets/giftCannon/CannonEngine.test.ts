// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resolveGlow } from '@/overlay/looks';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { reactionGlow } from '@/overlay/reactions';
import { CannonEngine, type CannonShot } from './CannonEngine';
import { cannonConfig } from './settings';

let page: ReturnType<typeof fakeCanvas>;
let cannon: CannonEngine;
const barrel = document.createElement('div');

beforeEach(() => {
  page = fakeCanvas();
  // The same chance in every run: now and then it would throw nearly all balls out of a small box.
  let last = 1;
  // Each value follows from the one before, so every test starts the same row. It never gets to 0,
  // and the products stay far below 2 ** 53, so the remainders are exact.
  vi.spyOn(Math, 'random').mockImplementation(() => {
    last = (last * 16807) % 2147483647;
    return last / 2147483647;
  });
});
// The test of sizes has disposed of its cannon already, so dispose has to bear a second call.
afterEach(() => {
  cannon.dispose();
  page.remove();
});

const glow = reactionGlow(resolveGlow({ kind: 'giftCannon', settings: {} }));
/**
 * `side` is the room inside the margins: the balls lie between 0 and `side` in both directions.
 */
function open(settings = {}, { preview = false, side = 400 } = {}) {
  const parts = { barrel: () => barrel, recoil: () => null };
  cannon = new CannonEngine(page.canvas, cannonConfig(settings, glow), parts, preview);
  // With the margins around the box.
  cannon.resize({ w: side + 32, h: side + 32, ratio: 1, unit: 1 });
}
const rose: CannonShot = { avatar: '', name: 'נועה', gift: '', coinsEach: 1, count: 1 };
const balls = () => cannon['world'].bodies();

test('a combo fires its balls one after another, and the next gift waits for them', async () => {
  open();
  cannon.fire({ ...rose, count: 20 });
  cannon.fire({ ...rose, name: 'Ari' });
  await page.pass(350);
  expect(balls().length).toBeGreaterThan(3);
  expect(balls().length).toBeLessThan(7);
  await page.pass(600);
  // Ten balls for the combo of 20, and one for Ari.
  expect(balls()).toHaveLength(11);
  expect(balls().at(-1)!.tag.shot.name).toBe('Ari');
});

test('a flood of gifts neither silences the cannon nor keeps it busy for minutes', async () => {
  open({ maxBalls: 150 });
  // These ask for 2000 balls; the first one seen is from gift 197, so the gifts before it never
  // get their turn.
  for (let gift = 1; gift <= 200; gift++) cannon.fire({ ...rose, name: String(gift), count: 10 });
  await page.pass(100);
  expect(balls()[0]!.tag.shot.name).toBe('197');
  await page.pass(3000);
  // The last four gifts, of which chance may throw a ball or two out of the box.
  expect(balls().length).toBeGreaterThan(30);
  expect(balls().length).toBeLessThanOrEqual(40);
});

test('balls that were still to come are forgotten when nobody has seen the cannon for minutes', async () => {
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  // Hides the page for a while, then gives it 3 more seconds in sight to fire what is still to
  // come.
  const hideFor = async (ms: number) => {
    isHidden.mockReturnValue(true);
    document.dispatchEvent(new Event('visibilitychange'));
    await page.pass(ms);
    isHidden.mockReturnValue(false);
    document.dispatchEvent(new Event('visibilitychange'));
    await page.pass(3000);
  };
  open({ comboBalls: 30, lifetime: 0 });
  cannon.fire({ ...rose, count: 30 });
  await page.pass(100);
  await hideFor(2000);
  expect(balls()).toHaveLength(30);
  cannon.fire({ ...rose, count: 5 });
  await hideFor(600_000);
  // 30 lie there already, so at most one of the five new balls has been added.
  expect(balls().length).toBeLessThan(32);

  // Nor does anybody see balls of an hour ago fade one after another.
  cannon.configure(cannonConfig({ lifetime: 60 }, glow));
  // At the end this one is 20 + 20 + 30 + 3 = 73 seconds old and past its 60, while Ari's is 53.
  cannon.fire(rose);
  await page.pass(20_000);
  cannon.fire({ ...rose, name: 'Ari' });
  await page.pass(20_000);
  await hideFor(30_000);
  expect([balls().map(({ tag }) => tag.shot.name), cannon['fades'].length]).toEqual([['Ari'], 0]);
});

test('the dearer, the larger, unless the streamer wants them alike or the box is too small', async () => {
  const sizeOf = async (coinsEach: number, settings = {}, side = 400) => {
    open(settings, { side });
    cannon.fire({ ...rose, coinsEach });
    await page.pass(50);
    // Without a ball the radius is 0, so the comparison fails and not the destructuring.
    const [{ r } = { r: 0 }] = balls();
    cannon.dispose();
    return r;
  };
  expect(await sizeOf(1)).toBe(11);
  expect(await sizeOf(10_000)).toBeCloseTo(11 * 1.78, 1);
  expect(await sizeOf(10_000, { sizeByValue: false })).toBe(11);
  // 999 is held at a limit, 2.5 times the usual 11.
  expect(await sizeOf(1, { ballSize: 999 })).toBe(27.5);
  // By its value it would be about 19.6, but a box of 100 allows no more than 16.
  expect(await sizeOf(10_000, {}, 100)).toBe(16);
});

test('balls stay in the box, leave after their time even from a pile at rest, and then nothing is drawn', async () => {
  open({ lifetime: 20, power: 100 });
  for (let gift = 0; gift < 8; gift++) cannon.fire({ ...rose, coinsEach: 10 ** (gift % 5) });
  for (let second = 0; second < 12; second++) {
    await page.pass(1000);
    for (const { x, y, r } of balls()) {
      // The distance to the nearest wall, with 2 to spare for a ball pressed into it.
      expect(Math.min(x, y, 400 - x, 400 - y)).toBeGreaterThan(r - 2);
    }
  }
  expect(balls()).toHaveLength(8);
  page.copied.mockClear();
  const aim = barrel.style.transform;
  // After 18 seconds the pile is at rest and not yet at its 20: it stays in sight without being
  // drawn again, and the barrel keeps its aim.
  await page.pass(6000);
  expect(page.copied).not.toHaveBeenCalled();
  expect([barrel.style.transform, page.isSeen()]).toEqual([aim, true]);
  // At 24 seconds all are past their time, and no timer may go on for an empty box.
  await page.pass(6000);
  expect([balls().length, page.isSeen()]).toEqual([0, false]);
  expect(vi.getTimerCount()).toBe(0);
});

test('a full pile lets the oldest go, gently', async () => {
  open({ maxBalls: 5, lifetime: 0 });
  for (let gift = 1; gift <= 6; gift++) cannon.fire({ ...rose, name: String(gift) });
  await page.pass(500);
  expect(balls().map(({ tag }) => tag.shot.name)).toEqual(['2', '3', '4', '5', '6']);
  // The first ball is no longer among the bodies and is held here while it fades.
  expect(cannon['fades']).toHaveLength(1);
  await page.pass(500);
  expect(cannon['fades']).toHaveLength(0);
});

test('a pile that fills the box loses its oldest balls', async () => {
  // Far fewer than 150 of these fit, so it is the room and not the number that makes balls leave.
  open({ maxBalls: 150, lifetime: 0, ballSize: 250 }, { side: 120 });
  for (let gift = 1; gift <= 30; gift++) cannon.fire({ ...rose, name: String(gift) });
  await page.pass(8000);
  // Of those that have room, some may just have been thrown out.
  expect(balls().length).toBeGreaterThan(1);
  expect(balls().length).toBeLessThan(12);
  expect(balls().at(-1)!.tag.shot.name).toBe('30');
});

test('new colours reach a pile at rest a few balls at a time, without moving it', async () => {
  open({ lifetime: 0 });
  for (let gift = 0; gift < 10; gift++) cannon.fire({ ...rose, name: String(gift) });
  await page.pass(15_000);
  // Compared by identity and by place in the list, so the balls have to keep their order
  // meanwhile.
  const before = balls().map(({ tag }) => tag.sprite);
  cannon.configure(cannonConfig({ lifetime: 0, giftIcons: false }, glow));
  const renewed = () => balls().filter(({ tag }, index) => tag.sprite !== before[index]).length;
  // Three are renewed at once, the other seven within the next half second.
  expect(renewed()).toBe(3);
  await page.pass(500);
  expect(renewed()).toBe(10);
  expect(balls().every(({ sleeping }) => sleeping)).toBe(true);
});

test('a still shows a few balls that lie in the box', () => {
  open({ maxBalls: 150 }, { preview: true });
  cannon.pose();
  // Posing again starts over: 7 balls and not 14.
  cannon.pose();
  expect(balls()).toHaveLength(7);
  // Heights grow downwards here and the floor is at 400, so no ball lies more than five radii
  // above it.
  for (const { y, r } of balls()) expect(y).toBeGreaterThan(400 - 5 * r);
});
