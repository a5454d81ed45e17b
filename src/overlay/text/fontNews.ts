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
    heard?.addEventListener('loadingdone', ({ fontfaces }) => tell(fontfaces));
  }
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

let news = 0;

/** Draws anew when a font has come, for views that measure while they are drawn. */
export const useFontNews = (): number => useSyncExternalStore(watchFonts, () => news);

const followed = new WeakSet<FontFace>();

/**
 * A browser writes in a font as soon as it is there, and tells of it only when no other one is on its way any more. So
 * whoever has measured asks for those that are.
 */
export function followFonts(): void {
  if (document.fonts?.status !== 'loading') return;
  for (const face of document.fonts) {
    // One that has come since the last time may have been measured half in the letters before it.
    if (!['loading', 'loaded'].includes(face.status) || followed.has(face)) continue;
    followed.add(face);
    face.loaded.then(
      () => tell([face]),
      () => {},
    );
  }
}

function tell(faces: readonly FontFace[]): void {
  news++;
  const families = faces.map(({ family }) => family.replace(/^["']|["']$/g, ''));
  notify(listeners, fontFamily => families.some(family => fontFamily.includes(family)));
}
