// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hostView } from '@/overlay/testing/hostView';
import TotalFollowersWidget from './TotalFollowersWidget';

// Fake timers hold Date still too, so a demo's age and the timers that end pops and labels move on
// only with `pass`.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const channel = (followers: number, handle = 'noa') => ({
  stats: { streamer: { name: 'Noa', handle, avatar: 'noa.webp', followers }, follows: 12 },
});
const open = (design: string, followers: number) =>
  hostView(TotalFollowersWidget, 'totalFollowers', { settings: { design }, ...channel(followers) });
/**
 * Inside `act`, so that state set by a timer is rendered before the next expectation.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

test('tells the count, how many are new and how far it is to the next milestone', () => {
  const { page, show } = open('card', 6803);
  expect(page.textContent).toBe('Noaסה״כ עוקבים6,803+12 בשידור');
  // Props that aren't given stay as they were, so the count is still 6,803. With no step set it
  // aims at 7,000, and 7,000 - 6,803 = 197 are missing.
  show({ settings: { design: 'milestone', showNew: false, title: '' } });
  expect(page.textContent).toBe('6,803עוד 197 עוקבים ל-7,000');
  // Without a streamer nothing is drawn; the empty stats stay for the preview below, which falls
  // back to the sample channel and its 16 new followers.
  show({ settings: {}, stats: {} });
  expect(page.textContent).toBe('');
  show({ preview: true });
  expect(page.textContent).toBe('ההערוץ שלךסה״כ עוקבים6,803+16 בשידור');
});

test('each rise pops up on a board, three at once at the most; a fall and another channel do not', () => {
  const { page, show } = open('neon', 100);
  const pops = () => [...page.querySelectorAll('.xf-pop')].map(({ textContent }) => textContent);
  show(channel(105));
  pass(500);
  show(channel(108));
  expect(pops()).toEqual(['+5', '+3']);
  show(channel(109));
  show(channel(111));
  // The fourth rise pushes out the oldest, +5, although its 1600 ms aren't over. The three that
  // are left all began at 500 ms, so another 1600 ms ends them together.
  expect(pops()).toEqual(['+3', '+1', '+2']);
  pass(1600);
  expect(pops()).toEqual([]);
  show(channel(90));
  // Another handle makes a new board, which starts at 5,000 and so sees no rise from 90.
  show(channel(5000, 'dana'));
  expect(pops()).toEqual([]);
  // Nor does what nobody could see, when the source is shown again.
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  show(channel(5100, 'dana'));
  hidden.mockRestore();
  expect(pops()).toEqual([]);
  // The hidden rise to 5,100 was still noted as the last count, so this one pops as +1 and not as
  // +101.
  show(channel(5101, 'dana'));
  expect(pops()).toEqual(['+1']);
});

test('a demo shows one follower more for five seconds, and an old one shows none', () => {
  const { page, show } = open('hud', 6803);
  const number = () => page.querySelector('.xf-roll')!.getAttribute('aria-label');
  // Older than the 5000 ms of a demo, so it is over at the first render and adds nothing.
  show({ demoAt: Date.now() - 6000 });
  expect(number()).toBe('6,803');
  show({ demoAt: Date.now() });
  expect([number(), page.querySelectorAll('.xf-pop')]).toMatchObject(['6,804', { length: 1 }]);
  pass(5100);
  expect(number()).toBe('6,803');
});

test('a flap falls from the old digit to the new one, and only where the digit has changed', () => {
  const { page, show } = open('flip', 6803);
  // A tile's text is its upper half, its lower half and, after a change, the falling and the
  // landing half. A resting 6 reads '66'; going from 3 to 4 reads 4, 3, 3, 4.
  const tiles = () => [...page.querySelectorAll('.xt-tile')].map(({ textContent }) => textContent);
  expect(tiles()).toEqual(['66', '88', '00', '33']);
  show(channel(6804));
  expect(tiles()).toEqual(['66', '88', '00', '4334']);
});

test('the medal tells a new level for a while', () => {
  const { page, show } = open('trophy', 9999);
  const medal = () => [
    page.querySelector('.xm')!.getAttribute('data-tier'),
    page.querySelector('.xm-level')!.textContent,
    page.querySelector('.xm-new')?.textContent,
  ];
  expect(medal()).toEqual(['silver', '28', undefined]);
  // One follower more crosses into the next level and metal. After 2600 ms only the label goes;
  // level and metal stay.
  show(channel(10_000));
  expect(medal()).toEqual(['gold', '29', 'רמה חדשה!']);
  pass(2600);
  expect(medal()).toEqual(['gold', '29', undefined]);
});
