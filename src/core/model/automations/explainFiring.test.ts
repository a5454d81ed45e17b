/*
 * Compares the sentences of `explainNothingFired` with the exact text and order expected. Small
 * builders make events, rules and entrances from the app's own defaults, so each case names only
 * the fields that matter to it. A table covers the single reasons and their mixtures, and a last
 * test covers the limits on their number.
 */
import { expect, test } from 'vitest';
import type { VipEntry } from '../data/appData';
import { newAutomation, newVip } from '../data/newRecords';
import type { AutomationRule } from './automations';
import { explainNothingFired } from './explainFiring';
import type { SimulatedEvent } from './reasons';
import { stripIsolates } from './ruleTexts';

const noa = { id: 'noa', name: 'Noa' };
/**
 * One coin each, so the count is also the worth: `rose(10)` is worth 10 coins.
 */
const rose = (count: number): SimulatedEvent => ({ type: 'gift', user: noa, gift: 'Rose', coins: 1, count });
const chat = (text: string): SimulatedEvent => ({ type: 'chat', user: noa, text });
const rule = (name: string, fields: Partial<AutomationRule>) => ({ ...newAutomation(), name, ...fields });
/**
 * The handle is written unlike the id `noa` on purpose, so the cases also need both to be
 * normalized.
 */
const vip = (fields: Partial<VipEntry>) => ({ ...newVip(), name: 'V', handle: '@Noa', ...fields });
/**
 * Direction marks around names are stripped, so the expected sentences can be written as plain
 * text.
 */
const explain = (
  event: SimulatedEvent,
  automations: AutomationRule[],
  vips: VipEntry[] = [],
  automationsEnabled = true,
) => explainNothingFired(event, { automations, vips, automationsEnabled }).map(stripIsolates);

const off = 'כל האוטומציות כבויות עכשיו. הדלק את המתג הראשי במסך האוטומציות.';
const min = (name: string, value: string, more: Partial<AutomationRule> = {}) =>
  rule(name, { trigger: 'gift_min', value, ...more });

// Some rows rest on precedence. Fifty roses reach both sound alerts, 10 and 40, so only "B"
// speaks, with its wait of 9 seconds. In the row with a role and a wait, "B" names 60, the longer
// of 5 and 60, and the answers come as B, D, C, A: enabled rules that match, then disabled ones,
// then first activity. With the master switch off, the entrance is still explained, since that
// switch only silences the reasons about rules.
test.each<[string, string[], string[]]>([
  [
    'the master switch',
    explain(rose(1), [], [vip({ trigger: 'gift' })], false),
    ['כניסת ה-VIP "V" כבר הוצגה בשידור הזה. היא מוצגת פעם אחת בכל שידור.', off],
  ],
  [
    'no rule for it',
    explain(rose(1), [rule('F', { trigger: 'first_activity' })]),
    ['אין אוטומציה שמגיבה למתנות. אפשר ליצור אחת במסך האוטומציות.'],
  ],
  [
    'only switched off',
    explain(rose(1), [rule('A', { enabled: false }), rule('', { enabled: false })]),
    ['כל האוטומציות שמגיבות למתנות כבויות ("A", "אוטומציה ללא שם"). הדלק אחת במסך האוטומציות.'],
  ],
  [
    'too few coins',
    explain(rose(10), [min('A', '100'), min('B', '100'), min('C', '5000')]),
    ['"A" דורשת מתנה בשווי 100 מטבעות לפחות, ונשלחו 10 (ועוד 2 עם סף גבוה יותר).'],
  ],
  [
    'too many coins',
    explain(rose(10), [min('A', '2', { valueMax: '5' })]),
    ['"A" מגיבה רק למתנות בשווי של עד 5 מטבעות, ונשלחו 10.'],
  ],
  [
    'the highest sound alert waits',
    explain(rose(50), [
      min('A', '10', { group: 'צלילים' }),
      min('B', '40', { group: 'צלילים', cooldown: 9 }),
    ]),
    ['"B" כנראה בהמתנה בין הפעלות (9 שניות). חכה רגע ושלח שוב.'],
  ],
  [
    'another gift',
    explain(rose(1), [rule('A', { trigger: 'gift_named', value: 'TikTok' })]),
    ['יש אוטומציות למתנות TikTok, אבל לא ל-Rose.'],
  ],
  [
    'a role, a wait and what comes first',
    explain(rose(1), [
      rule('A', { trigger: 'first_activity' }),
      rule('B', { cooldown: 5, userCooldown: 60 }),
      rule('C', { enabled: false }),
      rule('D', { audience: 'users', users: 'a,b,c,d' }),
    ]),
    [
      '"B" כנראה בהמתנה בין הפעלות (60 שניות). חכה רגע ושלח שוב.',
      '"D" מגיבה רק ל-@a, @b, @c ועוד 1. שלח בתור אחד מהם.',
      '"C" מתאימה לאירוע הזה, אבל היא כבויה.',
      '"A" מגיבה רק לפעילות הראשונה של צופה בשידור. לחץ "צופה חדש" ושלח שוב.',
    ],
  ],
  [
    'a message that is only a disabled command',
    explain(chat('dance!'), [
      rule('A', { trigger: 'command', value: '!dance', enabled: false }),
      rule('B', { trigger: 'command', value: '!jump' }),
      rule('C', { trigger: 'chat', value: 'Hello' }),
    ]),
    ['"A" מתאימה לאירוע הזה, אבל היא כבויה.', '"C" מגיבה רק להודעות שמכילות "Hello".'],
  ],
  [
    'shares still to come',
    explain({ type: 'share', user: noa }, [rule('A', { trigger: 'share', value: '3' })]),
    ['"A" מחכה ל-3 שיתופים של אותו צופה. השיתופים מצטברים, אז אפשר לשלוח עוד.'],
  ],
  [
    'once for each viewer',
    explain({ type: 'like', user: noa, count: 100 }, [
      rule('A', { trigger: 'like', once: true, cooldown: 5 }),
    ]),
    ['"A" מופעלת פעם אחת לכל צופה בשידור. אם זה כבר קרה, לחץ "צופה חדש" ושלח שוב.'],
  ],
  [
    "somebody else's entrance",
    explain(
      chat('40!'),
      [rule('A', { trigger: 'command', value: '' }), rule('B', { trigger: 'chat', audience: 'top_gifter' })],
      ['x', 'y', 'X'].map(handle => vip({ handle, trigger: 'command', command: '!40' })),
    ),
    [
      '"!40" הוא משפט VIP של @x, @y. רק הצופים האלה מפעילים אותו, אז שלח בתור אחד מהם (ברשימת משפטי ה-VIP).',
      '"B" מגיבה רק למלך המתנות של השידור. שלח קודם מתנה גדולה מאותו צופה.',
    ],
  ],
])('%s', (_, reasons, expected) => expect(reasons).toEqual(expected));

// Three entrances and three rules could give six reasons; two entrances and two rules remain.
test('at most two reasons are about entrances, and four in all', () => {
  // The cast only satisfies the type, as the array's values are plain strings to TypeScript.
  const vips = ['day', 'always', 'stream'].map(frequency => vip({ frequency: frequency as 'day' }));
  const rules = ['A', 'B', 'C'].map(name => rule(name, { trigger: 'join' }));
  const reasons = explain({ type: 'join', user: noa }, rules, vips);
  // Every entrance sentence contains "VIP" and no rule sentence here does, so the word tells the
  // two apart and shows that entrances come first.
  expect(reasons.map(reason => reason.includes('VIP'))).toEqual([true, true, false, false]);
});
