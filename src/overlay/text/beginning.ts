import { graphemesOf } from '@/core/model/text/textDirection';

/** "ב" or "ל-" of a word that is gone. */
const lonePrefix = /\s[בהוכלמש][-־]?$/;

/** A text that ends early: its first letters, as people see them, and three dots. */
export const beginning = (letters: readonly string[], count: number): string =>
  `${letters.slice(0, count).join('').trimEnd().replace(lonePrefix, '').trimEnd()}…`;

/** One or two letters of a heading tell nothing, and look like a mistake beside their dots. */
export const fewestLetters = 3;

/** How many letters such a text may show; 0 when not even one fits. */
export function mostLetters(letters: readonly string[], fits: (text: string) => boolean): number {
  let [most, tooMany] = [0, letters.length];
  while (tooMany - most > 1) {
    const tried = Math.floor((most + tooMany) / 2);
    if (fits(beginning(letters, tried))) most = tried;
    else tooMany = tried;
  }
  return most;
}

/** The whole text, or as much of its beginning as fits, but never fewer letters than `fewest`. */
export function fittingText(text: string, fits: (text: string) => boolean, fewest = fewestLetters): string {
  const letters = graphemesOf(text);
  // Dots are as wide as the last letter.
  if (letters.length <= fewest + 1 || fits(text)) return text;
  return beginning(letters, Math.max(fewest, mostLetters(letters, fits)));
}
