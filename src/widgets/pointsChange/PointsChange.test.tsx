// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hostView } from '@/overlay/testing/hostView';
import PointsChangeWidget from './PointsChangeWidget';
import type { PointsBubble } from './rules';

// The clock starts at 1000, which is also the default time in told, so such a bubble is new at the
// first render.
beforeEach(() => void vi.useFakeTimers({ now: 1000 }));
afterEach(() => void vi.useRealTimers());

const noa = { id: 'noa', name: 'Noa', avatar: '' };
const told = (...bubbles: Partial<PointsBubble>[]) => ({
  feeds: {
    pointsChange: {
      bubbles: bubbles.map(each => ({ id: 1, rev: 1, user: noa, delta: 50, at: 1000, ...each })),
    },
  },
});
/**
 * Wrapped in act so that React has applied the updates from the timers before the next check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

test('a bubble counts to the new balance, which may come late, and leaves in its time', () => {
  const { page, show } = hostView(PointsChangeWidget, 'pointsChange', { games: told({}) as never });
  const number = () => page.querySelector('.pc-number')?.textContent;
  // No balance is known yet, so the count is of the change alone and starts at zero.
  expect(number()).toBe('+0');
  show({ stats: { topPoints: [{ user: noa, value: 1250 }] } });
  // The 1250 already includes the change, so counting starts at 1250 − 50 = 1200.
  expect(number()).toBe('1,200+50');
  pass(2000);
  expect(number()).toBe('1,250+50');
  const bubble = page.querySelector('.pc-bubble');
  show({ games: told({ rev: 2, delta: -40, at: 3000 }) as never });
  // A new rev under the same id must keep the element, not mount another.
  expect(page.querySelector('.pc-bubble')).toBe(bubble);
  expect(number()).toContain('−40');
  // The clock stood at 3000 when the change was told and now reaches 5700.
  pass(2700);
  expect(page.textContent).toBe('');
});

test('without a place on the board only what was won is counted', () => {
  const { page, show } = hostView(PointsChangeWidget, 'pointsChange', {
    settings: { theme: 'arcade', unit: '' },
  });
  expect(page.textContent).toBe('');
  show({ games: told({ delta: -40 }) as never });
  pass(2000);
  // Without a balance there is no badge, and the count carries the sign itself.
  expect(page.querySelector('.pc-number')!.textContent).toBe('−40PTS');
});
