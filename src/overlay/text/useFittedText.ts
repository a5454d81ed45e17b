import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import './FilledText.css';
import { fitText, forgetFits, writingIn } from './fitText';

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
    fitted.current = fitText(element, wraps);
  });

  useLayoutEffect(() => fit());
  useEffect(() => {
    const observer = new ResizeObserver(() => fit());
    if (place.current) observer.observe(place.current);
    // A font that comes late is wider or narrower than the one before. All texts at once would hold up the page.
    const onFont = (news: FontFaceSetLoadEvent) => {
      forgetFits(news);
      const { letters } = fitted.current;
      if (news.fontfaces.some(({ family }) => letters.includes(family.replace(/^"|"$/g, '')))) fit('font');
    };
    document.fonts?.addEventListener('loadingdone', onFont);
    return () => {
      observer.disconnect();
      document.fonts?.removeEventListener('loadingdone', onFont);
    };
  }, []);
  return place;
}
