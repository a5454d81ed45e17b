import { type RefObject, useEffect } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import type { HostMessage } from '@/core/model/live/live';
import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';

const restAfterMs = 45_000;

/** What sets something moving on the canvas. Viewers and likes are counted all the time, and need no more than that. */
const lively = new Set<HostMessage['t']>(['data', 'games', 'alert', 'vip', 'action', 'topGiftShow', 'demo']);

/**
 * The studio stays open beside the stream, which needs the computer for itself: when nobody has touched the page for a
 * while and nothing plays, what only decorates stands still.
 */
export function useCanvasRest(place: RefObject<HTMLElement | null>, client: LiveClient): void {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let resting = false;
    const mark = (next: boolean) => {
      resting = next;
      place.current?.querySelector('.stage')?.toggleAttribute('data-paused', next || isPageHidden());
    };
    const wake = () => {
      if (resting) mark(false);
      clearTimeout(timer);
      timer = setTimeout(() => mark(true), restAfterMs);
    };
    wake();

    const listening = new AbortController();
    for (const sign of ['pointermove', 'pointerdown', 'keydown', 'wheel'])
      window.addEventListener(sign, wake, { signal: listening.signal, capture: true, passive: true });
    const unwatch = [
      watchPageHidden(wake),
      client.onMessage(({ t }) => {
        if (lively.has(t)) wake();
      }),
    ];
    return () => {
      clearTimeout(timer);
      listening.abort();
      for (const end of unwatch) end();
    };
  }, [place, client]);
}
