// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import TapGoalPanel from './TapGoalPanel';
import TapGoalWidget from './TapGoalWidget';

// Vitest moves this above the imports, so the widget already gets the empty stage when it is
// loaded.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

beforeEach(() => {
  // The fake clock replaces Date as well, so the `Date.now()` handed to a demo agrees with the
  // time that `pass` advances.
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Step by step, as a page is drawn. */
async function pass(ms: number) {
  // Each step has its own `act`, so React renders and runs effects in between, and timers started
  // by them can fire in a later step. 120 ms are passed as 50, 50 and 20.
  for (let left = ms; left > 0; left -= 50) await act(async () => vi.advanceTimersByTime(Math.min(50, left)));
}
const open = (settings: Record<string, unknown>, likes: number) =>
  hostView(TapGoalWidget, 'tapGoal', { settings, stats: { startedAt: 1, likes } });
const phase = (page: HTMLElement) => page.querySelector<HTMLElement>('.mt-tap')!.dataset.phase;

test('counts down, celebrates a lap for three seconds, and goes on with the likes that went past it', async () => {
  const view = open({ theme: 'koi', target: 100 }, 95);
  const shown = () => [phase(view.page), view.page.textContent];
  expect(shown()).toEqual(['close', '5לייקים לסוף הסיבובסיבוב 1']);
  // 30 likes go past the first lap. The second one takes 200 here, so 170 remain once the
  // celebration is over.
  view.show({ stats: { startedAt: 1, likes: 130 } });
  expect(shown()).toEqual(['reached', '✓הצלחנו!סיבוב 2']);
  await pass(3000);
  expect(shown()).toEqual(['running', '170לייקים לסוף הסיבובסיבוב 2']);
  // The offset belongs to the stream that started at 1 and takes its 130 likes out of the count,
  // so lap 1 begins again with 100 to go.
  view.show({ games: { goals: { tapGoal: { offset: 130, offsetStream: 1 } } } as never });
  await pass(700);
  expect(shown()).toEqual(['running', '100לייקים לסוף הסיבובסיבוב 1']);
  // The figures of another stream, or other laps, are nothing that viewers have reached.
  view.show({ stats: { startedAt: 2, likes: 5000 } });
  view.show({ settings: { theme: 'koi', target: 10 } });
  expect(phase(view.page)).toBe('running');
});

test('the last lap stays celebrated, and only texts that were emptied are missing', async () => {
  const view = open({ theme: 'hourglass', target: 100, mode: 'stop', label: '' }, 100);
  // Far longer than the three seconds after which other laps go on.
  await pass(60_000);
  expect([phase(view.page), view.page.textContent]).toEqual(['reached', 'הצלחנו!']);
  view.show({ settings: { theme: 'gone', target: 100, maxLaps: 2, mode: 'reset', doneText: 'GG' } });
  // The text runs together without spaces: 'GG', 'LAP 2', then 100 to go. An unknown theme still
  // gets a look.
  expect([phase(view.page), view.page.textContent]).toEqual(['running', 'GGLAP 2100לייקים לסוף הסיבוב']);
});

test('a demo fills one lap, and ends without another celebration', async () => {
  // With 'reset' the laps stay equally long, so 430 likes are four full laps and 30 of the fifth,
  // with 70 to go.
  const view = open({ theme: 'koi', target: 100, mode: 'reset' }, 430);
  view.show({ demoAt: Date.now() });
  await pass(2000);
  // The demo counts a lap of its own from the start: half of it is left after two seconds,
  // whatever the real likes are.
  expect(view.page.textContent).toMatch(/^50/);
  await pass(2200);
  expect(phase(view.page)).toBe('reached');
  await pass(3200);
  expect([phase(view.page), view.page.textContent]).toEqual(['running', '70לייקים לסוף הסיבובסיבוב 5']);
  view.show({ demoAt: Date.now() });
  await pass(1000);
  // Stopped midway, the demo gives way to the real 70 without reaching the end of its lap.
  view.show({ stopAt: Date.now() });
  await pass(700);
  expect(view.page.textContent).toMatch(/^70/);
});

test('the panel tells how large the laps get, and offers what the mode needs', async () => {
  vi.useRealTimers();
  const panel = await hostPanel(props => <TapGoalPanel {...props} />, 'tapGoal', { target: 1000 });
  const shows = (text: string) => panel.page.textContent!.includes(text);
  // Without a growth of its own, a lap grows by the target; with 500 the second lap is 1,000 +
  // 500.
  expect(shows('הסיבובים: 1,000 ← 2,000 ← 3,000 ← …')).toBe(true);
  await panel.fill('בכמה כל סיבוב גדל', 500);
  expect(shows('הסיבובים: 1,000 ← 1,500 ← 2,000 ← …')).toBe(true);
  await panel.press('עוצרים');
  expect([shows('הסיבובים: 1,000 ←'), panel.find('לעצור אחרי')]).toEqual([false, null]);
  await panel.fill('מתחת למספר', '');
  expect(panel.writes).toEqual(['growBy=500*', 'mode=stop']);
});
