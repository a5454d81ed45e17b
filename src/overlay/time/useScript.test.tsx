// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { useScript } from './useScript';

const script = {
  everyMs: 100,
  start: () => [0],
  // Adding each count to the state makes it a record of all steps, with the 0 from `start` in
  // front, so a lost state and a wrong count look different.
  step: (steps: number[], count: number) => [...steps, count],
};

let steps: number[] | null;
function Preview({ active }: { active: boolean }) {
  steps = useScript(active, script);
  return null;
}

test('a script counts its steps anew each time, and goes on from where it stood', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  const root = createRoot(document.createElement('main'));
  const play = async (active: boolean, ms: number) => {
    act(() => root.render(<Preview active={active} />));
    await act(() => vi.advanceTimersByTimeAsync(ms));
    return steps;
  };
  expect(await play(true, 250)).toEqual([0, 1, 2]);
  expect(await play(false, 1000)).toBeNull();
  // The 0, 1, 2 of the first run are still there, and the count begins at 1 again. The 50
  // milliseconds left over from that run don't count: the first new step takes a full 100.
  expect(await play(true, 250)).toEqual([0, 1, 2, 1, 2]);
  act(() => root.unmount());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
