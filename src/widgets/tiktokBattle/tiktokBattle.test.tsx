// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import type { BattleBoostView, BattleSideView, BattleView } from '@/core/model/battles/battleView';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import BattleBar from './BattleBar';
import BattleSettings from './BattleSettings';
import { leftShare } from './rules';

/**
 * The fake clock's first moment. Ends of battles and boosts are written relative to it, so the
 * seconds expected below can be worked out by hand.
 */
const start = 1_000_000;
// From here Date.now() is start, and it moves on only when a test advances the timers.
beforeEach(() => {
  vi.useFakeTimers({ now: start });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The id doubles as the name, which is why the rival's text is "them30" further down. A score put
 * in through change leaves reported at the second argument.
 */
const side = (id: string, score: number, change: Partial<BattleSideView> = {}): BattleSideView => ({
  ...{ id, name: id, avatar: '/face.png', score, reported: score, basis: 'live', top: [] },
  ...change,
});
/**
 * A running battle, 10 to 30, with a minute left. A change replaces whole top-level fields, so a
 * test that alters a side passes the complete side.
 */
const battle = (change: Partial<BattleView> = {}) => {
  const tiktokBattle: BattleView = {
    ...{ phase: 'live', battleId: 'a', endsAt: start + 60_000, finishedAt: 0, others: 0, boosts: [] },
    ...{ ours: side('us', 10), theirs: side('them', 30), result: null, demo: false },
    ...change,
  };
  return { games: { ...initialLiveState.games, battles: { tiktokBattle } } };
};
/**
 * By default our own ×5 glove with 8.5 seconds left.
 */
const boost = (change: Partial<BattleBoostView>): BattleBoostView => ({
  ...{ kind: 'glove', side: 'ours', until: start + 8500, multiple: 5, by: '' },
  ...change,
});
/**
 * Inside act, so that what the timers change is rendered before the next expectation reads the
 * page.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

// 0 to 0 has no ratio and gives the middle. 1 to 99 would be 0.01 and is raised to 0.06, 99 to 1
// is lowered to 0.94, and 1 to 3 stays the plain 0.25.
test('both sides keep a piece of the bar', () => {
  expect([leftShare(0, 0), leftShare(1, 99), leftShare(99, 1), leftShare(1, 3)]).toEqual([
    0.5, 0.06, 0.94, 0.25,
  ]);
});

test('an editor shows a moment of the demo battle while there is none', () => {
  const { page } = hostView(BattleBar, 'tiktokBattle', { preview: true });
  const texts = (selector: string) =>
    Array.from(page.querySelectorAll(selector), ({ textContent }) => textContent);
  expect(texts('.tb-score')).toEqual(['434', '≈382']);
  expect(texts('.tb-timer')).toEqual(['00:37']);
  expect(texts('.tb-fog-line')).toEqual(['ערפל אצל היריב9הערכה לפי המתנות']);
  expect(texts('.tb-chip')).toEqual(['🥊כפפה×512']);
  expect(texts('.tb-given')).toEqual(['299', '104', '16', '205', '120', '40']);
  expect(texts('.tb-demo')).toEqual(['הדגמה']);
  const share = page.querySelector<HTMLElement>('.tb-bar')!.style.getPropertyValue('--share');
  // 434 + 382 = 816, so our share is about 0.53, well inside the limits of leftShare.
  expect(Number(share)).toBeCloseTo(434 / 816);
});

test('the clock, the fog and the boosts run by themselves', () => {
  const fog = boost({ kind: 'fog', side: 'theirs', until: start + 3000, multiple: 0 });
  const { page, show } = hostView(
    BattleBar,
    'tiktokBattle',
    battle({ endsAt: start + 30_500, boosts: [fog, boost({})], theirs: side('them', 30, { basis: 'held' }) }),
  );
  const text = (selector: string) => page.querySelector(selector)?.textContent;
  const isLow = () => page.querySelector('.tb-timer')!.hasAttribute('data-low');
  // Seconds are rounded up: 30.5 shows as 31 and isn't low yet. The chip's "×59" is two parts, ×5
  // and the 9 seconds into which 8.5 is rounded.
  expect([text('.tb-timer'), isLow(), text('.tb-chip')]).toEqual(['00:31', false, '🥊כפפה×59']);
  expect(text('.tb-fog-line')).toBe('ערפל אצל היריב3לפחות, טיקטוק מסתיר');
  expect(page.querySelectorAll('.tb-score')[1]!.textContent).toBe('≥30');
  pass(3100);
  // 27.4 seconds are left, shown as 28 and below the low mark of 30. The fog ended at 3 seconds,
  // so its line is gone.
  expect([text('.tb-timer'), isLow(), text('.tb-fog-line')]).toEqual(['00:28', true, undefined]);
  // 9.1 seconds in all, past the 8.5 of the glove.
  pass(6000);
  expect(text('.tb-chip')).toBeUndefined();
  show(battle({ endsAt: 0 }));
  expect(text('.tb-word')).toBe('VS');
  // Only the setting is passed: the battle shown before stays, with a live basis and therefore no
  // mark before the 30.
  show({ settings: { layout: 'rival' } });
  expect(page.textContent).toBe('them30');
});

test('a rise shows for a moment, at most three at once, and another rival’s number is none', () => {
  const { page, show } = hostView(BattleBar, 'tiktokBattle', battle());
  const pops = () => Array.from(page.querySelectorAll('.tb-pop'), ({ textContent }) => textContent);
  // From 10 the steps are +5, +2, −1, +4 and +10. The fall gives nothing, and the fourth rise
  // pushes out the +5.
  for (const score of [15, 17, 16, 20, 30]) show(battle({ ours: side('us', score) }));
  expect(pops()).toEqual(['+2', '+4', '+10']);
  pass(1100);
  expect(pops()).toEqual([]);
  // From 30 to 500 would be +470, but the number belongs to someone else now.
  show(battle({ theirs: side('another', 500) }));
  expect(pops()).toEqual([]);
});

test('the end flashes once, for whoever was there, and the last battle stays if it is to', () => {
  // It ended a second ago, so of the 5.2 seconds of the flash 4.2 are left, and passing 4.3
  // outlasts them.
  const over = { phase: 'finished', result: 'win', finishedAt: start - 1000 } as const;
  const { page, show } = hostView(BattleBar, 'tiktokBattle', battle(over));
  const flash = () => page.querySelector('.tb-flash')?.textContent;
  expect([flash(), page.querySelector('.tb-word')!.textContent]).toEqual(['ניצחון!', 'ניצחון!']);
  pass(4300);
  expect(flash()).toBeUndefined();
  show(battle({ ...over, finishedAt: start - 6000 }));
  expect(flash()).toBeUndefined();
  // A new battle id that ends at the fake clock's present moment flashes again, with its own
  // result.
  show(battle({ ...over, battleId: 'b', finishedAt: Date.now(), result: 'lose' }));
  expect(flash()).toBe('הפסד');

  show(battle({ ...over, phase: 'idle' }));
  expect(page.textContent).toBe('');
  show({ settings: { hideIdle: false } });
  expect(page.querySelector('.tb-word')!.textContent).toBe('ניצחון!');
  // With one side missing there is nothing to draw, even though idle battles are to stay.
  show(battle({ theirs: null }));
  expect(page.textContent).toBe('');
  show({ games: initialLiveState.games });
  expect(page.textContent).toBe('');
});

test('the panel writes what the bar reads, and starts the demo that was asked for', async () => {
  // The panel is awaited, and a fake clock that nobody advances could hold up whatever waits for a
  // timer.
  vi.useRealTimers();
  const panel = await hostPanel(props => <BattleSettings {...props} />, 'tiktokBattle');
  const sent: unknown[] = [];
  // Keeps path and body of each request in place of sending it, and answers with success.
  vi.stubGlobal('fetch', async (path: string, { body }: RequestInit) => {
    sent.push([path, body]);
    return Response.json({ ok: true });
  });
  await panel.press('הדגמה: ערפל שנחשף');
  await panel.press('הצד שלך משמאל');
  await panel.press('רק הניקוד של היריב');
  // The demo goes out as a request and leaves no setting behind; the other two presses are the
  // ones that write.
  expect(sent).toEqual([['/api/games/tiktokBattle/demo', '{"fog":"sent"}']]);
  expect(panel.writes).toEqual(['oursLeft=false', 'layout=rival']);
  vi.unstubAllGlobals();
});
