// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { hostView } from '@/overlay/testing/hostView';
import FireworksWidget from './FireworksWidget';

/**
 * Hoisted because vitest moves vi.mock above the imports, and its factory needs this object by
 * then. Both tests share it: `works` decides whether the engine can be built, and `launch` records
 * what flew.
 */
const engine = vi.hoisted(() => ({ works: true, launch: vi.fn() }));

vi.mock('./FireworksEngine', () => ({
  FireworksEngine: class {
    launch = engine.launch;
    constructor() {
      // Thrown from the constructor, where FireworksShow catches it and reports that fireworks are
      // unsupported.
      if (!engine.works) throw new Error('no WebGL');
    }
    async prepare() {}
    configure() {}
    resize() {}
    clear() {}
    dispose() {}
  },
}));

let page: ReturnType<typeof fakeCanvas>;
beforeEach(() => {
  page = fakeCanvas();
  engine.works = true;
  engine.launch.mockClear();
});
afterEach(() => page.remove());

/**
 * `more` is spread last, so a test can override any default, as with the kind or the count.
 */
const gift = (id: number, coins: number, more: Partial<LiveAlert> = {}): LiveAlert => ({
  ...{ id, coins, kind: 'gift', text: '', image: '/lion.png', count: 1 },
  ...{ user: { id: 'a', name: `viewer ${id}`, avatar: '/a.png' } },
  ...more,
});
const pass = (ms: number) => act(() => page.pass(ms));
const launched = () => engine.launch.mock.calls.map(([{ gifterName }]) => gifterName);

test('gifts that are worth it fly in their order, also the first one; old ones never do', async () => {
  const old = gift(1, 5000);
  const view = hostView(FireworksWidget, 'fireworks', { feed: [old], settings: { minCoins: 100 } });
  await pass(100);
  // The newest entry stands first, yet viewer 2 has to fly before viewer 5. Entry 4 misses the
  // minimum by one coin, entry 3 is no gift, and entry 2 with exactly 100 coins still counts.
  view.show({
    feed: [gift(5, 500), gift(4, 99), gift(3, 0, { kind: 'follow' }), gift(2, 100, { count: 7 }), old],
  });
  await pass(100);
  expect(launched()).toEqual(['viewer 2', 'viewer 5']);
  expect(engine.launch.mock.calls[0]![0]).toEqual({
    gifterName: 'viewer 2',
    giftImageUrl: '/lion.png',
    profilePictureUrl: '/a.png',
    count: 7,
    coins: 100,
  });
  expect(view.page.textContent).toBe('');
});

test('editors show a firework now and then and at a click, and say when there can be none', async () => {
  const view = hostView(FireworksWidget, 'fireworks', { preview: true, settings: { minCoins: 2500 } });
  expect(view.page.textContent).toBe('זיקוקים במתנה של 2,500+ מטבעות · לחץ לנסות');
  await pass(700);
  expect(launched()).toEqual(['צופה לדוגמה']);
  // By now 10,700 ms have passed, so the samples at 600 and 10,600 ms have flown. The click adds
  // the third launch.
  await pass(10_000);
  await act(async () => view.page.querySelector('button')!.click());
  expect(launched()).toHaveLength(3);
  // Affects just the widget hosted next, as the first one has built its engine already.
  engine.works = false;
  const other = hostView(FireworksWidget, 'fireworks', { preview: true });
  await pass(700);
  expect(other.page.textContent).toBe('הדפדפן הזה לא תומך ב-WebGL, הזיקוקים לא יוצגו');
});
