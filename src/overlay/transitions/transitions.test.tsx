// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { lookTransition, type TransitionChoice, transitionMs } from './rules';
import { useTransition } from './useTransition';

it('reads the choice and its speed from settings, however they are written', () => {
  expect(lookTransition({})).toEqual({ in: 'fadeScale', out: 'fadeScaleOut', speed: 1 });
  // An exit is no entrance.
  expect(lookTransition({ 'lk.in': 'floatUp', 'lk.out': 'floatUp' }, { in: 'slideUp' })).toEqual({
    in: 'slideUp',
    out: 'floatUp',
    speed: 1,
  });
  // The first three can't be used as a speed and become 1, while 5 and 0.1 are usable and move to
  // the nearest limit.
  const speeds = [0, -1, 'fast', 5, 0.1, '1.5'].map(value => lookTransition({ 'lk.speed': value }).speed);
  expect(speeds).toEqual([1, 1, 1, 2, 0.5, 1.5]);
  // 700 / 2, 380 / 0.5 and 450 / 1.5.
  expect([
    transitionMs('dropBounce', 2),
    transitionMs('fadeScale', 0.5),
    transitionMs('slideUp', 1.5),
  ]).toEqual([350, 760, 300]);
});

const choice: TransitionChoice = { in: 'slideUp', out: 'floatUp', speed: 1 };
let page: HTMLElement;
let render: (visible: boolean, choice?: TransitionChoice) => void;
let close: () => void;
/** What the view shows: nothing while it isn't mounted, else the running transition. */
const seen = () => page.firstElementChild && (page.firstElementChild.getAttribute('data-tr') ?? 'rest');
/**
 * Wrapped in `act`, so that state set by a timer is drawn before the next expectation.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

/**
 * The smallest user of the hook: it draws nothing while unmounted and spreads the props on its
 * root, where `seen` reads them.
 */
function View({ visible, choice }: { visible: boolean; choice: TransitionChoice }) {
  const { mounted, props } = useTransition(visible, choice);
  return mounted && <p {...props} />;
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  page = document.createElement('div');
  const root = createRoot(page);
  // Without a second argument the same `choice` is used, so only the visibility differs between
  // two calls.
  render = (visible, picked = choice) => act(() => root.render(<View visible={visible} choice={picked} />));
  close = () => act(() => root.unmount());
});
afterEach(() => {
  // Unmounting comes first because it runs the hook's cleanup. The second test ends in the middle
  // of an entrance, so the count of zero proves that the pending timer was cleared; real timers
  // must not return before it is counted.
  close();
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('plays the entrance, rests, plays the exit and goes', () => {
  render(false);
  expect(seen()).toBeNull();
  render(true);
  expect(seen()).toBe('slideUp');
  // `slideUp` lasts 450 ms at speed 1. At rest the view stays mounted but loses its attribute.
  pass(450);
  expect(seen()).toBe('rest');
  render(false);
  expect(seen()).toBe('floatUp');
  // One millisecond short of the 480 of `floatUp`, the view must still be there; the next one
  // removes it.
  pass(479);
  expect(seen()).toBe('floatUp');
  pass(1);
  expect(seen()).toBeNull();
});

it('turns round at once when it is hidden or shown midway, and replays for a new choice', () => {
  render(true);
  pass(100);
  // Only 100 of the entrance's 450 ms have passed. The exit doesn't wait for the rest.
  render(false);
  expect(seen()).toBe('floatUp');
  pass(100);
  render(true);
  expect(seen()).toBe('slideUp');
  // This is well past the moment at which the interrupted exit would have unmounted the view, so
  // it shows that its timer was cancelled.
  pass(1000);
  expect(seen()).toBe('rest');
  // The view is already at rest and stays visible; the changed speed alone starts the entrance
  // again.
  render(true, { ...choice, speed: 2 });
  expect(seen()).toBe('slideUp');
});
