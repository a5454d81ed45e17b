// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { useArrivals } from './useArrivals';

interface Viewer {
  id: string;
}
const viewer = (id: string): Viewer => ({ id });

type Arrivals = ReturnType<typeof useArrivals<Viewer>>;

interface ViewProps {
  latest: Viewer | null | undefined;
  cap: number;
  stopAt: number | undefined;
  tell: (arrivals: Arrivals) => void;
}
function View({ latest, cap, stopAt, tell }: ViewProps) {
  // Five seconds on show are fixed here, and the pauses in the tests are counted against them.
  tell(useArrivals(latest, 5000, { cap, stopAt }));
  return null;
}

/** What stands on show after each change and each pause. */
function show(cap: number) {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  const root = createRoot(document.createElement('div'));
  // Unmounting comes first, while the fake clock is still in place, so that the hook's cleanup
  // clears its timers on the clock that set them.
  onTestFinished(() => {
    act(() => root.unmount());
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });
  // Filled by `tell` during the first render, so `see` has to be called before `pass` or `repeat`.
  let arrivals!: Arrivals;
  const tell = (now: Arrivals) => {
    arrivals = now;
  };
  const shown = () => arrivals.current?.item.id;
  return {
    shown,
    // Renders into the same root again, so the hook keeps its refs and its queue from one call to
    // the next.
    see(latest: Viewer | null | undefined, stopAt?: number) {
      act(() => root.render(<View {...{ latest, cap, stopAt, tell }} />));
      return shown();
    },
    pass(ms: number) {
      act(() => vi.advanceTimersByTime(ms));
      return shown();
    },
    repeat() {
      act(() => arrivals.repeat());
      return shown();
    },
  };
}

test('whoever is there at first stays unnoticed, and of a crowd the first and the newest have their turn', () => {
  const { see, pass } = show(5);
  expect([undefined, viewer('0')].map(latest => see(latest))).toEqual([undefined, undefined]);
  const crowd = Array.from('1234567', viewer);
  for (const each of crowd) expect(see(each)).toBe('1');
  expect(see(crowd.at(-1)!)).toBe('1');
  expect(pass(4999)).toBe('1');
  // With a cap of five, 2 and 3 have dropped out: 1 kept its turn and 4 to 7 waited. The first
  // pause of 1 ms completes the 4999 before it.
  expect([1, 5000, 5000, 5000, 5000].map(pass)).toEqual(['4', '5', '6', '7', undefined]);
  expect(vi.getTimerCount()).toBe(0);
});

test('a place for one keeps only the newest waiting, and a stop empties it', () => {
  const { see, pass } = show(2);
  // Null is a place known to be empty, so the very first viewer after it is shown.
  see(null);
  for (const id of '123') see(viewer(id));
  expect(pass(5000)).toBe('3');
  const last = viewer('4');
  see(last);
  // The same object comes with a new `stopAt`, so nobody is added, and both 3 on show and 4
  // waiting go.
  expect(see(last, 1)).toBeUndefined();
  expect(see(viewer('5'), 1)).toBe('5');
});

test('a test viewer can come again, but not twice by one event, and brings back nobody else', () => {
  const { see, pass, repeat } = show(5);
  see(null);
  see(viewer('noa'));
  expect(pass(5000)).toBeUndefined();
  // The figures are behind what else tells of the test.
  expect(repeat()).toBeUndefined();
  expect(see(viewer('test_viewer'))).toBe('test_viewer');
  // No time has passed since the showing, so this falls within the second that `repeat` ignores;
  // the undefined after the pause proves that nothing was queued.
  repeat();
  expect(pass(5000)).toBeUndefined();
  expect(repeat()).toBe('test_viewer');
  // Half a minute later the place is hers again; somebody else has just come.
  expect([pass(5000), see(viewer('noa'))]).toEqual([undefined, undefined]);
  see(viewer('test_viewer'));
  pass(5000);
  // The test viewer stood in the place of noa, so dan, whose id differs, counts as an arrival.
  expect(see(viewer('dan'))).toBe('dan');
});
