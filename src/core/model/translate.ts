/**
 * The translator. Every text is written in Hebrew where it is used; that source text is also its key in the
 * dictionary of the language in force. Pages and host share this module, so it knows neither of them:
 * whoever starts up loads a dictionary and puts it in force here.
 */

export interface Language {
  /** Two letters, as in the dictionary's file name and in the document's `lang`. */
  code: string;
  /** The language's name in the language itself. */
  name: string;
  /** Two-letter code of the flag that the language picker draws. */
  flag: string;
  dir: 'rtl' | 'ltr';
}

export type Dictionary = Readonly<Record<string, string>>;

const hebrew: Language = { code: 'he', name: 'עברית', flag: 'il', dir: 'rtl' }; // texts: data

/** The languages on offer, in the order of the language picker. */
export const languages: readonly Language[] = [
  hebrew,
  { code: 'en', name: 'English', flag: 'us', dir: 'ltr' },
  { code: 'zh', name: '中文', flag: 'cn', dir: 'ltr' },
  { code: 'hi', name: 'हिन्दी', flag: 'in', dir: 'ltr' },
  { code: 'es', name: 'Español', flag: 'es', dir: 'ltr' },
  { code: 'ar', name: 'العربية', flag: 'sa', dir: 'rtl' },
  { code: 'fr', name: 'Français', flag: 'fr', dir: 'ltr' },
  { code: 'bn', name: 'বাংলা', flag: 'bd', dir: 'ltr' },
  { code: 'pt', name: 'Português', flag: 'br', dir: 'ltr' },
  { code: 'ru', name: 'Русский', flag: 'ru', dir: 'ltr' },
  { code: 'ur', name: 'اردو', flag: 'pk', dir: 'rtl' },
];

/** The language with this code; Hebrew for an unknown code or none. */
export function resolveLanguage(code?: string | null): Language {
  return languages.find(language => language.code === code) ?? hebrew;
}

let language = hebrew;
let dictionary: Dictionary = {};

export const currentLanguage = (): Language => language;

export function setLanguage(next: Language): void {
  language = next;
}

export function setDictionary(next: Dictionary): void {
  dictionary = next;
}

/** The text in the language in force with its placeholders still in it; the source itself where there is none. */
export function templateOf(source: string): string {
  return (Object.hasOwn(dictionary, source) && dictionary[source]) || source;
}

const placeholder = /\{(\d+)\}/g;

/** The literal texts of a template, with the number of an argument in the place of each placeholder. */
export function splitTemplate(template: string): (string | number)[] {
  // Splitting at a pattern with a group gives text and group by turns.
  return template
    .split(placeholder)
    .map((piece, position) => (position % 2 ? Number(piece) : piece))
    .filter(piece => piece !== '');
}

/**
 * The text in the language in force, with `{0}`, `{1}` … replaced by the arguments. All are filled in one go,
 * so that a viewer called "{1}" stays "{1}"; a placeholder without an argument stays as it is written.
 */
export function translate(source: string, ...args: unknown[]): string {
  const template = templateOf(source);
  if (!args.length) return template;
  return template.replace(placeholder, (typed, index) =>
    Number(index) < args.length ? String(args[Number(index)] ?? '') : typed,
  );
}
