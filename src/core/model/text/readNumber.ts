import { plainSigns } from '../chat/typedText';
import { withoutDirectionMarks } from './textDirection';
import { currentLanguage } from './translate';

/** Languages whose people write a thousand as "1.000", and a half as "0,5". */
const withDots = new Set(['es', 'pt']);

/**
 * The number that somebody has typed, in the way of any language, or null: an empty text is no 0 here. A comma is read
 * as in "7,5", and as in "1,000" where it stands between thousands.
 */
export function readNumber(text: string): number | null {
  const typed = plainSigns(withoutDirectionMarks(text))
    .replace(/[\s'’٬]/g, '')
    .replace('٫', '.')
    .replace(/^[−–]/, '-');
  const [, whole = typed, mark = '.', rest = ''] = /^(.*)([.,])(\d*)$/.exec(typed) ?? [];
  const mayGroup = mark === ',' || withDots.has(currentLanguage().code);
  const groups = whole.includes(mark) || (mayGroup && rest.length > 2 && /^-?[1-9]\d*$/.test(whole));
  const number = Number(`${whole.replace(/[.,]/g, '')}${groups ? '' : '.'}${rest}`);
  return Number.isFinite(number) ? number : null;
}
