import { foldCase } from '../text/foldCase';
import { withoutDirectionMarks } from '../text/textDirection';

/** The zeros of Arabic, of Persian and Urdu, of Hindi and of Bengali; the other figures follow each of them. */
const zeros = [0x660, 0x6f0, 0x966, 0x9e6];
const figures = /[\u0660-\u0669\u06f0-\u06f9\u0966-\u096f\u09e6-\u09ef]/g;

/** Signs of Chinese, Arabic, Urdu and Hindi keyboards, and the ones that mean the same. */
const signs: Readonly<Record<string, string>> = {
  '。': '.',
  '｡': '.',
  '।': '.',
  '۔': '.',
  '、': ',',
  '،': ',',
  '؟': '?',
  '؛': ';',
};
const foreignSigns = new RegExp(`[${Object.keys(signs).join('')}]`, 'g');
/** Chinese keyboards have letters, figures and signs as wide as their own. */
const fullWidth = /[\uff01-\uff5e]/g;
const toPlainWidth = 0xfee0;

/** What people type on any keyboard, with the signs and figures in which commands, numbers and guesses are read. */
export const plainSigns = (text: string): string =>
  text
    .normalize('NFC')
    .replace(figures, figure => {
      const code = figure.charCodeAt(0);
      return String(code - zeros.findLast(zero => zero <= code)!);
    })
    .replace(fullWidth, sign => String.fromCharCode(sign.charCodeAt(0) - toPlainWidth))
    .replace(foreignSigns, sign => signs[sign]!);

const grouped = /(?<![\d.,])\d{1,3}(?:,\d{3})+(?![\d,])/g;

/** With "1,000" as "1000": overlays write numbers that way, and viewers write them as they see them. */
export const withoutGroups = (text: string): string =>
  text.replace(grouped, number => number.replaceAll(',', ''));

/** Hebrew is written with its points or without them: U+0591 to U+05C7. */
export const withoutPoints = (text: string): string => text.normalize('NFC').replace(/[\u0591-\u05c7]/g, '');

const mostKept = 1000;

/** In a busy chat every message is held against the same hundred commands, so what is made of a text stays at hand. */
export function kept(make: (text: string) => string): (text: string) => string {
  const known = new Map<string, string>();
  return text => {
    let made = known.get(text);
    if (made === undefined) {
      if (known.size >= mostKept) known.clear();
      made = make(text);
      known.set(text, made);
    }
    return made;
  };
}

/** In which all that viewers type is compared. */
export const normalForm = kept(text =>
  foldCase(withoutPoints(plainSigns(withoutDirectionMarks(text))))
    .replace(/\s+/g, ' ')
    .trim(),
);
