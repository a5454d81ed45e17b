import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';
import { followFonts } from './fontNews';

/**
 * How a text is fitted: first it reads sizes, and each `yield` goes from reading to writing and back. All that wait take
 * these turns together, so the page is laid out once a turn, not once for every text.
 */
export type Turns<Answer> = Generator<undefined, Answer, undefined>;
type Fitting = Turns<void>;

const waiting = new Map<Element, () => Fitting>();
let asked = false;

/** Fits the text before the next picture is painted; on a page that nobody can see, when it is shown again. */
export function fitSoon(place: Element, begin: () => Fitting): void {
  waiting.set(place, begin);
  if (asked) return;
  asked = true;
  // A preview in the dashboard is much to draw at once, so its texts follow by themselves, perhaps after a first frame. On
  // the stream none may ever be painted as it was.
  if (place.closest('[inert]')) setTimeout(fitNow);
  else queueMicrotask(fitNow);
}

export const fitNoMore = (place: Element): void => void waiting.delete(place);

function fitNow(): void {
  if (isPageHidden()) {
    const unwatch = watchPageHidden(() => {
      unwatch();
      fitNow();
    });
    return;
  }
  asked = false;
  let fittings = Array.from(waiting.values(), begin => begin());
  waiting.clear();
  while (fittings.length > 0) fittings = fittings.filter(fitting => !fitting.next().done);
  followFonts();
}
