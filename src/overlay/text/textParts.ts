import { withHyphens, withSeams } from '@/core/model/text/longWords';
import {
  sentenceDirection as directionOf,
  signedWords,
  type TextDirection,
} from '@/core/model/text/textDirection';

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

const signOfNumber = /(^|\s)([×+])$/;
const signOfName = /(^|\s)([!@#])$/;

/** Gives a value the sign before it. Apart, a line from right to left would show "5×" for "×5" and "noa@" for "@noa". */
export function joinSigns(parts: TextPart[]): TextPart[] {
  const joined: TextPart[] = [];
  for (const part of parts) {
    const before = joined.at(-1);
    const typed = part.token && !before?.token ? (before?.text ?? '') : '';
    const sign = (/^\d/.test(part.text) && signOfNumber.exec(typed)?.[2]) || signOfName.exec(typed)?.[2];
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

/** Cuts the commands and handles out of what the streamer wrote, so that each can stand apart like a value. */
export const signedWordsApart = (parts: TextPart[]): TextPart[] =>
  parts.flatMap(part => {
    const words = part.token ? [] : signedWords(part.text);
    if (words.length === 0) return part;
    let read = 0;
    const pieces = words.flatMap(([start, end]): TextPart[] => {
      const before = part.text.slice(read, start);
      read = end;
      return [{ text: before }, { text: part.text.slice(start, end), token: 'command' }];
    });
    return [...pieces, { text: part.text.slice(read) }].filter(({ text }) => text);
  });

const punctuation = /^[,.;:!?…)\]}»”’،؛؟]+/;
/** A Hebrew one, as in "ב-{name}". */
const prefixAtEnd = /[א-ת]+[-־]$/;

interface JoinedPart extends TextPart {
  before?: string;
  after?: string;
}

/**
 * Gives each value the prefix before it and the punctuation after it, so that no line ends with "ב-", and none begins
 * with the comma that follows a name.
 */
export const withJoined = (parts: TextPart[]): JoinedPart[] =>
  parts.flatMap((part, at): JoinedPart | [] => {
    const [last, next] = [parts[at - 1], parts[at + 1]];
    if (part.token)
      return {
        ...part,
        before: last && !last.token ? prefixAtEnd.exec(last.text)?.[0] : '',
        after: next && !next.token ? punctuation.exec(next.text)?.[0] : '',
      };
    let { text } = part;
    if (last?.token) text = text.replace(punctuation, '');
    if (next?.token) text = text.replace(prefixAtEnd, '');
    return text ? { text } : [];
  });

/** Names decide only where the streamer wrote no words. */
export function sentenceDirection(parts: TextPart[], fallback: TextDirection): TextDirection {
  const textOf = (filled: boolean) =>
    parts
      .filter(({ token }) => Boolean(token) === filled)
      .map(({ text }) => text)
      .join(' ');
  return directionOf(textOf(false), textOf(true), fallback);
}

const prefix = /([א-ת][-־])(?![\s\u2060֐-׿])/g;

/** Keeps a Hebrew prefix with what it belongs to: a line may end after its hyphen, and "ב-" alone says nothing. */
export const withPrefixes = (text: string): string => text.replace(prefix, '$1\u2060');

/** The streamer's own words, as they may go on in the next line. */
export const streamersWords = (text: string): string => withHyphens(withSeams(withPrefixes(text)));

/** Whether a word may be longer than a line. */
export const hasLongWord = (text: string): boolean => /\S{16}/.test(text);

/**
 * The same for lines that nobody measures: at their ends browsers part every word that may have a hyphen, also one that the
 * next line has room for.
 */
export const wordsInLines = (text: string): string =>
  withPrefixes(text).replace(/\S{16,}/g, word => withHyphens(withSeams(word)));
