/*
 * Checks that default records are complete and independent of each other, and that their texts are
 * stored in the language set when they are made.
 */
import { afterEach, expect, test } from 'vitest';
import { setDictionary } from '../text/translate';
import { activeProfile, configSections } from './appData';
import { defaultAppData } from './defaultAppData';
import { defaultActionOf, newAutomation, newVip } from './newRecords';

// The dictionary outlives a test, so each one ends back in Hebrew.
afterEach(() => setDictionary('he', {}));

test('a fresh record is complete and shares nothing with the next one', () => {
  const [first, second] = [defaultAppData(), defaultAppData()];
  expect(configSections.filter(section => first[section] === undefined)).toEqual([]);
  expect(
    activeProfile(first)
      ?.widgets.map(widget => widget.kind)
      .join(),
  ).toBe('goal,gifters,vip,chat,alerts,screen');
  const ids = [first, second]
    .flatMap(({ profiles: [profile] }) => [profile!, ...profile!.widgets])
    .map(({ id }) => id);
  // Two records of one profile and six widgets each make 14 ids; a shared one would lower the
  // count.
  expect(new Set(ids).size).toBe(14);
  expect(ids.every(id => /^[wp]_[0-9a-z]{13}$/.test(id))).toBe(true);
  expect(activeProfile({ ...first, activeProfileId: 'gone' })).toBe(first.profiles[0]);
});

test('texts of new records are stored in the language of the interface', () => {
  setDictionary('en', {
    'שידור ראשי': 'Main stream',
    כללי: 'General',
    'ברוכים הבאים, {שם}': 'Welcome, {שם}',
  });
  expect(defaultAppData().profiles[0]!.name).toBe('Main stream');
  expect([newAutomation().group, newAutomation('Mine').group]).toEqual(['General', 'Mine']);
  expect(newVip().message).toBe('Welcome, {שם}');
  // The dictionary lacks this sentence, so it stays in Hebrew.
  expect([defaultActionOf('tts').text, defaultActionOf('media').text]).toEqual(['תודה {שם} על {מתנה}!', '']);
});
