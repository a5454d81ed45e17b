// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { resolveGlow } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import GoalWidget from './GoalWidget';

/**
 * These variables are the widget's whole input: a test changes them and draw() turns them into
 * props. beforeEach sets all of them again, so nothing carries over between tests.
 */
let root: Root;
let likes: number;
let settings: WidgetSettings;
let demoAt: number | undefined;
let stopAt: number | undefined;
let figures: Partial<StatsRecord>;

/**
 * Renders into the same root each time, so the widget keeps its state and meets a change of props
 * as it would during a stream. `figures` is spread last and wins over `likes`.
 */
const draw = () => {
  const widget = { ...newWidget('goal'), id: 'goal', settings };
  const stats = { ...emptyLiveStats, startedAt: 1, likes, ...figures };
  const props = { widget, stats, games: {}, demoAt, stopAt, glow: resolveGlow(widget) };
  return act(() => root.render(<GoalWidget {...(props as unknown as WidgetViewProps)} />));
};
const like = (count: number) => {
  likes += count;
  draw();
};
const set = (change: WidgetSettings) => {
  settings = { ...settings, ...change };
  draw();
};
/** In steps, for a timer may start another one only once React has drawn. */
function pass(ms: number) {
  // The last step takes what is left: pass(50) goes 20, 20, 10.
  for (let left = ms; left > 0; left -= 20) act(() => vi.advanceTimersByTime(Math.min(20, left)));
}

const goal = () => document.querySelector<HTMLElement>('.x-goal')!;
const fill = () => Number(goal().style.getPropertyValue('--x-pct'));
const text = () => goal().textContent;
const party = () => document.querySelector('.x-party')?.textContent ?? null;
/**
 * The names come in the order of this list, whatever the order of the classes, so the joined
 * string can be compared. `x-goal-party` isn't among them.
 */
const marks = () =>
  ['done', 'levelup', 'snap', 'demo'].filter(mark => goal().classList.contains(`x-goal-${mark}`)).join(' ');

// The fake clock has to be in place before the first draw, or timers started while mounting would
// run on the real one.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
  likes = 370;
  settings = { target: 1000 };
  demoAt = undefined;
  stopAt = undefined;
  figures = {};
  draw();
});
afterEach(() => {
  act(() => root.unmount());
  // Counted after unmounting and before the real clock returns, so a timer that the widget leaves
  // behind fails the test that started it.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a passed target fills to the top, empties at once and goes on to the next, with a celebration', () => {
  expect([text(), fill()]).toEqual(['יעד לייקים370 / 1,000', 37]);
  pass(2000);
  // 370 + 750 makes 1,120, which passes 1,000. The bar stands full, drops to 0, then climbs to its
  // share of the next stretch: 120 of the 1,000 between 1,000 and 2,000 is 12%.
  like(750);
  expect([fill(), marks(), party()]).toEqual([100, 'levelup', 'GOAL! 1,000']);
  pass(620);
  expect([fill(), marks()]).toEqual([0, 'levelup snap']);
  pass(60);
  expect([fill(), marks()]).toEqual([12, 'levelup']);
  expect(text()).toContain('1,120 / 2,000');
  pass(940);
  const hidesWords = () => goal().classList.contains('x-goal-party');
  expect([marks(), party(), hidesWords()]).toEqual(['', 'GOAL! 1,000', true]);
  // The words come back as the badge goes: a goal never stands there without either.
  pass(400);
  expect([party(), hidesWords()]).toEqual(['GOAL! 1,000', false]);
  pass(600);
  expect(party()).toBeNull();
});

test.each([
  ['jar', '.x-level'],
  ['potion', '.gd-move'],
  ['heartme', '.hm-level'],
])('after a passed target the liquid of a %s rises from the bottom', (design, selector) => {
  const liquid = () => document.querySelector<HTMLElement>(selector);
  set({ design });
  like(750);
  pass(620);
  const empty = liquid();
  // Kept as a string now, because `empty` is the live element and its style changes with the next
  // step.
  const bottom = empty?.style.transform;
  pass(60);
  // A new drawing would be there at once.
  expect(liquid()).toBe(empty);
  expect(bottom).not.toBe(liquid()!.style.transform);
  pass(3000);
});

test('celebrates only what viewers have done while somebody was watching', () => {
  // No time has passed since the first draw, and a jump this early brings no party. The first test
  // waits 2,000 ms before its likes.
  like(5000);
  expect(party()).toBeNull();
  pass(3000);
  // Another target is the streamer's doing.
  set({ target: 100 });
  expect([marks(), party()]).toEqual(['', null]);
  set({ target: 6000, celebrate: false });
  like(1000);
  expect([marks(), party()]).toEqual(['levelup', null]);
  set({ countdown: true, celebrate: true, target: 7000 });
  // Likes go from 6,370 to 7,370. A countdown ends at 7,000 as `done` instead of moving on to
  // another target, and its fill has run down to 0.
  like(1000);
  expect([marks(), party(), fill()]).toEqual(['done', null, 0]);
  expect(text()).toBe('עוד לייקים0');
  set({ countdown: false, target: 1000 });
  // The program has come into a stream that had been running.
  figures = { likesBefore: 5000 };
  // The rise equals `likesBefore`, so it is the earlier part of the stream becoming known and
  // marks nothing.
  like(5000);
  expect([marks(), party()]).toEqual(['', null]);
});

