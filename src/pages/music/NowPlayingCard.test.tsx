// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { NowPlayingCard } from './NowPlayingCard';

// Takes the stubbed globals off again, so neither the fake fetch nor the act flag reaches another
// test.
afterEach(() => vi.unstubAllGlobals());

test('the volume counts also where the page is left right after it', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const sent: unknown[] = [];
  // Plays the host: notes the path and parsed body of a request and answers ok.
  vi.stubGlobal('fetch', async (path: string, { body }: RequestInit) => {
    sent.push([path, JSON.parse(String(body))]);
    return Response.json({ ok: true });
  });
  const place = document.body.appendChild(document.createElement('main'));
  const root = createRoot(place);
  await act(async () =>
    root.render(<NowPlayingCard music={initialLiveState.music} isSpotify={false} isOpen />),
  );
  const slider = place.querySelector('input')!;
  await act(async () => {
    // React puts its own value setter on the element. Going through the prototype's setter gets
    // past it, as otherwise React would see no change and skip the input event.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(slider, '35');
    slider.dispatchEvent(new Event('input', { bubbles: true }));
  });
  // The slider's delay is still running, so nothing has gone out; unmounting must then send 35,
  // and just once.
  expect(sent).toEqual([]);
  await act(async () => root.unmount());
  expect(sent).toEqual([['/api/music/volume', { volume: 35 }]]);
  place.remove();
});
