// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import type { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { PageOutlet } from './PageOutlet';

// No code is ever there and each request fails, so LoadedPage throws NotLoaded after every mount
// and PageBoundary counts one more miss.
vi.mock('./pageCode', () => ({
  loadedPage: () => undefined,
  loadPage: () => Promise.reject(new Error('gone')),
}));

afterEach(() => void vi.unstubAllGlobals());

test('where a browser never asks again for a page that has failed, the dashboard begins anew once the host is there', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // React logs errors that a boundary catches; here they are expected.
  vi.spyOn(console, 'error').mockReturnValue();
  const reload = vi.spyOn(location, 'reload').mockReturnValue();
  // The host is away at the first question and there from the second on.
  const ask = vi.fn().mockRejectedValueOnce(new Error('away')).mockResolvedValue({ ok: true });
  vi.stubGlobal('fetch', ask);
  const state = { ...initialLiveState, data: defaultAppData() };
  // The same state object each time, and no change is ever announced.
  const client = { getState: () => state, subscribe: () => () => {} } as unknown as LiveClient;
  const place = document.createElement('div');
  const root = createRoot(place);
  await act(async () => root.render(<PageOutlet route="points" client={client} />));
  const calls = [reload.mock.calls.length];
  for (let press = 0; press < 2; press++) {
    await act(async () => place.querySelector('button')!.click());
    calls.push(reload.mock.calls.length);
  }
  // The first miss asks nothing. The first press makes the second miss, but the host is away:
  // still 0. The second press makes the third, the host answers, and the page reloads: 1.
  expect(calls).toEqual([0, 0, 1]);
  await act(async () => root.unmount());
});
