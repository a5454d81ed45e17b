// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useStoredState } from './browser/useStoredState';
import { useAnimatedNumber } from './time/useAnimatedNumber';
import { useTicker } from './time/useTicker';

// React expects this flag wherever `act` is used, and warns about updates without it.
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

/**
 * Calls the hook during its own render, so that the hook's state and effects belong to this
 * component.
 */
function Probe({ use }: { use: () => void }) {
  use();
  return null;
}

/** Runs a hook in a component; `results` holds what it answered at every render. */
function run<Props, Result>(hook: (props: Props) => Result, props: Props) {
  const results: Result[] = [];
  const root = createRoot(document.createElement('div'));
  // `act` carries out the render and its effects before it returns, so `last()` is up to date
  // right after.
  const render = (next: Props) => act(() => root.render(<Probe use={() => results.push(hook(next))} />));
  render(props);
  return { results, render, last: () => results.at(-1)! };
}

/**
 * State that a timer sets is rendered by the time this returns.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  // The spy on `requestAnimationFrame` was laid over the fake clock, so it comes off first; in the
  // other order it could put a faked function back.
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('counts clear rises up and shows everything else at once', () => {
  const number = run<number, number>(useAnimatedNumber, 100);
  // A rise of 5 is shown at once, while the one from 105 to 505 is counted.
  number.render(105);
  expect(number.last()).toBe(105);

  number.render(505);
  expect(number.last()).toBe(105);
  pass(300);
  const halfWay = number.last();
  expect(halfWay).toBeGreaterThan(400);
  expect(halfWay).toBeLessThan(505);
  // At 60 frames a second, 300 ms hold about 18 frames. Fewer than 12 results, the first three
  // renders included, show that not every frame renders.
  expect(number.results.length).toBeLessThan(12);

  // A change on the way goes on from the number on screen.
  number.render(1000);
  expect(number.last()).toBe(halfWay);
  pass(700);
  expect(number.last()).toBe(1000);
  number.render(100);
  expect(number.last()).toBe(100);
});

it('counts on while new values come faster than a busy page gets to its timers', () => {
  const number = run<number, number>(useAnimatedNumber, 0);
  // Fifty values come 40 ms apart, two seconds in all. A count that began its wait anew at each
  // value would stay near 0.
  for (let likes = 100; likes <= 5000; likes += 100) {
    number.render(likes);
    pass(40);
  }
  expect(number.last()).toBeGreaterThan(4000);
});

it('ends on the right number on a page that gets no frames', () => {
  // The callback is never run, so something other than a frame has to bring the number to 500.
  vi.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0);
  const number = run<number, number>(useAnimatedNumber, 0);
  number.render(500);
  pass(700);
  expect(number.last()).toBe(500);
});

it('ticks just after each whole second of the time left, until the end', () => {
  const end = Date.now() + 2500;
  const clock = run(({ active }: { active: boolean }) => useTicker(active, end), { active: true });
  for (let step = 0; step < 1000; step++) pass(5);
  // The set drops renders that repeat a time. With 2500 ms left at the start, the ticks fall at
  // 1995, 995 and -5, a little past each whole second. The loop covers 5000 ms, so a ticker that
  // went on after the end would show up here or in the timer count.
  expect([...new Set(clock.results)].map(now => end - now)).toEqual([2500, 1995, 995, -5]);
  expect(vi.getTimerCount()).toBe(0);
});

it('remembers a choice, but only one that still exists', () => {
  // 'oldest' isn't among the allowed choices, so the hook answers with its default.
  localStorage.setItem('sort', 'oldest');
  const choice = run(() => useStoredState('sort', 'recent', ['recent', 'count']), {});
  expect(choice.last()[0]).toBe('recent');
  act(() => choice.last()[1]('count'));
  expect(choice.last()[0]).toBe('count');
  expect(run(() => useStoredState('sort', 'recent', ['recent', 'count']), {}).last()[0]).toBe('count');
});
