import { type RefObject, useEffectEvent, useRef } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';
import { fitNoMore, fitSoon, type Turns } from './fitQueue';
import { watchFonts } from './fontNews';

/**
 * Fits what a place holds whenever the place gets another size, or its letters another font. Answers how to have it
 * fitted for another reason. `fit` is handed what it answered last, or null where it has to measure anew.
 */
export function useFitting<Place extends Element, Fit extends { fontFamily: string }>(
  place: RefObject<Place | null>,
  fit: (element: Place, before: Fit | null) => Turns<Fit | null>,
): () => void {
  const fitted = useRef<Fit>(null);
  const newestFit = useEffectEvent(fit);
  const again = useEffectEvent(() => {
    const element = place.current;
    if (!element) return;
    fitSoon(element, function* () {
      fitted.current = yield* newestFit(element, fitted.current);
    });
  });
  useAttached(
    place,
    element => {
      // Perhaps another one, which nothing has been written on.
      fitted.current = null;
      const ends = [
        // A line in a drawing has the room that it is told.
        element instanceof HTMLElement ? watchSize(element, again) : () => {},
        watchFonts(hasCome => {
          if (!hasCome(fitted.current?.fontFamily ?? '')) return;
          fitted.current = null;
          again();
        }),
      ];
      return () => {
        fitNoMore(element);
        for (const end of ends) end();
      };
    },
    [],
  );
  return again;
}
