/*
 * Checks the list of toasts without drawing it, by moving a fake clock and reading which entries
 * stand and which are leaving. The list is shared by the tests, so each one runs its timers out at
 * the end.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dismissToast, toast, toasts } from './toast';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
});

const shown = () => toasts.get().map(({ text, leaving }) => (leaving ? `${text}…` : text));

test('the fifth toast pushes out the first, and the rest leave one after another', () => {
  for (const text of ['a', 'b', 'c', 'd', 'e']) {
    toast(text);
    vi.advanceTimersByTime(100);
  }
  expect(shown()).toEqual(['b', 'c', 'd', 'e']);
  // The clock is at 3300: 'b', told at 100, is leaving, and 'c', told at 200, isn't yet. At 3520
  // 'b' has gone, 'd' has followed 'c', and 'e' still stands.
  vi.advanceTimersByTime(2800);
  expect(shown()).toEqual(['b…', 'c', 'd', 'e']);
  vi.advanceTimersByTime(220);
  expect(shown()).toEqual(['c…', 'd…', 'e']);
});

test('what is told twice is one toast that begins anew, but nothing to be taken back gets lost', () => {
  toast('saved');
  vi.advanceTimersByTime(3000);
  toast('moved');
  toast('saved');
  expect(shown()).toEqual(['moved', 'saved']);
  // At 6000 the first 'saved' would be long gone; the repeat at 3000 gave it a new time and the
  // last place.
  vi.advanceTimersByTime(3000);
  expect(shown()).toEqual(['moved', 'saved']);
  for (const _ of 'ab') toast('deleted', { action: { label: 'undo', run: () => {} } });
  expect(shown()).toEqual(['moved', 'saved', 'deleted', 'deleted']);
});

test('a toast with an action stays longer, and a second dismissal changes nothing', () => {
  toast('deleted', { action: { label: 'undo', run: () => {} } });
  vi.advanceTimersByTime(5900);
  expect(shown()).toEqual(['deleted']);
  dismissToast(toasts.get()[0]!.id);
  vi.advanceTimersByTime(150);
  // Its own timer fires now and must not start the leave anew.
  expect(shown()).toEqual(['deleted…']);
  // 150 + 70 makes 220 ms since the dismissal. A leave begun anew by the toast's own timer would
  // still be under way.
  vi.advanceTimersByTime(70);
  expect(shown()).toEqual([]);
});
