/*
 * Checks the separators of lists and statements by language; Hebrew stands in neither table, so
 * its row covers the fallback signs, a comma or semicolon with a blank.
 */
import { afterEach, expect, test } from 'vitest';
import { setDictionary } from './translate';
import { withCommas, withSemicolons } from './withCommas';

afterEach(() => setDictionary('he', {}));

test.each([
  ['he', 'Noa, Dana', 'Noa; Dana'],
  ['ur', 'Noa، Dana', 'Noa؛ Dana'],
  ['zh', 'Noa、Dana', 'Noa；Dana'],
])('names and statements in %s stand with its own signs between them', (code, names, statements) => {
  setDictionary(code, {});
  expect(withCommas(['Noa', 'Dana'])).toBe(names);
  expect(withSemicolons(['Noa', 'Dana'])).toBe(statements);
});
