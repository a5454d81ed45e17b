import { normalForm } from '@/core/model/chat/typedText';

/** Points and quotes that some write and others leave out: חי"ם and חים are the same word. */
const unsaid = /\ufe0f|[\u0591-\u05c7\u05f3\u05f4'"’`]/g;
const word = /[\p{L}\p{M}\p{N}]+|\p{Extended_Pictographic}/gu;

const wordsOf = (text: string): string[] => normalForm(text).replace(unsaid, '').match(word) ?? [];

/** A letter that is held down says no more than one or two of it. */
const squeezed = (text: string, letters: '$1' | '$1$1'): string => text.replace(/(.)\1{2,}/gu, letters);

/** Whether a chat message has this word or phrase in it: as words of their own, but also stretched, as in "wooow". */
export function wordFinder(message: string): (wanted: string) => boolean {
  const said = wordsOf(message).map(each => [squeezed(each, '$1'), squeezed(each, '$1$1')]);
  return wanted => {
    const words = wordsOf(wanted).map(each => squeezed(each, '$1$1'));
    // A smiley made of signs has no words in it.
    if (words.length === 0) return wanted.trim() !== '' && message.includes(wanted.trim());
    return said.some((_, start) => words.every((each, place) => said[start + place]?.includes(each)));
  };
}
