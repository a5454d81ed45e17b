import { cutText, withoutDirectionMarks } from './textDirection';
import { translate } from './translate';

/** What a copy is called. It is stored as it stands, so it brings none of the marks that texts on the page have. */
export const copiedName = (name: string, longest: number): string =>
  cutText(withoutDirectionMarks(translate('{0} (עותק)', name)), longest);
