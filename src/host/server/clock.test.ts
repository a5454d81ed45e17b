/*
 * Tries the system clock with real timers, since the order in which timers and arriving data take
 * turns is what matters here. One test fakes `performance.now`, from which the clock reckons how
 * late a timer is, so a long standstill needs no long wait. The last test covers the time stamp in
 * file names.
 */
import { once } from 'node:events';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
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
  // The one-shot timer can add just one error, so more than two prove that the interval goes on
  // after its own failure.
  expect(log.error.mock.calls.length).toBeGreaterThan(2);
});

test('after a moment in which the computer stood still, what has come meanwhile is read before anything ends', async () => {
  let now = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  onTestFinished(() => void vi.restoreAllMocks());
  const clock = systemClock({ info: vi.fn(), warn: vi.fn(), error: vi.fn() });
  const [onTime, end, putOff] = [vi.fn(), vi.fn(), vi.fn()];
  clock.after(1, onTime);
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(onTime).toHaveBeenCalledOnce();
  clock.after(1, end);
  const cancel = clock.after(1, putOff);
  // Both timers were due at 1 and now seem 59,999 ms late. That is over 1000, so each waits
  // another 250 ms before its callback runs.
  now = 60_000;
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(end).not.toHaveBeenCalled();
  // This cancels during the second wait, so the cancel function must clear the timer that runs
  // now, not the first one.
  cancel();
  await vi.waitFor(() => expect(end).toHaveBeenCalledOnce());
  expect(putOff).not.toHaveBeenCalled();
  clock.stop();
});

test('a gift that came before the end comes first also where a moment’s hiccup held up both', async () => {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const room = connect((server.address() as AddressInfo).port, '127.0.0.1');
  const [socket] = (await once(server, 'connection')) as [Socket];
  const heard: string[] = [];
  socket.on('data', () => heard.push('gift'));
  const clock = systemClock({ info: vi.fn(), warn: vi.fn(), error: vi.fn() });
  clock.after(5, () => heard.push('end'));
  room.write('a gift');
  // Blocks the event loop for 50 ms, which leaves the 5 ms timer about 45 ms late. That is over
  // 20, so 30 ms remain to read the socket first.
  for (const until = performance.now() + 50; performance.now() < until; );
  await vi.waitFor(() => expect(heard).toEqual(['gift', 'end']));
  clock.stop();
  room.destroy();
  server.close();
});

test('files bear the date of the place, not that of Greenwich', () => {
  vi.stubEnv('TZ', 'Asia/Jerusalem');
  onTestFinished(() => void vi.unstubAllEnvs());
  // Months count from 0, so 6 is July, when Jerusalem is three hours ahead of UTC: 22:30 on the
  // 5th becomes 01:30 on the 6th.
  expect(fileStamp(Date.UTC(2026, 6, 5, 22, 30))).toBe('2026-07-06T01-30-00');
});
