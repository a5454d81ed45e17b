/** A text that ends early: its first letters, as people see them, and three dots. */
export const beginning = (letters: readonly string[], count: number): string =>
  `${letters.slice(0, count).join('').trimEnd()}…`;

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
