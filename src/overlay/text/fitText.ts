import { LruMap } from '@/core/LruMap';
import type { Turns } from './fitQueue';
import { watchFonts } from './fontNews';
import { largestShare } from './largestShare';
import { widestFigures } from './widestFigures';

/** Below this share of its size a text is easier to read on several lines than on one. */
const leastOnOneLine = 0.72;
const leastShare = 0.35;
/** Below this one a long word of the streamer's is easier to read in two parts. */
const leastWhole = 0.6;
/** By so much the letters have to get larger before a long word parts where its words meet. */
const worthSeam = 1.1;
/** And before it parts elsewhere, as long as it can be read whole. */
const worthHyphen = 1.3;
/** At this one the beginning of a name says more than all of it in letters that nobody can read. */
const shareOfCut = 0.5;
/** For a place that is much lower than its letters are meant to be. */
const leastShareOfCut = 0.15;

/** All that a fit depends on: the place and its letters, and the words. */
export interface Writing {
  fontFamily: string;
  letters: string;
  text: string;
}

interface Fit {
  letters: string;
  styles: readonly string[];
  marks: readonly boolean[];
}

/** All that a fit sets on the place. */
const fitStyles = ['white-space', '--fit', '--fit-wrap', '--fit-lines'];
/**
 * Texts on several lines, words in parts, names that end early, and a text that has too many words for any letters that
 * can be read.
 */
const fitMarks = ['data-lines', 'data-seams', 'data-hyphens', 'data-cut', 'data-overfull'];

/** The same names and notices come again and again. */
const fits = new LruMap<string, Fit>(200);
let isWatching = false;

/** Makes the text as large as its place allows, unless it is written as it was. Begins in a turn of reading. */
export function* fitText(place: HTMLElement, wraps: boolean, before: Writing | null): Turns<Writing | null> {
  if (!isWatching) watchFonts(() => fits.clear());
  isWatching = true;

  const { clientWidth, clientHeight, className, textContent } = place;
  // Not laid out just now; its place tells when it is.
  if (!clientWidth) return before;
  const found = writingIn(place);
  // Each fit lays out the text several times, and most drawings change no more of it than a figure that counts.
  if (found.letters === before?.letters && found.text === before.text) return before;

  const isRtl = getComputedStyle(place).direction === 'rtl';
  const key = [wraps, clientWidth, clientHeight, className, widestFigures(textContent)].join('|');
  const known = fits.get(key);
  yield;
  if (known) {
    for (const [index, style] of fitStyles.entries()) place.style.setProperty(style, known.styles[index]!);
    for (const [index, mark] of fitMarks.entries()) place.toggleAttribute(mark, known.marks[index]);
    yield;
    const writing = writingIn(place);
    if (writing.letters === known.letters) return writing;
    yield;
  }
  const showText = showWidestFigures(place);
  yield* tryFits(place, wraps, isRtl);
  yield;
  const writing = writingIn(place);
  yield;
  showText();
  // Perhaps in the letters of another font, which are soon replaced.
  if (document.fonts?.status === 'loading') return writing;
  fits.set(key, {
    letters: writing.letters,
    styles: fitStyles.map(style => place.style.getPropertyValue(style)),
    marks: fitMarks.map(mark => place.hasAttribute(mark)),
  });
  return writing;
}

/** Two looks of a widget may differ in no more than the room between the letters. */
const letterStyles = [
  'fontWeight',
  'fontSize',
  'fontFamily',
  'letterSpacing',
  'lineHeight',
  'padding',
] as const;

function writingIn(place: HTMLElement): Writing {
  const letters = [place, ...place.querySelectorAll('*')].map(element => {
    const styles = getComputedStyle(element);
    return letterStyles.map(style => styles[style]).join(' ');
  });
  return {
    fontFamily: letters.join(' '),
    letters: [place.clientWidth, place.clientHeight, ...letters].join('|'),
    text: widestFigures(place.textContent),
  };
}

/** So that whatever a counter shows next fits as well. Gives back what puts the text as it was. */
function showWidestFigures(place: HTMLElement): () => void {
  const texts = document.createTreeWalker(place, NodeFilter.SHOW_TEXT);
  const written: [Text, string][] = [];
  while (texts.nextNode()) {
    const node = texts.currentNode as Text;
    if (/[1-9]/.test(node.data)) written.push([node, node.data]);
  }
  for (const [node, text] of written) node.data = widestFigures(text);
  return () => {
    for (const [node, text] of written) node.data = text;
  };
}

