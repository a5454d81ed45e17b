// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { setResting } from '@/core/time/motion';
import { StillScene } from '@/overlay/stage/StillScene';
import { TimeBar } from './TimeBar';

// The test replaces the clock and a global, so both are put back here even when an expectation
// fails halfway.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('follows its time, is only begun anew for another end, and stands in a still', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers({ now: 100_000 });
  const root = createRoot(document.body);
  // Every call draws into the same root, so React keeps the element unless the kind of bar or its
  // key changes.
  const bar = (endsAt: number, more = {}, still = false) => {
    act(() =>
      root.render(
        <StillScene still={still}>
          <TimeBar endsAt={endsAt} totalMs={20_000} runs {...more} />
        </StillScene>,
      ),
    );
    const element = document.querySelector('i')!;
    const [share, end, ms] = ['--tb-share', '--tb-end', '--tb-ms'].map(name =>
      element.style.getPropertyValue(name),
    );
    return { element, times: [share, end, ms, 'run' in element.dataset] };
  };

  const first = bar(115_000);
  // At 100,000 there are 15,000 ms left of 20,000, which makes a share of 0.75.
  expect(first.times).toEqual(['0.75', '0', '15000ms', true]);
  vi.advanceTimersByTime(5000);
  // Five seconds later the style is still the one taken at the start: the key is unchanged, so
  // `Running` keeps its first state and the animation isn't restarted.
  expect(bar(115_000)).toEqual(first);
  // All 20,000 ms are left at 105,000, so a bar that fills starts at 1 - 1 = 0 and heads for 1.
  expect(bar(125_000, { fills: true }).times).toEqual(['0', '1', '20000ms', true]);
  expect(bar(0).times).toEqual(['1', '1', '0ms', true]);
  // The clock is ignored in favour of `stillAt`: 1000 of 20,000 ms are left, a share of 0.05.
  expect(bar(115_000, { runs: false, stillAt: 114_000 }).times).toEqual(['0.05', '0', '1000ms', false]);

  expect(first.element.style.animationTimingFunction).toBe('');
  // Begun at 105,000 with 10,000 ms left, it has 10,000 / 250 = 40 ticks, the number of steps
  // expected while resting.
  const quiet = bar(115_000).element;
  act(() => setResting(true));
  expect(quiet.style.animationTimingFunction).toBe('steps(40)');
  act(() => setResting(false));
  expect(quiet.style.animationTimingFunction).toBe('');

  // One that takes hours keeps no animation going.
  const long = { totalMs: 1_000_000 };
  expect(bar(605_000, long).times).toEqual(['0.5', '0', '500000ms', false]);
  act(() => vi.advanceTimersByTime(100_000));
  // By 205,000 about 400,000 of 1,000,000 ms are left; the tolerance leaves room for the tick that
  // drew it last.
  expect(Number(bar(605_000, long).times[0])).toBeCloseTo(0.4, 2);
  vi.setSystemTime(105_000);

  const picture = bar(115_000, {}, true);
  expect(picture.times).toEqual(['0.5', '0', '10000ms', false]);
  vi.advanceTimersByTime(3000);
  expect(bar(115_000, {}, true).times).toEqual(picture.times);
  act(() => root.unmount());
});
