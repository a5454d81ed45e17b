// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pendingConfirm } from '@/core/kit/windows/confirm';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import type { AppData, TimerConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import type { TimerState } from '@/core/model/live/live';
import { timerRuleExample } from './card/timerRuleExample';
import { newTimerRule } from './rules';
import TimerSection from './section';

/** The form asks for them whenever it is drawn. */
const useGifts = vi.hoisted(() => vi.fn(() => ({ gifts: [{ id: 1, name: 'Rose', coins: 1 }] })));
// Vitest lifts this call above the imports, so the function it hands out has to come from
// `vi.hoisted`. Its calls also serve as a count of how often the form is drawn.
vi.mock('@/overlay/gifts', () => ({ useGifts }));

let root: Root;
let data: AppData;
let timer: TimerState;
/** What the host was asked, and whether it does it. */
let asked: string[];
/**
 * Becomes the `ok` of every faked reply; `beforeEach` sets it back to true.
 */
let answers: boolean;

/**
 * Draws into the same root again, so what the components remember lives on between two calls, as
 * it does when the host sends news.
 */
const show = () =>
  act(async () => root.render(<TimerSection data={data} games={{ ...initialLiveState.games, timer }} />));
/**
 * Settings pile up on those of earlier calls in the same test, but the clock starts each time from
 * an hour that stands and was not started.
 */
const open = async (state: Partial<TimerState>, config: Partial<TimerConfig> = {}) => {
  data = { ...data, timer: { ...data.timer, ...config } };
  timer = { running: false, remainingMs: 3_600_000, endsAt: 0, started: false, ...state };
  await show();
};
/**
 * Finds a button by its whole text or its label. Without a match it gives undefined, and the test
 * fails where the button is used.
 */
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(
    each => each.textContent === text || each.getAttribute('aria-label') === text,
  )!;
