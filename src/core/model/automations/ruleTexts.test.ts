import { expect, onTestFinished, test } from 'vitest';
import { newAutomation } from '../data/newRecords';
import { shortenText } from '../text/textDirection';
import { setDictionary } from '../text/translate';
import type { AutomationAction, AutomationRule } from './automations';
import { normalizeRule, validateRule } from './checkRule';
import { formatKeys } from './keySequence';
import { newAction, ruleTemplates } from './rule';
import { defaultRuleName, fillSamplePlaceholders, ruleSentence, stripIsolates } from './ruleTexts';
import { fileLabelOf, webhookHostLabel } from './steps/words';

const rule = (fields: Partial<AutomationRule>): AutomationRule => ({
  ...newAutomation(),
  actions: [newAction('wheel')],
  ...fields,
});
const step = (type: AutomationAction['type'], fields: Partial<AutomationAction> = {}) => ({
  ...newAction(type),
  ...fields,
});
const sentence = (fields: Partial<AutomationRule>) => stripIsolates(ruleSentence(rule(fields), () => null));

test.each<[Partial<AutomationRule>, string]>([
  [{ trigger: 'like', value: '0' }, 'כל 100 לייקים'],
  [{ trigger: 'like', value: '1000', perViewer: true, once: true }, '1,000 לייקים של צופה (פעם אחת)'],
  [{ trigger: 'gift_min', value: '' }, 'מתנה של 1+ מטבעות'],
  [{ trigger: 'gift_min', value: '90', valueMax: '1000' }, 'מתנה של 90–1,000 מטבעות'],
  [{ trigger: 'share', value: '1', once: true }, 'שיתוף של השידור'],
  [{ trigger: 'goal', value: 'goal-heartme' }, 'היעד "יעד Heart Me" הושג'],
  [{ trigger: 'follow', audience: 'users', users: '@A, b  C,' }, 'עוקב חדש מ-@a, @b ועוד 1'],
  [{ trigger: 'follow', audience: 'users', users: ' ,@' }, 'עוקב חדש מצופים מסוימים'],
  [
    { trigger: 'chat', audience: 'moderators', minTeamLevel: 5 },
    'כל הודעה בצ׳אט ממודים (מועדון מעריצים רמה 5+)',
  ],
])('%o sets off: %s', (fields, text) => expect(sentence(fields)).toBe(`${text} ← סיבוב גלגל המזל`));

test.each<[string, Partial<AutomationRule>, string]>([
  ['none', { actions: [] }, 'עוד לא נבחר מה יקרה'],
  [
    'two',
    { actions: [step('media', { url: '/media/my%20lion.mp4?v=1' }), step('timer', { seconds: -30 })] },
    "סרטון 'my lion' במסך 1 ואז הורדת 30 שניות מהטיימר",
  ],
  [
    'three',
    { actions: [step('alert'), step('points'), step('wheel')] },
    'הטקסט "תודה {שם}!" במסך 1, 10 נקודות לצופה ועוד 1',
  ],
  [
    'one of four clips',
    { mode: 'random', actions: Array.from({ length: 4 }, () => step('media', { screen: 2 })) },
    'אחד אקראי מתוך 4 סרטונים במסך 2',
  ],
  [
    'one on either screen',
    { mode: 'random', actions: [step('media'), step('media', { screen: 2 })] },
    'אחד אקראי מתוך 2 סרטונים',
  ],
  ['one of two kinds', { mode: 'random', actions: [step('media'), step('sound')] }, 'אחד אקראי מתוך 2 שלבים'],
])('steps in words: %s', (_, fields, text) =>
  expect(sentence({ trigger: 'gift_any', ...fields })).toBe(`כל מתנה ← ${text}`),
);

test('the arrow points on in every language', () => {
  setDictionary('en', {});
  onTestFinished(() => setDictionary('he', {}));
  expect(sentence({ trigger: 'follow' })).toBe('עוקב חדש → סיבוב גלגל המזל');
});

