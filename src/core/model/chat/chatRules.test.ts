/*
 * Pins down how chat text is read: which badges a viewer gets, what is masked or left out, and
 * when a message counts as a command or a guess. The tables mix scripts, invisible characters and
 * emoji, because matching has to ignore some of them without damaging the text that is shown.
 * Commands are matched both loosely and strictly, and the loose matcher is checked against the
 * finder that searches a whole list.
 */
import { expect, test } from 'vitest';
import type { ChatUser } from '../events/events';
import {
  type ChatRules,
  chatBadges,
  chatTier,
  commandFinder,
  filterChat,
  guessOf,
  maskWords,
  matchCommand,
  matchExactCommand,
  nameColor,
  parseNameList,
  plainGuessOf,
} from './chatRules';

test('a viewer has every badge that is due, and the tier of the first', () => {
  const user = { id: 'noa', name: 'Noa', moderator: true, follower: true, teamLevel: 7 };
  expect(chatBadges(user, 1)).toEqual([{ kind: 'mod' }, { kind: 'top', rank: 1 }, { kind: 'fan', level: 7 }]);
  expect(chatTier(user, 1)).toBe('mod');
  expect(chatTier({ id: 'dan', name: 'Dan', follower: true, teamLevel: 0 }, 4)).toBe('follower');
  expect(chatTier({ id: 'dan', name: 'Dan' }, 0)).toBe('viewer');
});

// The last column is null where no word was found. Overlapping words merge, so ab and bc hide all
// of abc. Lower-casing İ lengthens the string, yet the stars must still fall on the right letters.
// Invisible characters can't split a word to keep it from being found, but joiners inside emoji
// stay.
test.each([
  ['יש לי כֶּסֶף בַּבית', ['כסף'], 'יש לי *** בבית'],
  ['BadBADbad ok', ['bad'], '********* ok'],
  ['İİ bad', ['bad'], 'İİ ***'],
  ['KIZIL', ['kızıl'], '*****'],
  ['abc', ['ab', 'bc'], '***'],
  ['b\u200ba\u200f\ufe0fd 👩\u200d🚀 b\u00adad ❤\ufe0fok', ['bad'], '*** 👩\u200d🚀 *** ❤\ufe0fok'],
  ['bad क्\u200cष می\u200cخوام', ['bad'], '*** क्\u200cष می\u200cخوام'],
  ['bad b\u200bad می\u200cخوام', ['bad'], '*** *** میخوام'],
  ['a * b', ['*'], 'a * b'],
  ['hello', ['', 'bad'], null],
])('%j without %j', (text, words, masked) => {
  expect(maskWords(text, words)).toBe(masked);
});

test('lines are left out or masked as the rules say', () => {
  const noa: ChatUser = { id: 'noa', name: 'Noa', avatar: '' };
  const lines = [
    { user: { ...noa, id: 'Bot_1' }, text: 'hello' },
    { user: noa, text: ' !join ' },
    { user: noa, text: '！红' },
    { user: { ...noa, subscriber: true }, text: 'a sub' },
    { user: noa, text: ' what a Scam ' },
    { user: noa, text: ' ' },
  ];
  const rules: ChatRules = {
    hidden: parseNameList('@Bot_1'),
    hideCommands: true,
    show: { sub: false },
    words: ['scam'],
    wordMode: 'mask',
  };
  const texts = (changed: Partial<ChatRules>) =>
    filterChat(lines, { ...rules, ...changed }, () => 0).map(shown => shown.text);
  // One line is left: the others fall to the hidden name, the command rule (a full-width ！ counts
  // too), the sub rule and being blank.
  expect(texts({})).toEqual(['what a ****']);
  expect(texts({ wordMode: 'hide' })).toEqual([]);
  // With every rule off the blank line is still dropped, and texts are still trimmed.
  expect(texts({ hidden: [], hideCommands: false, show: {}, words: [] })).toEqual([
    'hello',
    '!join',
    '！红',
    'a sub',
    'what a Scam',
  ]);
  // The empty line between the names takes none of the 3 places, or itay.k would be lost.
  expect(parseNameList('@@Noa, dan\r\n\n @ITAY.k ,', 3)).toEqual(['noa', 'dan', 'itay.k']);
  expect(parseNameList('نورا، 李娜，@Dan、itay')).toEqual(['نورا', '李娜', 'dan', 'itay']);
});