const press = (text: string) => act(async () => button(text).click());
const write = (label: string, text: string) =>
  act(async () => {
    // React keeps track of the value through a setter of its own on the element. Plain assignment
    // would go through that one, and the event after it would look like no change; the prototype's
    // setter goes around it.
    const input = document.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`)!;
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, text);
    input.dispatchEvent(new Event('input', { bubbles: true }));
  });
const pill = () => document.querySelector('.pill')?.textContent;
const lastToast = () => toasts.get().at(-1)?.text;

beforeEach(() => {
  // React warns about `act` in an environment that doesn't declare itself ready for it.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // It reports no sizes, so nothing here may depend on a measured width.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  vi.stubGlobal('fetch', async (path: string, { body }: RequestInit = {}) => {
    // Only what goes to the timer is noted, as the values of the body in their order: "add 30".
    if (path === '/api/timer') asked.push(Object.values(JSON.parse(String(body))).join(' '));
    return Response.json({ ok: answers });
  });
  // Fresh data for each test, since `open` and the rules' form change it.
  [asked, answers, data] = [[], true, defaultAppData()];
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  // Unmounted before the page is emptied, so that effects clean up while their elements are still
  // there.
  act(() => root.unmount());
  document.body.replaceChildren();
  // The toasts live outside the React tree and would otherwise reach the next test.
  toasts.set([]);
  vi.unstubAllGlobals();
});

test('the card says how the clock stands, and offers what can be done', async () => {
  await open({});
  expect([pill(), button('התחל').disabled]).toEqual(['מוכן', false]);
  await open({ started: true });
  expect([pill(), button('המשך').disabled]).toEqual(['מושהה', false]);
  // At 0 there is nothing to resume or take away, but adding time must stay possible.
  await open({ started: true, remainingMs: 0 });
  expect([pill(), button('המשך').disabled, button('−5דק׳').disabled, button('+5דק׳').disabled]).toEqual([
    ...['הזמן נגמר', true, true, false],
  ]);
  // The extra second leaves room for a slow test: as seconds are rounded up, 01:01 shows until a
  // whole one has passed. The multiplier follows the digits directly.
  await open({ started: true, running: true, endsAt: Date.now() + 61_000, boost: 4 });
  expect([pill(), button('השהה').disabled, document.querySelector('.timer-face-time')?.textContent]).toEqual([
    ...['רץ', false, '01:01×4'],
  ]);
});

test('every click of a quick row moves the clock, and a host that stays silent is told', async () => {
  await open({ started: true });
  // All three clicks fall into one `act`, with no drawing and no reply between them. Each still
  // has to send its own request, rather than being lost or added to another.
  act(() => {
    button('+30שנ׳').click();
    button('+30שנ׳').click();
    button('−1דק׳').click();
  });
  // Lets the replies arrive, since the toast is read right after.
  await act(async () => {});
  expect(asked).toEqual(['add 30', 'add 30', 'add -60']);
  // The two invisible signs isolate the amount, so that its minus stays to the left of the digits
  // within a right-to-left sentence.
  expect(lastToast()).toBe('הורד זמן מהטיימר: \u2066-1:00\u2069');
  answers = false;
  await press('המשך');
  expect(lastToast()).toBe('הטיימר לא הגיב. ודא שהאפליקציה פועלת ונסה שוב.');
});

test('a reset asks before it takes time that viewers have added', async () => {
  // An hour that was not started holds nothing of the viewers', so the reset goes out without a
  // question.
  await open({});
  await press('אפס');
  expect(asked).toEqual(['reset']);
  await open({ started: true, remainingMs: 5_000_000 });
  for (const agrees of [false, true]) {
    await press('אפס');
    await act(async () => pendingConfirm.get()!.answer(agrees));
  }
  // The first entry is from the untouched clock. Of the two rounds in the loop only the one that
  // was agreed to adds another.
  expect(asked).toEqual(['reset', 'reset']);
});

test('an exact time is sent in seconds, and one that means nothing stays to be mended', async () => {
  await open({});
  // 75 is no count of seconds within a minute, so nothing may be sent, not even a guess.
  await write('זמן מדויק', '1:75');
  await press('קבע זמן מדויק');
  expect([asked, lastToast()]).toEqual([[], 'לא הבנתי את הזמן. כתוב למשל 90 (דקות), 45:00 או 1:30:00']);
  // Minutes are typed, but seconds are sent: 1.5 * 60 = 90.
  await write('זמן מדויק', '1.5');
  await press('קבע זמן מדויק');
  expect([asked, lastToast()]).toEqual([['set 90'], 'השעון הועמד על 01:30']);
  expect(button('קבע זמן מדויק').disabled).toBe(true);
});

test('a form under way is not drawn again while gifts move the clock', async () => {
  await open({ started: true }, { rules: [newTimerRule('gift', { gifts: ['Rose'] })] });
  // "rose" is the gift that the rule has already, and must not be listed twice; " Lion " is new
  // and loses its spaces.
  for (const name of ['rose', ' Lion ']) {
    await write('הוסף מתנה', name);
    await press('הוסף');
  }
  const gifts = () => [...document.querySelectorAll('.timer-gift bdi')].map(each => each.textContent);
  expect(gifts()).toEqual(['Rose', 'Lion']);
  // From here on a single call would mean that the form was drawn again.
  useGifts.mockClear();
  // A new timer beside the same `data` object: the clock must follow to 00:10 while the rules
  // stand still.
  timer = { ...timer, remainingMs: 10_000 };
  await show();
  expect([gifts(), useGifts.mock.calls.length, document.querySelector('[role=timer]')?.textContent]).toEqual([
    ...[['Rose', 'Lion'], 0, '00:10'],
  ]);
});

test('a template takes the place of the rules only when the streamer agrees', async () => {
  await open({}, { rules: [] });
  // There are no rules to lose yet, so the template is taken at once; a question would leave the
  // list empty here.
  await press('רק מתנות');
  expect(document.querySelectorAll('.timer-rule')).toHaveLength(1);
  await press('הצ׳אט מחליט');
  await act(async () => pendingConfirm.get()!.answer(false));
  expect(document.querySelectorAll('.timer-rule')).toHaveLength(1);
  await press('הצ׳אט מחליט');
  await act(async () => pendingConfirm.get()!.answer(true));
  expect(document.querySelectorAll('.timer-rule')).toHaveLength(2);
});

// The multiplier counts for added time alone: 100 coins at a second each add 200 seconds, or 3:20,
// but take just 1:40. A minimum of 5000 coins raises the example's gift with it: 5000 / 10 * 2 =
// 1000 seconds, or 16:40.
test.each([
  [newTimerRule('coins', { seconds: 1 }), 'לדוגמה: מתנה של 100 מטבעות ← +3:20'],
  [newTimerRule('coins', { seconds: 1, action: 'remove' }), 'לדוגמה: מתנה של 100 מטבעות ← -1:40'],
  [newTimerRule('coins', { seconds: 1, every: 10, minCoins: 5000 }), 'לדוגמה: מתנה של 5,000 מטבעות ← +16:40'],
  [newTimerRule('gift', { gifts: ['Rose'] }), 'לדוגמה: Rose ← +2:00, וחמש ביחד ← +10:00'],
  [newTimerRule('gift'), 'בחר בשדה למעלה את המתנות שהחוק הזה סופר.'],
  [newTimerRule('likes', { seconds: 2 }), 'לדוגמה: 1,000 לייקים ← +0:40'],
  [newTimerRule('donation', { every: 5 }), 'לדוגמה: תרומה של $10 ← +0:40'],
  [newTimerRule('chat', { text: ' ' }), 'כתוב את הפקודה או המילה שהצופים כותבים.'],
  [newTimerRule('treasure', { seconds: 30 }), 'כל פעם ← +1:00'],
])('with a multiplier of 2, $trigger of $seconds seconds reads "%s"', (rule, text) => {
  // The direction signs are taken out, so that the expected texts can be written plainly.
  expect(timerRuleExample(rule, 2).replace(/[\u2066-\u2069]/g, '')).toBe(text);
});
