/*
 * Checks how Arabic words take the form of their number, first inside whole sentences through
 * withArabicCounts, then as single words beside a figure through arabicAfter, which the sentences
 * rely on too.
 */
import { expect, test } from 'vitest';
import { arabicAfter, withArabicCounts } from './arabicCounts';

test.each([
  ['0 عملة', '0 عملة'],
  ['أُضيف 2 عملة', 'أُضيف عملتان'],
  ['هدية بقيمة 2 عملة أو أكثر', 'هدية بقيمة عملتين أو أكثر'],
  // In these two the word alone would mean "some viewers" and "+two".
  ['من 2 مشارك', 'من 2 مشارك'],
  ['+2 نقطة', '+2 نقطة'],
  ['3 هدية و10 صوت', '3 هدايا و10 أصوات'],
  ['11 مشاهد في البث، 99 عملة', '11 مشاهدًا في البث، 99 عملة'],
  ['100 مشاهد · 1,203 لايك', '100 مشاهد · 1,203 لايكات'],
  ['2.5 دقيقة · 1.3K عملة · 3 Rose', '2.5 دقيقة · 1.3K عملة · 3 Rose'],
  ['\u20663\u2069 لايك · \u20662\u2069 لايك', '\u20663\u2069 لايكات · لايكان'],
  ['في الصندوق 5 \u2068نقطة\u2069', 'في الصندوق 5 \u2068نقاط\u2069'],
])('Arabic counts %s as %s', (text, told) => expect(withArabicCounts(text)).toBe(told));

test('a word beside its figure follows it, be the figure signed or short', () => {
  const words = ['+5', '-12', '1,004', '4.2K'].map(figure => arabicAfter(figure, 'متابع'));
  expect(words).toEqual(['متابعين', 'متابعًا', 'متابعين', 'متابع']);
  // The word may also come in as its plural: it is traced back to the singular first, so 28 gives
  // the singular, and so does 1:05, which is no number.
  expect(['28', '8', '1:05'].map(figure => arabicAfter(figure, 'ثوانٍ'))).toEqual(['ثانية', 'ثوانٍ', 'ثانية']);
  expect(arabicAfter('5', 'جواهر')).toBe('جواهر');
});
