// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { AppData } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { defaultActionOf, newAutomation, newProfile } from '@/core/model/data/newRecords';
import type { FeedItem, LiveUser } from '@/core/model/events/events';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { Change } from '@/core/saving/saveQueue';
import { consoleRows } from './consoleRows';
import { ScreenLinks } from './ScreenLinks';

const viewer = (id: string, name: string): LiveUser => ({ id, name });
/**
 * Rule titles come last; with none given, the event has run nothing. `id` serves as the time too.
 */
const item = (id: number, user: LiveUser, ...automations: string[]): FeedItem => ({
  id,
  at: id,
  event: { type: 'follow', user },
  fired: { automations, vips: [] },
});

test('the console lists the newest events that ran something, and finds their viewers', () => {
  // The step with a screen comes second, after a sound, so the lookup has to pass over a step that
  // shows nothing.
  const step = { ...defaultActionOf('media'), screen: 4 };
  const rules = [{ ...newAutomation(), name: ' Clip ', actions: [defaultActionOf('sound'), step] }];
  const noa = viewer('noa_live', 'נועה');
  const feed = [
    item(1, noa, 'Clip', 'b', 'c'),
    item(2, noa),
    item(3, viewer('x', 'The NOA'), 'Gone'),
    { ...item(4, viewer('dana', 'דנה'), 'Clip ×20'), again: true as const },
  ];
  const find = (search: string) => consoleRows(feed, rules, search).map(({ id }) => id);
  expect([find(''), find(' @NOA'), find('דנה'), find('@')]).toEqual([[1, 3, 4], [1, 3], [4], [1, 3, 4]]);
  // `Gone` has no rule any more and so no screen. `Clip ×20` finds its rule once the count is
  // taken off, but keeps it in the text shown.
  expect(consoleRows(feed, rules, '')).toMatchObject([
    { rule: 'Clip', more: 2, screen: 4 },
    { rule: 'Gone', more: 0, screen: null, again: false },
    { rule: 'Clip ×20', screen: 4, again: true },
  ]);
  // Five more than the limit: the first 40 stay, in the order of the feed.
  const many = Array.from({ length: 45 }, (_, id) => item(id, noa, 'Clip'));
  expect(consoleRows(many, rules, '').map(({ id }) => id)).toEqual(Array.from({ length: 40 }, (_, id) => id));
});

type Links = AppData['links'];
let stored: Links;
const saves = vi.fn();
// Vitest lifts this call above the imports. `saves` and `stored` are read when `saveSection` runs,
// not when the factory does, so they are set by then.
vi.mock('@/core/saving/sectionSaver', () => ({
  saveSection: async (_: 'links', change: Change<Links>) => {
    saves();
    stored = change(stored);
    return { ok: true };
  },
}));

let root: Root;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // Has to come before the card is drawn and typed in, so that the delay of the save runs on the
  // fake clock.
  vi.useFakeTimers();
  stored = [];
  root = createRoot(document.body.appendChild(document.createElement('div')));
});
afterEach(() => {
  document.body.innerHTML = '';
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const data = { ...defaultAppData(), profiles: [] };
const live = { ...initialLiveState, presence: { portrait: 0, landscape: 0, links: { 'screen-2': 1 } } };

test('a screen that viewers see in the profile on air is not called unconnected', () => {
  const profile = { ...newProfile('main'), widgets: [newWidget('screen')] };
  const states = (portrait: number) => {
    const presence = { ...live.presence, portrait };
    const shown = { ...data, profiles: [profile], activeProfileId: profile.id };
    act(() => root.render(<ScreenLinks live={{ presence }} data={shown} />));
    return [...document.querySelectorAll('.screen-state')].slice(0, 3).map(({ textContent }) => textContent);
  };
  // No overlay is open, so being in the profile doesn't count; screen 2 is ready through its own
  // link.
  expect(states(0)).toEqual(['לא מחובר', 'מוכן', 'לא מחובר']);
  // With one portrait overlay open screen 1 is on air. Screen 2 keeps the stronger state, and
  // screen 3 isn't in the profile.
  expect(states(1)).toEqual(['מוצג בפרופיל הפעיל', 'מוכן', 'לא מחובר']);
});

test('a queue size is saved once it has been written, for each screen by itself', async () => {
  const draw = () => act(() => root.render(<ScreenLinks live={live} data={{ ...data, links: stored }} />));
  const inputs = () => [...document.querySelectorAll('input')];
  const write = (screen: number, text: string) =>
    act(() => {
      const input = inputs()[screen - 1]!;
      // React keeps its own setter on the input to track the value. Setting it through the
      // prototype goes round that, so React sees a difference and calls `onChange`.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });
  const sizes = () => stored.map(({ id, settings }) => [id, settings.screen, settings.maxQueue]);

  draw();
  expect([inputs().length, inputs()[0]!.value]).toEqual([8, '30']);
  expect(document.querySelectorAll('[data-ready]').length).toBe(1);
  write(1, '45');
  write(2, '7');
  vi.advanceTimersByTime(300);
  write(1, '50');
  vi.advanceTimersByTime(300);
  // 600 ms have passed: screen 2 was saved at 400, while the second entry for screen 1 moved its
  // save to 700.
  expect(sizes()).toEqual([['link-screen-2', 2, 7]]);
  vi.advanceTimersByTime(100);
  expect(sizes().at(-1)).toEqual(['link-screen-1', 1, 50]);
  // The mock changes `stored` without telling React, so the card is drawn again by hand.
  draw();
  expect(inputs()[0]!.value).toBe('50');

  // The page is loaded anew, and then another one is opened.
  write(4, '12');
  dispatchEvent(new Event('beforeunload'));
  expect(sizes().at(-1)).toEqual(['link-screen-4', 4, 12]);
  // Leaves as 10, since the size is a whole number by the time it is saved.
  write(3, '9.6');
  act(() => root.unmount());
  // Four saves in all: screens 2, 1, 4 and 3, with none for the 45 that was typed over.
  expect([sizes().at(-1), saves.mock.calls.length]).toEqual([['link-screen-3', 3, 10], 4]);
  // Long past the delay, to show that flushing has cleared the timers as well.
  vi.advanceTimersByTime(1000);
  expect(saves).toHaveBeenCalledTimes(4);
});
