import { useEffect } from 'react';
import { fontCatalog, loadFont } from '@/overlay/fonts';

/**
 * Has the fonts of the catalogue's widgets come before it is opened, when the browser has nothing better to do. Each
 * that comes has it lay out the whole page anew, which would hold up the scrolling.
 */
export function useCatalogueFonts(): void {
  useEffect(() => {
    if (typeof requestIdleCallback !== 'function') return;
    const idle = requestIdleCallback(async () => {
      await Promise.all(fontCatalog.map(({ id }) => loadFont(id)));
      // With the letters that no text has: as long as a part of a family isn't there, the browser looks for a font in its
      // place whenever letters come in a new size.
      for (const face of document.fonts) void face.load().catch(() => {});
    });
    return () => cancelIdleCallback(idle);
  }, []);
}
