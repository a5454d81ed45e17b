// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import type { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import { AppShell } from './AppShell';

// The first load fails and each later one succeeds, so the panel can appear only if the load is
// tried again.
vi.mock('./pages/pageCode', () => ({
  loadSupport: vi
    .fn()
    .mockRejectedValueOnce(new Error('away'))
    .mockResolvedValue({ default: () => 'help' }),
}));
// With the notices drawn as nothing, this text is all that `main` holds, so the test can compare
// it exactly.
vi.mock('./pages/PageOutlet', () => ({ PageOutlet: () => 'page ' }));
vi.mock('./topbar/TopBar', () => ({ TopBar: () => null }));
vi.mock('./notices/NoticeCenter', () => ({ NoticeCenter: () => null }));

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('who looks for help while the host is gone keeps the dashboard, and has the help as soon as it is back', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('away')));
  // Answers the initial state and never reports a change; the frame has to stand without any data
  // from the host.
  const client = {
    getState: () => initialLiveState,
    subscribe: () => () => {},
    onMessage: () => () => {},
  } as unknown as LiveClient;
  const place = document.createElement('div');
  const root = createRoot(place);
  await act(async () => root.render(<AppShell client={client} />));
  await act(async () => place.querySelector<HTMLElement>('.sidebar-support')!.click());
  // Looks for the help in the whole frame, not in `main`, because the panel is drawn beside the
  // page.
  const page = () => [place.querySelector('main')?.textContent, place.textContent!.includes('help')];
  // While the panel loads, its own `Suspense` shows nothing in its place and the page stays as it
  // was.
  expect(page()).toEqual(['page ', false]);
  // Long enough for the wait after the failed load and for the second try; the async form also
  // lets the promises between the timers settle.
  await act(async () => void (await vi.advanceTimersByTimeAsync(5000)));
  expect(page()).toEqual(['page ', true]);
  await act(async () => root.unmount());
});
