// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { emptyTotals, type StatsTrackerSample } from '@/core/model/live/streamTracker';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import { metricValue, perHourRate, sparkPoints } from './rules';
import Stats from './Stats';
import StatsPanel from './StatsPanel';

// The panel is tested without a stage around it; Vitest moves this call above the imports.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const none = emptyTotals();
/**
 * The clock of the sample stands at 0 and the stream began 20 minutes earlier. Only two windows
 * hold anything: 120 likes in the last minute and 1000 coins in the hour.
 */
const sample: StatsTrackerSample = {
  at: 0,
  sums: { m1: { ...none, likes: 120 }, m5: none, m15: none, m60: { ...none, coins: 1000 } },
  minutes: { likes: [1, 2], comments: [], shares: [], follows: [], gifts: [], coins: [] },
  viewers: [40, 62, 50],
  streamStart: -20 * 60_000,
  lifetime: { ...none, likes: 1_000_000 },
  lifetimeSince: 0,
};
const games = { stats: { stats: sample, topStreak: { combos: [], best: null }, engagers: [] } } as never;
const stats: StatsRecord = { ...emptyLiveStats, viewers: 50, likes: 48_210 };

test('what each figure says', () => {
  const read = (
    ...[metric, window, carry = false]: [Parameters<typeof metricValue>[0], 'm1' | 'm5', boolean?]
  ) => {
    const { value, delta } = metricValue(metric, stats, sample, window, carry);
    return [value, delta];
  };
  // Growth in viewers is measured against an earlier entry of `viewers`: 50 - 62 = -12. Three
  // entries don't reach back five minutes, hence null below.
  expect(read('viewers', 'm1')).toEqual([50, -12]);
  expect(read('viewers', 'm5')).toEqual([50, null]);
  expect(read('likes', 'm1')).toEqual([48_210, 120]);
  expect(read('likes', 'm1', true)).toEqual([1_000_000, 120]);
  // 1000 coins in 20 minutes make 3000 an hour.
  expect(read('coinsPerHour', 'm1')).toEqual([3000, null]);
  // Likes per minute come from the last minute even when the window is five.
  expect(read('likesPerMin', 'm5')).toEqual([120, null]);
  // Half a minute counts as a whole one, 100 × 60 = 6000. A time of 0 and one of 2500 hours both
  // count as a single hour.
  expect([perHourRate(100, 30_000), perHourRate(100, 0), perHourRate(100, 9e9)]).toEqual([6000, 100, 100]);
});

test('a curve always shows where 0 is', () => {
  expect(sparkPoints([0, 0, 0], 100, 20)).toBe('0.0,17.0 50.0,17.0 100.0,17.0');
  // The floor is 0 and not the lowest value, so 5 of 10 lies at half the height. Below, -5 becomes
  // the floor since it is under 0.
  expect(sparkPoints([5, 10], 100, 20)).toBe('0.0,10.0 100.0,0.0');
  expect(sparkPoints([-5, 5], 100, 20)).toBe('0.0,20.0 100.0,0.0');
});

test('figures with their growth, as the arrangement has room for it', () => {
  const { page, show } = hostView(Stats, 'stats', { settings: {}, stats: emptyLiveStats });
  expect(page.textContent).toBe('');
  show({ stats, games });
  act(() => vi.advanceTimersByTime(1000));
  // A function, so that the page is read again after each `show`.
  const deltas = () => [...page.querySelectorAll('.st-delta')].map(delta => delta.textContent);
  expect(deltas()).toEqual(['▼12', '+120']);
  show({ settings: { layout: 'tiles', compact: false, 'show.viewers': false } });
  // Tiles have room for the words of the time span, which the bar leaves out.
  expect(deltas()).toEqual(['+120 בדקה']);
  expect(page.querySelector('.st-value')!.textContent).toBe('48,210');
  // The lifetime total of 1,000,000 replaces the stream's 48,210 likes.
  show({ settings: { carry: true } });
  expect(page.textContent).toContain('1M');
});

test('one figure always stays, and only totals of all streams can be emptied', async () => {
  // Undoes the fake timers of `beforeEach` before the panel is awaited.
  vi.useRealTimers();
  // Leaves viewers as the one figure shown, so its switch is locked until comments join it.
  const off = { 'show.likes': false, 'show.follows': false, 'show.coins': false };
  const panel = await hostPanel(props => <StatsPanel {...props} />, 'stats', off);
  expect([panel.find('צופים עכשיו')!.disabled, panel.find('תגובות')!.disabled]).toEqual([true, false]);
  await panel.press('תגובות');
  expect(panel.find('צופים עכשיו')!.disabled).toBe(false);
  await panel.press('בין שידורים');
  expect(panel.find('אפס את הסכומים המצטברים')).toBeNull();
  await panel.press('סכומים מצטברים מכל השידורים');
  expect(panel.find('אפס את הסכומים המצטברים')).not.toBeNull();
  // Just two writes: pressing 'בין שידורים' changed no setting.
  expect(panel.writes).toEqual(['show.comments=true', 'carry=true']);
});
