// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toasts } from '@/core/kit/windows/toast';
import { initialLiveState } from '@/core/live/liveState';
import type { BattleSideView, BattleView } from '@/core/model/battles/battleView';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import Battles from './page';

// The link card is left out of the rendered page, so these tests cover the battle parts alone.
// Vitest hoists this call above the imports, so the page already gets the substitute.
vi.mock('@/overlay/editing/linkCard/LinkCard', () => ({ LinkCard: () => null }));

let root: Root;
/**
 * What the stubbed fetch returns. A test may reassign it midway to play a refusal or a lost
 * connection; beforeEach restores success.
 */
let answer: () => Promise<Response>;
let asked: string[];
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  // The clock stands at 100,000 ms, and the end times in the sample battle are chosen against it.
  vi.useFakeTimers({ now: 100_000 });
  asked = [];
  answer = async () => Response.json({ ok: true });
  // Logs the last path segment and the body, so a call ending in /demo becomes 'demo
  // {"fog":"withheld"}'.
  vi.stubGlobal('fetch', async (path: string, { body }: RequestInit) => {
    asked.push(`${path.split('/').at(-1)} ${body}`);
    return answer();
  });
  root = createRoot(document.body.appendChild(document.createElement('main')));
});
afterEach(() => {
  // Unmounting comes before the real timers return, so effects are cleaned up under the same fake
  // timers they started with.
  act(() => root.unmount());
  document.body.replaceChildren();
  // The toast store outlives a test, so it is emptied by hand.
  toasts.set([]);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Score and reported differ on purpose of the check below: finding 900 in the text proves that the
 * reported number was shown.
 */
const side = (change: Partial<BattleSideView> = {}): BattleSideView => ({
  ...{ id: '1', name: '', avatar: '', score: 1200, reported: 900, basis: 'live', top: [] },
  ...change,
});
const battle: BattleView = {
  ...{ phase: 'live', battleId: 'a', endsAt: 165_000, finishedAt: 0, others: 2, result: null, demo: false },
  ...{ ours: side(), theirs: side({ id: '2', name: 'Leo', basis: 'estimate' }) },
  boosts: [
    { kind: 'fog', side: 'theirs', until: 103_500, multiple: 0, by: '' },
    { kind: 'glove', side: 'ours', until: 120_000, multiple: 5, by: '' },
  ],
};
/**
 * Null means no battle at all; an object overrides fields of the sample. Repeated calls render
 * into the same root, so the page is updated, not mounted anew.
 */
function show(change: Partial<BattleView> | null, status: 'idle' | 'connected' = 'connected') {
  const tiktokBattle = change ? { ...battle, ...change } : undefined;
  const games = { ...initialLiveState.games, battles: { tiktokBattle } };
  const live = { ...initialLiveState, games, conn: { status, username: '', message: '' } };
  act(() => root.render(<Battles live={live} data={defaultAppData()} client={{} as never} />));
}
const texts = (selector: string) =>
  Array.from(document.querySelectorAll(selector), ({ textContent }) => textContent);
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === text);
/**
 * The async act lets the promises started by the click settle before the test goes on.
 */
const press = (text: string) => act(async () => button(text)!.click());

test('the page says how the battle stands, and what each number rests on', () => {
  // First pill, whether the clear button exists, and how many side cards are shown.
  const status = () => [texts('.pill')[0], button('נקה') !== undefined, texts('.bt-side').length];
  show(null, 'idle');
  expect(status()).toEqual(['אין קרב עכשיו', false, 0]);
  expect(document.body.textContent).toContain('TAVRO לא מחובר לשידור');
  show({ phase: 'idle' });
  expect(status()).toEqual(['אין קרב עכשיו', false, 0]);
  expect(document.body.textContent).toContain('כשתתחיל קרב בטיקטוק');

  show({});
  expect(status()).toEqual(['קרב פעיל', true, 2]);
  // 65,000 ms left gives 01:05, and the fog's 3,500 ms round up to 4. The result is null, so it
  // has no badge.
  expect(texts('.bt-chips .badge')).toEqual([
    '01:05',
    'ערפל אצל היריב · 4',
    'כפפה×5 · אצלך',
    'ועוד 2 מארחים בקרב',
  ]);
  expect(texts('.bt-names')).toEqual(['הצד שלךהצד שלך', 'Leoהיריב']);
  expect(texts('.bt-basis').map(text => text!.includes('המספר האחרון שטיקטוק שלח: 900'))).toEqual([
    false,
    true,
  ]);
  // Now is 104,000, past the fog's end at 103,500, so its badge goes and the glove moves up to
  // index 1.
  act(() => vi.advanceTimersByTime(4000));
  expect(texts('.bt-chips .badge')[1]).toBe('כפפה×5 · אצלך');

  // The clock badge belongs to the live phase only, so it is gone although endsAt still lies
  // ahead.
  show({ phase: 'punish', result: 'win', boosts: [], others: 0 });
  expect([status()[0], texts('.bt-chips .badge')]).toEqual(['זמן עונש', ['ניצחת!']]);
  show({ phase: 'finished', theirs: null });
  expect(status()).toEqual(['הקרב נגמר', true, 0]);
});

test('a demo is started, stopped and cleared, and a failure is told with the host’s reason', async () => {
  show(null);
  expect(button('עצור הדגמה')).toBeUndefined();
  await press('הדגמה: ערפל שמסתיר');
  show({ demo: true });
  expect(texts('.pill')[0]).toBe('הדגמה רצה');
  await press('עצור הדגמה');
  await press('נקה');
  expect(asked).toEqual(['demo {"fog":"withheld"}', 'stop {}', 'reset {}']);
  expect(toasts.get()).toEqual([]);

  answer = async () => Response.json({ ok: false, message: 'A real battle is on.' });
  await press('הדגמה: ערפל שנחשף');
  answer = () => Promise.reject(new Error('away'));
  await press('נקה');
  expect(toasts.get().map(({ text }) => text)).toEqual([
    'A real battle is on.',
    'הפעולה לא נשלחה. ודא שהאפליקציה פועלת.',
  ]);
  // The button is usable again even though fetch rejected. This relies on postBattleOp resolving
  // in that case, because run clears its key only after the awaited action.
  expect(button('נקה')!.disabled).toBe(false);
});
