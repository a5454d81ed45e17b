import { expect, test, vi } from 'vitest';
import { systemClock } from './clock';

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
