import { expect, onTestFinished, test, vi } from 'vitest';
import { fileStamp, systemClock } from './clock';

test('what fails when its time has come is told, and everything else goes on', async () => {
  const log = { info: vi.fn(), warn: vi.fn(), error: vi.fn() };
  const clock = systemClock(log);
  const failing = () => {
    throw new Error('broken');
  };
  const working = vi.fn();
  clock.after(1, failing);
  clock.every(1, failing);
  clock.every(1, working);
  await vi.waitFor(() => expect(working.mock.calls.length).toBeGreaterThan(2));
  clock.stop();
  expect(log.error.mock.calls.length).toBeGreaterThan(2);
});

test('after a moment in which the computer stood still, what has come meanwhile is read before anything ends', async () => {
  const now = performance.now.bind(performance);
  let stood = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now() + stood);
  onTestFinished(() => void vi.restoreAllMocks());
  const clock = systemClock({ info: vi.fn(), warn: vi.fn(), error: vi.fn() });
  const [end, putOff] = [vi.fn(), vi.fn()];
  clock.after(1, end);
  const cancel = clock.after(1, putOff);
  stood = 60_000;
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(end).not.toHaveBeenCalled();
  cancel();
  await vi.waitFor(() => expect(end).toHaveBeenCalledOnce());
  expect(putOff).not.toHaveBeenCalled();
  clock.stop();
});

test('files bear the date of the place, not that of Greenwich', () => {
  vi.stubEnv('TZ', 'Asia/Jerusalem');
  onTestFinished(() => void vi.unstubAllEnvs());
  expect(fileStamp(Date.UTC(2026, 6, 5, 22, 30))).toBe('2026-07-06T01-30-00');
});
