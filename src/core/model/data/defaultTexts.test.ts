import { afterEach, expect, test } from 'vitest';
import { setDictionary } from '../text/translate';
import { defaultAppData } from './defaultAppData';
import { inOwnLanguage } from './defaultTexts';

afterEach(() => setDictionary('he', {}));

test('tells what the program wrote in Hebrew in the language of now, as it reads after a number', () => {
  const stored = defaultAppData().points;
  setDictionary('en', { נקודות: 'Points', 'נקודות¦unit': 'points', יהלומים: 'Diamonds' });
  expect(inOwnLanguage('points', stored).name).toBe('points');
  expect(inOwnLanguage('points', { ...stored, name: 'יהלומים' }).name).toBe('יהלומים');
});
