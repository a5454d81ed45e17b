// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { GamesState } from '@/core/model/live/live';
import Games from './page';

// Waits for the late imports before the stubs are taken away, so that those still loading find the
// stubbed `fetch` and not the real one.
afterEach(async () => {
  // The widgets of the cards' previews, which come one by one.
  await vi.dynamicImportSettled();
  vi.unstubAllGlobals();
});

// The page is rendered three times into the same root: with the initial games, with a spin that
// was there before, and with a new spin. Only the last may show the wheel turning.
test('an old spin is over, also when the page is there before the host has told of it', () => {
  // React warns about `act` unless this flag is set.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // The cards ask for the gifts.
  vi.stubGlobal('fetch', async () => Response.json({}));
  const root = createRoot(document.body.appendChild(document.createElement('main')));
  const data = defaultAppData();
  const show = (games: GamesState) =>
    act(() => root.render(<Games data={data} live={{ ...initialLiveState, data, games }} />));
  // Looked up anew on each call, because the cards are mounted again between renders and an
  // element kept from before would be stale.
  const line = () => document.querySelector('.wheel-line')?.textContent;
  const spin = {
    ...{ id: 7, segments: ['שיר', 'ריקוד'], resultIndex: 1, startedAt: 0, durationMs: 6000 },
    ...{ queued: 0, by: 'Noa', bet: 0, won: 0 },
  };
  // The very object of the initial state, since the page compares by identity to know that the
  // host has not told of the games yet.
  show(initialLiveState.games);
  // A different object, so the page changes the cards' keys and they open anew with spin 7 already
  // there. They take it as over and show its result, the segment at index 1.
  show({ ...initialLiveState.games, wheel: spin });
  expect(line()).toBe('יצא: ריקוד · Noa');
  show({ ...initialLiveState.games, wheel: { ...spin, id: 8, by: 'Dan' } });
  expect(line()).toBe('מסתובב בשביל \u2068Dan\u2069…');
  act(() => root.unmount());
});
