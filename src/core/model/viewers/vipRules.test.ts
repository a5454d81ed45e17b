/*
 * Checks the rules for VIP entrances on plain data: what saving refuses or warns of, what gets
 * stored, how entries are grouped by viewer, where they can play and how they are captioned.
 * Entries are `newVip` defaults with the telling fields laid over them, so the expectations lean
 * on those defaults too. The tests change nothing that they share; within one, later checks reuse
 * the list or statuses built earlier.
 */
import { expect, test } from 'vitest';
import type { VipEntry } from '../data/appData';
import { newVip } from '../data/newRecords';
import { newWidget } from '../widgets/newWidget';
import {
  groupVipsByViewer,
  prepareVipForSave,
  validateVip,
  vipNeedsAttention,
  vipPlaceName,
  vipPlaceStatus,
  vipPlaces,
  vipViewerKeys,
} from './vipRules';
import { textDirection, vipCaption, vipLabel, vipShownName } from './vipTexts';

const vip = (fields: Partial<VipEntry> = {}): VipEntry => ({ ...newVip(), handle: 'dana', ...fields });
const says = (command: string, fields: Partial<VipEntry> = {}) =>
  vip({ trigger: 'command', command, ...fields });

/** The fields that a check speaks of, errors first. */
function found(entry: VipEntry, list: VipEntry[] = []): string {
  const { errors, warnings } = validateVip(entry, list);
  // Only the field names count, not the wording: "handle|" is an error on the name, "|duplicate" a
  // warning alone, "|" neither.
  return `${Object.keys(errors)}|${Object.keys(warnings)}`;
}

// Each entry is checked against a list that holds it too, so a plain row also proves that an entry
// is no duplicate of itself. That works by id: `newVip` must give a new one at each call, or the
// duplicate rows would find no twin. "40!" and "!40" set each other off, while "40!" and "40" do
// so one way at most, which is not enough.
test.each<[string, VipEntry, string, VipEntry[]?]>([
  ['a number in place of the name', vip({ handle: ' @', uid: '77' }), '|'],
  ['nobody', vip({ handle: ' @' }), 'handle|'],
  ['a name that TikTok no longer gives', vip({ handle: 'דנה' }), '|handle'],
  ['a name as it may be typed', vip({ handle: ' @Dana.B_1 ' }), '|'],
  ['no phrase', says(' '), 'command|'],
  ['marks alone', says('!!!'), '|command'],
  ['a phrase that nobody asks for', vip({ command: '!' }), '|'],
  ['nothing to show', vip({ message: '  ' }), 'content|'],
  ['a clip alone', vip({ message: '', media: '/media/a.mp4' }), '|'],
  ['the same phrase, marked elsewhere', says('40!'), '|duplicate', [says('!40')]],
  ['a phrase that wants its mark', says('40!'), '|', [says('40')]],
  ['two for gifts', vip({ trigger: 'gift' }), '|duplicate', [vip({ trigger: 'gift' })]],
  ['the phrase of somebody else', says('40!'), '|', [says('40!', { handle: 'noa' })]],
  ['a former name', says('40!', { uid: '7' }), '|duplicate', [says('40!', { handle: 'd', uid: '7' })]],
])('%s', (_, entry, expected, list = []) => expect(found(entry, [entry, ...list])).toBe(expected));

test('a duplicate is named, and an entrance takes over the account of its viewer', () => {
  const known = vip({ name: ' Dana ', uid: '77', handle: '@DANA' });
  const typed = vip({ handle: ' @Dana', name: ' D ', message: ' hi ', command: ' ! ' });
  expect(validateVip(typed, [known]).warnings.duplicate).toContain('("\u2068Dana\u2069")');
  const saved = { handle: 'dana', uid: '77', name: 'D', message: 'hi', command: ' ! ' };
  expect(prepareVipForSave(typed, [typed, vip(), known])).toEqual({ ...typed, ...saved });
  // A number of its own wins over the 77 known for the same name.
  expect(prepareVipForSave(says(' a ', { uid: '5' }), [known])).toMatchObject({ uid: '5', command: 'a' });
  // Two empty names are equal as well, yet must not hand over the 9: they say nothing about who
  // the viewer is.
  expect(prepareVipForSave(vip({ handle: '', uid: '' }), [vip({ handle: '', uid: '9' })]).uid).toBe('');
});

