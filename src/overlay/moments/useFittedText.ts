import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { largestShare } from '@/overlay/fitting/largestShare';
import './FilledText.css';

/** Below this share of its size a text is easier to read on several lines than on one. */
const leastOnOneLine = 0.72;
const leastShare = 0.35;
/** At this one the beginning of a name says more than all of it in letters that nobody can read. */
const shareOfCut = 0.5;

/**
 * Keeps a text as large as its place allows, whatever the names, the font and the streamer's words are: nothing on a
 * stream may be cut off. Put the reference on the place, an element whose size doesn't depend on the text; styles in
 * it multiply the size of their letters by `--fit`. Text that `wraps` rather takes several lines than smaller letters.
 */
export function useFittedText<Place extends HTMLElement>({ wraps = false } = {}): RefObject<Place | null> {
  const place = useRef<Place>(null);
  const fitted = useRef({ letters: '', text: '' });

  const fit = useEffectEvent((changed?: 'font') => {
    const element = place.current;
    // Not laid out just now; it will be told when it is.
    if (!element?.clientWidth) return;
    const { letters, text } = fitted.current;
    fitted.current = writingIn(element);
    const isSame = !changed && fitted.current.letters === letters;
    // Each fit lays out the text several times, and most drawings change no more of it than a figure that counts.
    if (isSame && fitted.current.text === text) return;
    const showText = showWidestFigures(element);
    fitText(element, wraps);
    fitted.current = writingIn(element);
    showText();
  });

  useLayoutEffect(() => fit());
  useEffect(() => {
    const observer = new ResizeObserver(() => fit());
    if (place.current) observer.observe(place.current);
    // A font that comes late is wider or narrower than the one before. All texts at once would hold up the page.
    const onFont = ({ fontfaces }: FontFaceSetLoadEvent) => {
      const { letters } = fitted.current;
      if (fontfaces.some(({ family }) => letters.includes(family.replace(/^"|"$/g, '')))) fit('font');
    };
    document.fonts?.addEventListener('loadingdone', onFont);
    return () => {
      observer.disconnect();
      document.fonts?.removeEventListener('loadingdone', onFont);
    };
  }, []);
  return place;
}

/** All that a fit depends on: the place and its letters, and the words. */
function writingIn(place: HTMLElement): { letters: string; text: string } {
  const letters = [place, ...place.querySelectorAll('*')].map(element => {
    const { fontSize, fontFamily } = getComputedStyle(element);
    return fontSize + fontFamily;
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

/**
 * Only what runs out at the end of a place counts as too much: of a centred text one half, and of an English sentence on
 * a Hebrew page nothing. So the place is asked in both directions.
 */
function isInPlace(place: HTMLElement): boolean {
  const { style } = place;
  const fits = () => place.scrollWidth <= place.clientWidth && place.scrollHeight <= place.clientHeight;
  if (!fits()) return false;
  const own = style.direction;
  style.direction = getComputedStyle(place).direction === 'rtl' ? 'ltr' : 'rtl';
  const fitsToo = fits();
  style.direction = own;
  return fitsToo;
}

function fitText(place: HTMLElement, wraps: boolean): void {
  const { style } = place;
  const fitsAt = (share: number) => {
    style.setProperty('--fit', share.toFixed(3));
    return isInPlace(place);
  };
  delete place.dataset.cut;
  if (!wraps) {
    style.whiteSpace = 'nowrap';
    if (largestShare(leastOnOneLine, fitsAt)) return;
    style.whiteSpace = '';
  }
  // A word that is longer than its line gets smaller: no name is torn.
  style.setProperty('--fit-wrap', 'normal');
  if (largestShare(leastShare, fitsAt)) return;
  place.dataset.cut = '';
  if (fitsAt(shareOfCut)) return;
  delete place.dataset.cut;
  style.removeProperty('--fit-wrap');
  largestShare(leastShare, fitsAt);
}
