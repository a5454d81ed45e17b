/*
 * Checks that a Hebrew file name with a Latin ending keeps its reading order.
 */
import { expect, test } from 'vitest';
import { fileNameInText, latinEnding } from './mediaNames';

test.each([
  ['אריה 2.webm', '2.webm'],
  ['אריה (2).webm', '(2).webm'],
  ['אריה #1.webm', '#1.webm'],
  ['אריה-2.webm', '2.webm'],
  ['אריה (סופי).webm', ''],
  ['אריה.webm', ''],
  ['lion 2.webm', ''],
])('the end of %s that runs the other way is "%s"', (name, ending) => {
  expect(latinEnding(name)).toBe(ending);
});

test('a name keeps its order inside a sentence', () => {
  // The inner pair holds the ending left to right; the outer one isolates the whole name, so two
  // closing marks meet.
  expect(fileNameInText('אריה 2.webm')).toBe('\u2068אריה \u20662.webm\u2069\u2069');
  expect(fileNameInText('lion 2.webm')).toBe('\u2068lion 2.webm\u2069');
});
