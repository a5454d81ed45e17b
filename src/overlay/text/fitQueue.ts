import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';
import { followFonts } from './fontNews';

/**
 * How a text is fitted: first it reads sizes, and each `yield` goes from reading to writing and back. All that wait take
 * these turns together, so the page is laid out once a turn, not once for every text.
 */
export type Turns<Answer> = Generator<undefined, Answer, undefined>;
type Fitting = Turns<void>;

const waiting = new Map<Element, () => Fitting>();
let asked: 'now' | 'soon' | null = null;
const fitted = new WeakSet<Element>();

/**
 * Fits the text before the next picture is painted; on a page that nobody can see, when it is shown again. A preview in
 * the dashboard is much to draw at once, so its new texts follow by themselves, perhaps after a first frame.
 */
export function fitSoon(place: Element, begin: () => Fitting): void {
  waiting.set(place, begin);
  const when = !fitted.has(place) && place.closest('[inert]') ? 'soon' : 'now';
  // A text that can't wait takes along those that could.
  if (asked === 'now' || asked === when) return;
  asked = when;
  if (when === 'soon') setTimeout(fitNow);
  else queueMicrotask(fitNow);
}

export const fitNoMore = (place: Element): void => void waiting.delete(place);

function fitNow(): void {
  if (!asked) return;
  if (isPageHidden()) {
    const unwatch = watchPageHidden(() => {
      unwatch();
      fitNow();
    });
    return;
  }
  asked = null;
  // Only now: a new place is asked for again as soon as it has its size.
  for (const place of waiting.keys()) fitted.add(place);
  while (waiting.size > 0) {
    const places = [...waiting].filter(([place]) => !isWithinOther(place));
    for (const [place] of places) waiting.delete(place);
    let fittings = places.map(([, begin]) => begin());
    while (fittings.length > 0) fittings = fittings.filter(fitting => !fitting.next().done);
  }
  followFonts();
}

/** A name within a sentence comes after it: its room changes with each size in which the sentence is tried. */
function isWithinOther(place: Element): boolean {
  for (let around = place.parentElement; around; around = around.parentElement)
    if (waiting.has(around)) return true;
  return false;
}
