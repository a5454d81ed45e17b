import { graphemesOf } from '@/core/model/text/textDirection';
import { beginning, fewestLetters, mostLetters } from './beginning';
import type { Turns } from './fitQueue';
import { lineWidth } from './lineWidth';

/** Somewhat smaller letters are hardly noticed; a missing end is. */
const usualLeastShare = 0.75;
/**
 * Down to here the letters shrink for what may not be missing. The line keeps room for it at one half (`TextLine.css`);
 * browsers round that room and small letters, and none is to be lost for it.
 */
const leastShareOfNeeded = 0.44;
/** Few sizes, as each new one makes the browser build its fonts anew, and Chromium 103 on Linux keeps them. */
const step = 0.0125;
/** Two Chinese signs are a word. */
const beginsWithWord = /^\p{Ideographic}{2}/u;

export interface LineFit {
  fontFamily: string;
  /** What the fit depended on. */
  of: string;
}

/** The beginning that a line keeps, whatever else stands beside it; all of it where it isn't much longer. */
export function neededLetters(text: string, needed: number): string {
  if (needed === 0) return '';
  const letters = graphemesOf(text);
  return letters.length <= needed + 1 ? text : `${letters.slice(0, needed).join('').trimEnd()}…`;
}

/**
 * Fits a line into its place: the letters shrink a little, and then the text loses its end. It is cut by letters, since
 * a browser would take the right end also of a text whose right end is its beginning. Begins in a turn of reading.
 */
export function* fitLine(
  place: HTMLElement,
  text: string,
  { needed, leastShare = usualLeastShare }: { needed: string; leastShare?: number },
  before: LineFit | null,
): Turns<LineFit | null> {
  const letters = place.lastElementChild as HTMLElement;
  const room = Number.parseFloat(getComputedStyle(letters).width);
  // Not laid out just now; its place tells when it is. And some viewers have no name.
  if (!room || !text) return before;
  const { fontFamily, fontWeight, fontStyle, fontSize, letterSpacing } = getComputedStyle(place);
  const of = [room, text, fontFamily, fontWeight, fontSize, letterSpacing].join('|');
  if (of === before?.of) return before;
  const node = letters.firstChild as Text;
  if (letters.style.fontSize || node.data !== text) {
    yield;
    letters.style.fontSize = '';
    node.data = text;
    yield;
  }
  // A whole number of pixels, which may be one more than the line takes.
  const whole = letters.scrollWidth - 1;
  const fit: LineFit = { fontFamily, of };
  if (whole <= room) return fit;

  const widthOf = (some: string) => lineWidth(some, { fontFamily, fontWeight, fontStyle });
  /** Measured beside the whole line, as it stands there: with its own figures, spaces and capitals. */
  const shareFor = (some: string) => (room * widthOf(text)) / (widthOf(some) * letters.scrollWidth);
  let share = room / letters.scrollWidth;
  let shown = text;
  const all = graphemesOf(text);
  /** Of the letters before the dots, where the text ends early. */
  let count = 0;
  if (share < leastShare && needed !== text) {
    share = Math.min(leastShare, Math.max(leastShareOfNeeded, shareFor(needed)));
    count = mostLetters(all, some => shareFor(some) >= share);
    const fewest = needed ? 1 : beginsWithWord.test(text) ? 2 : fewestLetters;
    shown = count >= fewest ? beginning(all, count) : '';
  }
  yield;
  node.data = shown;
  const kept = Math.max(fewestLetters, graphemesOf(needed).length);
  // Browsers round each letter, so that smaller ones take somewhat more or less than their share.
  for (let left = 4; left > 0; left--) {
    share = Math.floor(share / step + 0.001) * step;
    letters.style.fontSize = `${share.toFixed(4)}em`;
    yield;
    const excess = (letters.scrollWidth - 1) / room;
    if (excess <= 1) break;
    yield;
    // A long row of small letters may stay as wide as it was.
    const tooMany = Math.ceil(count - count / excess);
    if ((tooMany > 1 || left < 3) && count - tooMany >= kept) {
      count -= tooMany;
      node.data = beginning(all, count);
    } else share /= excess;
  }
  return fit;
}
