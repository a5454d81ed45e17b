import { LruMap } from '@/core/LruMap';
import { largestShare } from '@/overlay/fitting/largestShare';

/** Below this share of its size a text is easier to read on several lines than on one. */
const leastOnOneLine = 0.72;
const leastShare = 0.35;
/** At this one the beginning of a name says more than all of it in letters that nobody can read. */
const shareOfCut = 0.5;

/** All that a fit depends on: the place and its letters, and the words. */
interface Writing {
  letters: string;
  text: string;
}

interface Fit {
  letters: string;
  styles: readonly string[];
  isCut: boolean;
}

/** All that a fit sets on the place, beside the mark of a text that is cut. */
const fitStyles = ['white-space', '--fit', '--fit-wrap'];

/** The same names and notices come again and again. */
const fits = new LruMap<string, Fit>(200);

let lastNews: Event | undefined;

/** A font has come: whatever is written in it has other widths now. Every place tells of it, and once is enough. */
export function forgetFits(news: Event): void {
  if (news !== lastNews) fits.clear();
  lastNews = news;
}

/** Makes the text as large as its place allows. */
export function fitText(place: HTMLElement, wraps: boolean): Writing {
  const { clientWidth, clientHeight, className, textContent } = place;
  const key = [wraps, clientWidth, clientHeight, className, widestFigures(textContent)].join('|');
  const known = fits.get(key);
  if (known) {
    for (const [index, style] of fitStyles.entries()) place.style.setProperty(style, known.styles[index]!);
    place.toggleAttribute('data-cut', known.isCut);
    const writing = writingIn(place);
    if (writing.letters === known.letters) return writing;
  }
  const showText = showWidestFigures(place);
  tryFits(place, wraps);
  const writing = writingIn(place);
  showText();
  // Perhaps in the letters of another font, which are soon replaced.
  if (document.fonts?.status === 'loading') return writing;
  fits.set(key, {
    letters: writing.letters,
    styles: fitStyles.map(style => place.style.getPropertyValue(style)),
    isCut: place.hasAttribute('data-cut'),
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

export function writingIn(place: HTMLElement): Writing {
  const letters = [place, ...place.querySelectorAll('*')].map(element => {
    const styles = getComputedStyle(element);
    return letterStyles.map(style => styles[style]).join(' ');
  });
  return {
    letters: [place.clientWidth, place.clientHeight, ...letters].join('|'),
    text: widestFigures(place.textContent),
  };
}

/** No figure is wider than the zero, in any font that widgets can have. */
const widestFigures = (text: string): string => text.replace(/\d/g, '0');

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

function inOtherDirection<Answer>(place: HTMLElement, ask: () => Answer): Answer {
  const { style } = place;
  const own = style.direction;
  style.direction = getComputedStyle(place).direction === 'rtl' ? 'ltr' : 'rtl';
  const answer = ask();
  style.direction = own;
  return answer;
}

function tryFits(place: HTMLElement, wraps: boolean): void {
  const { style } = place;
  const setShare = (share: number) => style.setProperty('--fit', share.toFixed(3));
  const excess = () => excessAtEnd(place);
  /**
   * Only what runs out at the end of a place counts as too much: of a centred text one half, and of an English sentence
   * on a Hebrew page nothing. So the place is asked in both directions.
   */
  const fitsFrom = (least: number) => {
    const share = largestShare(least, setShare, excess);
    if (share === null) return false;
    const other = inOtherDirection(place, () =>
      excess() <= 1 ? share : largestShare(least, setShare, excess),
    );
    if (other !== null) setShare(Math.min(share, other));
    return other !== null;
  };

  delete place.dataset.cut;
  if (!wraps) {
    style.whiteSpace = 'nowrap';
    if (fitsFrom(leastOnOneLine)) return;
    style.whiteSpace = '';
  }
  // A word that is longer than its line gets smaller: no name is torn.
  style.setProperty('--fit-wrap', 'normal');
  if (fitsFrom(leastShare)) return;
  place.dataset.cut = '';
  setShare(shareOfCut);
  if (excess() <= 1 && inOtherDirection(place, excess) <= 1) return;
  delete place.dataset.cut;
  style.removeProperty('--fit-wrap');
  fitsFrom(leastShare);
}
