/*
 * Runs checkSection and mendSection over sections as they are sent and stored. The first tests
 * hold what must be accepted and what must be refused with which words, the later ones what
 * happens to values that were already stored wrong. The cases spread a few shared records into new
 * ones and change one field or so, so that a refusal can be traced to that field.
 */
import { expect, test } from 'vitest';
import { giftChallengeDefaults } from '../challenges/giftChallenges';
import type { AppData } from '../data/appData';
import { defaultAppData } from '../data/defaultAppData';
import { defaultActionOf, newAutomation, newVip } from '../data/newRecords';
import { newWidget } from '../widgets/newWidget';
import { allWidgetKinds } from '../widgets/widget';
import { linkWidget } from '../widgets/widgetLinks';
import { checkSection } from './checkSection';
import { mendSection } from './mendSection';

const data = defaultAppData();
const challenge = { ...giftChallengeDefaults, id: 'c1', gift: 'Rose' };
/**
 * The space in the image's address is on purpose: the deck's pattern keeps out slashes, "?" and
 * "#" in the file's name, but not spaces.
 */
const button = {
  id: 'b1',
  kind: 'stop',
  target: '',
  label: '',
  icon: '',
  color: '#E11d48',
  image: '/media/a b.png',
  screen: 1,
  volume: 1,
  seconds: 0,
};
const pageOf = (id: string, ...buttons: unknown[]) => ({ id, name: '', buttons });
/**
 * One rule with one webhook action. `change` is spread last, so it wins over the usual fields of
 * the action.
 */
const ruleWith = (change: object) => [
  { ...newAutomation(), actions: [{ ...defaultActionOf('webhook'), ...change }] },
];
const vip = { ...newVip(), handle: 'noa' };

test('what a streamer starts with may be saved again, and so may whatever else a record holds', () => {
  for (const section of Object.keys(data) as (keyof AppData)[]) {
    // The section's name stands on both sides only so that a failure shows which section it was.
    expect([section, checkSection(section, data[section])]).toEqual([section, null]);
  }
  const [profile] = data.profiles;
  // One widget of each kind goes through the profile schema together, and `grid` is set as well.
  const full = { ...profile, widgets: allWidgetKinds.map(newWidget), grid: 8 };
  expect(checkSection('profiles', [full])).toBeNull();
  expect(checkSection('wheel', { ...data.wheel, later: 1 })).toBeNull();
});

// These lie close to a limit or use a second way in: a VIP known by `uid` alone, an empty slot on
// a deck page, a webhook address with a leading space and capitals.
test.each<[keyof AppData, unknown]>([
  ['automations', ruleWith({ url: ' HTTPS://localhost:3000/{username}' })],
  ['vips', [{ ...vip, handle: '', uid: '77' }]],
  ['links', [linkWidget(null, 'gc-c1'), linkWidget(null, 'likeFountain')]],
  ['giftChallenges', { resetOnNewStream: true, items: [{ ...challenge, image: 'https://p16/x.png' }] }],
  ['deck', { enabled: true, rows: 6, pages: [pageOf('a', null, button), pageOf('b')] }],
  ['groupColors', { מתנות: '#47b8ff' }],
  ['profiles', [{ ...data.profiles[0], widgets: [{ ...newWidget('text'), name: '', scale: 0.3 }] }]],
  ['profiles', [{ ...data.profiles[0], widgets: [{ ...newWidget('text'), scale: 3 }] }]],
])('%s as the pages send it is accepted', (section, value) => {
  expect(checkSection(section, value)).toBeNull();
});

