// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { emptyLiveStats } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import GiftChallengeWidget from './GiftChallengeWidget';
import { demoChallenges } from './samples';

let root: Root;
let views: GiftChallengeView[];
/**
 * Kept from one draw to the next, so a preview or demoAt once given stays until it is replaced.
 */
let props: Partial<WidgetViewProps>;
let widget: WidgetViewProps['widget'];

const draw = (more: Partial<WidgetViewProps> = {}) => {
  props = { ...props, ...more };
  const stats = { ...emptyLiveStats, giftChallenges: views };
  return act(() =>
    root.render(<GiftChallengeWidget {...(props as WidgetViewProps)} widget={widget} stats={stats} />),
  );
};
/**
 * Renders into the same root without unmounting, so a second call in a test changes the settings
 * of a widget that is already running. Animation is off unless the settings ask for it.
 */
const show = (settings: WidgetSettings, more: Partial<WidgetViewProps> = {}) => {
  widget = { ...newWidget('giftCounter'), settings: { animated: false, ...settings } };
  draw(more);
};
/**
 * Raises movedAt by one unless the figures bring their own, so a change counts as a move. An
 * explicit undefined, as for endsAt, clears the old value. The 250 ms waited here count towards
 * the times in the tests.
 */
const change = (id: string, figures: Partial<GiftChallengeView>) => {
  views = views.map(view =>
    view.id === id ? { ...view, ...figures, movedAt: figures.movedAt ?? view.movedAt + 1 } : view,
  );
  draw();
  // What comes quickly is gathered.
  pass(250);
};
/**
 * Goes in steps of at most 20 ms, each in its own act, so that React can render and effects can
 * start new timers in between; 250 ms are twelve steps of 20 and one of 10.
 */
const pass = (ms: number) => {
  for (let left = ms; left > 0; left -= 20) act(() => vi.advanceTimersByTime(Math.min(20, left)));
};

const all = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector));
/**
 * During a change both the leaving and the coming challenge are in the page, so the rotator tests
 * take the last title.
 */
const titles = () => all('.gc-title').map(title => title.textContent);
/**
 * The mark switches between a and b with each hit, and is empty before the first.
 */
