/*
 * Checks that a word follows the number before it: alone through formAfter, in sentences through
 * translate, and for the unit words of the dictionaries on disk. The language set by setDictionary
 * outlives a test, so it goes back to Hebrew after each one.
 */
import { readFileSync } from 'node:fs';
import { afterEach, expect, test } from 'vitest';
import { formAfter } from './countedWords';
import { setDictionary, translate, wordAfter } from './translate';

afterEach(() => setDictionary('he', {}));

test.each([
  ['he', 'זוכים', { 1: 'זוכה', 2: 'זוכים', '+1': 'זוכה' }],
  ['en', 'winners', { 0: 'winners', 1: 'winner', 21: 'winners', '1.2K': 'winners' }],
  ['ru', 'минут', { 1: 'минута', 3: 'минуты', 11: 'минут', 21: 'минута', 1.5: 'минуты', '1,004': 'минуты' }],
  ['en', 'Diamonds', { 1: 'Diamonds' }],
])('a unit in %s follows its number: %s', (code, word, told) => {
  for (const [figure, form] of Object.entries(told)) expect(formAfter(code, figure, word)).toBe(form);
});

test('a single one is told as such wherever it stands in the sentence', () => {
  expect(translate('{0} ({1} שאלות)', 'כללי', '1')).toBe('כללי (1 שאלה)');
  // The last value brings its own "1" and plural, and both stay as they are: only the 1 that is a
  // value by itself changes its word.
  expect(translate('{0} {1}, {2}', '1', 'נקודות', 'רמה 1 צלילים')).toBe('1 נקודה, רמה 1 צלילים');
  setDictionary('en', {
    'א{0}': 'Screen 2: {0} actions and \u20661\u2069 VIP entrances',
    'ב{0}': '{0} points to you, 1.1 points',
  });
  expect(translate('א{0}', 1)).toBe('Screen 2: 1 action and \u20661\u2069 VIP entrance');
  expect(translate('ב{0}', 'pc-1')).toBe('pc-1 points to you, 1.1 points');
  // The pattern for single ones would take this 1 by itself, but here it is the end of a name.
  expect(translate('ב{0}', 'Team 1')).toBe('Team 1 points to you, 1.1 points');
});

test.each(['en', 'es', 'fr', 'pt', 'ru', 'ur'])('the units of the %s dictionary are known', code => {
  const dictionary: Record<string, string> = JSON.parse(readFileSync(`locales/${code}.json`, 'utf8'));
  setDictionary(code, dictionary);
  // The same for one and many.
  const same = ['Me gusta', 'mecenas', 'раз', 'فاتح'];
  const units = Object.keys(dictionary).filter(key => key.endsWith('¦unit'));
  // A word that comes back unchanged behind 1 is either missing from the list or the same in both
  // forms, hence the exceptions above.
  const unknown = units.map(unit => translate(unit)).filter(word => wordAfter('1', word) === word);
  expect(unknown.filter(word => !same.includes(word))).toEqual([]);
  // Without this, a dictionary with no unit keys would pass with nothing checked.
  expect(units.length).toBeGreaterThan(9);
});