// Where a schema has its own wording, that is expected; otherwise the path to the field. For
// example, 4000 seconds exceed the 3600 of an action, so the path
// "automations.0.actions.0.seconds" appears. A repeated VIP has neither wording nor a deeper path,
// which leaves the section's name.
test.each<[keyof AppData, unknown, string]>([
  ['automations', ruleWith({ url: 'ftp://x' }), 'webhook'],
  ['automations', ruleWith({ seconds: 4000, url: 'http://x' }), 'automations.0.actions.0.seconds'],
  ['automations', null, 'automations'],
  ['giftChallenges', { resetOnNewStream: true, items: [challenge, challenge] }, 'duplicate challenge id'],
  ['giftChallenges', { resetOnNewStream: true, items: [{ ...challenge, id: 'bar' }] }, 'items.0.id'],
  [
    'giftChallenges',
    { resetOnNewStream: true, items: [{ ...challenge, image: 'http://x' }] },
    'items.0.image',
  ],
  ['giftChallenges', { resetOnNewStream: true, items: [{ ...challenge, image: '//x/y' }] }, 'items.0.image'],
  ['deck', { ...data.deck, pages: [pageOf('a', button), pageOf('b', button)] }, 'duplicate button id b1'],
  ['deck', { ...data.deck, pages: [] }, 'deck.pages'],
  ['deck', { ...data.deck, rows: '4' }, 'deck.rows'],
  ['vips', [{ ...vip, handle: ' @' }], 'כתוב את שם המשתמש של הצופה ב-TikTok'],
  ['vips', [{ ...vip, trigger: 'command', command: ' ' }], 'כתוב את המשפט שהצופה כותב'],
  ['vips', [vip, vip], 'vips'],
  ['wheel', { ...data.wheel, segments: ['x'] }, 'בגלגל צריך לפחות 2 אפשרויות עם טקסט'],
  ['tts', { ...data.tts, roles: [] }, 'tts.roles'],
  ['audioOutput', 'both', 'audioOutput'],
  ['obs', { ...data.obs, url: 'http://127.0.0.1' }, 'obs.url'],
  ['timer', { ...data.timer, startMinutes: undefined }, 'timer.startMinutes'],
  ['links', [newWidget('timer')], 'links.0.id'],
  ['profiles', [], 'profiles'],
])('%s: %o is refused with %s', (section, value, message) => {
  expect(checkSection(section, value)).toContain(message);
});

test('what was stored wrong before holds up no change of another entry', () => {
  const wrong = ruleWith({ url: 'ftp://x' });
  const fine = { ...newAutomation(), name: 'new' };
  // The faulty rule moves from place 0 to place 1. It still counts as known, because checkSection
  // leaves list positions out of the key by which it compares faults.
  expect(checkSection('automations', [fine, ...wrong], wrong)).toBeNull();
  // The key also holds the faulty value itself. Another wrong address makes it a new fault,
  // although the rule stands in the same place.
  expect(checkSection('automations', ruleWith({ url: 'ftp://y' }), wrong)).toContain('webhook');
});

test('parts of another type become usual ones, so that the section can be shown and saved', () => {
  const rule = newAutomation();
  // Each record breaks in another way: values of the wrong type, words that the schemas don't
  // know, and no record at all.
  const older = [
    { ...rule, cooldown: '7', actions: null, users: 5 },
    { ...rule, id: 'b', trigger: 'newer', overlay: 'none', extra: 1 },
    { ...rule, id: 'c', actions: [{ type: 'newer' }, defaultActionOf('tts')] },
    null,
  ];
  const mended = mendSection('automations', older as never, []);
  // The text "7" is read as the number 7 and the number 5 as the text "5". The unknown action and
  // the null entry are cut out, so three rules remain of four.
  expect(mended).toEqual([
    { ...rule, cooldown: 7, users: '5' },
    // What it was to go off at is unknown here.
    { ...rule, id: 'b', enabled: false, extra: 1 },
    { ...rule, id: 'c', actions: [defaultActionOf('tts')] },
  ]);
  // `toBe` asks for the very same list: a second run must find nothing to change and make no copy.
  expect(mendSection('automations', mended, [])).toBe(mended);
  const pages = [pageOf('a', { ...button, kind: 'newer' }, button)];
  // The unknown button becomes null instead of being cut out, or the button after it would move
  // into its slot.
  expect(mendSection('deck', { ...data.deck, pages } as never, data.deck).pages[0]!.buttons).toEqual([
    null,
    button,
  ]);
  const profiles = [{ ...data.profiles[0], widgets: [{ ...newWidget('text'), kind: 'newer' }] }];
  // An unknown widget kind is left alone, so the same value comes back.
  expect(mendSection('profiles', profiles as never, data.profiles)).toBe(profiles);
  // A text can't be read as an object, so the whole section falls back to its defaults.
  expect(mendSection('points', 'none' as never, data.points)).toEqual(data.points);
  expect(mendSection('tts', { ...data.tts, roles: 'all' } as never, data.tts)).toEqual(data.tts);
  for (const section of Object.keys(data) as (keyof AppData)[])
    expect(mendSection(section, data[section], data[section])).toBe(data[section]);
});
