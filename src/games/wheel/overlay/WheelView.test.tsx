// @vitest-environment happy-dom
import { act, useEffect } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { WheelState } from '../rules';
import { sliceColors } from './sliceColors';
import { playWinChime } from './sounds';
import WheelView from './WheelView';

// The view's calls are still counted, and the volume can be read from the argument of the chime.
vi.mock('./sounds', () => ({ playTick: vi.fn(), playWinChime: vi.fn() }));

/**
 * The fake clock starts at this same moment, so the time passed in a test is also the age of the
 * first spin.
 */
const startedAt = Date.UTC(2026, 0, 5, 18);
/**
 * Option 1 wins after 6000 ms. With nothing queued the result stands for another 6500 ms, so the
 * view is idle at 12 500.
 */
const spin: WheelState = {
  id: 7,
  segments: ['שיר', 'ריקוד', 'כלום'],
  resultIndex: 1,
  startedAt,
  durationMs: 6000,
  queued: 0,
  by: 'Noa',
  bet: 50,
  won: 100,
};

let root: Root;
// The clock is set before anything renders. The mocked chime is shared by all tests, so its calls
// are cleared here for counts to start at 0.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers({ now: startedAt });
  vi.mocked(playWinChime).mockClear();
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
// Unmounting comes first, while the view's timers still belong to the fake clock and React still
// sees the flag for `act`. It also empties the old `main`, which stays in the body, so queries
// find nothing of an earlier test.
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** What happens after the view has heard of something and before it is drawn anew. */
let meanwhile = () => {};
/**
 * The effect has no dependencies, so it runs after every render of this component. As the later
 * sibling it runs after the passive effects of the view in the same commit.
 */
const Busy = () => {
  useEffect(() => meanwhile());
  return null;
};

/**
 * Calling this again updates the same mounted view, as a new message to a running overlay would.
 * Fewer than two `wheelSegments` make the view fall back to its sample options, and a missing
 * `stopAt` counts as 0.
 */
const show = (wheel: WheelState | null, settings = {}, wheelSegments: string[] = [], stopAt?: number) => {
  const widget = { ...newWidget('wheel'), settings };
  const games = { ...initialLiveState.games, wheel };
  const props = { widget, games, preview: false, wheelSegments, stopAt } as unknown as WidgetViewProps;
  act(() =>
    root.render(
      <>
        <WheelView {...props} />
        <Busy />
      </>,
    ),
  );
};
/**
 * The asynchronous form also lets promises settle between timers, and `act` applies the state
 * changes before the next expectation.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Null means that the wheel has left the page; while it is still leaving, the phase is 'idle'.
 */
const phase = () => document.querySelector<HTMLElement>('.wh')?.dataset.phase ?? null;
const chimes = () => vi.mocked(playWinChime).mock.calls.length;

test.each([
  ['result', 6000],
  ['end', 12_500],
])('on a busy page the %s of a spin says nothing of the next one', async (_, due) => {
  // The old spin's change is 5 ms away when the new spin is shown, and the effect then moves the
  // clock by 10 ms. The old change thus falls due just after the new spin has been rendered.
  show(spin);
  await pass(due - 5);
  // 0 in the first case, and 1 in the second, where the first spin has already chimed.
  const heard = chimes();
  meanwhile = () => {
    // Resets itself before moving the clock, so that the jump happens once.
    meanwhile = () => {};
    vi.advanceTimersByTime(10);
  };
  show({ ...spin, id: 8, startedAt: Date.now() });
  expect(phase()).toBe('spinning');
  // With the 10 ms from the effect the new spin is now 5990 ms old; 20 ms later it is past its
  // 6000.
  await pass(5980);
  expect([phase(), chimes()]).toEqual(['spinning', heard]);
  await pass(20);
  expect([phase(), chimes()]).toEqual(['result', heard + 1]);
});

test('the wheel comes for a spin, tells its result and leaves', async () => {
  show(null);
  expect(phase()).toBeNull();
  show(spin);
  expect([phase(), document.querySelector('.wh-turning')?.textContent]).toEqual(['spinning', 'Noa מסובב…']);
  await pass(5999);
  // More is told of the same spin, which neither prolongs nor shortens it.
  show({ ...spin, queued: 0 });
  expect([phase(), chimes()]).toEqual(['spinning', 0]);
  await pass(1);
  expect([phase(), chimes()]).toEqual(['result', 1]);
  expect(document.querySelector('.wh-result')?.textContent).toMatch(/ריקוד.*Noa.*50.*100/);
  // 6000 + 6499 is the last millisecond of the result. The phase turns idle at 12 500, and the
  // second that follows leaves time for the closing transition.
  await pass(6499);
  expect(phase()).toBe('result');
  await pass(1);
  expect(phase()).toBe('idle');
  await pass(1000);
  expect(phase()).toBeNull();
});

