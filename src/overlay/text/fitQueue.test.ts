// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { fitSoon } from './fitQueue';

test('a new text of a preview holds up no frame, however often it is asked for; a changed one is never seen unfitted', async () => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div inert><b></b></div>';
  const place = document.querySelector('b')!;
  let times = 0;
  const ask = async () => {
    fitSoon(place, function* () {
      times++;
      yield undefined;
    });
    // `fitSoon` has queued its microtask before this one, so a fit that is due now has run by the
    // time the count is returned.
    await Promise.resolve();
    return times;
  };
  // Once as it is drawn, and once as it gets its size.
  expect([await ask(), await ask()]).toEqual([0, 0]);
  // Both requests share one timer, and the second replaced the first under the same element: one
  // fit, not two.
  vi.runAllTimers();
  expect(times).toBe(1);
  expect(await ask()).toBe(2);
  vi.useRealTimers();
});

// `b` is asked for first but waits while `p` around it does. `p` and `i` take their turns side by
// side, "pi" and "pi", and then `b` takes both of its own.
test('a name is fitted after the sentence that it stands in, and whatever is apart together', async () => {
  document.body.innerHTML = '<p><b></b></p><i></i>';
  const turns: string[] = [];
  for (const name of ['b', 'p', 'i'])
    fitSoon(document.querySelector(name)!, function* () {
      turns.push(name);
      yield undefined;
      turns.push(name);
    });
  await Promise.resolve();
  expect(turns.join('')).toBe('pipibb');
});
