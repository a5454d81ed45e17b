import { firstStrongDirection, type TextDirection } from '@/core/model/text/textDirection';

/** A piece of a sentence; a value that was filled in says for which token. */
export interface TextPart {
  text: string;
  token?: string;
}

/**
 * Cuts a streamer's sentence at the tokens `{name}` of the given values and fills them in. Whatever else stands in
 * braces stays as typed, and so does a value that looks like a token: a viewer may be called "{gift}".
 */
export function fillTokens(template: string, values: Readonly<Record<string, string>>): TextPart[] {
  const tokens = new RegExp(`\\{(${Object.keys(values).join('|')})\\}`);
  // Splitting by a pattern with one group puts the found tokens at the odd positions.
  return template
    .split(tokens)
    .map((piece, position) => (position % 2 ? { text: values[piece] ?? '', token: piece } : { text: piece }))
    .filter(({ text, token }) => token || text);
}

const signAtEnd = /(^|\s)([×+])$/;

/** Gives a number the sign before it. Apart, a line from right to left would show "5×" for "×5". */
export function joinSigns(parts: TextPart[]): TextPart[] {
  const joined: TextPart[] = [];
  for (const part of parts) {
    const before = joined.at(-1);
    const sign =
      part.token && /^\d/.test(part.text) && !before?.token && signAtEnd.exec(before?.text ?? '')?.[2];
    if (!before || !sign) {
      joined.push(part);
      continue;
    }
    joined.pop();
    if (before.text.length > 1) joined.push({ text: before.text.slice(0, -1) });
    joined.push({ ...part, text: sign + part.text });
  }
  return joined;
}

/**
 * The way a sentence runs: that of the words the streamer wrote. Names decide only where there are no others, or
 * a Hebrew sentence would turn round for every viewer with a Latin name.
 */
export function sentenceDirection(parts: TextPart[], fallback: TextDirection): TextDirection {
  const textOf = (filled: boolean) =>
    parts
      .filter(({ token }) => Boolean(token) === filled)
      .map(({ text }) => text)
      .join(' ');
  return firstStrongDirection(textOf(false), firstStrongDirection(textOf(true), fallback));
}
