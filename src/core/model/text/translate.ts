import { arabicAfter, withArabicCounts } from './arabicCounts';
import { formAfter, withSingles } from './countedWords';
import { isolateLtr } from './isolateLtr';
import { type Language, resolveLanguage } from './languages';
import { ones } from './ones';
import { isolateSignedWords } from './textDirection';

/** From the Hebrew source text to the text of another language, both with the same `{0}`, `{1}` places. */
export type TranslationCatalogue = Readonly<Record<string, string>>;

/** What may be filled into a text; nothing at all fills in as an empty text. */
export type TextValue = string | number | boolean | null | undefined;

let language: Language = resolveLanguage('he');
let dictionary: TranslationCatalogue = {};
/** Changes with every dictionary, so that tables built with an older one are known to be stale. */
let edition = 0;

/** Puts a language in force. Who loads the dictionary file depends on where this runs: page or host. */
export function setDictionary(code: string, entries: TranslationCatalogue): void {
  language = resolveLanguage(code);
  dictionary = entries;
  edition++;
}

export function currentLanguage(): Language {
  return language;
}

/** Where one Hebrew word stands for several of other languages, it says behind this sign which is meant: `בטל¦cancel`. */
const meaning = /¦[a-z]+$/;

/** The text with its places unfilled: the translation, or the source where the dictionary lacks it. */
export function templateOf(source: string): string {
  const text = dictionary[source];
  // Captions typed by the streamer pass through here too, and one may read "constructor".
  return (typeof text === 'string' && text) || source.replace(meaning, '');
}

const place = /\{(\d+)\}/g;
/** What stands behind a figure is what it counts. */
const countedPlace = /(\d\u2069? )\{(\d+)\}/g;
/** What reads like a place waits as words do. */
const hasWords = /[\p{L}{}]/u;

/** A count of one finds its own words: `translate('{0} צופים', 1)` is "צופה אחד". */
export function translate(source: string, ...values: TextValue[]): string {
  const isOne = values[0] === 1 || values[0] === '1';
  const template = templateOf((isOne && ones.get(source)) || source);
  // A command by itself is none to be read: it is stored, and compared with what viewers write.
  if (values.length === 0) return /\s/.test(template) ? inLine(template) : template;
  // A place without a value stays as typed.
  const valueAt = (index: string) =>
    Number(index) < values.length ? String(values[Number(index)] ?? '') : `{${index}}`;
  const counts = template
    .replace(place, (typed, index) => (hasWords.test(valueAt(index)) ? typed : valueAt(index)))
    .replace(countedPlace, (typed, figure, index) =>
      /[{}]/.test(valueAt(index)) ? typed : figure + valueAt(index),
    );
  const text = language.code === 'ar' ? withArabicCounts(counts) : withSingles(language.code, counts);
  // People's own words come last, and in one pass: a folder may be called "Level 1 sounds", and a viewer "{1}".
  return inLine(text.replace(place, (_, index) => valueAt(index)));
}

/** A word that stands beside its figure, as in "500 coins", in the form that the figure asks for. */
export const wordAfter = (figure: string, word: string): string =>
  language.code === 'ar' ? arabicAfter(figure, word) : formAfter(language.code, figure, word);

const address = /[a-z]+:\/\/[^\s,]*/gi;

/** The text with whatever runs against its line kept in order: in Hebrew "ws://" would read "//:ws". */
const inLine = (text: string): string =>
  isolateSignedWords(
    language.dir === 'rtl' && text.includes('://') ? text.replace(address, isolateLtr) : text,
    language.dir,
  );

/** Splits a template into its literal texts and the indices of the values between them. */
export function splitTemplate(template: string): (string | number)[] {
  // Splitting by a pattern with one group puts the found indices at the odd positions.
  return template
    .split(place)
    .map((part, position) => (position % 2 ? Number(part) : part))
    .filter(part => part !== '');
}

/**
 * For tables that hold translated texts: built at the first reading, when the dictionary is there, and
 * again only after another dictionary came. Never read such a table while a module loads.
 */
export function translatedOnce<T>(build: () => T): () => T {
  let built: { edition: number; table: T } | null = null;
  return () => {
    if (built?.edition !== edition) built = { edition, table: build() };
    return built.table;
  };
}
