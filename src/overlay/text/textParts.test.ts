/*
 * Checks how a streamer's template is cut into text and values, and how signs, prefixes and
 * punctuation then change places between neighbours. The cases on parts start from `fill`, whose
 * result goes straight into the function under test. The cases on plain strings count the
 * invisible characters that were put in, so they check how many there are, not where they stand.
 */
import { expect, test } from 'vitest';
import {
  fillTokens,
  joinSigns,
  sentenceDirection,
  withJoined,
  withPrefixes,
  wordsInLines,
} from './textParts';

const fill = (template: string, name = 'Noa') => fillTokens(template, { name, count: '5' });

test('a number keeps the sign before it, and a word keeps its letters', () => {
  const joined = (template: string) => joinSigns(fill(template)).map(({ text }) => text);
  expect(joined('{name} ×{count}!')).toEqual(['Noa', ' ', '×5', '!']);
  expect(joined('×{count}')).toEqual(['×5']);
  // The first × belongs to the 2 before it, as no space parts them. The second one stays in the
  // text because a × is only given to a value that begins with a digit.
  expect(joined('2×{count} ×{name}')).toEqual(['2×', '5', ' ×', 'Noa']);
});

test('the comma after a name and the prefix before it go where the name does', () => {
  const pieces = (template: string) =>
    withJoined(fill(template)).map(({ text, before, after }) => (before ?? '') + text + (after ?? ''));
  expect(pieces('{name}, ברוכים הבאים!')).toEqual(['Noa,', ' ברוכים הבאים!']);
  expect(pieces('תודה {name}!')).toEqual(['תודה ', 'Noa!']);
  expect(pieces('צפו ב-{name}!')).toEqual(['צפו ', 'ב-Noa!']);
  expect(pieces('{name}{count}: {name}')).toEqual(['Noa', '5:', ' ', 'Noa']);
});

test.each([
  ['{name} שלח/ה {count}', 'Noa', 'rtl'],
  ['{name} sent {count}', 'נועה', 'ltr'],
  ['{name} ×{count}', 'נועה', 'rtl'],
  ['{name} ×{count}', '🔥', 'rtl'],
])('%s by %s runs %s', (template, name, direction) => {
  expect(sentenceDirection(fill(template, name), 'rtl')).toBe(direction);
});

test('a Hebrew prefix stays with the Latin word, the number or the value after it, and no other hyphen holds a line', () => {
  const held = (text: string) => withPrefixes(text).split('\u2060').length - 1;
  // The joiners follow both ב- and the מ- before 21:00. A prefix at the very end gets one too,
  // since a value may come next, while אי- is followed by a Hebrew letter and gets none.
  expect([
    held('היום ב-Instagram וב-TikTok, מ-21:00'),
    held('ב-'),
    held('אי-אפשר להפסיד - בואו'),
    held('Spider-Man 2'),
  ]).toEqual([3, 1, 0, 0]);
});

test('in lines that nobody measures only a word that may outgrow one goes on after a hyphen', () => {
  const hyphens = (text: string) => wordsInLines(text).split('\u00ad').length - 1;
  expect(hyphens('כל האוניברסיטאות של ההתמודדויות')).toBe(0);
  expect(hyphens('Verantwortungsbewusst')).toBe(4);
  // Still 4, so the Hebrew words, all shorter than 16 letters, add none beside a long one.
  expect(hyphens('Verantwortungsbewusst של ההתמודדויות')).toBe(4);
});
