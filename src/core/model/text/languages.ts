export interface Language {
  code: string;
  /** The language's own name for itself. */
  name: string;
  /** The two-letter code of the flag that the picker draws. */
  flag: string;
  dir: 'rtl' | 'ltr';
}

/** In display order. Hebrew comes first and has no dictionary: the texts in the code are written in it. */
export const languages: readonly [Language, ...Language[]] = [
  { code: 'he', name: 'עברית', flag: 'il', dir: 'rtl' }, // untranslated: each language names itself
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

/** The language of a code; Hebrew for an unknown or missing one. */
export function resolveLanguage(code: unknown): Language {
  return languages.find(language => language.code === code) ?? languages[0];
}
