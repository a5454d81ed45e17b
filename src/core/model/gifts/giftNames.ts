import { currentLanguage } from '../text/translate';
import { hebrewGiftNames } from './hebrewNames';

/** The same gift is spelled with straight, curly, broken or no apostrophes, and with stray blanks. */
const nameKey = (name: string): string =>
  name
    .toLowerCase()
    .replace(/[\u2018\u2019'`\ufffd]/g, '')
    .replace(/\s+/g, ' ')
    .trim();

type Names = (typeof hebrewGiftNames)[string];
let namesByKey: Map<string, Names> | undefined;

function inHebrew(name: string): Names | undefined {
  if (currentLanguage().code !== 'he') return undefined;
  // Built when first asked for, so that pages which never ask needn't load the names at all.
  namesByKey ??= new Map(Object.entries(hebrewGiftNames).map(([each, row]) => [nameKey(each), row]));
  return namesByKey.get(nameKey(name));
}

/** What the streamer reads: the gift's Hebrew name in Hebrew, else the name as the live room sends it. */
export const giftNameHe = (name: string): string => inHebrew(name)?.[0] ?? name;

/** The same with the Hebrew article, for the middle of a sentence. */
export const giftNameDefinite = (name: string): string => inHebrew(name)?.[1] ?? name;
