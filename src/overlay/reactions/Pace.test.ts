import { expect, test } from 'vitest';
import { Pace } from './Pace';

/** The detail after so many seconds with frames of each length. */
function detailsAfter(...runs: [seconds: number, frameMs: number, moving?: boolean][]): number[] {
  const pace = new Pace();
  return runs.map(([seconds, frameMs, moving = true]) => {
    for (let ms = 0; ms < 1000 * seconds; ms += frameMs) pace.frame(frameMs, moving);
    return pace.detail;
  });
}

test('a scene that lags behind is drawn coarser until it keeps up, and the next one in full again', () => {
  // OBS may draw a page thirty times a second only.
  expect(detailsAfter([2, 34, false], [20, 34])).toEqual([1, 1]);
  expect(detailsAfter([2, 16, false], [0.4, 50], [20, 16])).toEqual([1, 1, 1]);
  expect(detailsAfter([2, 16, false], [1.2, 32], [20, 16], [20, 25], [0.1, 16, false])).toEqual([
    1, 0.75, 0.75, 0.5, 1,
  ]);
  expect(detailsAfter([1, 100])).toEqual([0.75]);
});