test('all entrances of a viewer are one group, whatever name they hold', () => {
  const list = [
    vip({ id: 'a', uid: '77' }),
    vip({ id: 'b', handle: 'dana2', uid: '77' }),
    vip({ id: 'c' }),
    vip({ id: 'd', handle: '' }),
    vip({ id: 'e', handle: '', uid: '5' }),
    vip({ id: 'f', handle: '@Noa' }),
    vip({ id: 'g', handle: 'eden', uid: '5' }),
  ];
  const seen = (groups: ReturnType<typeof groupVipsByViewer>) =>
    groups.map(({ key, handle, uid, entries, order }) =>
      [key, handle, uid, entries.map(({ id }) => id).join(''), order].join(' '),
    );
  // Groups stand in the order of their first entry. "c" has no number but shares the name "dana"
  // with "a", so it joins uid:77; "e" opens uid:5 without a name and gets "eden" from "g". Empty
  // fields leave double blanks.
  expect(seen(groupVipsByViewer(list))).toEqual([
    'uid:77 dana 77 abc 0',
    'id:d   d 3',
    'uid:5 eden 5 eg 4',
    'h:noa noa  f 5',
  ]);
  // A filter may leave only the entries that don't know the account themselves.
  expect(seen(groupVipsByViewer([list[2]!], vipViewerKeys(list)))).toEqual(['uid:77 dana  c 0']);
});

test('an entrance needs a place that is shown, and a clip that is still there', () => {
  const screen = (number: unknown, visible: boolean, name: string) => ({
    ...newWidget('screen'),
    name,
    visible,
    settings: { screen: number },
  });
  // The text '3' counts as screen 3, and 9, which is no action screen, as screen 1.
  const widgets = [
    { ...newWidget('vip'), visible: false, name: 'Zone' },
    screen('3', false, 'Three'),
    screen(3, true, 'Also three'),
    screen(9, true, 'One'),
  ];
  const statuses = (profile?: { widgets: typeof widgets }) =>
    vipPlaces.map(place => vipPlaceStatus(profile, place));
  const [missing, ok] = ['missing', 'ok'] as const;
  expect(statuses()).toEqual(Array(9).fill(missing));
  const places = statuses({ widgets });
  // Place 3 is ok although its first widget is hidden: one visible widget is enough. The name
  // still comes from the first, "Three".
  expect(places).toEqual(['hidden', ok, missing, ok, ...Array(5).fill(missing)]);
  expect([0, 3, 5].map(place => vipPlaceName({ widgets }, place))).toEqual([
    'Zone',
    'Three',
    vipPlaceName(undefined, 5),
  ]);

  const [library, unread] = [
    { loaded: true, files: new Set(['/media/a.mp4']) },
    { loaded: false, files: new Set<string>() },
  ];
  const needs = (fields: Partial<VipEntry>, clips = library) =>
    vipNeedsAttention(vip({ screen: 1, ...fields }), clips, places);
  expect([{}, { media: '/media/a.mp4' }, { media: 'https://x.test/b.mp4' }].map(each => needs(each))).toEqual(
    [false, false, false],
  );
  // In turn: a hidden place, a clip gone from the library, nothing to show, and a blank text with
  // a lost clip.
  expect(
    [{ screen: 0 }, { media: '/media/b.mp4' }, { message: ' ' }, { message: ' ', media: '/media/b.mp4' }].map(
      each => needs(each),
    ),
  ).toEqual([true, true, true, true]);
  // Until the library has loaded, an absent file proves nothing.
  expect(needs({ media: '/media/b.mp4' }, unread)).toBe(false);
});

test('names, phrases and captions are written as they run', () => {
  expect([vipLabel(vip({ name: ' Eden ' })), vipLabel(vip({ handle: ' @Dana' }))]).toEqual(['Eden', '@dana']);
  // One right-to-left letter anywhere decides, as in the second; digits and marks alone stay
  // left-to-right.
  expect(['דראקאריס!', 'go 40 ב', 'مرحبا!', 'Go!', '40!'].map(textDirection)).toEqual([
    'rtl',
    'rtl',
    'rtl',
    'ltr',
    'ltr',
  ]);
  const message = '{שם} כאן! { Name } {1}';
  // The isolating marks around the name are invisible and would spoil the comparison.
  const shown = vipCaption({ message }, '$& {שם}').replace(/[\u2066-\u2069]/g, '');
  // The name goes in literally: "$&" is not expanded, and the placeholder inside it is not filled
  // again. "{1}" is no name, so it stays.
  expect(shown).toBe('$& {שם} כאן! $& {שם} {1}');
  expect([vipShownName(vip(), 'דנה 🌸'), vipShownName(vip(), ' ')]).toEqual(['דנה 🌸', 'dana']);
});
