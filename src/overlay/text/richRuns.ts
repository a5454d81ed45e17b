import { cutText, sentenceDirection, type TextDirection } from '@/core/model/text/textDirection';

/** A stretch of a text in one weight and colour. */
export interface RichRun {
  text: string;
  bold: boolean;
  /** "#" and six digits in lower case, or null for the colour around it. */
  color: string | null;
  /** Where live values were filled in, each from one place of the text to another. */
  values?: readonly (readonly [start: number, end: number])[];
}

/** Keeps a pasted page from slowing the overlay down. */
const longest = 500;
const tags = /\[(?:(b)|color=#([0-9a-f]{6}|[0-9a-f]{3})|\/(b|color))\]/gi;

/** Reads `[b]…[/b]` and `[color=#f80]…[/color]`. Whatever is no such tag, or closes nothing, is text. */
export function parseRichText(text: string): RichRun[] {
  const source = cutText(text, longest);
  const runs: RichRun[] = [];
  const open: { tag: 'b' | 'color'; color: string | null }[] = [];
  let written = 0;

  const write = (end: number) => {
    const piece = source.slice(written, end);
    if (!piece) return;
    const bold = open.some(({ tag }) => tag === 'b');
    const color = open.findLast(({ tag }) => tag === 'color')?.color ?? null;
    const last = runs.at(-1);
    if (last?.bold === bold && last.color === color) last.text += piece;
    else runs.push({ text: piece, bold, color });
  };

  for (const { 0: typed, 1: bold, 2: color, 3: closed, index } of source.matchAll(tags)) {
    const closing = closed ? open.findLastIndex(({ tag }) => tag === closed.toLowerCase()) : -1;
    if (closed && closing < 0) continue;
    write(index);
    written = index + typed.length;
    if (closed) open.splice(closing, 1);
    else if (bold) open.push({ tag: 'b', color: null });
    else if (color) open.push({ tag: 'color', color: sixDigits(color) });
  }
  write(source.length);
  return runs;
}

const sixDigits = (digits: string): string =>
  `#${digits.length === 3 ? digits.replace(/./g, '$&$&') : digits}`.toLowerCase();

export const runsText = (runs: readonly RichRun[]): string => runs.map(run => run.text).join('');

/** What the streamer wrote decides, not a viewer's name in it. */
export function lineDirection(runs: readonly RichRun[]): TextDirection {
  const written = runs.map(({ text, values = [] }) => {
    let read = 0;
    const pieces = values.map(([start, end]) => {
      const piece = text.slice(read, start);
      read = end;
      return piece;
    });
    return pieces.join('') + text.slice(read);
  });
  return sentenceDirection(written.join(''), runsText(runs));
}
