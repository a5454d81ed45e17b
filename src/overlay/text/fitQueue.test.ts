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
    await Promise.resolve();
    return times;
  };
  // Once as it is drawn, and once as it gets its size.
  expect([await ask(), await ask()]).toEqual([0, 0]);
  vi.runAllTimers();
  expect(times).toBe(1);
  expect(await ask()).toBe(2);
  vi.useRealTimers();
});
