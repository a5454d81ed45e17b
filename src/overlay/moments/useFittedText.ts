import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';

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
  const fittedTo = useRef('');
  useLayoutEffect(() => {
    if (!place.current) return;
    fittedTo.current = sizeOf(place.current);
    fitText(place.current);
  });
  useEffect(() => {
    const element = place.current;
    if (!element) return;
    const fit = () => fitText(element);
    const observer = new ResizeObserver(() => {
      // It begins by telling the size that was there already, and each fit lays out the text several times.
      if (sizeOf(element) === fittedTo.current) return;
      fittedTo.current = sizeOf(element);
      fitText(element);
    });
    observer.observe(element);
    // A font that comes late is wider or narrower than the one before.
    document.fonts?.addEventListener('loadingdone', fit);
    return () => {
      observer.disconnect();
      document.fonts?.removeEventListener('loadingdone', fit);
    };
  }, []);
  return place;
}

const sizeOf = ({ clientWidth, clientHeight }: HTMLElement): string => `${clientWidth} ${clientHeight}`;

function fitText(place: HTMLElement): void {
  const { style, clientWidth, clientHeight } = place;
  // Not laid out just now; it will be told when it is.
  if (clientWidth === 0) return;
  const set = (share: number) => style.setProperty('--fit', share.toFixed(3));

  style.whiteSpace = 'nowrap';
  set(1);
  const onOneLine = Math.min(1, clientWidth / place.scrollWidth);
  if (onOneLine >= leastOnOneLine) {
    set(onOneLine);
    return;
  }

  style.whiteSpace = '';
  let [fits, tooLarge] = [leastShare, 1];
  while (tooLarge - fits > 0.04) {
    const share = (fits + tooLarge) / 2;
    set(share);
    if (place.scrollHeight > clientHeight || place.scrollWidth > clientWidth) tooLarge = share;
    else fits = share;
  }
  set(fits);
}
