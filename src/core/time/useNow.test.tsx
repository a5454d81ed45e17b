// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { watchAway } from '../desktop/desktop';
import { useNow } from './useNow';

beforeEach(() => {
  // React's `act` warns unless this flag says that the environment supports it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Also replaces `Date.now`, which starts at 0, so every expected time below is the sum of the
  // waits before it.
  vi.useFakeTimers({ now: 0 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

let shown = -1;
function Clock({ active }: { active: boolean }) {
  shown = useNow(active, 1000);
  return null;
}

test('runs only while active and seen, and leaves no timer behind', () => {
  const root = createRoot(document.createElement('div'));
  const render = (active: boolean) => act(() => root.render(<Clock active={active} />));
  const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));

  render(false);
  wait(5500);
  // The state was read once, at 0, and while inactive no timer replaces it, though 5500 ms have
  // passed.
  expect([shown, vi.getTimerCount()]).toEqual([0, 0]);
  render(true);
  expect(shown).toBe(5500);
  wait(1000);
  expect(shown).toBe(6500);
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  const tellHidden = () => act(() => document.dispatchEvent(new Event('visibilitychange')));
  tellHidden();
  wait(3000);
  // The 3000 ms while hidden are not shown: the number stays at 5500 + 1000 = 6500. On return it
  // is read at once, as 9500, without waiting for the interval.
  expect([shown, vi.getTimerCount()]).toEqual([6500, 0]);
  hidden.mockRestore();
  tellHidden();
  expect(shown).toBe(9500);
  wait(1000);
  expect(shown).toBe(10_500);

  // The application's own window tells it in another way.
  let tell: (visible: boolean) => void = () => {};
  // Keeps the callback that is handed to `onVisible`, so that the test can play the window's part;
  // until then `tell` does nothing.
  vi.stubGlobal('desktop', { onVisible: (callback: typeof tell) => (tell = callback) });
  watchAway();
  act(() => tell(false));
  wait(2000);
  expect([shown, vi.getTimerCount()]).toEqual([10_500, 0]);
  act(() => tell(true));
  wait(1000);
  // 10,500 + 2000 away + 1000 seen: the time away is caught up with.
  expect(shown).toBe(13_500);
  act(() => root.unmount());
  expect(vi.getTimerCount()).toBe(0);
});
