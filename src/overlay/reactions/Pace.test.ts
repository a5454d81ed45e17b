/*
 * Feeds `Pace` made-up frame lengths and reads the detail that results. The runs of one call share
 * a `Pace`, so a first run at rest teaches it the usual length by which later frames are judged.
 * No clock is involved: time is the sum of the frame lengths.
 */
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
  // With a usual 16 ms, slow is above 1.3 * 16 = 20.8 ms. The 5 s at a good pace stay under the 6
  // s of patience.
  expect(detailsAfter([2, 16, false], [1.2, 32], [5, 16], [20, 25], [0.1, 16, false])).toEqual([
    1, 0.75, 0.75, 0.5, 1,
  ]);
  expect(detailsAfter([1, 100])).toEqual([0.75]);
});

test('a scene that never rests gets its detail back, and is tried less often where that is too much', () => {
  expect(detailsAfter([2, 16, false], [4, 40], [7, 16], [7, 16])).toEqual([1, 0.5, 0.75, 1]);

  // Keeps up at three quarters alone.
  const pace = new Pace();
  let changes = 0;
  const play = (seconds: number) => {
    changes = 0;
    for (let ms = 0; ms < 1000 * seconds; ) {
      const frameMs = pace.detail === 1 ? 33 : 16;
      if (pace.frame(frameMs, true)) changes += 1;
      ms += frameMs;
    }
    return changes;
  };
  for (let ms = 0; ms < 1000; ms += 16) pace.frame(16, false);
  // A try that fails doubles the patience (6, 12, 24, 48 s), which gives seven changes in the
  // first minute and two in the second.
  expect(play(60)).toBeGreaterThan(play(60));
});
