/*
 * Fits texts to a width by a measuring function that the caller passes in, shortening one line
 * with an ellipsis or breaking a text at its blanks.
 */
import { graphemesOf } from '@/core/model/text/textDirection';

export type MeasureText = (text: string) => number;

/** Cuts a text that is too wide; a first character remains in any case. */
export function fitText(text: string, width: number, measure: MeasureText): string {
  if (measure(text) <= width) return text;
  const characters = graphemesOf(text);
  let fits = 1;
  let tooMany = characters.length;
  // Halves the gap between a count that fits and one that does not. For 'abcdef' at 50 with 10 a
  // character it tries 3, 4 and 5, and keeps 4.
  while (tooMany - fits > 1) {
    const half = Math.floor((fits + tooMany) / 2);
    if (measure(`${characters.slice(0, half).join('')}…`) <= width) fits = half;
    else tooMany = half;
  }
  return `${characters.slice(0, fits).join('')}…`;
}

const mostLines = 3;

export function wrapLines(text: string, width: number, measure: MeasureText): string[] {
  const lines: string[] = [];
  for (const word of text.split(/\s+/).filter(Boolean)) {
    const last = lines.at(-1);
    const longer = last === undefined ? word : `${last} ${word}`;
    // A word wider than the line is not split but gets its own line.
    if (last !== undefined && measure(longer) <= width) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  // Words beyond the third line are dropped without an ellipsis.
  return lines.slice(0, mostLines);
}
