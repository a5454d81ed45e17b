/*
 * Checks how a template is looked up, filled and kept in order for the line's direction, and when
 * tables of translated texts are rebuilt. Language and dictionary are module state, so a test that
 * sets them affects whatever is translated afterwards, until the hook below restores Hebrew.
 */
import { afterEach, expect, test } from 'vitest';
import { currentLanguage, setDictionary, splitTemplate, translate, translatedOnce } from './translate';

afterEach(() => setDictionary('he', {}));

test('fills the translation by index, in one pass, and shows the source where it is missing', () => {
  setDictionary('en', { 'ה{0} של {1}': "{1}'s {0}", ריק: '' });
  expect(currentLanguage()).toMatchObject({ code: 'en', dir: 'ltr' });
  // The viewer's "{0}" is put in by the last replacement and not searched again, so it doesn't
  // turn into "cup".
  expect(translate('ה{0} של {1}', 'cup', '{0}')).toBe("{0}'s cup");
  expect(translate('ה{0} של {1}', 'cup')).toBe("{1}'s cup");
  expect(translate('{0} צופים', 7)).toBe('7 צופים');
  expect([translate('{0} צופים', 1), translate('{0} צופים', '1')]).toEqual(['צופה אחד', 'צופה אחד']);
  // An empty translation counts as a missing one.
  expect(translate('ריק')).toBe('ריק');
  expect(translate('@{0}', 'noa')).toBe('@noa');
  // The lookup finds the function that every plain object inherits; only strings are accepted, so
  // the source is shown.
  expect(translate('constructor')).toBe('constructor');
  expect(translate('בטל¦cancel')).toBe('בטל');
  expect(splitTemplate("{1}'s {0}")).toEqual([1, "'s ", 0]);
});

test('a handle keeps its sign in front in a line of the other direction', () => {
  // Isolation comes after filling, so the sign and the name stand inside one pair of marks.
  expect(translate('ממתין לשידור של @{0}', 'noa_live')).toBe('ממתין לשידור של \u2068@noa_live\u2069');
  expect(translate('!join')).toBe('!join');
});

test('an address keeps its order in a line of the other direction', () => {
  expect(translate('צריכה להתחיל ב-ws://, למשל {0}', 'ws://x:1')).toBe(
    'צריכה להתחיל ב-\u2066ws://\u2069, למשל \u2066ws://x:1\u2069',
  );
  setDictionary('en', {});
  expect(translate('starts with ws://')).toBe('starts with ws://');
});

test('a table follows the dictionary and is built once for each', () => {
  let builds = 0;
  const table = translatedOnce(() => ({ build: ++builds, name: translate('יעד') }));
  expect(table().name).toBe('יעד');
  setDictionary('en', { יעד: 'Goal' });
  expect(table().name).toBe('Goal');
  expect(table()).toBe(table());
  // Four readings, two builds: one for each dictionary that was read.
  expect(builds).toBe(2);
});
