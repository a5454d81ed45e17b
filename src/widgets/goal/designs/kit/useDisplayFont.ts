import { catalogFontStack, useFontLoad } from '@/overlay/art';

/** The font of a design's numbers, loaded when it is first drawn. */
export function useDisplayFont(id = 'rubik'): string {
  useFontLoad(id);
  // Until it is there, letters of one width come nearest to those made of pixels.
  return id === 'pressstart' ? '"Press Start 2P", monospace' : catalogFontStack(id);
}
