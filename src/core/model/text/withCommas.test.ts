import { afterEach, expect, test } from 'vitest';
import { setDictionary } from './translate';
import { withCommas } from './withCommas';

afterEach(() => setDictionary('he', {}));

test.each([
  ['he', 'Noa, Dana'],
  ['ur', 'Noa، Dana'],
  ['zh', 'Noa、Dana'],
])('names in %s stand with its own comma', (code, text) => {
  setDictionary(code, {});
  expect(withCommas(['Noa', 'Dana'])).toBe(text);
});
