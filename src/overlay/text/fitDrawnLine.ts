import { graphemesOf } from '@/core/model/text/textDirection';
import { beginning, fewestLetters, mostLetters } from './beginning';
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

interface Drawing {
  text: string;
  size: number;
  room: number;
  /** Measured in place of what stands there. */
  widest: string | undefined;
  beside: Element | null;
}

/**
 * Makes the letters of a drawn line so much smaller that it has room, and ends words early before they are too small to
 * read. Measured in the fonts that it has in the page, and without laying out the drawing. Begins in a turn of reading.
 */
export function* fitDrawnLine(
  line: SVGTextElement,
  { text, size, room, widest, beside }: Drawing,
  before: DrawnFit | null,
): Turns<DrawnFit> {
  // When the font of either comes late, both are measured anew.
  const fontFamily = [line, ...(beside ? [beside] : [])]
    .map(each => getComputedStyle(each).fontFamily)
    .join(' ');
  const node = text ? (line.firstChild as Text) : null;
  const end = line.textContent.slice(node?.data.length ?? 0);
  const of = [size, widestFigures(widest ?? text + end), fontFamily].join('|');
  const own = getComputedStyle(line);
  const letters = { fontFamily: own.fontFamily, fontWeight: own.fontWeight, fontStyle: own.fontStyle };
  const width =
    of === before?.of ? before.width : size * (widest ? lineWidth(widest, letters) : widthOf(line, text));
  taken.set(line, Math.min(width, room));
  yield;
  // By now the lines beside this one have said what they take.
  const left = room - (beside ? (taken.get(beside) ?? 0) + gap * size : 0);
  const mayEndEarly = !widest && !end && /\p{L}/u.test(text);
  const least = mayEndEarly ? leastShareOfWords : leastShare;
  const share = Math.min(1, Math.max(least, left / width));
  line.style.fontSize = share < 1 ? `${size * share}px` : '';
  if (!node) return { fontFamily, of, width };
  let shown = text;
  if (mayEndEarly && left < share * width) {
    const whole = lineWidth(text, letters);
    const all = graphemesOf(text);
    const most = mostLetters(all, some => (lineWidth(some, letters) / whole) * width * share <= left);
    shown = most >= fewestLetters ? beginning(all, most) : '';
  }
  if (node.data !== shown) node.data = shown;
  return { fontFamily, of, width };
}

/** For figures, which are never cut. */
const leastShare = 0.35;
const leastShareOfWords = 0.55;
/** Between two lines that share their room, as a share of the size of the letters. */
const gap = 0.8;

/** As a share of its size. Parts of the line may have letters of their own; `text` is what it begins with when whole. */
function widthOf(line: SVGTextElement, text: string): number {
  const texts = document.createTreeWalker(line, NodeFilter.SHOW_TEXT);
  const whole = Number.parseFloat(getComputedStyle(line).fontSize);
  let width = 0;
  while (texts.nextNode()) {
    const { parentElement } = texts.currentNode as Text;
    const data = texts.currentNode === line.firstChild ? text : texts.currentNode.nodeValue!;
    const styles = getComputedStyle(parentElement!);
    const [letters, gap] = [styles.fontSize, styles.letterSpacing].map(px => Number.parseFloat(px) || 0);
    width += (lineWidth(widestFigures(data), styles) * letters! + data.length * gap!) / whole;
  }
  return width;
}
