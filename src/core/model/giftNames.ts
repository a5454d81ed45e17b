import { hebrewGiftNames } from './gifts/hebrewNames';
import { currentLanguage } from './translate';

/** The same gift is spelled with straight, curly, broken or no apostrophes, and with stray blanks. */
const nameKey = (name: string): string =>
  name
    .toLowerCase()
    .replace(/[\u2018\u2019'`\ufffd]/g, '')
    .replace(/\s+/g, ' ')
    .trim();

const names = new Map(Object.entries(hebrewGiftNames).map(([name, row]) => [nameKey(name), row]));

const inHebrew = (name: string) => (currentLanguage().code === 'he' ? names.get(nameKey(name)) : undefined);

/** What the streamer reads: the gift's Hebrew name in Hebrew, else the name as the live room sends it. */
export const giftNameHe = (name: string): string => inHebrew(name)?.[0] ?? name;

/** The same with the Hebrew article, for the middle of a sentence. */
export const giftNameDefinite = (name: string): string => inHebrew(name)?.[1] ?? name;
