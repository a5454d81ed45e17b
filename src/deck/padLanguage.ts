import { setPageLanguage } from '@/core/language/pageLanguage';
import { resolveLanguage } from '@/core/model/text/languages';
import { setDictionary, type TranslationCatalogue } from '@/core/model/text/translate';
import { store, stored } from './padStorage';

/** Of each dictionary only what the phone says: the whole program's would weigh more than all of the page. */
const files = import.meta.glob<TranslationCatalogue>('../../locales/*.json', {
  import: 'default',
  query: '?deck',
});

/** Puts the page into the language that the host has told. */
export async function setPadLanguage(code: string | undefined): Promise<void> {
  const language = resolveLanguage(code);
  const load = files[`../../locales/${language.code}.json`];
  setDictionary(language.code, (await load?.().catch(() => null)) ?? {});
  setPageLanguage(language);
  store('tavro.pad.language', language.code);
}

/** Whoever has a key that was replaced is told nothing by the host, not even its language. */
export async function setLastPadLanguage(): Promise<void> {
  const code = stored('tavro.pad.language');
  if (code) await setPadLanguage(code);
}
