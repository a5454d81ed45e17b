// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import HealthBarPanel from './HealthBarPanel';
import HealthBarWidget from './HealthBarWidget';
import { cellShare, type HealthState, halfHearts, healthShare, isLow } from './rules';

// Vitest hoists this above the imports, so whatever imports Stage gets one that draws nothing.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

// The middle list is what cells 5, 6 and 7 hold. At 550 of 1000, eleven of twenty half hearts are
// left, cell 5 is full, cell 6 holds 0.6 and cell 7 nothing. One point of ten million still shows
// half a heart, too much health is capped at full, and an empty bar doesn't count as low.
test.each([
  [{ hp: 550, max: 1000 }, 11, [1, 0.6, 0], false],
  [{ hp: 200, max: 1000 }, 4, [0, 0, 0], true],
  [{ hp: 1, max: 10_000_000 }, 1, [0, 0, 0], true],
  [{ hp: 5000, max: 1000 }, 20, [1, 1, 1], false],
  [{ hp: -5, max: 0 }, 0, [0, 0, 0], false],
])('%o shows %d half hearts', (health, halves, cells, low) => {
  const share = healthShare({ ...health, hits: [], knockouts: 0 });
  expect(halfHearts(share)).toBe(halves);
  expect([5, 6, 7].map(cell => Number(cellShare(share, cell).toFixed(2)))).toEqual(cells);
  expect(isLow(share)).toBe(low);
});

// The fake clock also drives `Date.now()`, so the time stamped on hits and the time that passes
// agree.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});
/**
 * The async `act` lets React finish the renders that the timers cause before anything is expected.
 */
const pass = (ms: number) => act(async () => vi.advanceTimersByTime(ms));
const gamesWith = (health: Partial<HealthState>) => ({
  ...initialLiveState.games,
  goals: { healthBar: { hp: 500, max: 1000, hits: [], knockouts: 3, ...health } },
});

test('the audience sees the health of the stream, its latest hits, and each knock-out once', async () => {
  const view = hostView(HealthBarWidget, 'healthBar');
  // Without health data the widget renders nothing at all.
  expect(view.page.innerHTML).toBe('');
  // Whoever opens an overlay later has missed the knock-outs before.
  view.show({ games: gamesWith({}) });
  expect(view.page.textContent).toBe('חיים500 / 1,000');

  // Five hits come at once, but the oldest, −1, is not shown: only the last four rise together.
  const at = Date.now();
  const hits = [-1, 20, -300, 4, -5000].map((amount, i) => ({ id: i + 1, amount, by: '', at }));
  view.show({ games: gamesWith({ hits }) });
  const floats = () => [...view.page.querySelectorAll('.hp-float')].map(float => float.textContent);
  expect(floats()).toEqual(['+20', '−300', '+4', '−5,000']);
  await pass(1800);
  expect(floats()).toEqual([]);

  // At 0 hp the banner stands anyway. Once the bar is full again only the rise from 3 to 4
  // knock-outs holds it, and 2500 + 200 ms is past its 2600.
  const down = () => view.page.textContent!.includes('K.O.');
  view.show({ games: gamesWith({ hp: 0, knockouts: 4 }) });
  expect(down()).toBe(true);
  await pass(2500);
  view.show({ games: gamesWith({ hp: 1000, knockouts: 4 }) });
  expect(down()).toBe(true);
  await pass(200);
  expect(down()).toBe(false);
});

test('previews show a sample, and the demo goes up and down against the real maximum', async () => {
  const view = hostView(HealthBarWidget, 'healthBar', { preview: true, settings: { title: '' } });
  expect(view.page.textContent).toBe('640 / 1,000');
  view.show({ games: gamesWith({ max: 200, hp: 200 }), demoAt: Date.now() });
  // Going in steps lets each render set its next timer. The label is read because it has the exact
  // hp, while the drawn figure is animated; it begins with a space since the title is empty.
  for (let step = 0; step < 6; step++) await pass(600);
  expect(view.page.querySelector('[data-low]')?.getAttribute('aria-label')).toBe(' 28 / 200');
  await pass(3000);
  await pass(1000);
  expect(view.page.textContent).toBe('200 / 200');
});

test('the panel asks how much only where something happens', async () => {
  // Puts real timers back before the panel is awaited.
  vi.useRealTimers();
  const panel = await hostPanel(props => <HealthBarPanel {...props} />, 'healthBar', { likes: 'off' });
  expect([panel.find('כמה לייקים לנקודה'), panel.find('חיים לכל מטבע') !== null]).toEqual([null, true]);
  const gifts = panel.page.querySelector('[aria-label="מתנות"]')!;
  // The last button is "off", which hides the points per coin. The gift that heals keeps its
  // field, as it works even then.
  await act(async () => [...gifts.querySelectorAll('button')].at(-1)!.click());
  expect([panel.find('חיים לכל מטבע'), panel.find('מתנה שתמיד מרפאה') !== null]).toEqual([null, true]);
  await panel.fill('מתנה שתמיד מרפאה', 'Rose');
  expect(panel.writes).toEqual(['gifts=off', 'healGift=Rose*']);
});
