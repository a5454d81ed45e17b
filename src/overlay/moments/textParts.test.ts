/*
 * Checks sentences as they are built: tokens filled in, signs joined to numbers, then the
 * direction chosen.
 */
import { expect, test } from 'vitest';
import { fillTokens, joinSigns, sentenceDirection } from './textParts';

const fill = (template: string, name = 'Noa') => fillTokens(template, { name, count: '5' });

test('a number keeps the sign before it, and a word keeps its letters', () => {
  const joined = (template: string) => joinSigns(fill(template)).map(({ text }) => text);
  // A sign moves only if a space or nothing stands before it, so "2×" keeps its own.
  expect(joined('{name} ×{count}!')).toEqual(['Noa', ' ', '×5', '!']);
  expect(joined('×{count}')).toEqual(['×5']);
  expect(joined('2×{count} ×{name}')).toEqual(['2×', '5', ' ×', 'Noa']);
});

test.each([
  ['{name} שלח/ה {count}', 'Noa', 'rtl'],
  ['{name} sent {count}', 'נועה', 'ltr'],
  ['{name} ×{count}', 'נועה', 'rtl'],
  ['{name} ×{count}', '🔥', 'rtl'],
])('%s by %s runs %s', (template, name, direction) => {
  // Without letters outside the tokens the name decides, and an emoji has no direction, which
  // leaves the fallback.
  expect(sentenceDirection(fill(template, name), 'rtl')).toBe(direction);
});
