// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { hostView } from '@/overlay/testing/hostView';
import { CannonEngine } from './CannonEngine';
import GiftCannonWidget from './GiftCannonWidget';

/**
 * Made anew for each test and removed after it, so that no test draws on the canvas of another.
 */
let page: ReturnType<typeof fakeCanvas>;
beforeEach(() => {
  page = fakeCanvas();
});
afterEach(() => page.remove());

/**
 * What a test passes comes last and wins, even an explicit undefined: that is how a gift without a
 * picture is made.
 */
const gift = (id: number, coins: number, more: Partial<LiveAlert> = {}): LiveAlert => ({
  ...{
    id,
    coins,
    kind: 'gift',
    text: '',
    image: '/rose.png',
    user: { id: 'a', name: 'Ari', avatar: '/a.png' },
  },
  ...more,
});
/**
 * Runs inside act, so the effects and updates it sets off are done before the test goes on.
 */
const settle = () => act(() => page.pass(20));

// The feed has its newest entry first, so gift 6 is expected before gift 9. Gift 8 is worth less
// than 10, 7 is a follow, and 4 was there from the start. The 40 coins of gift 9 are shared by 20,
// so each is worth 2.
test('gifts that are worth it fire, in their order, and only while the view is there', async () => {
  const fire = vi.spyOn(CannonEngine.prototype, 'fire');
  const old = gift(4, 500);
  const view = hostView(GiftCannonWidget, 'giftCannon', { feed: [old], settings: { minCoins: 10 } });
  await settle();
  view.show({
    feed: [
      gift(9, 40, { count: 20 }),
      gift(8, 9),
      gift(7, 0, { kind: 'follow' }),
      gift(6, 30, { image: undefined }),
      old,
    ],
  });
  await settle();
  const ari = { avatar: '/a.png', name: 'Ari' };
  expect(fire.mock.calls).toEqual([
    [{ ...ari, gift: '', coinsEach: 30, count: 1 }],
    [{ ...ari, gift: '/rose.png', coinsEach: 2, count: 20 }],
  ]);
});

// A minute is past the limit of five seconds and half a second is within it. The spy keeps
// counting, so the second demonstration brings it from 5 to 10.
test('a demonstration is played also when the view comes a moment after it, but never an old one', async () => {
  const sample = vi.spyOn(CannonEngine.prototype, 'sample');
  hostView(GiftCannonWidget, 'giftCannon', { demoAt: Date.now() - 60_000 });
  await settle();
  expect(sample).not.toHaveBeenCalled();
  const view = hostView(GiftCannonWidget, 'giftCannon', { demoAt: Date.now() - 500 });
  await settle();
  expect(sample).toHaveBeenCalledTimes(5);
  view.show({ demoAt: Date.now() });
  expect(sample).toHaveBeenCalledTimes(10);
});

// The minimum also works as text, and at 0 the hint names no amount.
test('previews say which gifts fire', () => {
  const view = hostView(GiftCannonWidget, 'giftCannon', { preview: true, settings: { minCoins: '2500' } });
  expect(view.page.textContent).toBe('כל מתנה של 2,500+ מטבעות נורית מהתותח');
  view.show({ settings: { minCoins: 0 } });
  expect(view.page.textContent).toBe('כל מתנה נורית מהתותח עם התמונה של השולח');
  view.show({ preview: false });
  expect(view.page.textContent).toBe('');
});
