import { setTimeout as wait } from 'node:timers/promises';
import { misfits } from './misfits.mjs';

/**
 * Looks several times at a page of the gallery while things happen on it, and answers what doesn't fit: the widget's
 * kind, unless the page is an exhibit of its own, the place, and a line. `px` is the page's pixels in a frame unit, and `pass` lets
 * time go by on it.
 */
export async function watchFits(page, px, { looks = 5, firstMs = 3500, everyMs = 1900, pass = wait } = {}) {
  const faults = new Map();
  for (let look = 0; look < looks; look++) {
    await pass(look ? everyMs : firstMs);
    for (const { kind, fault, place, text, much } of await page.evaluate(misfits, px)) {
      const key = `${kind} ${fault} ${place}`;
      const known = faults.get(key) ?? { seenIn: new Set(), much: -1 };
      const worst = Math.abs(much) > known.much ? { text, much: Math.abs(much) } : known;
      // Several rows of a list may have it in one and the same look.
      faults.set(key, { kind, fault, place, ...worst, seenIn: known.seenIn.add(look) });
    }
  }
  return (
    [...faults.values()]
      // What is seen once may be on its way out, or have got its font just then.
      .filter(({ seenIn }) => seenIn.size > 1)
      .map(({ kind, fault, place, text, much }) => ({
        kind,
        place: `${fault} in "${place}"`,
        line: `${fault} in "${place}": ${text} (${much})`,
      }))
  );
}
