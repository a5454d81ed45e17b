// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { useDrawnCount } from './useDrawnCount';

const List = ({ total }: { total: number }) => Math.min(total, useDrawnCount(total));

afterEach(() => void vi.unstubAllGlobals());

test('a long list is there in steps, to its end, and again after it was short', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  let frame: (() => void) | undefined;
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => {
    frame = run;
    return 1;
  });
  vi.stubGlobal('cancelAnimationFrame', () => {
    frame = undefined;
  });
  const place = document.createElement('div');
  const root = createRoot(place);
  /** How much is drawn with each frame until the list comes to rest. */
  const steps = async (total: number) => {
    await act(async () => root.render(<List total={total} />));
    const counts = [Number(place.textContent)];
    while (frame) {
      const run = frame;
      frame = undefined;
      await act(async () => run());
      counts.push(Number(place.textContent));
    }
    return counts;
  };
  const first = await steps(300);
  expect([first[0]! < 30, first.at(-1)]).toEqual([true, 300]);
  // A few more are no reason to begin anew, nor to leave out the last ones meanwhile.
  expect([await steps(301), await steps(303)]).toEqual([[301], [303]]);
  expect(await steps(1)).toEqual([1]);
  expect(await steps(300)).toEqual(first);
  act(() => root.unmount());
});
