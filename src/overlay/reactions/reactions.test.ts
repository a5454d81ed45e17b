// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { imageFailed, loadImage, rgbaOf, sampleReaction } from '.';

/** A picture that arrives when the test says so. */
class Picture {
  static made: Picture[] = [];
  src = '';
  arrive = () => {};
  fail = () => {};
  constructor() {
    // Each construction is noted, so the length of `made` tells how many loads were begun.
    Picture.made.push(this);
  }
  decode() {
    // Until `decode` is called, `arrive` and `fail` do nothing; `loadImage` calls it as soon as it
    // makes the picture.
    return new Promise<void>((resolve, reject) => {
      this.arrive = resolve;
      this.fail = () => reject(new Error('gone'));
    });
  }
}
/**
 * A timer fires after the promise callbacks that are already queued, so the waiting callbacks have
 * been told by then.
 */
const soon = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  Picture.made = [];
  vi.stubGlobal('Image', Picture);
});
afterEach(() => {
  vi.unstubAllGlobals();
});

test('a picture is loaded once, and whoever waits hears once that it has come or failed', async () => {
  const [came, other, failed] = [vi.fn(), vi.fn(), vi.fn()];
  // Asking in three frames with the same callback must still tell it once, since `waiting` is a
  // set. The upper-case scheme has to go through the host as well.
  for (let frame = 0; frame < 3; frame++) expect(loadImage('HTTPS://a.com/x?y=1&z', came)).toBe(null);
  loadImage('HTTPS://a.com/x?y=1&z', other);
  loadImage('/media/x.png', failed);
  expect(Picture.made.map(({ src }) => src)).toEqual([
    '/api/img?u=HTTPS%3A%2F%2Fa.com%2Fx%3Fy%3D1%26z',
    '/media/x.png',
  ]);

  Picture.made[0]!.arrive();
  Picture.made[1]!.fail();
  await soon();
  expect([came, other, failed].map(each => each.mock.calls.length)).toEqual([1, 1, 1]);
  expect(loadImage('HTTPS://a.com/x?y=1&z', came)).toBe(Picture.made[0]);
  // The failure is less than a minute old, so asking again gives null and begins no new load.
  expect([loadImage('/media/x.png'), imageFailed('/media/x.png')]).toEqual([null, true]);
  expect([loadImage(''), Picture.made.length]).toEqual([null, 2]);
});

test('the page keeps the 160 pictures that were used last', () => {
  // The store outlives each test; these 160 push out whatever the test before left in it.
  for (let i = 0; i < 160; i++) loadImage(`/many/${i}`);
  // Asking for 0 makes it the newest, so 160 pushes out 1 instead, and only 1 has to be loaded
  // again below.
  loadImage('/many/0');
  loadImage('/many/160');
  const known = Picture.made.length;
  loadImage('/many/0');
  expect(Picture.made.length).toBe(known);
  loadImage('/many/1');
  expect(Picture.made.length).toBe(known + 1);
});

test('samples and colours', () => {
  // For 1, 7919 leaves 2 when divided by 13, which is the third cheap gift. For -1 it wraps to 11,
  // so 6 + 2 picks the last gift, and the viewer wraps to the eighth.
  const pairs = [0, 1, -1].map(index => {
    const { viewer, gift } = sampleReaction(index);
    return [viewer.id, gift.name, gift.coins];
  });
  expect(pairs).toEqual([
    ['sample-noa', 'Rose', 1],
    ['sample-ari', 'Finger Heart', 5],
    ['sample-ben', 'Lion', 29_999],
  ]);
  expect([rgbaOf('47b8ff', 0.5), rgbaOf('#47b8ff', 7), rgbaOf('blue', -1)]).toEqual([
    'rgba(71, 184, 255, 0.5)',
    'rgba(71, 184, 255, 1)',
    'rgba(255, 255, 255, 0)',
  ]);
});
