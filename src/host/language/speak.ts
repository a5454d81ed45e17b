import { setDictionary, type TranslationCatalogue } from '@/core/model/text/translate';
import type { Section, Store } from '../contract';

const dictionaries = import.meta.glob<{ default: TranslationCatalogue }>('../../../locales/*.json');

/** The code that the dashboard chose last. */
export const chosenLanguage = (store: Store): Section<string> =>
  store.section('language', { version: 1, initial: () => 'he' });

/** Puts the host's own texts into a language. One without a dictionary stays Hebrew, as in the pages. */
export async function speak(code: string): Promise<void> {
  const load = dictionaries[`../../../locales/${code}.json`];
  setDictionary(code, load ? (await load()).default : {});
}
