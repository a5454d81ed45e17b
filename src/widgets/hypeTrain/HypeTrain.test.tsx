// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import HypeTrainPanel from './HypeTrainPanel';
import HypeTrainWidget from './HypeTrainWidget';
import { demoHype, type HypeState, hypeLadder, hypeView } from './rules';

// Vitest lifts this call above the imports, so whatever loads the stage gets this empty one.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

/**
 * Level 2 runs from 150 to 435 points here, so 200 lies 50 above its floor.
 */
const state = (more: Partial<HypeState>): HypeState => ({
  level: 2,
  ladder: hypeLadder({ levels: 5, cost: 150 }),
  hype: 200,
  sampledAt: 0,
  graceUntil: 0,
  decayFlat: 6,
  decayPct: 0,
  rate: 0,
  top: [],
  levelUps: 0,
  ...more,
});

// Every row is read 10,000 ms after its sample, when a flat decay of 6 a second has taken 60. So
// 200 would fall to 140 but stops at 150, which leaves 285 to the 435 of level 3. Without a
// ladder, 100 falls to 40 with 110 to go. A rate of 142.5 is half of those 285 and counts as full.
test.each<[string, Partial<HypeState>, object]>([
  ['sinks to its level and no further', {}, { level: 2, points: 150, fill: 0, next: 285 }],
  ['follows the curve of the host', { decayPct: 0.05 }, { level: 2, points: 150 }],
  ['is full beyond the last level', { level: 5, hype: 9e9 }, { level: 5, fill: 1, progress: 1, next: 0 }],
  [
    'has levels without a ladder, too',
    { ladder: [], level: 1, hype: 100 },
    { levels: 4, points: 40, next: 110 },
  ],
  ['stands without hype', { level: 0, hype: 0 }, { level: 0, points: 0, progress: 0 }],
  ['rushes with half a level at once', { rate: 142.5 }, { rate: 1 }],
])('a train %s', (_, more, view) => {
  expect(hypeView(state(more), 4, 10_000)).toMatchObject(view);
});

test('the demo goes through every level and back', () => {
  const levels = Array.from({ length: 100 }, (_, i) => demoHype(i / 100, 8).level);
  // A set keeps the order of first sight, so this also proves that the climb skips no level.
  expect([...new Set(levels)]).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8]);
  expect([levels[54], demoHype(1, 8).level]).toEqual([8, 0]);
});

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});
const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));
/**
 * Sampled now and without decay, so the points stand still while the fake clock runs.
 */
const gamesWith = (more: Partial<HypeState>) => ({
  ...initialLiveState.games,
  goals: { hypeTrain: state({ sampledAt: Date.now(), decayFlat: 0, ...more }) },
});

test('the audience never sees made-up people, and the leader of the run by name', async () => {
  const view = hostView(HypeTrainWidget, 'hypeTrain');
  expect(view.page.textContent).toBe('רכבת התלהבות—/ 5מחכה לאנרגיה');
  const top = [{ name: 'Maximilian von Hohenberg der Große', avatar: '', points: 200 }];
  // The count starts at 4 here, yet no banner is expected: level-ups from before the first look
  // are not celebrated.
  view.show({ games: gamesWith({ top, levelUps: 4 }) });
  expect(view.page.textContent).toBe('רכבת התלהבותLV 2/ 5MVP \u2068Maximilian von Hoh…\u2069');
  // An empty title drops the caption instead of bringing back the usual one, and 435 - 200 leaves
  // 235 points.
  view.show({ settings: { showTop: false, title: '' } });
  expect(view.page.textContent).toBe('LV 2/ 5עוד 235 לרמה הבאה');
  // From 4 to 5 is a rise during the run, so the banner follows the card's text.
  view.show({ games: gamesWith({ level: 5, hype: 2100, levelUps: 5 }) });
  expect(view.page.textContent).toBe('LV 5/ 5שיא!רמה 5!');
  // What has just reached a level may fall below it while that is still celebrated.
  view.show({ games: gamesWith({ level: 4, hype: 1200, levelUps: 5 }) });
  expect(view.page.textContent).toMatch(/^LV 4.*רמה 5!$/);
  // As long as the widget's `bannerMs`; the two have to change together.
  await pass(2400);
  expect(view.page.textContent).toMatch(/^LV 4.*הבאה$/);

  const preview = hostView(HypeTrainWidget, 'hypeTrain', { preview: true });
  expect(preview.page.textContent).toContain('LV 4');
});

test('an idle train that hides comes and goes with the hype', async () => {
  const view = hostView(HypeTrainWidget, 'hypeTrain', {
    settings: { idle: 'hide' },
    games: gamesWith({ level: 0, hype: 0 }),
  });
  expect(view.page.textContent).toBe('');
  view.show({ games: gamesWith({}) });
  expect(view.page.querySelector('[data-tr=slideUp]')?.textContent).toContain('LV 2');
  await pass(1000);
  view.show({ games: gamesWith({ level: 0, hype: 0 }) });
  // While it leaves, the train is still on the page; only after the transition is the page empty.
  expect(view.page.querySelector('[data-tr=slideDown]')).not.toBeNull();
  await pass(1000);
  expect(view.page.textContent).toBe('');
});

test('the panel tells what the levels take, and only as long as it is true', async () => {
  vi.useRealTimers();
  const panel = await hostPanel(props => <HypeTrainPanel {...props} />, 'hypeTrain', { levels: 12 });
  const shows = (text: string) => panel.page.textContent!.includes(text);
  // The 12 levels asked for come out as 8, hence seven thresholds.
  expect(shows('150 · 435 · 977 · 2,005 · 3,960 · 7,674 · 14,731')).toBe(true);
  expect(panel.find<HTMLSelectElement>('קפיצה לרמה')!.options).toHaveLength(9);
  await panel.fill('כמה רמות', 3);
  // The second step is 1.9 times the first: 20 + 38 = 58.
  await panel.fill('נקודות לרמה 2', 20);
  expect(shows('20 · 58')).toBe(true);
  expect(shows('לרמה העליונה צריך 58 מטבעות')).toBe(true);
  await panel.press('כמה שווה כל דבר');
  await panel.fill('נקודות לכל לייק', 2);
  // With likes at another weight the sentence about coins and likes would be wrong, so it has to
  // go.
  expect(shows('לרמה העליונה')).toBe(false);
  await panel.press('תצוגה');
  await panel.press('נעלמת');
  expect(shows('כניסה')).toBe(true);
  expect(panel.writes).toEqual(['levels=3*', 'cost=20*', 'wLike=2*', 'idle=hide']);
});
