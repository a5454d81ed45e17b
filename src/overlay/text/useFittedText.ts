import { type RefObject, useLayoutEffect, useRef } from 'react';
import './FilledText.css';
import { fitText, type Writing } from './fitText';
import { useFitting } from './useFitting';

/**
 * Keeps a text as large as its place allows, whatever the names, the font and the streamer's words are: nothing on a
 * stream may be cut off. Put the reference on the place, an element whose size doesn't depend on the text; styles in
 * it multiply the size of their letters by `--fit`. Text that `wraps` rather takes several lines than smaller letters.
 */
export function useFittedText<Place extends HTMLElement>({ wraps = false } = {}): RefObject<Place | null> {
  const place = useRef<Place>(null);
  const fit = useFitting(place, (element, before: Writing | null) => fitText(element, wraps, before));
  useLayoutEffect(fit);
  return place;
}
