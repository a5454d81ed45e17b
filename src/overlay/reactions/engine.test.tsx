// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Failsafe } from '@/core/browser/Failsafe';
import { useNewEntries } from '@/overlay/queues/useNewEntries';
import { CanvasEngine, DueQueue, SpriteCache, useCanvasEngine } from '.';

let root: Root;
/**
 * What `document.hidden` answers, through the getter set in `beforeEach`.
 */
let hidden = false;
let size = { width: 300, height: 200 };

/** Reports each element at once, as a browser does before it paints. */
class Sizes {
  constructor(private readonly report: (entries: object[]) => void) {}
  /**
   * A microtask runs after `observe` has returned but before any timer. The 300 in entries such as
   * "fire 300" is this width.
   */
  observe = (target: Element) => queueMicrotask(() => this.report([{ target, contentRect: size }]));
  unobserve() {}
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('ResizeObserver', Sizes);
  vi.useFakeTimers();
  hidden = false;
  size = { width: 300, height: 200 };
  Object.defineProperty(document, 'hidden', { configurable: true, get: () => hidden });
  document.body.innerHTML = '<div class="stage"></div>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(() => {
  // Comes first, while the fake timers that unmounting may have to clear are still in place.
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async advance also lets promises settle, so `pass(0)` is enough where only a promise is
 * waited for.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
async function hide(now: boolean) {
  hidden = now;
  document.dispatchEvent(new Event('visibilitychange'));
  await pass(0);
}

interface Entry {
  id: number;
}
/**
 * What the throwers did, in order. The tests share it, so one that doesn't check the rest must
 * still empty it with `heard`.
 */
const told: string[] = [];

/** Throws one ball each 100 ms. */
class Thrower extends CanvasEngine<string> {
  private readonly line = new DueQueue<number>();

