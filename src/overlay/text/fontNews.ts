import { useSyncExternalStore } from 'react';
import { notify } from '@/core/notify';

type Listener = (hasCome: (fontFamily: string) => boolean) => void;

const listeners = new Set<Listener>();
let heard: FontFaceSet | undefined;

/**
 * Calls back when a font comes late: whatever is written in it has other widths now. The one listener for all texts; it
 * stays, as a font may also come while there are none.
 */
export function watchFonts(listener: Listener): () => void {
  if (heard !== document.fonts) {
    heard = document.fonts;
    heard?.addEventListener('loadingdone', tell);
  }
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

let news = 0;

/** Draws anew when a font has come, for views that measure while they are drawn. */
export const useFontNews = (): number => useSyncExternalStore(watchFonts, () => news);

function tell({ fontfaces }: FontFaceSetLoadEvent): void {
  news++;
  const families = fontfaces.map(({ family }) => family.replace(/^["']|["']$/g, ''));
  notify(listeners, fontFamily => families.some(family => fontFamily.includes(family)));
}
