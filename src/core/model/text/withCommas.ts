import { currentLanguage } from './translate';

const commas: Readonly<Record<string, string>> = { ar: '، ', ur: '، ', zh: '、' };

/** Names or phrases one after another, with the comma of the page's language. */
export const withCommas = (parts: readonly (string | number)[]): string =>
  parts.join(commas[currentLanguage().code] ?? ', ');

const semicolons: Readonly<Record<string, string>> = { ar: '؛ ', ur: '؛ ', zh: '；' };

/** The same for whole statements, each of which may have commas of its own. */
export const withSemicolons = (parts: readonly string[]): string =>
  parts.join(semicolons[currentLanguage().code] ?? '; ');
