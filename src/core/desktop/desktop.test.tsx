// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { watchPaused } from '../time/frameLoop';
import { isAway, useUpdateStatus, watchAway } from './desktop';

afterEach(() => vi.unstubAllGlobals());

const Shown = () => useUpdateStatus()?.state ?? 'none';

test('the window counts as away from the moment that it is not plainly visible', () => {
  // Catches the callback that `watchAway` hands to the bridge, so that the test can speak for the
  // window.
  let tell: (visible: unknown) => void = () => {};
  vi.stubGlobal('desktop', {
    onVisible: (callback: typeof tell) => {
      tell = callback;
    },
  });
  watchAway();
  const paused = vi.fn();
  const unwatch = watchPaused(document.body, paused);
  expect(isAway()).toBe(false);
  // Anything but `true` itself counts as away, hence a truthy 1.
  tell(1);
  expect(isAway()).toBe(true);
  expect(document.documentElement.hasAttribute('data-away')).toBe(true);
  tell(true);
  expect(document.documentElement.hasAttribute('data-away')).toBe(false);
  // The document itself never says a word of it, and still everything that is drawn hears of it.
  expect(paused.mock.calls).toEqual([[true], [false]]);
  unwatch();
});

test('the update status follows the reports, and one of another form is none', async () => {
  // React expects this flag where `act` is used, and warns without it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  let report: (status: unknown) => void = () => {};
  const ready = { state: 'ready', version: '0.7.0', percent: 100 };
  let answer: (status: unknown) => void = () => {};
  vi.stubGlobal('desktop', {
    update: {
      status: () =>
        new Promise(resolve => {
          // The first status is held back, so that a report can overtake it.
          answer = resolve;
        }),
      onStatus: (callback: typeof report) => {
        report = callback;
        return () => {};
      },
    },
  });
  const place = document.createElement('div');
  const root = createRoot(place);
  act(() => root.render(<Shown />));
  expect(place.textContent).toBe('none');
  act(() => report(ready));
  // The late answer is dropped because `reported` is already true, so 'ready' stays. The async
  // `act` lets the promise settle before the check.
  await act(async () => answer({ ...ready, state: 'checking' }));
  expect(place.textContent).toBe('ready');
  // An unknown state, a percent that is text, and no object at all: `readStatus` makes null of
  // each. The 'ready' in between makes sure that the next one has something to clear.
  for (const wrong of [{ ...ready, state: 'paused' }, { ...ready, percent: '100' }, null]) {
    act(() => report(wrong));
    expect(place.textContent).toBe('none');
    act(() => report(ready));
  }
  act(() => root.unmount());
});
