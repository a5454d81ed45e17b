// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { roughCopy, turned } from './turned';

/**
 * Bitmaps made and not yet closed, which shows whether the store gives back what it holds.
 */
let alive = 0;

beforeEach(() => {
  // Time moves only when a test advances it, so two calls in a row count as asked within
  // `neededMs`.
  vi.useFakeTimers();
  vi.stubGlobal(
    'OffscreenCanvas',
    class {
      constructor(
        public width: number,
        public height: number,
      ) {}
      getContext = () => ({ canvas: this, setTransform() {}, drawImage() {} });
      transferToImageBitmap() {
        alive += 1;
        const close = () => {
          alive -= 1;
        };
        return { width: this.width, height: this.height, close };
      }
    },
  );
});
afterEach(() => {
  // The store is shared by all tests here. `tidy` sets itself a new timer until the store is
  // empty, so this clears it; it must come before the real timers are back, or `isTidying` would
  // stay true with no timer behind it.
  vi.runAllTimers();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const picture = (side: number) =>
  Object.assign(document.createElement('canvas'), { width: side, height: side });

test('keeps a copy of what is asked for again, for as long as it is', () => {
  const heart = picture(100);
  expect([turned(heart, 0), turned(heart, -2 * Math.PI)]).toEqual([heart, heart]);
  // The first request only notes when it was asked for; the second makes the copy.
  expect(turned(heart, 0.2)).toBeNull();
  const copy = turned(heart, 0.2);
  // 0.2 rounds to place 8, which is 12 degrees: 100 × 0.978 + 100 × 0.208 is 118.6, rounded up.
  expect(copy?.width).toBe(119);
  expect([turned(heart, 0.205), turned(heart, 0.2 - 2 * Math.PI)]).toEqual([copy, copy]);

  // Asking every second keeps the copy younger than the 3000 ms after which `tidy` closes it.
  for (let second = 0; second < 5; second++) {
    vi.advanceTimersByTime(1000);
    expect(turned(heart, 0.2)).toBe(copy);
  }
  vi.advanceTimersByTime(10_000);
  expect([alive, vi.getTimerCount()]).toEqual([0, 0]);
});

test('large pictures that spin take no more memory than small ones', () => {
  const ball = picture(1000);
  // Sixty different angles: the first frame only notes them, and the second makes copies until
  // there is no room. Each takes over 1,000,000 pixels, so at most eight fit into 9,000,000, and
  // none asked for just now is let go for another.
  const frame = () => Array.from({ length: 60 }, (_, place) => turned(ball, 0.1 * (place + 1)));
  frame();
  expect(frame().filter(Boolean).length).toBe(alive);
  expect(alive).toBeGreaterThan(0);
  expect(alive).toBeLessThanOrEqual(8);
});

test('many of about the same size and angle share a copy from the start, as far as there is room', () => {
  const heart = picture(100);
  const copy = roughCopy(heart, 0.2, 0.8)!;
  // Size 0.8 rounds to 1.07 to the power of -3, about 0.816, and 119 times that is 97.1, rounded
  // up. 0.21 and 0.79 round to the same place and size.
  expect([copy.width, roughCopy(heart, 0.21, 0.79)]).toEqual([98, copy]);
  for (const [angle, scale] of [
    [0.3, 0.8],
    [0.2, 0.9],
    [0, 1],
  ] as const)
    expect(roughCopy(heart, angle, scale)).not.toBe(copy);
  expect([0, Number.NaN, 1e9].map(scale => roughCopy(heart, 0, scale))).toEqual([null, null, null]);
  // 3000 × 3000 is exactly the limit, but the copies just made still take up part of it.
  expect(roughCopy(picture(3000), 0, 1)).toBeNull();
  vi.advanceTimersByTime(10_000);
  expect(alive).toBe(0);
});
