// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { hostView } from '@/overlay/testing/hostView';
import GiftFeedWidget from './GiftFeedWidget';

beforeEach(() => {
  // Merging, sliding and hiding all depend on time, so the tests move the clock by hand.
  vi.useFakeTimers();
  // Any request is answered with 404, so no test reaches the network.
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Coins equal the count, so a row's number can be held directly against `bigCoins`.
 */
const rose = (id: number, count: number, name = 'Noa'): LiveAlert => ({
  id,
  kind: 'gift',
  user: { id: name, name, avatar: '' },
  text: `Rose ×${count}`,
  coins: count,
  count,
});

/**
 * The place on screen comes from the `order` style of each row's parent, so the rows are sorted by
 * it and not read in the order of the page. A big row gets an exclamation mark.
 */
const rows = (page: HTMLElement) =>
  [...page.querySelectorAll<HTMLElement>('.gf-row')]
    .sort((a, b) => Number(a.parentElement!.style.order) - Number(b.parentElement!.style.order))
    .map(row => {
      const [name, count] = ['.gf-name', '.gf-count'].map(part => row.querySelector(part)!.textContent);
      return `${name} ${count}${'big' in row.dataset ? '!' : ''}`;
    });

test('a long combo grows on while the stage forgets its first gifts, and pauses end it', () => {
  const { page, show } = hostView(GiftFeedWidget, 'giftFeed', { settings: { bigCoins: 90 } });
  expect(page.textContent).toBe('');
  let feed: LiveAlert[] = [];
  const send = (alert: LiveAlert) => {
    // Newest first and at most 40, so from the 41st gift on the oldest drop out.
    feed = [alert, ...feed].slice(0, 40);
    show({ feed });
  };
  // 45 gifts of 2 make 90, exactly `bigCoins`. The feed has lost the first five by then, so the
  // row must have kept its own sum.
  for (let id = 1; id <= 45; id++) {
    send(rose(id, 2));
    act(() => vi.advanceTimersByTime(1000));
  }
  send(rose(46, 3, 'Dan'));
  expect(rows(page)).toEqual(['Dan ×3', 'Noa ×90!']);
  // This pause ends Noa's combo, so the next 7 open a new row instead of making 97.
  act(() => vi.advanceTimersByTime(5000));
  send(rose(47, 7));
  expect(rows(page)).toEqual(['Noa ×7', 'Dan ×3', 'Noa ×90!']);
  // Other rules of merging count anew what is still there.
  show({ settings: { merge: 60, lines: 1 } });
  act(() => vi.advanceTimersByTime(1000));
  // Counted from the feed alone: of Noa's gifts, 38 of 2 and the one of 7 are left, which makes
  // 83. Dan's row gives way to the limit of one line.
  expect(rows(page)).toEqual(['Noa ×83']);
});

test('new gifts stand above older ones also when the clock was set back', () => {
  const { page, show } = hostView(GiftFeedWidget, 'giftFeed', { feed: [rose(1, 1)] });
  // An hour back, so the newer gift arrives at an earlier time than the older one.
  vi.setSystemTime(Date.now() - 3_600_000);
  show({ feed: [rose(2, 2, 'Dan'), rose(1, 1)] });
  act(() => vi.advanceTimersByTime(1000));
  expect(rows(page)).toEqual(['Dan ×2', 'Noa ×1']);
});

test('rows leave after their time, which begins anew with each gift', () => {
  const { page, show } = hostView(GiftFeedWidget, 'giftFeed', {
    settings: { hideAfter: 10, merge: 20 },
    feed: [rose(1, 1)],
  });
  act(() => vi.advanceTimersByTime(9000));
  show({ feed: [rose(2, 1), rose(1, 1)] });
  // The first gift is now 18 seconds old, past `hideAfter`, but the second is only 9. The gap of 9
  // seconds is within `merge`, hence one row of 2.
  act(() => vi.advanceTimersByTime(9000));
  expect(rows(page)).toEqual(['Noa ×2']);
  // Brings the second gift to 10.1 seconds, just past the limit.
  act(() => vi.advanceTimersByTime(1100));
  expect(rows(page)).toEqual([]);
});

test('a gift that was tried out on air leaves with its test', () => {
  const { page, show } = hostView(GiftFeedWidget, 'giftFeed', {});
  const real = rose(1, 2);
  show({ feed: [real] });
  show({ feed: [rose(2, 5, 'test_viewer'), real] });
  // Rows that come faster than they slide would never be in their places.
  expect(rows(page)).toEqual(['Noa ×2']);
  act(() => vi.advanceTimersByTime(1000));
  expect(rows(page)).toEqual(['test_viewer ×5', 'Noa ×2']);
  act(() => vi.advanceTimersByTime(1000));
  // The test gift is gone from the feed, and its row has to go at once, without the clock moving
  // on.
  show({ feed: [real] });
  expect(rows(page)).toEqual(['Noa ×2']);
});
