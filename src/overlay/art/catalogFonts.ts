import { useEffect } from 'react';
import { catalogFont } from '@/overlay/fonts/fontCatalog';

const asked = new Set<string>();

/** Loads a font of the catalogue once for the page. What fails is tried again by the next widget that needs it. */
export function useFontLoad(id: string): void {
  useEffect(() => {
    const font = catalogFont(id);
    if (!font || asked.has(id)) return;
    asked.add(id);
    font.load().catch(() => asked.delete(id));
  }, [id]);
}

export function catalogFontStack(id: string): string {
  const family = catalogFont(id)?.family;
  return `${family && family !== 'Rubik' ? `"${family}", ` : ''}Rubik, system-ui, sans-serif, emoji`;
}
