import { setDictionary, type TranslationCatalogue } from '@/core/model/text/translate';
import type { Section, Store } from '../contract';

const dictionaries = import.meta.glob<{ default: TranslationCatalogue }>('../../../locales/*.json');

/** The code that the dashboard chose last. */
export const chosenLanguage = (store: Store): Section<string> =>
  store.section('language', { version: 1, initial: () => 'he' });

let spoken: { code: string; dictionary: TranslationCatalogue } = { code: 'he', dictionary: {} };

/** Puts the host's own texts into a language. One without a dictionary stays Hebrew, as in the pages. */
export async function speak(code: string): Promise<void> {
  const load = dictionaries[`../../../locales/${code}.json`];
  spoken = { code, dictionary: load ? (await load()).default : {} };
  setDictionary(spoken.code, spoken.dictionary);
}

/** What the program writes as it is kept, whichever language is spoken. */
export function inHebrew<T>(write: () => T): T {
  if (spoken.code === 'he') return write();
  setDictionary('he', {});
  try {
    return write();
  } finally {
    setDictionary(spoken.code, spoken.dictionary);
  }
}
