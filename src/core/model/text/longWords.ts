/** How a word goes on before and after a place where it may be parted. Safari 15 doesn't know `(?<=…)`. */
type Place = readonly [before: RegExp, after: RegExp];

const partedAt = (places: readonly Place[], sign: string) => (word: string) =>
  word
    .split('')
    .map((letter, at) => {
      const isPlace = places.some(
        ([before, after]) => before.test(word.slice(0, at)) && after.test(word.slice(at)),
      );
      return isPlace ? sign + letter : letter;
    })
    .join('');

const longName = /\S{13,}/gu;
/** Between the parts of such a word, and never right beside its ends: Dark|Wolf, night|owl in "night_owl". */
const seams: readonly Place[] = [
  [/\S{3}[_.-]$/u, /^[\p{L}\p{N}]\S{2}/u],
  [/\S{2}\p{Ll}$/u, /^\p{Lu}\S{2}/u],
  [/\S{2}\p{L}$/u, /^\p{N}{3}/u],
];

/** Lets a long name go on in the next line where its words meet, so that none of them is torn. */
export const withSeams = (name: string): string => name.replace(longName, partedAt(seams, '\u200b'));

const longWord = /[\p{Script=Latin}\p{Script=Cyrillic}\p{Script=Greek}]{8,}|\p{Script=Hebrew}{9,}/gu;
const vowel = '[aeiouyà-æè-ïò-öø-ýаеёиоуыэюяαεηιουωάέήίόύώ]';
/** Verant|wor|tungs|be|wusst, back|ground: before a consonant and its vowel. Hebrew writes no vowels. */
const syllables: readonly Place[] = [
  [/\p{L}{3}$/u, new RegExp(`^(?:[bcdfgkpt][rl]|(?!${vowel}|[hrl])\\p{L})${vowel}\\p{L}`, 'iu')],
  [/\p{L}{2}[^bcdfgkpt\P{L}]$/iu, new RegExp(`^[rl]${vowel}\\p{L}`, 'iu')],
  [/[א-ת]{4}$/, /^[א-ת]{4}/],
];

/** Older browsers, as in OBS 28 to 30, never end a line after a hyphen that stands right behind a Hebrew letter. */
const hyphenInHebrew = /([א-ת])\u00ad/g;

/**
 * Lets the streamer's own long words, which have no seam, go on in the next line after a hyphen, as soon as the place
 * allows it (`hyphens`). Letters that join, as Arabic ones do, are never parted.
 */
export const withHyphens = (text: string): string =>
  text.replace(longWord, partedAt(syllables, '\u00ad')).replace(hyphenInHebrew, '$1\u2060\u00ad');
