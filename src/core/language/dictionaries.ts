import type { TranslationCatalogue } from '../model/text/translate';

// Found when the program is built and fetched as part of it, so that it makes no difference how deep the
// address of a page is. The host reads the same files in the same way.
const files = import.meta.glob<TranslationCatalogue>('../../../locales/*.json', { import: 'default' });

/** The dictionary of a language; an empty one for Hebrew, for a language not written yet, and after a failure. */
export async function loadDictionary(code: string): Promise<TranslationCatalogue> {
  try {
    return (await files[`../../../locales/${code}.json`]?.()) ?? {};
  } catch {
    return {};
  }
}
