import { useCallback, useRef, useState } from 'react';
import { browserStore } from '../browser/storage';

/** What lies behind the overlay while it is edited; never part of the stream. */
export const canvasBackdrops = ['checker', 'dark', 'light', 'camera'] as const;
export type CanvasBackdrop = (typeof canvasBackdrops)[number];

export interface CanvasPrefs {
  /** Whatever is dragged snaps to the lines of the others. */
  snap: boolean;
  /** The zones that the TikTok app covers are marked. */
  safe: boolean;
  /** The TikTok app is drawn over the canvas. */
  mock: boolean;
  bg: CanvasBackdrop;
}

const storageKey = 'studio.canvas.v1';

function loadCanvasPrefs(): CanvasPrefs {
  const { snap, safe, mock, bg } = browserStore.readRecord(storageKey) ?? {};
  const switchOr = (stored: unknown, fallback: boolean) => (typeof stored === 'boolean' ? stored : fallback);
  return {
    snap: switchOr(snap, true),
    safe: switchOr(safe, true),
    mock: switchOr(mock, false),
    bg: canvasBackdrops.find(each => each === bg) ?? 'checker',
  };
}

/** How the streamer likes the canvas, in the studio and wherever else widgets are previewed. */
export function useCanvasPrefs(): [CanvasPrefs, (change: Partial<CanvasPrefs>) => void] {
  const [prefs, setPrefs] = useState(loadCanvasPrefs);
  const latest = useRef(prefs);
  const update = useCallback((change: Partial<CanvasPrefs>) => {
    latest.current = { ...latest.current, ...change };
    browserStore.writeJson(storageKey, latest.current);
    setPrefs(latest.current);
  }, []);
  return [prefs, update];
}