test('a spin goes on in silence once everything is stopped, and the next one is heard again', async () => {
  const stopAt = startedAt + 1000;
  show(spin);
  await pass(1000);
  show(spin, {}, [], stopAt);
  await pass(5000);
  // The chime is still called, but with volume 0, because this spin began before `stopAt`. The
  // next one begins 5000 ms after `stopAt` and gets a volume above 0.
  expect([phase(), vi.mocked(playWinChime).mock.lastCall]).toEqual(['result', [0]]);
  show({ ...spin, id: 8, startedAt: Date.now() }, {}, [], stopAt);
  await pass(6000);
  expect(vi.mocked(playWinChime).mock.lastCall![0]).toBeGreaterThan(0);
});

test('options that change during a spin are on the next wheel, not on the one that leaves', async () => {
  const others = ['אמת', 'חובה'];
  const hasOthers = () => document.body.textContent.includes('חובה');
  show(spin, {}, others);
  await pass(12_500);
  // The wheel is idle but still on the page for its closing transition, so it keeps the options it
  // turned with. With `showIdle` it stays, and takes the new ones.
  expect([phase(), hasOthers()]).toEqual(['idle', false]);
  show(spin, { showIdle: true }, others);
  expect(hasOthers()).toBe(true);
});

test.each([
  ['in the middle', 2000, 'spinning', 4000],
  ['while the result is shown', 9000, 'result', 0],
  ['long after', 12_500, null, 0],
])('an overlay that opens %s joins in', async (_case, late, first, untilChime) => {
  // Moves the clock without running timers, so the view first renders when the spin is already
  // this old.
  vi.setSystemTime(startedAt + late);
  show(spin);
  expect(phase()).toBe(first);
  await pass(untilChime);
  expect(chimes()).toBe(first ? 1 : 0);
  // Whatever is left of the 12 500 ms: 6500 for the first row, 3500 for the second, nothing for
  // the third.
  await pass(12_500 - late - untilChime);
  await pass(1000);
  expect(phase()).toBeNull();
});

test('between the spins of a queue the wheel stays, but not for one that never comes', async () => {
  show({ ...spin, queued: 2 });
  // With more spins queued the result gives way sooner: the phase is idle by 9800 ms instead of 12
  // 500, yet the wheel remains.
  await pass(6000 + 3800);
  expect(phase()).toBe('idle');
  show({ ...spin, id: 8, startedAt: Date.now(), queued: 1 });
  expect(phase()).toBe('spinning');
  // No third spin arrives although one is queued. Once 12 500 ms have passed since the second
  // began, the wheel stops waiting and leaves.
  await pass(6000 + 6500 + 100);
  await pass(1000);
  expect(phase()).toBeNull();
});

test('the next result is never seen before its spin', async () => {
  show(spin);
  await pass(7000);
  const captions: string[] = [];
  // Collects the text of whatever is put into the drawing, so a caption that appears for a moment
  // and is replaced would be caught too.
  const observer = new MutationObserver(records => {
    for (const { addedNodes } of records)
      for (const node of addedNodes) captions.push(node.textContent ?? '');
  });
  observer.observe(document.querySelector('.wh-drawing')!, { childList: true });
  show({ ...spin, id: 8, resultIndex: 2, startedAt: Date.now() });
  await pass(100);
  observer.disconnect();
  expect([phase(), captions]).toEqual(['spinning', ['Noa מסובב…']]);
});

test('the names of viewers can be left out', async () => {
  show(spin, { showSpinner: false });
  expect(document.querySelector('.wh-turning')).toBeNull();
  await pass(6000);
  expect(document.querySelector('.wh-result')?.textContent).not.toContain('Noa');
});

test('two slices of one colour never meet', () => {
  const palette = { slices: ['1', '2', '3', '4', '5'] };
  const colors = (count: number) => sliceColors(count, [], palette).join('');
  // Six slices on five colours would end in 1 beside the 1 at the start of the circle, so the last
  // becomes 2. Seven end in 2 and need no change.
  expect([colors(5), colors(6), colors(7)]).toEqual(['12345', '123452', '1234512']);
  // Colours chosen for the slices themselves are kept, even where neighbours are equal.
  const own = Array.from({ length: 6 }, () => ({ weight: 1, color: '1', action: '', payout: 0 }));
  expect(sliceColors(6, own, palette).join('')).toBe('111111');
});
