/*
 * Checks the table of Hebrew gift names against the built-in gifts, then the lookup through it.
 * The lookup depends on the current language, which setDictionary changes for the whole module, so
 * the hook after each test sets Hebrew again.
 */
import { afterEach, expect, test } from 'vitest';
import { setDictionary } from '../text/translate';
import { builtInGifts } from './builtInGifts';
import { giftNameDefinite, giftNameHe } from './giftNames';
import { hebrewGiftNames } from './hebrewNames';

afterEach(() => setDictionary('he', {}));

test('every built-in gift has a Hebrew name of its own and a definite form', () => {
  const rows = Object.entries(hebrewGiftNames);
  expect(rows.map(([gift]) => gift)).toEqual(builtInGifts.map(gift => gift.name));
  // A set drops duplicates, so equal sizes mean that no two gifts share a Hebrew name.
  expect(new Set(rows.map(([, [name]]) => name)).size).toBe(rows.length);

  const english = rows.filter(([gift, [name]]) => name === gift);
  expect(english.filter(([gift, [, definite]]) => definite !== `ה-${gift}`)).toEqual([]);
  const withoutArticle = rows.filter(([, [name, definite]]) => name === definite);
  // Exact totals, so any change to the table has to be made here as well.
  expect([rows.length, english.length, withoutArticle.length]).toEqual([631, 54, 145]);
});

test('finds a gift however its name is spelled, in Hebrew only', () => {
  for (const spelling of ['Adam’s Dream', 'adams dream', "  ADAM'S   DREAM "])
    expect(giftNameHe(spelling)).toBe('החלום של אדם');
  expect(giftNameDefinite('music album')).toBe('אלבום המוזיקה');
  expect(giftNameHe('No Such Gift')).toBe('No Such Gift');
  // In another language the name must come back exactly as it was passed in, capitals included.
  setDictionary('en', {});
  expect([giftNameHe('ROSE'), giftNameDefinite('ROSE')]).toEqual(['ROSE', 'ROSE']);
});
