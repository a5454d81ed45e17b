/*
 * Works out a sample queue from the elapsed time alone, with no state between calls, so the same
 * two numbers give the same line and ping. Three wait at the start and one more joins at each
 * step, up to seven; then the last moves to the front and the join ping gives way to a boost ping.
 */
import { demoViewer } from '@/overlay/party/demoViewers';
import { type QueueEntry, type QueuePing, type QueueState, queueDefaults } from './rules';

const stepMs = 1400;
const boostAfterMs = 6000;
const most = 7;

/** One after the other joins, until the last one skips to the front. */
export function queueDemo(elapsed: number, start: number): QueueState {
  const joins = Math.floor(elapsed / stepMs);
  const count = Math.min(most, 3 + joins);
  const entries = Array.from(
    { length: count },
    (_, place): QueueEntry => ({
      user: demoViewer(place + 1),
      at: start + stepMs * place,
      boosted: false,
      note: place === 1 ? 'Fortnite' : '',
    }),
  );
  let ping: QueuePing = {
    user: demoViewer(count),
    position: count,
    at: start + stepMs * joins,
    kind: 'join',
  };
  // By 6000 ms four steps have passed (4 × 1400 = 5600), so all seven are in line before the last
  // one is taken off its end.
  const skipper = elapsed >= boostAfterMs ? entries.pop() : undefined;
  if (skipper) {
    entries.unshift({ ...skipper, boosted: true });
    ping = { user: skipper.user, position: 1, at: start + boostAfterMs, kind: 'boost' };
  }
  const calledAt = start - 60_000;
  return {
    id: 1,
    open: true,
    entries,
    total: count,
    current: { user: demoViewer(0), at: calledAt, boosted: false, note: '' },
    calledAt,
    ping,
    setup: queueDefaults,
  };
}