test('the first donation of a month may pass a target, but followers that become known pass none', () => {
  const tell = (change: Partial<StatsRecord>) => {
    figures = change;
    draw();
    return marks();
  };
  set({ metric: 'donations', target: 50 });
  expect(tell({ donationsMonth: { USD: 6000 } })).toBe('levelup');
  pass(2000);
  // Emptied by the streamer.
  expect(tell({ donationsMonth: {} })).toBe('');
  // Array entries are evaluated from left to right, so text() reads the emptied goal before tell()
  // draws the new sum.
  expect([text(), tell({ donationsMonth: { USD: 5000 } })]).toEqual(['יעד תרומות החודש0 / 50', 'levelup']);
  pass(2000);

  set({ metric: 'followersTotal' });
  const streamer = { name: 'Me', handle: 'me', avatar: '', followers: 0 };
  expect(tell({ streamer })).toBe('');
  // The target is still 50, yet going from 0 to 99 marks nothing, because the number has just
  // become known. One more follower, from 99 to 100, does pass a target.
  expect(tell({ streamer: { ...streamer, followers: 99 } })).toBe('');
  expect(tell({ streamer: { ...streamer, followers: 100 } })).toBe('levelup');
  pass(2000);
});

test('a demo fills the goal, celebrates once, and gives it back as it was, also when it is stopped', () => {
  pass(2000);
  set({ grow: 'off', target: 300 });
  demoAt = Date.now();
  draw();
  expect([fill(), marks()]).toEqual([0, 'demo']);
  pass(900);
  // A precision of -1 accepts a difference below 5, so the exact curve of the demo doesn't matter.
  expect(fill()).toBeCloseTo(50, -1);
  pass(1000);
  expect([fill(), marks(), party()]).toEqual([100, 'done demo', 'GOAL! 300']);
  pass(3200);
  expect([fill(), marks(), party()]).toEqual([100, 'done', null]);
  expect(text()).toContain('370 / 300');

  demoAt = Date.now();
  draw();
  pass(1900);
  expect(party()).toBe('GOAL! 300');
  // Stopped while the party is up: badge and demo mark have to go with this draw, without any time
  // passing.
  stopAt = Date.now();
  draw();
  expect([fill(), marks(), party()]).toEqual([100, 'done', null]);
});

// Each row changes a goal that stands at 370 of 1,000, and textContent joins its parts without
// spaces. Counting down leaves 1,000 - 370 = 630. Total followers have no countdown wording and
// keep their usual caption.
test.each<[WidgetSettings, string]>([
  [{ title: 'יעד' }, 'יעד לייקים370 / 1,000'],
  [{ title: 'Noa' }, 'Noa370 / 1,000'],
  [{ metric: 'gift', gift: 'Rose', countdown: true }, 'יעד Rose1,000'],
  [{ metric: 'custom' }, 'יעד0 / 1,000'],
  [{ metric: 'followersTotal', countdown: true }, 'יעד עוקבים לערוץ1,000'],
  [{ numbers: 'short', target: 1_250_000, showTitle: false }, '370 / 1.3M'],
  [{ design: 'pill' }, '370LIKE GOAL1,000'],
  [{ design: 'pill', title: 'Noa', showNumbers: false }, 'Noa'],
  [{ design: 'vertical', reveal: 'always' }, '370LIKESיעד לייקים1,000 לייקים'],
  [{ design: 'vertical', reveal: 'always', countdown: true }, '630LIKESעוד לייקים630 לייקים'],
  [{ design: 'vertical', markLabel: '', showTitle: false }, '3701,000 לייקים'],
  [{ design: 'ring' }, '37%37%יעד לייקים370 / 1,000'],
  [{ design: 'heartme', heartPill: 'percent' }, 'יעד לייקים37%'],
  [{ design: 'nowhere' }, 'יעד לייקים370 / 1,000'],
])('a goal with %o reads %s', (change, written) => {
  set(change);
  // A number that is another one by much counts up.
  pass(700);
  expect(text()).toBe(written);
});

test('the title of an upright meter comes out now and then, and never stays all the time', () => {
  // The title is asked to stay longer than its whole turn, so it has to be cut short: out at 9,780
  // ms, in at 9,820 and out again at 10,820.
  set({ design: 'vertical', revealEvery: 10, revealFor: 30 });
  const out = () => document.querySelector('.x-upright-reveal')!.hasAttribute('data-open');
  expect(out()).toBe(false);
  pass(800);
  expect(out()).toBe(true);
  pass(8980);
  expect(out()).toBe(true);
  pass(40);
  expect(out()).toBe(false);
  pass(1000);
  expect(out()).toBe(true);
});
