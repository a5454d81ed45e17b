import { LruMap } from '@/core/LruMap';
import { watchFonts } from './fontNews';

/** The styles that decide how wide letters are; those of an element will do. */
export interface Letters {
  fontFamily: string;
  fontWeight?: string | number;
  fontStyle?: string;
}

const widths = new LruMap<string, number>(1000);
let pen: CanvasRenderingContext2D | null | undefined;

/** Of the letters that are measured, in pixels: large enough that none is rounded to the pixels of a screen. */
const measured = 100;

/** Of a letter, where no canvas can measure it. */
const guessed = 0.6;

/** How wide a line is, as a share of the size of its letters. Without a layout, so it may be asked while drawing. */
export function lineWidth(text: string, { fontFamily, fontWeight = 400, fontStyle = '' }: Letters): number {
  if (pen === undefined) {
    pen = 'document' in globalThis ? document.createElement('canvas').getContext('2d') : null;
    if (pen) watchFonts(() => widths.clear());
  }
  if (!pen) return guessed * Array.from(text).length;
  const font = `${fontStyle} ${fontWeight} ${measured}px ${fontFamily}`;
  const key = `${font}|${text}`;
  const known = widths.get(key);
  if (known !== undefined) return known;
  pen.font = font;
  return widths.set(key, pen.measureText(text).width / measured);
}
