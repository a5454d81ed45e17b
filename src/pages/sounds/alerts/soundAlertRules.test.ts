/*
 * Pins down how a filled-in form becomes a stored automation, how that automation is titled and
 * recognised later, and what input keeps one from being made. Most cases start from one complete
 * `form` and replace single fields of it.
 */
import { afterEach, expect, test } from 'vitest';
import { isSoundAlert } from '@/core/model/automations/rule';
import type { TriggerType } from '@/core/model/automations/triggers';
import { setDictionary } from '@/core/model/text/translate';
import { countIn, missingIn, newSoundAlert, soundAlertTitle, soundStepOf } from './soundAlertRules';

// The dictionary is shared by all tests here, so the English one set in the first test would
// otherwise stay in force for those that follow.
afterEach(() => setDictionary('he', {}));

const form = { trigger: 'gift_min', value: ' 100 ', url: '/media/bell.mp3', volume: 0.4 } as const;

test('a sound alert is an automation with one sound, found again in any language', () => {
  const rule = newSoundAlert(form);
  expect(rule).toMatchObject({
    name: 'צליל: מתנה בשווי 100',
    trigger: 'gift_min',
    value: '100',
    enabled: true,
  });
  expect(rule.actions).toMatchObject([{ type: 'sound', url: '/media/bell.mp3', volume: 0.4 }]);
  // The title is worded anew from trigger and value, so it differs from the stored name checked
  // above.
  expect(soundAlertTitle(rule)).toBe('מתנה של 100+ מטבעות');
  // What is stored holds no marks that only readers need.
  expect(newSoundAlert({ ...form, trigger: 'command', value: '!boom' }).name).toBe('צליל: פקודה בצ׳אט !boom');

  setDictionary('en', { צלילים: 'Sounds' });
  // The group is stored under its Hebrew name whatever the language, and `isSoundAlert` accepts
  // the translated name as well, so alerts are still found after the language changes.
  expect(newSoundAlert(form).group).toBe('צלילים');
  expect(['צלילים', 'Sounds', 'כללי', ''].map(group => isSoundAlert({ group }))).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

// `interval` is not among the triggers that the form offers, so its name has to come from the
// general list of triggers.
test.each<[trigger: TriggerType, value: string, title: string]>([
  ['follow', '', 'עוקב חדש'],
  ['like', '250', 'כל 250 לייקים'],
  ['gift_named', 'Rose', 'מתנה: Rose'],
  ['chat', 'היי', 'הודעה בצ׳אט: היי'],
  // Moved into the group on the automations page.
  ['interval', '10', 'כל כמה דקות: 10'],
])('%s with "%s" is called "%s"', (trigger, value, title) => {
  expect(soundAlertTitle({ trigger, value })).toBe(title);
});

test('what is missing is named, and a message needs no word', () => {
  expect(missingIn({ ...form, url: '' })).toBe('בחר צליל');
  expect(missingIn({ ...form, trigger: 'command', value: ' ' })).toBe('מלא את "הפקודה"');
  // Both end in null for different reasons: `chat` has a labelled value that is optional, `join`
  // takes no value at all.
  expect(missingIn({ ...form, trigger: 'chat', value: '' })).toBeNull();
  expect(missingIn({ ...form, trigger: 'join', value: '' })).toBeNull();
});

// Covers each step in turn: separators are dropped, digits of other scripts become plain ones,
// leading zeros go, and a text without digits leaves nothing.
test.each([
  ['1,000', '1000'],
  ['٢٥', '25'],
  ['０５', '5'],
  ['many', ''],
])('a number of coins typed as "%s" is "%s"', (typed, number) => {
  expect(countIn(typed)).toBe(number);
});

test('the sound is found among other steps', () => {
  const [sound] = newSoundAlert(form).actions;
  const text = { ...sound!, type: 'alert' as const };
  // `toBe` asks for the very same object. The sound wins although it stands second; without one,
  // the first step is taken whatever its type.
  expect(soundStepOf({ actions: [text, sound!] })).toBe(sound);
  expect(soundStepOf({ actions: [text] })).toBe(text);
  expect(soundStepOf({ actions: [] })).toBeUndefined();
});
