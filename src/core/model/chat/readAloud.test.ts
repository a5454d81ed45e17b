/*
 * Runs chat messages through decideReadAloud under changed settings and compares what comes back:
 * the spoken text, or the reason for silence. The helper lays the changes over the default
 * settings and over one sample viewer, so a case names only what differs. The table covers modes,
 * filters and length, and the two tests after it cover blocked words in names and the roles that
 * are read.
 */
import { expect, test } from 'vitest';
import type { TtsSettings } from '../data/appData';
import { defaultTtsSettings } from '../data/defaultAppData';
import { decideReadAloud, type ReadAloudContext, type ReadAloudUser } from './readAloud';

const dana: ReadAloudUser = { id: 'dana_22', name: 'דנה' };

/**
 * Text and reason come back as the same kind of string, so one table can expect either.
 */
const decide = (
  message: string,
  settings: Partial<TtsSettings> = {},
  user: Partial<ReadAloudUser> = {},
  context?: ReadAloudContext,
) => {
  // The template holds the message alone, so results carry no greeting. The settings come last,
  // which lets a row bring its own template.
  const all = { ...defaultTtsSettings(), template: '{הודעה}', ...settings };
  const verdict = decideReadAloud(all, { ...dana, ...user }, message, context);
  return verdict.read ? verdict.text : verdict.reason;
};

// The limit counts UTF-16 units: the family emoji takes 8, so with 4 letters before it the text is
// 12 long, over 10, and the emoji goes as a whole. Removed emojis leave both blanks around them,
// while removing numbers also joins the blanks.
test.each<[what: string, message: string, settings: Partial<TtsSettings>, said: string]>([
  ['everything', ' שלום לכולם ', {}, 'שלום לכולם'],
  ['no commands', '!spin', {}, 'ההודעה מתחילה ב-! או / ולכן נחשבת לפקודה'],
  ['commands where wanted', '/help', { skipCommands: false }, '/help'],
  ['after a point', '. hello', { mode: 'dot' }, 'hello'],
  ['a point alone', '.', { mode: 'dot' }, 'ההודעה ריקה'],
  ['only after a point', '/hello', { mode: 'dot' }, 'רק הודעות שמתחילות ב-"." מוקראות'],
  ['after the command', '!TTS   good   morning', { mode: 'command' }, 'good morning'],
  ['the command from either side', 'tts! שלום', { mode: 'command' }, 'שלום'],
  ['the command alone', '!tts', { mode: 'command' }, 'אין טקסט אחרי הפקודה'],
  ['another word', '!ttsgood', { mode: 'command' }, 'ההודעה לא מתחילה בפקודה \u2066!tts\u2069'],
  ['no command', 'hi', { mode: 'command', command: ' ' }, 'לא הוגדרה פקודה'],
  ['no mentions', '@dana hi', { allowMentions: false }, 'ההודעה מתחילה ב-@ ותגובות כאלה לא מוקראות'],
  ['no numbers', 'I have 99999 coins', { readNumbers: false }, 'I have coins'],
  ['numbers alone', '12345', { readNumbers: false }, 'ההודעה ריקה'],
  ['no emojis', 'hi 👍🏽 there', { readEmojis: false }, 'hi  there'],
  ['emojis alone', '👨‍👩‍👧❤️', { readEmojis: false }, 'ההודעה ריקה'],
  ['blocked words', 'so BAD', { blocked: 'worse, Bad' }, 'ההודעה מכילה מילה חסומה: "Bad"'],
  ['no blocked word with points', 'כֶּסֶף', { blocked: 'כסף' }, 'ההודעה מכילה מילה חסומה: "כסף"'],
  ['a long message', '12345678901', { maxLength: 10 }, '1234567890…'],
  ['emojis whole', 'גדול👨‍👩‍👧', { maxLength: 10 }, 'גדול…'],
  ['links as they are written', 'ראו https://x.io/a.b', {}, 'ראו https://x.io/a.b'],
  ['no links', 'ראו HTTPS://x.io', { blocked: 'http' }, 'ההודעה מכילה מילה חסומה: "http"'],
  ['shouts only so long', `וא${'ו'.repeat(200)}`, { maxLength: 10 }, 'ואוווווווו…'],
  ['the template', 'hi', { template: '{שם}: {message} {כוכב}' }, 'דנה: hi {כוכב}'],
])('reads %s', (_, message, settings, said) => {
  // Direction marks can't be seen in a failing row, so both sides drop them and a row may leave
  // them out.
  expect(decide(message, settings).replace(/[\u2066-\u2069]/g, '')).toBe(
    said.replace(/[\u2066-\u2069]/g, ''),
  );
});

// Names are checked apart from the message, so a blocked name is replaced and doesn't silence the
// viewer. "Bad" is also found inside "badge", in any case.
test('calls nobody by a blocked word, and still reads what they write', () => {
  const say = (user: Partial<ReadAloudUser>) =>
    decide('hi', { blocked: 'Bad', template: '{name} ({user}): {message}' }, user);
  expect(say({ name: 'So BAD 7' })).toBe('dana_22 (dana_22): hi');
  expect(say({ name: 'Dana', id: 'badge' })).toBe('Dana (צופה): hi');
  expect(say({ name: 'Badge', id: 'badge' })).toBe('צופה (צופה): hi');
});

test('reads those whom the streamer chose', () => {
  const isRead = (settings: Partial<TtsSettings>, user = {}, context?: ReadAloudContext) =>
    decide('hi', settings, user, context) === 'hi';
  // The viewer is third here, so a topCount of 3 reaches her and 2 doesn't.
  const topGifters = ['noa', 'lior', 'dana_22', 'omer'];
  // An empty list of roles lets everyone in, one matching role is enough, and a level equal to
  // teamMax still counts.
  expect([
    isRead({ roles: [] }),
    isRead({ roles: ['followers', 'all'] }),
    isRead({ roles: ['followers'] }, { follower: true }),
    isRead({ roles: ['moderators', 'subscribers'] }, { subscriber: true }),
    isRead({ roles: ['team'], teamMin: 5, teamMax: 50 }, { teamLevel: 50 }),
    isRead({ roles: ['top'], topCount: 3 }, {}, { topGifters }),
    isRead({ roles: ['users'], users: '@Dana_22, bob' }),
  ]).toEqual(Array(7).fill(true));
  // Level 0 fails even with a teamMin of 0, and without a context there are no top gifters. A lone
  // comma splits into empty names, which must not match an empty id.
  expect([
    isRead({ roles: ['followers'] }),
    isRead({ roles: ['team'], teamMin: 0 }),
    isRead({ roles: ['team'], teamMin: 1, teamMax: 50 }, { teamLevel: 51 }),
    isRead({ roles: ['top'], topCount: 2 }, {}, { topGifters }),
    isRead({ roles: ['top'] }),
    isRead({ roles: ['users'], users: ',' }, { id: '' }),
  ]).toEqual(Array(6).fill(false));
});
