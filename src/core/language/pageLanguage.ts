import urduLetters from '@fontsource-variable/noto-sans-arabic/files/noto-sans-arabic-arabic-wght-normal.woff2?url';
import type { Language } from '../model/text/languages';

/** The document tells its language, and has the letters for it. */
export function setPageLanguage({ code, dir }: Language): void {
  document.documentElement.lang = code;
  document.documentElement.dir = dir;
  if (code === 'ur') completeRubik();
}

/**
 * Rubik has Arabic letters, but not all that Urdu adds to them, and one is missing in nearly every word: the whole script
 * then comes from another face under the same name. Of faces that hold the same letters the last one counts, so it stands
 * in the body, behind all the styles that are still to come.
 */
function completeRubik(): void {
  const style = document.createElement('style');
  style.textContent = `@font-face {
    font-family: "Rubik";
    font-style: normal;
    font-display: swap;
    font-weight: 300 900;
    src: url("${urduLetters}") format("woff2");
    unicode-range: U+0600-06FF, U+200C-200F, U+FB50-FDFF, U+FE70-FEFC;
  }`;
  document.body.append(style);
}
