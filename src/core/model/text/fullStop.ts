import { currentLanguage } from './translate';

const stops = new Map([
  ['bn', '।'],
  ['hi', '।'],
  ['ur', '۔'],
  ['zh', '。'],
]);

/** The end of a sentence whose last words are a link, and so texts of their own. */
export const fullStop = (): string => stops.get(currentLanguage().code) ?? '.';
