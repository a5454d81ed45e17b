// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { hostView } from '@/overlay/testing/hostView';
import AvatarBombWidget from './AvatarBombWidget';
import { BombEngine } from './BombEngine';

let page: ReturnType<typeof fakeCanvas>;
beforeEach(() => {
  page = fakeCanvas();
});
afterEach(() => page.remove());

/**
 * Its name and picture must match the `ari` object that the expected drops are built from.
 */
const user = { id: 'a', name: 'Ari', avatar: '/a.png' };
const alert = (id: number, kind: LiveAlert['kind'], coins: number, image?: string): LiveAlert => ({
  ...{ id, kind, coins, image, text: '', user },
});
/**
 * Lets a little fake time pass inside `act`, so that React has applied its updates before a test
 * goes on.
 */
const settle = () => act(() => page.pass(20));

test('gifts that are worth it drop bombs, and a demonstration blows them up first', async () => {
  const drop = vi.spyOn(BombEngine.prototype, 'drop');
  const detonate = vi.spyOn(BombEngine.prototype, 'detonateAll');
  // Worth 99 coins, yet it never drops: it is in the feed from the first render, and only entries
  // that come later count.
  const old = alert(1, 'gift', 99);
  const view = hostView(AvatarBombWidget, 'avatarBomb', { feed: [old], settings: { minCoins: 5 } });
  await settle();
  // Newest first, as the feed is. Of these, 4 coins are below the minimum of 5 and a follow is no
  // gift, so gifts 2 and 3 remain and drop in the order they came.
  const fresh = [
    alert(5, 'gift', 4),
    alert(4, 'follow', 0),
    alert(3, 'gift', 60, '/r.png'),
    alert(2, 'gift', 5),
  ];
  view.show({ feed: [...fresh, old] });
  const ari = { avatar: '/a.png', name: 'Ari' };
  expect(drop.mock.calls).toEqual([
    [{ ...ari, gift: '', coins: 5 }],
    [{ ...ari, gift: '/r.png', coins: 60 }],
  ]);

  drop.mockClear();
  view.show({ demoAt: Date.now() });
  // The three drops are samples, which pass through `drop` as real gifts do.
  expect([detonate.mock.calls.length, drop.mock.calls.length]).toEqual([1, 3]);
});

test('previews tell the fuse that the streamer has set, and burn a shorter one', async () => {
  const configure = vi.spyOn(BombEngine.prototype, 'configure');
  const view = hostView(AvatarBombWidget, 'avatarBomb', { preview: true, settings: {} });
  await settle();
  const fuseOf = () => configure.mock.lastCall![0].fuse;
  view.show({ settings: { fuse: 30 } });
  // The hint names the chosen 30 seconds while the engine gets min(8, 30) = 8. A fuse of 0 stays 0
  // and has its own sentence.
  expect([view.page.textContent, fuseOf()]).toEqual(['כל מתנה מפילה פצצה שמתפוצצת אחרי 30 שניות', 8]);
  view.show({ settings: { fuse: 0 } });
  expect([view.page.textContent, fuseOf()]).toEqual(['כל מתנה מפילה פצצה עם התמונה של השולח', 0]);
});
