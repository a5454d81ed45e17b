import { catalogFontStack, useFontLoad } from '@/overlay/art';

/** The font of a design's numbers, loaded when it is first drawn. */
export function useDisplayFont(id = 'rubik'): string {
  useFontLoad(id);
  return catalogFontStack(id);
}