// An empty string means the command matched with nothing after it; null means no match. The sign
// may stand at either end, but a bare join doesn't match !join. Parameters keep their case.
test.each([
  ['!join', '!join', ''],
  ['!Join  now  Please', '!join', 'now Please'],
  ['join!', '!join', ''],
  ['join', '!join', null],
  ['!join', 'join', ''],
  ['joined', 'join', null],
  ['join', 'join game', null],
  ['Join  GAME, me', 'join game', 'me'],
  ['!', '!', ''],
  ['!!', '!', null],
  ['hello', ' ', null],
  ['"שלום" לכולם', 'שלום', 'לכולם'],
  ['$& now', '$&', 'now'],
  ['！加入。', '!加入', ''],
  ['!红 快', '！红', '快'],
  ['انضم؟', 'انضم', ''],
  ['शामिल।', 'शामिल', ''],
  ['!KATIL', '!katıl', ''],
  ['İPTAL', 'iptal', ''],
  ['! join  Now', '!join', 'Now'],
  ['！ join🔥 5', '!join', '5'],
  // Keyboards put marks of direction anywhere.
  ['\u200f !bet 50 \u200f', '!bet', '50'],
  ['!הִצְטָרֵף', '!הצטרף', ''],
  ['join game👍🏽!', 'join game', ''],
  ['go🔥', 'go🔥', ''],
  ['🔥🔥', '🔥', null],
])('%j said, %j wanted', (message, command, params) => {
  expect(matchCommand(message, command)?.params ?? null).toBe(params);
  // The finder has to agree with matchCommand on every row, also with another command ahead in the
  // list.
  const [found] = commandFinder(['other', command], each => each)(message);
  expect(found?.params ?? null).toBe(params);
});

test('a command that destroys wants to be written as it is', () => {
  // Case, direction marks and parameters are still tolerated. A sign at the end isn't, unlike in
  // the loose match, so an exclamation such as "Stop!" sets nothing off.
  const matches = [
    '!Stop',
    '!stop now',
    '\u2068!stop\u2069',
    'Stop! You are killing me',
    'stop',
    '!stopping',
  ].map(message => matchExactCommand(message, '!stop')?.params);
  expect(matches).toEqual(['', 'now', '', undefined, undefined, undefined]);
});

test('a guess is read with and without its sign', () => {
  // The minus of -5 belongs to the guess and stays. Digits of other scripts become ASCII ones, so
  // the last six all read 42.
  expect(
    [
      '!42',
      ' ! Apple pie!! ',
      '-5',
      '"תפוח".',
      '!',
      'רמת-גן?',
      '٤٢؟',
      '۴۲',
      '४२।',
      '৪২',
      '４２。',
      '！42',
    ].map(guessOf),
  ).toEqual(['42', 'apple pie', '-5', 'תפוח', '', 'רמת-גן', ...Array(6).fill('42')]);
  // Emoji around a guess are dropped, but one that is the whole guess is kept.
  expect(['42🔥', '! ב ❤️ 🇮🇱', '3️⃣', '❤️'].map(plainGuessOf)).toEqual(['42', 'ב', '3', '❤️']);
});

test('a name keeps its colour for good', () => {
  // The colours are written out so that a change in how they are derived fails here instead of
  // recolouring known names.
  expect(['noa', 'itay.k', 'dana_x', 'omer99'].map(nameColor)).toEqual([
    '#4fd8e0',
    '#e29bff',
    '#ffd166',
    '#b8a6ff',
  ]);
});
