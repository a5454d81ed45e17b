import { loadFont } from '@/overlay/fonts';

/** For an overlay's module to call as it loads, with ids of the font catalogue. */
export function loadPlayFonts(...ids: string[]): void {
  for (const id of ids) void loadFont(id);
}
