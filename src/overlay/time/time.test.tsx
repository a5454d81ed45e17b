// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StillAtContext } from '@/core/time/motion';
import { useCalm } from './useCalm';
import { useInTurn } from './useInTurn';
import { useRepeat } from './useRepeat';
import { useTickEvery } from './useTickEvery';
import { useWakeAt } from './useWakeAt';

let root: Root;
let drawn: number[];

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers({ now: 10_000 });
  root = createRoot(document.createElement('div'));
  drawn = [];
});
afterEach(() => {
  act(() => root.unmount());
  // Checked after the unmounting in every test: a hook that leaves a timer behind fails here.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

function Sleeper({ wakeAt }: { wakeAt: number | null }) {
  // A time that has passed gives null. Answering with it again would wake the view every 30
  // milliseconds for good.
  drawn.push(useWakeAt(now => (wakeAt !== null && wakeAt > now ? wakeAt : null), [wakeAt]));
  return null;
}

test('a view is drawn again when its time has come, and then sleeps', () => {
  const render = (wakeAt: number | null) => act(() => root.render(<Sleeper wakeAt={wakeAt} />));
  render(15_000);
  // The timer is set for 5000 milliseconds and the 20 of lateness, so nothing happens at 5019 and
  // the view wakes at 5020.
  pass(5019);
  expect(drawn).toEqual([10_000]);
  pass(1);
  expect(drawn).toEqual([10_000, 15_020]);
  pass(59_999);
  expect(drawn).toHaveLength(2);
  // An announcement that is called now is due now, not at the last waking.
  pass(60_000);
  const now = Date.now();
  render(now + 5);
  expect(drawn.at(-1)).toBe(now);
  // Due in 5 milliseconds, 25 with the lateness, but no wait is shorter than 30.
  pass(29);
  expect(drawn).toHaveLength(3);
  pass(1);
  expect(drawn).toEqual([10_000, 15_020, now, now + 30]);
  // Too far off for one timer. The wait is cut to the longest allowed, and waking then sets
  // another timer for the rest.
  render(10 ** 13);
  expect(vi.getTimerCount()).toBe(1);
  pass(2_147_000_000);
  expect(vi.getTimerCount()).toBe(1);
  render(null);
});

function Ticker({ on }: { on: boolean }) {
  drawn.push(useTickEvery(4000, on));
  return null;
}

test('ticks come just after every period, only while they are wanted, and survive a clock that is set back', () => {
  const render = (on: boolean) => act(() => root.render(<Ticker on={on} />));
  render(false);
  pass(9000);
  expect(drawn).toEqual([2]);
  // Switching on reads the clock at once: at 19,000 the fourth period runs. The next starts at
  // 20,000, and the first ticker of this module lags by 15, hence 1015 milliseconds.
  render(true);
  expect(drawn.at(-1)).toBe(4);
  pass(1014);
  expect(drawn.at(-1)).toBe(4);
  pass(1);
  expect(drawn.at(-1)).toBe(5);
  // The timer that is pending fires at 21,000 and finds tick 5 again, which draws nothing. Ticks 6
  // and 7 only come because that call has set the next timer itself.
  vi.setSystemTime(17_000);
  pass(12_000);
  expect(drawn.at(-1)).toBe(7);
  render(false);
  expect(vi.getTimerCount()).toBe(0);
});

test('widgets whose turns end at the same moment change one after another, and all within half a second', () => {
  const widgets = Array.from({ length: 12 }, (_, place) => <Ticker key={place} on />);
  act(() => root.render(widgets));
  pass(2000);
  drawn = [];
  const most = Array.from({ length: 50 }, () => {
    const before = drawn.length;
    pass(10);
    return drawn.length - before;
  });
  // There are ten different lags, 40 milliseconds apart, so two pairs among the 12 widgets share
  // one. The longest is 375, well within the 500 that pass here.
  expect(Math.max(...most)).toBe(2);
  expect(drawn).toEqual(widgets.map(() => 3));
});

const hide = (hidden: boolean) => {
  // The getter has to change before the event is sent, since listeners read it to learn which way
  // the page went.
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
};

let calls: number;

function Carousel({ count }: { count: number }) {
  useRepeat(() => calls++, 3000, { firstMs: 500 });
  drawn.push(useInTurn(count, 4000));
  return null;
}

test('what runs by itself rests in a still and while nobody can see the page', () => {
  const render = (count: number, stillAt: number | null = null) => {
    [drawn, calls] = [[], 0];
    act(() =>
      root.render(
        <StillAtContext value={stillAt}>
          <Carousel count={count} />
        </StillAtContext>,
      ),
    );
  };
  render(3);
  // The callback runs after 500 and 3500 milliseconds. The turn goes from tick 2 to tick 3, which
  // is index 0 of three.
  pass(3600);
  expect([drawn, calls]).toEqual([[2, 0], 2]);

  hide(true);
  expect(vi.getTimerCount()).toBe(0);
  pass(60_000);
  hide(false);
  // Back in sight, the turn is read from the clock at once, but the callback waits its first 500
  // milliseconds again and makes up for none it missed.
  pass(499);
  expect([drawn, calls]).toEqual([[2, 0, 0], 2]);
  pass(1);
  expect(calls).toBe(3);

  render(1);
  pass(9000);
  expect(drawn).toEqual([0]);
  render(3, 86_000);
  pass(60_000);
  expect([drawn, calls]).toEqual([[0], 0]);
  expect(vi.getTimerCount()).toBe(0);
});

function Calm({ value }: { value: number }) {
  drawn.push(useCalm(value, 600));
  return null;
}

test('a figure on a busy stream changes at most every so often, and always comes to its last value', () => {
  const render = (value: number) => act(() => root.render(<Calm value={value} />));
  render(1);
  render(2);
  expect(drawn.at(-1)).toBe(2);
  // Each new value replaces the waiting timer, but the rest is counted from when 2 was shown: 401,
  // 202 and then 3 milliseconds. Values that keep coming can't put off the change.
  for (const value of [3, 4, 5]) {
    pass(199);
    render(value);
    expect(drawn.at(-1)).toBe(2);
  }
  pass(3);
  expect(drawn.at(-1)).toBe(5);
  pass(10_000);
  render(6);
  expect(drawn.at(-1)).toBe(6);
});