test('a second step loses its capital, unless a name begins with it', () => {
  setDictionary('en', {
    ' ואז ': ' and then ',
    'סיבוב גלגל המזל': 'Spin the wheel',
    'Webhook (בלי כתובת)': 'Webhook (no address)',
  });
  onTestFinished(() => setDictionary('he', {}));
  const steps = (...types: AutomationAction['type'][]) =>
    sentence({ actions: types.map(type => step(type)) }).split('→ ')[1];
  expect(steps('wheel', 'wheel')).toBe('Spin the wheel and then spin the wheel');
  expect(steps('wheel', 'webhook')).toBe('Spin the wheel and then Webhook (no address)');
});

test('names of files, servers, keys and long texts stay readable', () => {
  expect(fileLabelOf('/media/100%.mp4')).toBe('100%.mp4');
  expect(
    ['http://LOCALHOST:5730/wheel?u={nickname}', 'https://me:secret@x.example', 'a'.repeat(30)].map(
      webhookHostLabel,
    ),
  ).toEqual(['localhost:5730', 'x.example', `${'a'.repeat(23)}…`]);
  expect(['^c', '{F5}', '^+{esc}', '%{f4}', 'ab', ' ', '^+', '{}', '{'].map(formatKeys)).toEqual([
    'Ctrl+C',
    'F5',
    'Ctrl+Shift+Esc',
    'Alt+F4',
    'A B',
    'רווח',
    '',
    '',
    '{',
  ]);
  expect([28, 40].map(length => shortenText('x'.repeat(length)))).toEqual([
    'x'.repeat(28),
    `${'x'.repeat(27)}…`,
  ]);
  expect(shortenText(' a \n\n b ')).toBe('a b');
  expect(fillSamplePlaceholders('{ NAME } {username} {הודעה}{מתנה}')).toBe('צופה לדוגמה {username} Rose');
});

test('a rule is stored in one form, under a name of its own', () => {
  const stored = (fields: Partial<AutomationRule>) => normalizeRule(rule(fields));
  expect(['', '0', 'x', '-3', '12.5'].map(value => stored({ trigger: 'like', value }).value)).toEqual(
    '100 100 100 1 13'.split(' '),
  );
  expect(stored({ trigger: 'gift_min', valueMax: '250.4', users: '@A,  b', group: ' Pets ' })).toMatchObject({
    value: '100',
    valueMax: '250',
    users: 'a,b',
    group: 'Pets',
    name: 'מתנה של 100 מטבעות ומעלה',
  });
  expect(stored({ trigger: 'command', value: ' !dance ', valueMax: '5', group: ' ' })).toMatchObject({
    value: '!dance',
    valueMax: '',
    group: 'כללי',
    name: 'פקודה: !dance',
  });
  expect(defaultRuleName({ trigger: 'command', value: '!dance' })).not.toMatch(/[\u2066-\u2069]/);
});

test('what is missing is named at its field, in the order of the editor', () => {
  const fields = (of: Partial<AutomationRule>) => validateRule(rule(of)).map(({ field }) => field);
  expect(fields({ audience: 'users', users: ' ,', actions: [] })).toEqual(['users', 'steps']);
  expect(fields({ trigger: 'gift_min', value: '100', valueMax: '50' })).toEqual(['value']);
  expect(fields({ trigger: 'gift_min', value: '100', valueMax: '100' })).toEqual([]);
  expect(
    fields({
      trigger: 'command',
      actions: [
        step('media'),
        step('sound'),
        step('alert', { text: ' ?! ' }),
        step('tts', { text: '🌹' }),
        step('chat'),
        step('keys'),
        step('keys', { keys: ' ' }),
        step('webhook', { url: 'ftp://x' }),
        step('webhook', { url: 'HTTPS://x' }),
        step('obs_scene'),
        step('points', { points: 0 }),
        step('timer', { seconds: 0 }),
      ],
    }),
  ).toEqual([
    'value',
    'step:0:url',
    'step:1:url',
    'step:2:text',
    'step:4:text',
    'step:5:keys',
    'step:7:url',
    'step:9:scene',
    'step:10:points',
    'step:11:seconds',
  ]);
  const open = ruleTemplates().map(template => fields(template.build()));
  expect(open).toEqual([[], ['step:0:url'], ['step:0:url'], ['value', 'users', 'step:0:url']]);
});

test('a new text thanks the viewer, and nobody where none has set it off', () => {
  const texts = (['gift_any', 'goal', 'interval'] as const).map(trigger => newAction('alert', trigger).text);
  expect(texts).toEqual(['תודה {שם}!', '', '']);
});