const hits = () => all('.gc-main').map(number => number.dataset.hit ?? '');
const parties = () => all('.gc-burst').length;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
  // Three copies that differ only in id, name and gift, so they start level.
  views = ['a', 'b', 'c'].map(id => ({ ...demoChallenges[0], id, name: id, gift: id }));
  props = { preview: false };
});
// Timers are counted after unmounting and before the real clock returns: one that the widget left
// running fails the test.
afterEach(() => {
  act(() => root.unmount());
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('with nothing to show a stream stays empty, and the streamer is told why', () => {
  const text = () => document.body.textContent;
  // A finished challenge still makes the list non-empty, so the preview shows a note and not the
  // demos.
  views = [{ ...views[0]!, done: true }];
  const cases: [WidgetSettings, string][] = [
    [{ mode: 'single', challengeId: 'a' }, 'האתגר כבוי או הושלם'],
    [{ mode: 'single' }, 'אין אתגר פעיל'],
    [{ mode: 'bar' }, 'אין אתגרים פעילים בשורה'],
  ];
  for (const [settings, note] of cases) {
    show(settings, { preview: false });
    expect(document.querySelector('.gc-root')).toBeNull();
    show(settings, { preview: true });
    expect(text()).toBe(note);
  }
  // Preview is still on from the loop, and with no challenge whatever the demos step in.
  views = [];
  show({ mode: 'bar' });
  expect(titles()).toEqual(['Galaxy Challenge', 'Heart Challenge', 'Coin Rush']);
});

test('a hit bumps the number each time, a completion is celebrated once, a reset is no news', () => {
  show({ challengeId: 'a' });
  expect([hits(), parties()]).toEqual([[''], 0]);
  change('a', { value: 21 });
  expect(hits()).toEqual(['a']);
  change('a', { value: 25 });
  expect(hits()).toEqual(['b']);
  // The value falls back to 0 as the round completes: the burst plays, but the hit mark stays at
  // b.
  change('a', { value: 0, completions: 1 });
  expect([hits(), parties()]).toEqual([['b'], 1]);
  pass(1700);
  expect(parties()).toBe(0);
  // A new demoAt plays both hit and burst although no figure has changed.
  draw({ demoAt: 5 });
  expect([hits(), parties()]).toEqual([['a'], 1]);
  pass(1700);
});

test('the rotator takes its time for each, and turns at once to a challenge that moves', () => {
  show({ mode: 'rotator', interval: 6 });
  const shown = () => titles().at(-1);
  expect(shown()).toBe('a');
  pass(6000);
  // At the turn both cards are there, and neither counts it as a hit; 460 ms later the old one is
  // gone.
  expect([titles(), hits()]).toEqual([
    ['a', 'b'],
    ['', ''],
  ]);
  pass(460);
  expect(titles()).toEqual(['b']);

  change('a', { value: 22, completions: 1 });
  expect([shown(), hits().at(-1), parties()]).toEqual(['a', 'a', 1]);
  // With the 250 ms inside change this makes 5850, short of the 6000 of a full turn; the next 200
  // pass it.
  pass(5600);
  expect(shown()).toBe('a');
  pass(200);
  expect(shown()).toBe('b');

  // One that is gone makes room for the first.
  change('b', { done: true });
  expect(shown()).toBe('a');
  // Without jump a move elsewhere does not bring its challenge forward.
  show({ mode: 'rotator', interval: 6, jump: false });
  change('c', { value: 30 });
  expect(shown()).toBe('a');
  views = views.slice(0, 1);
  draw();
  pass(60_000);
  expect([titles(), document.querySelector('.gc-pager')]).toEqual([['a'], null]);
  // The first has stood alone for a minute, yet the newcomer waits a full interval: nothing turns
  // after 5900 ms.
  views = [...views, { ...views[0]!, id: 'd', name: 'd' }];
  draw();
  pass(5900);
  expect(shown()).toBe('a');
  pass(1000);
  expect(shown()).toBe('d');
});

test('the rotator stays readable while gifts for several challenges rain down', () => {
  // An interval of 60 seconds keeps ordinary turns out of this test, so what changes the card is a
  // jump.
  show({ mode: 'rotator', interval: 60 });
  const shown = () => titles().at(-1);
  change('b', { value: 21, movedAt: 10 });
  expect(shown()).toBe('b');
  // The second jump is put off, not dropped: b stays readable first, then c comes and plays its
  // hit.
  change('c', { value: 21, movedAt: 11 });
  expect(shown()).toBe('b');
  pass(1200);
  expect([shown(), hits().at(-1)]).toEqual(['c', 'a']);
  pass(1200);

  // One gift that counts for all of them.
  views = views.map(view => ({ ...view, value: 30, movedAt: 20 }));
  draw();
  pass(3000);
  // All moved at the same moment, the shown one among them, so there is no reason to leave it.
  expect(shown()).toBe('c');
});

test('a race shows its whole time, then what is left of it, then that it is over', () => {
  const clock = () => document.querySelector<HTMLElement>('.gc-clock');
  views = [{ ...views[0]!, mechanic: 'race', timeLimit: 90, value: 0 }];
  show({});
  expect([clock()?.textContent, clock()?.dataset.state]).toEqual(['1:30', 'waits']);
  // Date.now is on the fake clock too. After change 11.75 seconds are left, shown rounded up as
  // 0:12; 3100 ms later 8.65 are left, shown as 0:09.
  change('a', { endsAt: Date.now() + 12_000, value: 1 });
  expect([clock()?.textContent, clock()?.dataset.state]).toEqual(['0:12', 'runs']);
  pass(3100);
  expect([clock()?.textContent, clock()?.dataset.state]).toEqual(['0:09', 'hurries']);
  pass(9000);
  expect([clock()?.textContent, document.querySelector('.gc-tile[data-over]') !== null]).toEqual([
    'נגמר הזמן',
    true,
  ]);
  change('a', { endsAt: undefined, value: 50 });
  expect(clock()).toBeNull();
});

test('a ladder tells of each stage with its prize', () => {
  views = [{ ...views[0]!, mechanic: 'ladder', target: 100, value: 20, stages: ['Song', 'Dance', '', ''] }];
  show({});
  // Takes out the invisible marks that isolate text direction, which would make the comparison
  // fail.
  const ladder = () => document.querySelector('.gc-ladder')!.textContent!.replaceAll(/[\u2066-\u2069]/g, '');
  expect(ladder()).toBe('שלב 1/4פרס: Song← 25');
  change('a', { value: 25 });
  expect(ladder()).toBe('שלב 2/4פרס: Dance← 50שלב 1: Song');
  pass(1600);
  // Four stages up to 100 end at 25, 50, 75 and 100. Going from 25 to 80 passes two of them, and
  // only the later, stage 3, is announced, without a prize as it has none.
  change('a', { value: 80 });
  expect(ladder()).toBe('שלב 4/4← 100שלב 3!');
  pass(1600);
  change('a', { value: 100 });
  pass(1600);
  expect(ladder()).toBe('כל השלבים הושלמו');
});

test('only a single leader wears the crown', () => {
  // All three start level, so nobody leads until b alone reaches 40.
  show({ mode: 'bar', barStyle: 'lanes' });
  const leaders = () => all('.gc-lane[data-leads]').map(lane => lane.textContent);
  expect(leaders()).toEqual([]);
  change('b', { value: 40 });
  expect(leaders()).toEqual([expect.stringContaining('👑b')]);
});
