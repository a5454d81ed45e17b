// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LikeFountainEngine } from './LikeFountainEngine';
import type { Particle } from './particle';
import { likeFountainSettings } from './settings';

/** Notes what is copied to any canvas, and answers nothing of use to whoever paints. */
const copied = vi.fn();
const gradient = { addColorStop() {} };
/**
 * There is no trap for writing, so what a painter sets is kept on the target and reads back. A
 * name never set answers with a function that returns `gradient`, which serves both for creating
 * gradients and for calls whose result nobody uses.
 */
const context = new Proxy({} as Record<string, unknown>, {
  get: (set, name: string) =>
    name === 'drawImage'
      ? copied
      : name === 'getTransform'
        ? () => ({ a: 1, b: 0, c: 0, d: 1, e: 0, f: 0 })
        : (set[name] ?? (() => gradient)),
});

let fountain: LikeFountainEngine;
let canvas: HTMLCanvasElement;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal(
    'Path2D',
    class {
      rect() {}
    },
  );
  // Every canvas gets this one context, so `copied` also counts what is copied while sprites are
  // painted.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  document.body.innerHTML = '<div class="stage-widget"></div>';
  canvas = document.body.firstElementChild!.appendChild(document.createElement('canvas'));
});
afterEach(() => {
  // Disposed while the fake timers are still in place, as its frames were scheduled with them.
  fountain.dispose();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const config = (settings = {}) => ({ ...likeFountainSettings({ combo: false, ...settings }), glow: [] });

function open(settings = {}) {
  fountain = new LikeFountainEngine(canvas, config(settings));
  // With a unit of 1, an average heart is as large as the `size` setting says.
  fountain.resize({ w: 100, h: 300, ratio: 1, unit: 1 });
}
const likesOf = (viewers: number, count: number, avatar = '') =>
  Array.from({ length: viewers }, (_, index) => ({ id: `${index}`, name: '', avatar, count }));
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const flying = (...kinds: Particle['kind'][]) =>
  fountain['flight'].flying.filter(({ kind }) => kinds.includes(kind));

test('each like sends its heart, within the box, and afterwards nothing is drawn any more', async () => {
  open({ spread: 100, stagger: 1 });
  // The widget's halo would shine around nothing.
  const isBlank = () => document.querySelector('.stage-widget')?.hasAttribute('data-blank');
  expect(isBlank()).toBe(true);
  fountain.likes(likesOf(1, 10));
  // The ten hearts are spread over a stagger of one second, so only the first has started by now.
  await pass(50);
  expect(flying('heart')).toHaveLength(1);
  await pass(1000);
  expect([flying('heart').length, canvas.style.visibility, isBlank()]).toEqual([10, '', false]);
  for (let frame = 0; frame < 20; frame++) {
    await pass(100);
    // `x` is an offset from `x0`, so the place is their sum. `Flight` keeps at least 0.56 of a
    // heart's size from each edge, a little more than the half asked for here.
    for (const { x0, x, size } of flying('heart')) {
      expect(x0 + x).toBeGreaterThanOrEqual(size / 2);
      expect(x0 + x).toBeLessThanOrEqual(100 - size / 2);
    }
  }
  await pass(8000);
  expect(flying('heart')).toEqual([]);
  copied.mockClear();
  await pass(10_000);
  expect(copied).not.toHaveBeenCalled();
  // No timer is left: the loop of frames has ended, rather than going on with nothing to draw.
  expect([vi.getTimerCount(), canvas.style.visibility, isBlank()]).toEqual([0, 'hidden', true]);
});

test('a full fountain keeps flowing with as many hearts as may be seen', async () => {
  open({ maxOnScreen: 20, stagger: 0 });
  const seen = new Set<string>();
  for (let message = 0; message < 20; message++) {
    fountain.likes(likesOf(300, 7));
    await pass(250);
    expect(flying('heart').length).toBeLessThanOrEqual(20);
    // Birth and starting place together tell one heart from another. With at most 20 at a time,
    // more than 60 different ones mean that the fountain was refilled several times.
    for (const { born, x0 } of flying('heart')) seen.add(`${born} ${x0}`);
  }
  expect(seen.size).toBeGreaterThan(60);

  fountain.clear();
  fountain.configure(config({ maxOnScreen: 200, stagger: 0 }));
  // The engine spreads 150 viewers over 250 ms, about 1.7 ms apart, so some 60 hearts have started
  // after 100 ms and all of them after 300 ms.
  fountain.likes(likesOf(150, 1));
  await pass(100);
  expect(flying('heart').length).toBeLessThan(80);
  await pass(200);
  expect(flying('heart')).toHaveLength(150);
  fountain.configure(config({ maxOnScreen: 30, stagger: 0 }));
  // 120 hearts are too many now, and this wait outlasts their fade of 0.22 seconds.
  await pass(300);
  expect(flying('heart')).toHaveLength(30);
});

test('a flood of likes bursts once', async () => {
  open({ combo: true, comboAt: 100, maxOnScreen: 20 });
  const bursts: number[] = [];
  for (let second = 0; second < 6; second++) {
    // Each message brings 80 likes, so the second one passes 100 and bursts. The likes go on at
    // the same pace, yet the next burst is expected only with the sixth message. The `ring` is
    // looked for 50 ms after each message and has gone by the next look.
    fountain.likes(likesOf(2, 40));
    await pass(50);
    bursts.push(flying('ring').length);
    await pass(950);
  }
  expect(bursts).toEqual([0, 1, 0, 0, 0, 1]);
});

test('viewers without a picture, or whose picture fails, are hearts', async () => {
  const loads: { arrive: () => void; fail: () => void }[] = [];
  vi.stubGlobal(
    'Image',
    class {
      /**
       * Keeps both ends of each promise, so that the test decides when a picture arrives or fails.
       */
      decode = () => new Promise<void>((arrive, fail) => loads.push({ arrive, fail }));
    },
  );
  open({ avatars: 100 });
  fountain.likes([...likesOf(2, 1), ...likesOf(1, 1, '/noa.png'), ...likesOf(1, 1, '/gone.png')]);
  // Before the first heart starts, so that the pictures may be there in time.
  expect(loads).toHaveLength(2);
  await pass(300);
  // A picture that is still loading counts as a face already, as only a failed one turns its
  // viewer into a heart.
  expect([flying('heart').length, flying('avatar').length, loads.length]).toEqual([2, 2, 2]);
  // Pictures are asked for in the order of the viewers, so the second is `/gone.png`. Its particle
  // becomes a heart when it is next dressed.
  loads[1]!.fail();
  await pass(100);
  expect([flying('heart').length, flying('avatar').length]).toEqual([3, 1]);
});

test('hearts are painted anew after the graphics card has lost them', async () => {
  open();
  fountain.likes(likesOf(1, 1));
  await pass(500);
  // The same particle is looked at before and after, so another canvas means a repainted sprite
  // and not a new heart.
  const [heart] = flying('heart');
  const lost = heart?.sprite?.canvas;
  canvas.dispatchEvent(new Event('contextrestored'));
  await pass(100);
  expect(lost).toBeDefined();
  expect(heart?.sprite?.canvas).not.toBe(lost);
});
