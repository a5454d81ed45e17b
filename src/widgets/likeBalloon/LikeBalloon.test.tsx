// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import { envelopePath } from './envelopePath';
import LikeBalloonPanel from './LikeBalloonPanel';
import LikeBalloonWidget from './LikeBalloonWidget';

// The stage is replaced by a component that draws nothing.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

// The end of a burst hangs on a timer, which these tests move forward by hand.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});
/**
 * Runs inside act, so React has applied the updates the timers caused before the next expectation.
 */
const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));
const stats = (likes: number) => ({ startedAt: 1, likes });

test('a balloon grows, bursts and gives way to the next one with the likes that went past it', async () => {
  // With 5,000 likes per balloon, 12,000 means two burst and 2,000 in the third. The body is at
  // 0.4 when empty, so two fifths full gives 0.64.
  const view = hostView(LikeBalloonWidget, 'likeBalloon', { stats: stats(12_000) });
  const body = () => view.page.querySelector<HTMLElement>('.lbn-body')?.style.transform;
  expect([body(), view.page.textContent]).toEqual(['scale(0.64)', '2,000/ 5,000🎈 ×2']);
  // One like past the third balloon: the count is already 3, but the body is gone and the number
  // hidden until the burst is over.
  view.show({ stats: stats(15_001) });
  expect([body(), view.page.textContent]).toEqual([undefined, 'POP!🎈 ×3']);
  expect(view.page.querySelectorAll('.lbn-bit')).toHaveLength(26);
  // As long as popMs in the widget; change both together.
  await pass(1500);
  expect(view.page.textContent).toBe('1/ 5,000🎈 ×3');
  // The offset equals the likes so far, so counting starts from 0. The cleared count falls from 3
  // to 0, and a fall is no burst.
  view.show({ games: { goals: { likeBalloon: { offset: 15_001, offsetStream: 1 } } } as never });
  expect([body(), view.page.textContent]).toEqual(['scale(0.4)', '0/ 5,000']);
  view.show({ settings: { popText: '', showNumber: false, showCount: false, target: 100 } });
  // 199 likes past the offset at 100 per balloon clear one, and the confetti comes even with
  // number and count switched off.
  view.show({ stats: stats(15_200) });
  expect([view.page.textContent, view.page.querySelectorAll('.lbn-bit').length]).toEqual(['', 26]);
});

test('the balloons of a cluster fill one after another', () => {
  const view = hostView(LikeBalloonWidget, 'likeBalloon', {
    settings: { theme: 'cluster', color: '#ABCDEF' },
    stats: stats(2500),
  });
  // Half of the lap is 2.5 balloons: 0 and 1 are full, 2 is half full, 3 and 4 are empty. The page
  // holds them in the order 4, 2, 3, 0, 1.
  const balloons = [...view.page.querySelectorAll<HTMLElement>('.lbn-grow')];
  // From back to front.
  expect(
    balloons.map(({ style }) => [Number.parseFloat(style.transform.slice(6)), Number(style.opacity)]),
  ).toEqual([
    [0.32, 0.55],
    [0.66, 1],
    [0.32, 0.55],
    [1, 1],
    [1, 1],
  ]);
  expect(view.page.querySelector('ellipse[fill="#ABCDEF"]')).not.toBeNull();
  // A colour name is not accepted as a colour here, so the theme's own colour is used.
  view.show({ settings: { theme: 'cluster', color: 'red' } });
  expect(view.page.querySelector('ellipse[fill="#ff4f7b"]')).not.toBeNull();
});

test('the gores of a hot-air balloon meet at its edges', () => {
  expect(envelopePath(-1, 1)).toBe(
    'M80 6C18 6 16 48 21 76C26 100 56 112 63 124L97 124C104 112 134 100 139 76C144 48 142 6 80 6Z',
  );
});

test('the panel goes back to the colour of the design', async () => {
  // Undoes the fake timers from beforeEach, since this test awaits the panel and its presses.
  vi.useRealTimers();
  const panel = await hostPanel(props => <LikeBalloonPanel {...props} />, 'likeBalloon', {
    theme: 'bubble',
    color: '#112233',
  });
  const color = () => panel.page.querySelector<HTMLInputElement>('input[type=color]')!.value;
  expect(color()).toBe('#112233');
  await panel.press('כמו בעיצוב');
  expect(color()).toBe('#ff9ad5');
  expect(panel.find('בכמה כל בלון גדל')).toBeNull();
  await panel.press('כל בלון גדול מהקודם');
  expect(panel.find('בכמה כל בלון גדל')).not.toBeNull();
  // The design's colour is shown but not written, so the field can follow the theme.
  expect(panel.writes).toEqual(['color=', 'grow=true']);
});
