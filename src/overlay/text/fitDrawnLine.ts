import type { Turns } from './fitQueue';
import { lineWidth } from './lineWidth';
import { widestFigures } from './widestFigures';

export interface DrawnFit {
  fontFamily: string;
  /** What the fit depended on. */
  of: string;
  /** How much of the line it takes, in the units of the drawing. */
  width: number;
}

/** What each line takes, for those that stand beside it. */
const taken = new WeakMap<Element, number>();

interface Room {
  size: number;
  room: number;
  /** Measured in place of what stands there. */
  widest: string | undefined;
  beside: Element | null;
}

/**
 * Makes the letters of a drawn line so much smaller that it has room. Measured in the fonts that it has in the page, and
 * without laying out the drawing. Begins in a turn of reading.
 */
export function* fitDrawnLine(
  line: SVGTextElement,
  { size, room, widest, beside }: Room,
  before: DrawnFit | null,
): Turns<DrawnFit> {
  // When the font of either comes late, both are measured anew.
  const fontFamily = [line, ...(beside ? [beside] : [])]
    .map(each => getComputedStyle(each).fontFamily)
    .join(' ');
  const of = [size, widestFigures(widest ?? line.textContent), fontFamily].join('|');
  const width =
    of === before?.of
      ? before.width
      : size * (widest ? lineWidth(widest, getComputedStyle(line)) : widthOf(line));
  taken.set(line, Math.min(width, room));
  yield;
  // By now the lines beside this one have said what they take.
  const left = room - (beside ? (taken.get(beside) ?? 0) + gap * size : 0);
  const share = Math.min(1, Math.max(leastShare, left / width));
  line.style.fontSize = share < 1 ? `${size * share}px` : '';
  return { fontFamily, of, width };
}

const leastShare = 0.35;
/** Between two lines that share their room, as a share of the size of the letters. */
const gap = 0.8;

/** As a share of its size. Parts of the line may have letters of their own. */
function widthOf(line: SVGTextElement): number {
  const texts = document.createTreeWalker(line, NodeFilter.SHOW_TEXT);
  const whole = Number.parseFloat(getComputedStyle(line).fontSize);
  let width = 0;
  while (texts.nextNode()) {
    const { data, parentElement } = texts.currentNode as Text;
    const styles = getComputedStyle(parentElement!);
    const [letters, gap] = [styles.fontSize, styles.letterSpacing].map(px => Number.parseFloat(px) || 0);
    width += (lineWidth(widestFigures(data), styles) * letters! + data.length * gap!) / whole;
  }
  return width;
}
