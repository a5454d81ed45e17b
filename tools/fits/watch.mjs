import { setTimeout as wait } from 'node:timers/promises';
import { misfits } from './misfits.mjs';

/**
 * Looks several times at a page of the gallery while things happen on it, and answers what doesn't fit: the widget's
 * kind, unless the page is an exhibit of its own, the place, and a line. `px` is the page's pixels in a frame unit, and
 * `pass` lets time go by on it. With `letters`, a map, it also looks for those that can't be read, and puts the size of
 * the figures into the map: by their place, the smallest of it.
 */
export async function watchFits(
  page,
  px,
  { looks = 5, firstMs = 3500, everyMs = 1900, pass = wait, letters } = {},
) {
  const faults = new Map();
  for (let look = 0; look < looks; look++) {
    await pass(look ? everyMs : firstMs);
    const { found, figures } = await page.evaluate(misfits, { px, letters: !!letters });
    for (const { kind, fault, place, text, much } of found) {
      const key = `${kind} ${fault} ${place}`;
      const known = faults.get(key) ?? { seenIn: new Set(), much: -1 };
      const worst = Math.abs(much) > known.much ? { text, much: Math.abs(much) } : known;
      // Several rows of a list may have it in one and the same look.
      faults.set(key, { kind, fault, place, ...worst, seenIn: known.seenIn.add(look) });
    }
    for (const figure of figures) {
      const key = `${look} ${figure.kind} ${figure.place} ${figure.where} ${figure.text.length}`;
      if (!(letters.get(key)?.size < figure.size)) letters.set(key, figure);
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

/** What the streamer's words must leave the figures beside them. */
const leastShareOfFigures = 0.75;

/** Figures that are much smaller than before, as `watchFits` has found them both times; the smallest of each place. */
export function shrunkFigures(before, now) {
  const shrunk = [...now]
    .map(([key, figure]) => ({ ...figure, share: figure.size / before.get(key)?.size }))
    .filter(({ share }) => share < leastShareOfFigures)
    .sort((one, other) => one.share - other.share);
  const worst = new Map(shrunk.reverse().map(figure => [`${figure.kind} ${figure.place}`, figure]));
  return Array.from(worst.values(), ({ kind, place, text, share }) => ({
    kind,
    place: `figure in "${place}"`,
    line: `figure in "${place}": ${text} (${Math.round(100 * share)} % of its size)`,
  }));
}
