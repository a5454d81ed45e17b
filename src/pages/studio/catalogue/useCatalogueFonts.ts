import { useEffect } from 'react';
import { fontCatalog, loadFont } from '@/overlay/fonts';

/**
 * Has the fonts of the catalogue's widgets come before it is opened, when the browser has nothing better to do. Each
 * that comes has it lay out the whole page anew, which would hold up the scrolling.
 */
export function useCatalogueFonts(): void {
  useEffect(() => {
    if (typeof requestIdleCallback !== 'function') return;
    const idle = requestIdleCallback(() => {
      for (const { id } of fontCatalog) void loadFont(id);
    });
    return () => cancelIdleCallback(idle);
  }, []);
}
