/** Pieces of the sentences about steps and rules. */
import { withEndingInPlace } from '../../media/mediaNames';
import { sentenceDirection, shortenText } from '../../text/textDirection';

/** A name or a command inside a sentence: it keeps its own direction and is never torn apart at the end of a line. */
export const isolateNoWrap = (text: string): string => `\u2068${text.replaceAll(' ', '\u00a0')}\u2069`;

/** The words of a text say which way it runs, not the Hebrew place that it may begin with. */
export const templateDirection = (text: string) => sentenceDirection(text.replace(/\{[^{}]*\}/g, ' '), text);

/** What was written, as a sentence quotes it. */
export function quotable(text: string): string {
  const quoted = isolateNoWrap(shortenText(text));
  return (templateDirection(text) === 'rtl' ? '\u2067' : '\u2066') + quoted.slice(1);
}

/** Blanks and punctuation say nothing, neither read nor spoken. */
export const isWritten = (text: string): boolean => /[\p{L}\p{N}\p{Extended_Pictographic}]/u.test(text);

export function webhookHostLabel(address: string): string {
  const server =
    /^\s*[a-z][a-z\d+.-]*:\/\/(?:[^\s/\\?#@]*@)?(\[[\da-f:.]+\]|[^\s/\\?#@:[\]]+)(:\d+)?(?=[/\\?#]|\s*$)/i;
  const [, host, port = ''] = server.exec(address) ?? [];
  return host ? host.toLowerCase() + port : shortenText(address, 24);
}

export function fileLabelOf(address: string): string {
  const segment = address.split('?', 1)[0]!.split('/').at(-1)!;
  try {
    return decodeURIComponent(segment).replace(/\.[a-z\d]+$/i, '');
  } catch {
    return segment;
  }
}

/** What the media library calls the file at an address; nothing when it knows no such file. */
export type NameOf = (url: string) => string | null | undefined;

export const fileName = (url: string, nameOf: NameOf): string =>
  withEndingInPlace(nameOf(url) || fileLabelOf(url));
