/*
 * Checks that texts kept in Hebrew are told in another language and turned back again. The order
 * of calls matters: `defaultTexts()` has to run while the language is still Hebrew, and
 * `setDictionary` switches only afterwards. The translated side is built when a section is asked
 * for, so it sees the new dictionary.
 */
import { afterEach, expect, test } from 'vitest';
import { setDictionary } from '../text/translate';
import { defaultTexts, setupTexts } from './defaultTexts';

// The dictionary is shared by the tests. Left in English, it would make the next `defaultTexts()`
// yield translations where the Hebrew originals are needed.
afterEach(() => setDictionary('he', {}));

test('tells what the program wrote in Hebrew in the language of now, as it reads after a number', () => {
  const texts = setupTexts(defaultTexts());
  setDictionary('en', { נקודות: 'Points', 'נקודות¦unit': 'points', יהלומים: 'Diamonds' });
  expect(texts('points').told({ name: 'נקודות' })).toEqual({ name: 'points' });
  // The dictionary knows this word, but the section's own texts don't have it as a `name`, so it
  // counts as the streamer's and stays.
  expect(texts('points').told({ name: 'יהלומים' })).toEqual({ name: 'יהלומים' });
});

test.each([
  ['automations', { text: 'תודה {שם} על {מתנה}!' }],
  ['automations', { text: 'תודה על {המתנה}!' }],
  ['vips', { message: 'ברוכים הבאים, {שם}' }],
  ['donations', { text: '{שם} תרם/ה {סכום}! {הודעה}' }],
] as const)('tells what the %s say until the streamer writes something else', (section, record) => {
  const texts = setupTexts(defaultTexts());
  // Each record has a single field, so its first entry gives both the field and the text.
  const [[field, text]] = Object.entries(record) as [[string, string]];
  setDictionary('en', { [text]: 'Thanks, {שם}!' });
  expect(texts(section).told([record])).toEqual([{ [field]: 'Thanks, {שם}!' }]);
});

test('keeps apart two texts with one translation, and a text from a value that reads the same', () => {
  const texts = setupTexts(defaultTexts());
  setDictionary('en', { 'צ׳אט': 'Live', התראות: 'Live', אצבעות: 'TikTok' });
  const [profiles, battle] = [texts('profiles'), texts('giftBattle')];
  const kept = [
    { id: 'a', name: 'התראות' },
    { id: 'b', name: 'צ׳אט' },
  ];
  const told = profiles.told(kept);
  expect(told.map(({ name }) => name)).toEqual(['Live', 'Live']);
  // The list is reversed to show that the earlier record is found by `id`, not by position.
  // Without `kept`, "Live" could not tell which of the two Hebrew names it came from.
  expect(profiles.kept(told.toReversed(), kept)).toEqual(kept.toReversed());
  const team = { name: 'אצבעות', gifts: ['TikTok'] };
  // Words are looked up by field: "TikTok" as a `name` turns back into Hebrew, while the same word
  // in `gifts` stays.
  expect(battle.kept(battle.told({ teams: [team] }))).toEqual({ teams: [team] });
});

test('tells the names of widgets as the catalogue offers them, and of further action screens', () => {
  const texts = setupTexts(defaultTexts());
  setDictionary('en', { 'יעד עוקבים חדשים': 'New followers goal', 'מסך פעולות': 'Action screen' });
  // The dictionary has no entry with the number: `defaultTexts` adds the names numbered 2 to 8
  // itself, in both languages.
  const widgets = [{ name: 'יעד עוקבים חדשים' }, { name: 'מסך פעולות 2' }];
  expect(texts('profiles').told([{ widgets }])).toEqual([
    { widgets: [{ name: 'New followers goal' }, { name: 'Action screen 2' }] },
  ]);
});

test.each([
  ['teams', { name: 'ירוקים' }],
  ['giftBattle', { name: 'ירוקים' }],
  ['profiles', { settings: { title: 'טופ צ׳אט' } }],
] as const)('what the streamer adds to the %s follows the language, too', (section, added) => {
  const texts = setupTexts(defaultTexts());
  setDictionary('en', { ירוקים: 'New', 'טופ צ׳אט': 'New' });
  const told = texts(section).told(added);
  expect(JSON.stringify(told)).toContain('"New"');
  expect(texts(section).kept(told)).toEqual(added);
});
