// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { GiveawayState } from '@/core/model/live/live';
import Giveaways from './page';

/**
 * Hoisted because vi.mock is moved above the imports, where a plain const would not be set yet.
 */
const saved = vi.hoisted(() => vi.fn());
vi.mock('@/core/saving/sectionSaver', () => ({
  saveSection: async (_: string, change: (now: object) => object) => {
    // Applies the change to a fixed stored config and records the result, so the tests see what
    // would be stored, trimming included.
    saved(change({ keyword: '!join', winners: 1 }));
    return { ok: true };
  },
}));

let root: Root;
let giveaway: GiveawayState;
let config = { keyword: '!join', winners: 1 };
let asked: string[];
let answers: boolean;

const viewer = (name: string) => ({ id: name.toLowerCase(), name, avatar: '' });
const show = (change: Partial<GiveawayState> = {}) => {
  // Changes add up within a test: entries set in one call are still there in the next.
  giveaway = { ...giveaway, ...change };
  const data = { ...defaultAppData(), giveaway: config };
  // The new games object differs from the initial one, which tells the page that the host has
  // reported.
  const live = { ...initialLiveState, data, games: { ...initialLiveState.games, giveaway } };
  return act(async () => root.render(<Giveaways live={live} data={data} />));
};
const buttons = () => [...document.querySelectorAll('button')].map(({ textContent }) => textContent);
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(each => each.textContent === text)!;
const press = (text: string) => act(async () => button(text).click());
const answer = (yes: boolean) => act(async () => pendingConfirm.get()!.answer(yes));
const told = () => toasts.get().map(({ text }) => text);

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', async (path: string) => {
    // Keeps just the last part of the path, which is the operation, such as 'open'.
    asked.push(path.split('/').at(-1)!);
    return Response.json({ ok: answers, message: 'not on the stream' });
  });
  [asked, answers, config] = [[], true, { keyword: '!join', winners: 1 }];
  giveaway = { open: false, keyword: '', entries: 0, recent: [], winners: [] };
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  act(() => root.unmount());
  document.body.replaceChildren();
  // The toasts live outside the React tree, so unmounting leaves them, and told() would show them
  // in the next test.
  toasts.set([]);
  vi.unstubAllGlobals();
});

test('a giveaway goes from step to step, each with what can be done in it', async () => {
  const at = async (change: Partial<GiveawayState>, winners = 1) => {
    config = { ...config, winners };
    await show(change);
    const [step] = document.querySelectorAll('[aria-current=step]');
    // The slice drops the step's number, since its text starts with it. The pattern keeps only the
    // buttons of the giveaway, leaving out others such as save and copy.
    return [step?.textContent?.slice(1), ...buttons().filter(text => /הגר|הרשמה|נקה/.test(text))];
  };
  expect(await at({})).toEqual([undefined, 'פתח הרשמה']);
  expect(await at({ open: true, keyword: '!join' })).toEqual([
    ...['פותחים הרשמה', 'סגור והגרל זוכה', 'סגור הרשמה', 'נקה'],
  ]);
  expect(button('סגור והגרל זוכה').disabled).toBe(true);
  // Closed with no entries falls back to idle, so no step is current.
  expect(await at({ open: false })).toEqual([undefined, 'פתח הרשמה']);
  expect(await at({ entries: 5 }, 3)).toEqual([
    ...['סוגרים הרשמה', 'הגרל 3 זוכים', 'פתח שוב את ההרשמה', 'הגרלה חדשה', 'נקה'],
  ]);
  // The 5 entries are still there, so with one winner 4 are left and drawing goes on.
  expect(await at({ winners: [viewer('Noa')] }, 3)).toEqual([
    ...['מגרילים', 'הגרל עוד 3', 'הגרלה חדשה', 'נקה'],
  ]);
  // Now 1 entry meets 1 winner, which leaves nobody to draw.
  await at({ entries: 1 });
  expect(button('הגרל זוכה נוסף').disabled).toBe(true);
  expect(document.body.textContent).toContain('מתוך משתתף אחד, שכבר זכה.');
});

test('a new giveaway asks before it drops anybody, and a failure is told', async () => {
  await show({ entries: 12, winners: [viewer('Noa'), viewer('Dan')] });
  await press('הגרלה חדשה');
  expect(pendingConfirm.get()?.body).toBe(
    '12 המשתתפים והזוכים של ההגרלה הנוכחית יימחקו, וההרשמה תיפתח מאפס.',
  );
  // Refusing sends nothing; the same button with a yes sends the first 'open'.
  await answer(false);
  expect(asked).toEqual([]);
  await press('הגרלה חדשה');
  await answer(true);
  // With nobody in it the next opening needs no answer, so the failing request follows straight
  // from the press.
  await show({ entries: 0, winners: [] });
  answers = false;
  await press('פתח הרשמה');
  expect([asked, told()]).toEqual([
    ['open', 'open'],
    [
      'ההרשמה פתוחה. הצופים כותבים \u2066!join\u2069 בצ׳אט',
      'ההגרלה לא הגיבה. ודא שהאפליקציה פועלת ונסה שוב.',
    ],
  ]);
});

test('those who win while the page is there are announced, from whichever window they were drawn', async () => {
  const data = { ...defaultAppData(), giveaway: config };
  // Renders with the initial games object first, as before the host has reported. The show below
  // changes the key of GiveawayNow, which mounts anew with Noa already counted, so she is not
  // announced.
  await act(async () => root.render(<Giveaways live={{ ...initialLiveState, data }} data={data} />));
  const [noa, dan, ron] = [viewer('Noa'), viewer('Dan'), viewer('Ron')];
  await show({ entries: 9, winners: [noa] });
  expect(told()).toEqual([]);
  // One winner was seen, so the two after her are news. Emptying the list sets the count back to
  // 0, which lets Dan be announced again below.
  await show({ winners: [noa, dan, ron] });
  await show({ winners: [] });
  await show({ winners: [dan] });
  expect(told()).toEqual(['הזוכים: Dan, Ron', 'הזוכה: Dan']);
  await press('הגרל זוכה נוסף');
  expect(told().at(-1)).toBe('not on the stream');
});

test('another word waits for the next giveaway, and none is refused', async () => {
  await show({ open: true, keyword: '!join' });
  const write = (text: string) =>
    act(async () => {
      const input = document.querySelector<HTMLInputElement>('input[placeholder="!join"]')!;
      // React puts its own value setter on the input to track changes. Setting through the
      // prototype gets round it, so the event counts as a real edit.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });
  await write('  ');
  await press('שמור');
  // A blank word leads to the error alone; nothing reaches the saver.
  expect([saved.mock.calls, told()]).toEqual([[], ['כתוב מילת קוד שהצופים יכתבו בצ׳אט']]);
  await write(' !win ');
  expect(document.body.textContent).toContain('ההגרלה הנוכחית ממשיכה עם \u2066!join\u2069.');
  await press('שמור');
  expect(saved.mock.calls).toEqual([[{ keyword: '!win', winners: 1 }]]);
  expect(told().at(-1)).toBe('נשמר. מילת הקוד החדשה תיכנס בהגרלה הבאה');
});
