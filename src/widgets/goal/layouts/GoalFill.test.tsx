// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { GoalFill } from './GoalFill';

test('a fill that grows little by little is stretched from where it is seen; only a leap changes its length', () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  document.body.innerHTML = '<div></div>';
  const root = createRoot(document.body.firstElementChild!);
  // Read by the mocked animation at each call. Null stands for a run that is over, which
  // `GoalFill` takes as having arrived.
  let progress: number | null = null;
  const finish = vi.fn();
  const animate = vi.fn((_frames: object) => ({
    effect: { getComputedTiming: () => ({ progress }) },
    finish,
  }));
  vi.spyOn(HTMLElement.prototype, 'animate').mockImplementation(animate as never);
  const draw = (pct: number, className = '') => {
    // Cleared before each drawing, so the returned frames are this drawing's own, or undefined if
    // nothing was animated.
    animate.mockClear();
    act(() =>
      root.render(
        <div className={className}>
          <GoalFill pct={pct} />
        </div>,
      ),
    );
    return animate.mock.calls[0]?.[0];
  };

  expect(draw(40)).toBeUndefined();
  // 40 / 50 is 0.8, below the 0.85 at which round ends still look round, so the length itself
  // moves.
  expect(draw(50)).toEqual({ minWidth: ['40%', '50%'] });
  // Half way there, the next likes come.
  progress = 0.5;
  expect(draw(50)).toBeUndefined();
  // Half way from 40 to 50 the fill is seen at 45, and 45 / 48 is 0.9375: close enough to stretch.
  expect(draw(48)).toEqual({ transform: ['scaleX(0.9375)', 'scaleX(1)'] });
  expect(finish).toHaveBeenCalled();
  // A passed target empties it at once.
  progress = null;
  expect(draw(0, 'x-goal-snap')).toBeUndefined();
  // The snap left no animation behind, so the next run begins at 0.
  expect(draw(5)).toEqual({ minWidth: ['0%', '5%'] });
  act(() => root.unmount());
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});