/** How many times too large the text is; 1 when it fits. */
function excessAtEnd(place: HTMLElement): number {
  const { scrollWidth, clientWidth, scrollHeight, clientHeight } = place;
  const [along, down] = [scrollWidth - clientWidth, scrollHeight - clientHeight];
  if (along <= 0 && down <= 0) return 1;
  const { textAlign, whiteSpace } = getComputedStyle(place);
  const tooHigh = 1 + Math.max(0, down) / clientHeight;
  return Math.max(
    1 + (textAlign === 'center' ? 2 * along : along) / clientWidth,
    // Much smaller letters also take fewer lines.
    whiteSpace === 'nowrap' || tooHigh < 1.25 ? tooHigh : Math.sqrt(tooHigh),
  );
}

/** Begins and ends in a turn of writing. */
function* tryFits(place: HTMLElement, wraps: boolean, isRtl: boolean): Turns<void> {
  const { style } = place;
  const setShare = (share: number) => style.setProperty('--fit', share.toFixed(3));
  const excess = () => excessAtEnd(place);

  /**
   * Only what runs out at the end of a place counts as too much: of a centred text one half, and of an English sentence
   * on a Hebrew page nothing. So the place is asked in both directions.
   */
  function* fitsTurned(): Turns<boolean> {
    style.direction = isRtl ? 'ltr' : 'rtl';
    yield;
    const fits = excess() <= 1;
    yield;
    return fits;
  }

  /** The share that fits, or 0. */
  function* fitsFrom(least: number): Turns<number> {
    const own = style.direction;
    const share = yield* largestShare(least, setShare, excess);
    if (share === null) return 0;
    const turned = (yield* fitsTurned()) ? share : yield* largestShare(least, setShare, excess);
    style.direction = own;
    if (turned === null) return 0;
    setShare(Math.min(share, turned));
    return Math.min(share, turned);
  }

  function* fitsAt(share: number): Turns<boolean> {
    const own = style.direction;
    setShare(share);
    yield;
    const fits = excess() <= 1;
    yield;
    const fitsBothWays = fits && (yield* fitsTurned());
    style.direction = own;
    return fitsBothWays;
  }

  /** With words in parts, where that makes the letters so much larger; else all is left as it was. */
  function* partedFrom(whole: number, mark: string, worth: number): Turns<number> {
    place.setAttribute(mark, '');
    const parted = yield* fitsFrom(leastShare);
    if (parted > whole * worth) return parted;
    place.removeAttribute(mark);
    setShare(whole || leastShare);
    return whole;
  }

  for (const mark of fitMarks) place.removeAttribute(mark);
  if (!wraps) {
    style.whiteSpace = 'nowrap';
    if (yield* fitsFrom(leastOnOneLine)) return;
    style.whiteSpace = '';
  }
  place.dataset.lines = '';
  // A word that is longer than its line gets smaller: no name is torn.
  style.setProperty('--fit-wrap', 'normal');
  let share = yield* fitsFrom(leastShare);
  if (share < 1 && place.querySelector('.tx-word')) share = yield* partedFrom(share, 'data-seams', worthSeam);
  if (share < leastWhole && place.textContent.includes('\u00ad')) {
    yield;
    const isReadable = readableShare(place) <= 1;
    yield;
    share = yield* partedFrom(share, 'data-hyphens', isReadable ? worthHyphen : 1);
  }
  if (share) return;
  let least = leastShare;
  place.dataset.hyphens = '';
  // A name says enough with its beginning; of a sentence all of it is to be read, as long as anybody can.
  const isSentence = place.querySelector('.mo-sentence') && !place.querySelector('.mo-name, bdi');
  if (!isSentence) {
    place.dataset.cut = '';
    if ((yield* fitsAt(shareOfCut)) || (yield* fitsFrom(leastShareOfCut))) return;
    delete place.dataset.cut;
  } else {
    yield;
    least = Math.min(1, least * readableShare(place));
    yield;
    if (yield* fitsFrom(least)) return;
  }
  style.removeProperty('--fit-wrap');
  if (yield* fitsFrom(least)) return;
  place.dataset.overfull = '';
  yield* limitLines(place);
}

/** In frame units: smaller letters can't be read on a phone. */
const smallestLetters = 5.5;

/** The share of their size now at which the letters can just be read. Asked in a turn of reading. */
function readableShare(place: HTMLElement): number {
  const stage = place.closest('.stage');
  const unit = stage ? Number.parseFloat(getComputedStyle(stage).getPropertyValue('--u')) : Number.NaN;
  const letters = Number.parseFloat(getComputedStyle(place.firstElementChild ?? place).fontSize);
  return (smallestLetters * unit) / letters || 1;
}

/** So that the last line with room ends with the three dots. */
function* limitLines(place: HTMLElement): Turns<void> {
  yield;
  const { fontSize, lineHeight } = getComputedStyle(place.firstElementChild ?? place);
  const line = Number.parseFloat(lineHeight) || 1.2 * Number.parseFloat(fontSize);
  const lines = Math.max(1, Math.floor(place.clientHeight / line));
  yield;
  place.style.setProperty('--fit-lines', String(lines));
}
