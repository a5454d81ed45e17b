import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { largestShare } from '@/overlay/fitting/largestShare';

/** Below this share of its size a text is easier to read on several lines than on one. */
const leastOnOneLine = 0.72;
const leastShare = 0.35;

/**
 * Keeps a text as large as its place allows, whatever the names, the font and the streamer's words are: nothing on a
 * stream may be cut off. Put the reference on the place, an element whose size doesn't depend on the text; styles in
 * it multiply the size of their letters by `--fit`.
 */
export function useFittedText<Place extends HTMLElement>(): RefObject<Place | null> {
  const place = useRef<Place>(null);
  const fitted = useRef('');

  const fit = useEffectEvent((changed?: 'font') => {
    const element = place.current;
    // Not laid out just now; it will be told when it is.
    if (!element?.clientWidth) return;
    // Each fit lays out the text several times, and most drawings change nothing of it.
    if (!changed && writingIn(element) === fitted.current) return;
    fitText(element);
    fitted.current = writingIn(element);
  });

  useLayoutEffect(() => fit());
  useEffect(() => {
    const observer = new ResizeObserver(() => fit());
    if (place.current) observer.observe(place.current);
    // A font that comes late is wider or narrower than the one before.
    const onFont = () => fit('font');
    document.fonts?.addEventListener('loadingdone', onFont);
    return () => {
      observer.disconnect();
      document.fonts?.removeEventListener('loadingdone', onFont);
    };
  }, []);
  return place;
}

/** All that a fit depends on: the place, the words and their letters. */
function writingIn(place: HTMLElement): string {
  const letters = [place, ...place.querySelectorAll('*')].map(element => {
    const { fontSize, fontFamily } = getComputedStyle(element);
    return fontSize + fontFamily;
  });
  return [place.clientWidth, place.clientHeight, place.textContent, ...letters].join('|');
}

function fitText(place: HTMLElement): void {
  const { style } = place;
  // Of a centred text only the half that runs out at the end counts as too much, so how much it is can't be told.
  const fitsAt = (share: number) => {
    style.setProperty('--fit', share.toFixed(3));
    return place.scrollWidth <= place.clientWidth && place.scrollHeight <= place.clientHeight;
  };
  style.whiteSpace = 'nowrap';
  if (largestShare(leastOnOneLine, fitsAt)) return;
  style.whiteSpace = '';
  largestShare(leastShare, fitsAt);
}
