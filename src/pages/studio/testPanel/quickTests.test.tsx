// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import { withoutDirectionMarks } from '@/core/model/text/textDirection';
import { QuickTestPanel } from './QuickTestPanel';
import { sampleTestUser } from './sampleTestUser';

let root: Root;
/**
 * Holds the requests that name a method; the catalog request is left out.
 */
let asked: { path: string; body: unknown }[];
let answer: object;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.stubGlobal('fetch', async (path: string, { method, body }: RequestInit = {}) => {
    // A request without a method is taken as the one for the catalog and gets a single gift, Lily
    // at 99 coins.
    if (!method) return Response.json({ gifts: [{ name: 'Lily', coins: 99 }] });
    asked.push({ path, body: body && JSON.parse(String(body)) });
    return Response.json(answer);
  });
  // The pauses within a series then pass only as `pass` moves the clock.
  vi.useFakeTimers();
  [asked, answer] = [[], { ok: true }];
  toasts.set([]);
  document.body.innerHTML = '<main></main>';
  root = createRoot(document.body.firstElementChild!);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The panel reads nothing but `vips` from the data, so a cast partial object is enough.
 */
const show = (vips: { id: string; enabled: boolean }[] = []) =>
  act(async () => root.render(<QuickTestPanel data={{ vips } as AppData} />));
/**
 * Compares the whole text without direction marks, so "×3" finds the repeat option and not a chip
 * that merely ends in it.
 */
const press = (text: string) =>
  act(async () =>
    Array.from(document.querySelectorAll('button'))
      .find(each => withoutDirectionMarks(each.textContent!) === withoutDirectionMarks(text))!
      .click(),
  );
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const lastToast = () => toasts.get().at(-1)?.text;

// Marks that don't apply are absent instead of false or 0. The levels also try the limits: 7.6 is
// rounded to 8, and 90 is held at 50.
test.each([
  ['viewer', 0, {}],
  ['subscriber', 12, { follower: true, subscriber: true, teamLevel: 12 }],
  ['moderator', 7.6, { follower: true, moderator: true, teamLevel: 8 }],
  ['follower', 90, { follower: true, teamLevel: 50 }],
] as const)('a %s of level %d is told by what they are alone', (role, level, marks) => {
  expect(sampleTestUser(role, level)).toEqual({ id: 'test_user', name: 'צופה לדוגמה', ...marks });
});

test('an event is sent as often as wanted, as it was when it was pressed, whatever happens to the page', async () => {
  await show();
  await press('אפשרויות');
  const gifts = document.querySelector('select')!;
  // The usual gift isn't in the stubbed catalog, so it comes first and has no price.
  expect(Array.from(gifts.options, ({ text }) => text)).toEqual(['Rose', 'Lily · 99']);
  await act(async () => {
    gifts.value = 'Lily';
    gifts.dispatchEvent(new Event('change', { bubbles: true }));
  });
  await press('×3');
  const chips = Array.from(document.querySelectorAll('.quick-test-chips button'), each => each.textContent);
  // Event chips carry the repeat count; the two left over run once per press.
  expect(chips.filter(text => !text?.includes('×3'))).toEqual(['כניסת VIP', 'סיבוב גלגל']);

  await press(chips[0]!);
  // The role changes while the series is running. The expected user below has no moderator mark,
  // so the later sends must still use the event from the press.
  await press('מנחה');
  // After 349 ms only the first event has gone out. The rest must follow even though the page is
  // unmounted in between.
  await pass(349);
  expect(asked).toHaveLength(1);
  await act(async () => root.unmount());
  await pass(1000);
  const user = { id: 'test_user', name: 'צופה לדוגמה' };
  const gift = { path: '/api/simulate', body: { type: 'gift', user, gift: 'Lily', coins: 99, count: 5 } };
  expect(asked).toEqual([gift, gift, gift]);
});

test('tries the first entrance that is on, and tells of each failure', async () => {
  await show([{ id: 'off', enabled: false }]);
  await press('כניסת VIP');
  expect([asked, lastToast()]).toEqual([[], 'עוד אין כניסות VIP. הוסף אחת במסך כניסות VIP.']);

  // The disabled entrance is skipped and the first enabled one is tried. Its slash has to arrive
  // as %2F, or the id would split into two path segments.
  await show(['off', 'a/b', 'c'].map(id => ({ id, enabled: id !== 'off' })));
  answer = { ok: false, message: 'אין מסך' };
  await press('כניסת VIP');
  await pass(1);
  expect([asked, lastToast()]).toEqual([[{ path: '/api/vips/a%2Fb/test' }], 'הבדיקה נכשלה: אין מסך']);
  // Without a message from the host, the toast falls back to the general advice.
  answer = { ok: false };
  await press('סיבוב גלגל');
  await pass(1);
  expect(lastToast()).toBe('הבדיקה נכשלה. ודא שהאפליקציה פועלת.');
});
