// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import type { LiveState } from '../model/live/live';
import { initialLiveState } from './liveState';
import { useCalmLive } from './useCalmLive';

// React's `act` logs a warning about an unconfigured environment unless this global is true.
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
vi.useFakeTimers();
afterEach(() => vi.useRealTimers());

type Client = Parameters<typeof useCalmLive>[0];

function Page({ client, drawn }: { client: Client; drawn: string[] }) {
  const { stats, conn } = useCalmLive(client, live => live);
  drawn.push(`${stats.likes} ${conn.status}`);
  return null;
}

test('a busy stream draws a few times a second, what the streamer changes at once', () => {
  let state = initialLiveState;
  const listeners = new Set<() => void>();
  const client = {
    getState: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  const drawn: string[] = [];
  // The state object is replaced before the listeners hear of it, within `act`, so the redraw is
  // finished when this returns.
  const set = (change: Partial<LiveState>) =>
    act(() => {
      state = { ...state, ...change };
      for (const listener of listeners) listener();
    });
  const like = (likes: number) => set({ stats: { ...state.stats, likes } });
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  const root = createRoot(document.createElement('div'));
  act(() => root.render(<Page client={client} drawn={drawn} />));

  // Nothing was shown before, so this draws at once; the next three likes fall within its 200 ms
  // and share one timer.
  like(1);
  for (const likes of [2, 3, 4]) like(likes);
  expect(drawn.splice(0)).toEqual(['0 idle', '1 idle']);
  pass(200);
  // Starts a wait that the change of `conn` cuts short: both come out in one drawing.
  like(5);
  set({ conn: { ...state.conn, status: 'connected' } });
  expect(drawn.splice(0)).toEqual(['4 idle', '5 connected']);
  // No timer is left, so this draws nothing; the quiet second lets the next like through at once.
  pass(1000);
  like(6);
  expect(drawn).toEqual(['6 connected']);

  // Leaves a timer pending, so that unmounting has one to clear.
  like(7);
  act(() => root.unmount());
  expect([listeners.size, vi.getTimerCount()]).toEqual([0, 0]);
});