  constructor(canvas: HTMLCanvasElement, config: string) {
    super(canvas, config);
    told.push(`make ${config}`);
  }
  throw(...balls: number[]) {
    this.line.add(balls, this.now, 100);
    this.wake();
  }
  sample() {
    told.push('sample');
  }
  pose() {
    told.push(`pose ${this.size.w}`);
  }
  override dispose() {
    super.dispose();
    told.push('dispose');
  }
  protected override changed() {
    told.push(`${this.config} ${this.size.w}`);
  }
  /**
   * Balls that come due in the same frame make one entry, so the entries show how the balls were
   * spaced.
   */
  protected override step(now: number) {
    const due = this.line.take(now);
    if (due.length > 0) told.push(`balls ${due}`);
    return this.line.length > 0;
  }
  protected override draw() {}
}

function Widget({ look, feed, preview = false }: { look: string; feed: Entry[]; preview?: boolean }) {
  const options = { preview, sampleMs: 1000 };
  const { canvas, play } = useCanvasEngine(element => new Thrower(element, look), look, options);
  useNewEntries(feed, ({ id }) => play(thrower => thrower.throw(id)));
  return canvas;
}
const show = async (view: React.ReactNode) => {
  await act(async () => root.render(view));
  await pass(20);
};
const heard = () => told.splice(0);

test('an effect plays what comes while somebody can see it, and makes up for nothing', async () => {
  const feed = [{ id: 5 }];
  await show(<Widget look="fire" feed={feed} />);
  expect(heard()).toEqual(['make fire', 'fire 300']);
  await show(<Widget look="ice" feed={[{ id: 8 }, { id: 7 }, { id: 6 }, ...feed]} />);
  // The same engine goes on with the new look, as no "make ice" is heard. Each ball comes in a
  // `throw` of its own, and the gap spaces only balls of one call, so all three are due at once.
  // Ball 5 was there from the start and isn't thrown.
  expect(heard()).toEqual(['ice 300', 'balls 6,7,8']);

  const later = Array.from({ length: 40 }, (_, count) => ({ id: 50 - count }));
  await hide(true);
  await show(<Widget look="ice" feed={later} />);
  await pass(600_000);
  await hide(false);
  await pass(5000);
  expect(heard()).toEqual([]);
  await show(<Widget look="ice" feed={[{ id: 51 }, ...later]} />);
  expect(heard()).toEqual(['balls 51']);

  act(() => root.render(null));
  expect(heard()).toEqual(['dispose']);
  expect(document.querySelector('canvas')).toBeNull();
});

test('what was in line when the source was hidden goes on at its pace', async () => {
  // Made without the hook, so no size is told and `changed` isn't heard.
  const canvas = document.body.firstElementChild!.appendChild(document.createElement('canvas'));
  const thrower = new Thrower(canvas, 'fire');
  thrower.throw(1, 2, 3, 4);
  await pass(130);
  await hide(true);
  await pass(60_000);
  await hide(false);
  // The balls are due at 0, 100, 200 and 300 ms of the engine's time, of which about 130 had
  // passed. Had the hidden minute counted, 3 and 4 would come as one entry.
  await pass(300);
  thrower.dispose();
  expect(heard()).toEqual(['make fire', 'balls 1', 'balls 2', 'balls 3', 'balls 4', 'dispose']);
});

test('a fuse that burns while the scene rests stands still with a hidden source, and ends afterwards', async () => {
  const canvas = document.body.firstElementChild!.appendChild(document.createElement('canvas'));
  const bomb = new (class extends Thrower {
    private readonly end = this.now + 10_000;
    light = () => this.wakeIn(10_000);
    protected override step(now: number) {
      if (now >= this.end && !told.includes('bang')) told.push('bang');
      // No further frames are asked for, so `wakeIn` alone must bring the step that ends the fuse.
      return false;
    }
  })(canvas, 'fire');
  bomb.light();
  await pass(5000);
  await hide(true);
  await pass(60_000);
  await hide(false);
  // With the 5 s from before this makes 9 of the 10; the 1.5 s that follow go past the end.
  await pass(4000);
  expect(heard()).toEqual(['make fire']);
  await pass(1500);
  bomb.dispose();
  expect(heard()).toEqual(['bang', 'dispose']);
});

test('a preview plays samples; a still is posed, and anew when something about it changes', async () => {
  await show(<Widget look="fire" feed={[]} preview />);
  await pass(2000);
  expect(heard()).toEqual(['make fire', 'fire 300', 'sample', 'sample']);

  document.querySelector('.stage')!.toggleAttribute('data-freeze', true);
  await pass(5000);
  expect(heard()).toEqual(['dispose', 'make fire', 'fire 300', 'pose 300']);
  await show(<Widget key="still" look="fire" feed={[]} preview />);
  await pass(5000);
  expect(heard()).toEqual(['dispose', 'make fire', 'fire 300', 'pose 300']);
  await show(<Widget key="still" look="ice" feed={[]} preview />);
  // A still is made anew for another look, whereas a playing effect is only told of it.
  expect(heard()).toEqual(['dispose', 'make ice', 'ice 300', 'pose 300']);
});

test('a sprite is drawn again when its picture arrives, and a minute after one has failed', async () => {
  const loads: { arrive: () => void; fail: () => void }[] = [];
  vi.stubGlobal(
    'Image',
    class {
      /**
       * Leaves each load open until the test settles it by hand, in the order in which they were
       * asked for.
       */
      decode = () => new Promise<void>((arrive, fail) => loads.push({ arrive, fail }));
    },
  );
  const renewed = vi.fn();
  const sprites = new SpriteCache(10, renewed);
  const drawn: boolean[] = [];
  const get = () =>
    sprites.get('noa', ({ picture }) => {
      drawn.push(picture('/noa.png') !== null);
      return { canvas: document.createElement('canvas'), size: 1 };
    });
  expect(get()).toBe(get());
  loads[0]!.fail();
  await pass(0);
  // The first call draws without the failed picture, the one at 59 s finds it too early, and the
  // one at 61 s draws again and asks for the picture a second time.
  for (const wait of [0, 59_000, 2000]) {
    await pass(wait);
    get();
  }
  loads[1]!.arrive();
  await pass(0);
  get();
  get();
  expect(drawn).toEqual([false, false, false, true]);
  expect(renewed).toHaveBeenCalledTimes(2);
});

test('after a change of settings a full scene gets its new sprites over a few frames, and then rests', async () => {
  const drawn: number[] = [];
  class Crowd extends Thrower {
    protected override draw() {
      const before = drawn.length;
      for (let viewer = 0; viewer < 20; viewer++) {
        const sprite = this.sprites.get(`${viewer}`, () => {
          drawn.push(viewer);
          return { canvas: document.createElement('canvas'), size: 1 };
        });
        // A sprite that has to wait for its turn still shows its old drawing.
        expect(sprite).not.toBeNull();
      }
      // The first time there are no old sprites to show, so all 20 are made at once.
      if (before > 0) expect(drawn.length - before).toBeLessThan(5);
    }
  }
  // Whatever method is asked of this context does nothing.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(
    new Proxy({}, { get: () => () => {} }) as never,
  );
  const canvas = document.body.firstElementChild!.appendChild(document.createElement('canvas'));
  const crowd = new Crowd(canvas, 'fire');
  await pass(100);
  expect(drawn).toHaveLength(20);
  crowd.configure('ice');
  expect(drawn.length).toBeLessThan(25);
  // At no more than 4 in a frame, 20 sprites need at least 5 frames.
  await pass(200);
  // Sorted, the second round equals the first: each sprite was drawn again exactly once.
  expect(drawn.slice(20).sort((a, b) => a - b)).toEqual(drawn.slice(0, 20));
  await pass(3000);
  // Nothing is scheduled any more, so the scene has come to rest.
  expect(vi.getTimerCount()).toBe(0);
  crowd.dispose();
  vi.restoreAllMocks();
  heard();
});

let isBroken = false;
class Breaking extends Thrower {
  protected override step(now: number) {
    if (isBroken) throw new Error('out of order');
    return super.step(now);
  }
}
function BreakingWidget({ feed }: { feed: Entry[] }) {
  const { canvas, play } = useCanvasEngine(element => new Breaking(element, ''), '', { preview: false });
  useNewEntries(feed, ({ id }) => play(thrower => thrower.throw(id)));
  return canvas;
}

test('a scene that can no longer be drawn disappears, and is tried again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const view = (feed: Entry[]) => (
    <Failsafe retryOn="">
      <BreakingWidget feed={feed} />
    </Failsafe>
  );
  await show(view([]));
  isBroken = true;
  // The ball wakes the scene, whose step then throws. The canvas can go only if that error reaches
  // `Failsafe`.
  await show(view([{ id: 1 }]));
  expect(document.querySelector('canvas')).toBeNull();
  isBroken = false;
  // `retryOn` stays the same, so time alone brings the scene back.
  await pass(3000);
  expect(document.querySelector('canvas')).not.toBeNull();
  heard();
});
