import { firstStrongDirection, graphemesOf, type TextDirection } from '../model/text/textDirection';
import { currentLanguage } from '../model/text/translate';

/**
 * Which way a text field runs: as what is written in it, and while that says nothing, as its placeholder. A place for
 * a name, such as `{name}`, doesn't turn a sentence round.
 */
export function writingDirection(text: string, placeholder = ''): TextDirection {
  const page = currentLanguage().dir;
  const [written, example] = [text, placeholder].map(each => each.replace(/\{[^{}]*\}/g, '')) as [
    string,
    string,
  ];
  // An example that begins with a foreign word is still a sentence of the page's language.
  const ofPage = graphemesOf(example).some(
    letter => /\p{L}/u.test(letter) && firstStrongDirection(letter) === page,
  );
  return firstStrongDirection(written, ofPage ? page : firstStrongDirection(example, page));
}
