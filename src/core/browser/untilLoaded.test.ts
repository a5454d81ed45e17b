// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { untilLoaded } from './untilLoaded';

let reload: ReturnType<typeof vi.spyOn>;
const host = vi.fn<() => Promise<Response>>();

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  // Until a test says otherwise the host is away: `isHostThere` turns the rejection into false.
  // `host` outlives the tests, so its answer is set again before each of them.
  vi.stubGlobal('fetch', host.mockRejectedValue(new Error('gone')));
  reload = vi.spyOn(location, 'reload').mockReturnValue();
  // This class decides which half of `mayBeginAnew` runs; the dashboard tests clear it.
  document.documentElement.className = 'tavro-overlay';
});
afterEach(() => {
  // A loop whose `load` never succeeds is still waiting here; its next timer goes with the fake
  // clock.
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('an overlay whose browser keeps a failed file begins anew once the host is back, and no more than once a minute', async () => {
  const load = vi.fn(() => Promise.reject(new Error('failed')));
  void untilLoaded(load);
  await vi.advanceTimersByTimeAsync(9000);
  expect(load).toHaveBeenCalledTimes(5);
  expect(reload).not.toHaveBeenCalled();
  host.mockImplementation(async () => Response.json({}));
  await vi.advanceTimersByTimeAsync(2000);
  expect(reload).toHaveBeenCalledOnce();

  reload.mockClear();
  // Now the page looks like one that was just reloaded. The clock is moved 31 seconds in all,
  // short of the 60 in `leastAgeMs`, so none of the further tries may reload.
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([
    { type: 'reload' } as PerformanceNavigationTiming,
  ]);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(reload).not.toHaveBeenCalled();
});

test('the dashboard, where somebody may be typing, only tries again', async () => {
  document.documentElement.className = '';
  host.mockImplementation(async () => Response.json({}));
  const load = vi.fn().mockRejectedValueOnce(new Error('failed')).mockRejectedValueOnce(new Error('failed'));
  const loaded = untilLoaded(load.mockResolvedValue('code'));
  // It fails at 0 and 2 seconds and gets the code at 4. The host was never away, so `wasBack`
  // stays false.
  await vi.advanceTimersByTimeAsync(5000);
  expect(await loaded).toBe('code');
  expect(reload).not.toHaveBeenCalled();
});

test('a dashboard whose browser keeps a failed file begins anew once the host is back and nobody is typing', async () => {
  document.documentElement.className = '';
  document.body.innerHTML = '<input>';
  const field = document.querySelector('input')!;
  field.focus();
  void untilLoaded(() => Promise.reject(new Error('failed')));
  await vi.advanceTimersByTimeAsync(5000);
  host.mockImplementation(async () => Response.json({}));
  // The answer at 6 seconds only sets `isBack`. At 8 and 10 `wasBack` is true, and it is the
  // focused field that prevents the reload.
  await vi.advanceTimersByTimeAsync(5000);
  expect(reload).not.toHaveBeenCalled();
  field.blur();
  await vi.advanceTimersByTimeAsync(2000);
  expect(reload).toHaveBeenCalledOnce();
});

test('a dashboard whose browser asks again stays as it is while the host comes back', async () => {
  document.documentElement.className = '';
  document.body.innerHTML = '';
  let isThere = false;
  const loaded = untilLoaded(() => (isThere ? Promise.resolve('code') : Promise.reject(new Error('failed'))));
  await vi.advanceTimersByTimeAsync(3000);
  // Windows looks for a closed port again for some time, and so finds one that has just been opened.
  host.mockImplementation(() => new Promise(answer => setTimeout(() => answer(Response.json({})), 1500)));
  // The try at 4 seconds still fails, and its look at the host is answered at 5.5, the first sign
  // that it is back. That alone reloads no dashboard, and the try at 6 gets the code.
  await vi.advanceTimersByTimeAsync(2000);
  isThere = true;
  await vi.advanceTimersByTimeAsync(4000);
  expect(await loaded).toBe('code');
  expect(reload).not.toHaveBeenCalled();
});
