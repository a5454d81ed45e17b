// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { TimerState } from '@/core/model/live/live';
import { hostView } from '@/overlay/testing/hostView';
import type { TimerDelta } from '../rules';
import SubathonTimer from './SubathonTimer';

beforeEach(() => {
  // Date.now() is faked as well, so end times and the age of changes move along with pass.
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
});

const minute = 60_000;

/**
 * Mounts the view and keeps the timer state it was last told, so each test reads the page as
 * viewers would see it.
 */
function open(settings = {}, first: Partial<TimerState> = {}) {
  let timer: TimerState = { running: false, remainingMs: 0, endsAt: 0, started: true, deltas: [], ...first };
  const round = () => ({ games: { ...initialLiveState.games, timer } });
  const view = hostView(SubathonTimer, 'timer', { ...round(), settings });
  const find = (part: string) => view.page.querySelector<HTMLElement>(part);
  return {
    ...view,
    // Merges into what was told before: fields that are not named keep their values.
    tell(change: Partial<TimerState>) {
      timer = { ...timer, ...change };
      view.show(round());
    },
    // Within act, so that React has handled the timers' updates before the next line reads the
    // page.
    pass: (ms: number) => act(() => vi.advanceTimersByTime(ms)),
    time: () => find('[role=timer]')?.getAttribute('aria-label'),
    state: () => find('.tm')?.dataset.state,
    plate: () => find('.tm-plate')?.textContent,
    coins: () => view.page.querySelectorAll('.tm-coins > span').length,
    title: () => find('.tm-title')?.textContent,
  };
}

/**
 * Stamped with the fake time of the call, so a change is new unless a test passes its own time.
 */
const change = (id: number, seconds: number, more: Partial<TimerDelta> = {}): TimerDelta => ({
  ...{ id, seconds, at: Date.now(), trigger: 'coins' as const, user: { name: 'Noa', avatar: '' } },
  ...more,
});

test('the clock runs down by itself, warns, and tells that the time is up', () => {
  const timer = open({}, { running: true, endsAt: Date.now() + 32_000 });
  expect([timer.time(), timer.state(), timer.title()]).toEqual(['00:32', 'normal', 'סאבאתון']);
  // 29,990 ms are left now, which still show as 00:30 because the clock rounds up.
  timer.pass(2010);
  expect([timer.time(), timer.state()]).toEqual(['00:30', 'low']);
  timer.pass(20_000);
  expect([timer.time(), timer.state()]).toEqual(['00:10', 'critical']);
  timer.pass(10_000);
  timer.tell({ running: false, endsAt: 0 });
  expect([timer.state(), timer.page.textContent]).toEqual(['ended', 'סאבאתוןהזמן נגמר']);
});

test('it tells of new time with who has brought it, and not of what happened before or long ago', () => {
  // Change 5 is there from the start, so it counts as old and brings no plate.
  const timer = open({ theme: 'gold' }, { remainingMs: 10 * minute, deltas: [change(5, 60)] });
  expect(timer.plate()).toBeUndefined();
  const first = [change(5, 60), change(6, 30)];
  timer.tell({ deltas: first });
  expect([timer.plate(), timer.coins()]).toEqual(['NNoa+0:30', 8]);
  timer.pass(1000);
  // A second later the same viewer's 30 seconds join the plate that still stands: 0:30 + 0:30 =
  // 1:00, from 2 changes.
  timer.tell({ deltas: [...first, change(7, 30)] });
  expect([timer.plate(), timer.coins()]).toEqual(['NNoa+1:00×2', 8]);
  timer.pass(1600);
  expect(timer.coins()).toBe(0);
  // Together with the 1600 ms before and the last one after, the plate stands for 3400 ms from the
  // second change.
  timer.pass(1799);
  expect(timer.plate()).toBe('NNoa+1:00×2');
  timer.pass(1);
  expect([timer.plate(), timer.title()]).toEqual([undefined, 'סאבאתון']);
  // The change is 7 seconds old: the new time shows, but neither a plate nor coins do.
  timer.tell({ deltas: [change(8, 600, { at: Date.now() - 7000 })], remainingMs: 20 * minute });
  expect([timer.plate(), timer.time(), timer.coins()]).toEqual([undefined, '20:00', 0]);
});

test('gifts that never pause are told of in parts, or the last viewer would have given it all', () => {
  const timer = open();
  const plates = new Set<string | null | undefined>();
  for (let id = 1; id <= 24; id++) {
    timer.tell({ deltas: [change(id, 5)] });
    plates.add(timer.plate());
    timer.pass(1000);
  }
  // The 24 changes fall into parts of 10, 10 and 4. The set holds each text once, in the order of
  // its first showing, so its last is the fullest plate, 10 times 5 seconds.
  expect([...plates].at(-1)).toBe('NNoa+0:50×10');
  expect(timer.plate()).toBe('NNoa+0:20×4');
});

test('the demo adds and takes time on the overlay alone', () => {
  const timer = open({ theme: 'flip' }, { remainingMs: minute });
  const steps = [timer.time()];
  // The host's time stays at one minute throughout: the demo shows 1:00 + 1:30 = 2:30, then 2:30 -
  // 0:30 = 2:00, and after 8 seconds the real 1:00 again.
  timer.show({ demoAt: Date.now() });
  steps.push(timer.time());
  expect([timer.plate(), timer.coins()]).toEqual(['צצופה לדוגמה+1:30', 0]);
  timer.pass(3600);
  steps.push(timer.time());
  expect(timer.plate()).toBe('צצופה לדוגמה#-0:30');
  timer.pass(4400);
  expect([...steps, timer.time()]).toEqual(['01:00', '02:30', '02:00', '01:00']);
});

test('a clock that leaves at its end is gone after four seconds, and comes back with new time', () => {
  const timer = open({ endStyle: 'hide' }, { remainingMs: minute });
  timer.tell({ remainingMs: 0 });
  // One millisecond short of the four seconds, so the next pass shows exactly where the clock
  // leaves.
  timer.pass(3999);
  expect(timer.time()).toBe('00:00');
  timer.pass(1);
  expect(timer.page.textContent).toBe('');
  timer.tell({ remainingMs: minute });
  expect(timer.time()).toBe('01:00');
  // Nor does an overlay that is opened afterwards show it for a moment.
  expect(open({ endStyle: 'hide' }).page.textContent).toBe('');
});
