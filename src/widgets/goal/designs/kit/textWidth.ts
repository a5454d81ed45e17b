const narrow = /[\s.,:;'"!|/·()-]/;
const hebrew = /[\u0590-\u05ff]/;

/** Of a letter, as a share of its size. Most display fonts are alike; in one made of pixels a comma is as wide as an M. */
const widths = { usual: 0.62, wide: 0.8, pixel: 1 };
export type LetterWidth = keyof typeof widths;

/** About how wide a text will be: a drawing can't measure it before it is drawn. */
export function textWidth(text: string, size: number, letters: LetterWidth = 'usual'): number {
  if (letters === 'pixel') return text.length * size;
  let width = 0;
  for (const letter of text) width += narrow.test(letter) ? 0.5 : hebrew.test(letter) ? 0.8 : 1;
  return width * widths[letters] * size;
}

const smallest = 0.35;

/** The size at which a text of this width has room. */
export const fittingSize = (size: number, width: number, room: number): number =>
  size * Math.max(smallest, Math.min(1, room / width));
