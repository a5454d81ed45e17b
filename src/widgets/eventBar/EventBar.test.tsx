// @vitest-environment happy-dom
import { act } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import { hostView } from '@/overlay/testing/hostView';
import EventBarPanel from './EventBarPanel';
import EventBarWidget from './EventBarWidget';
import { activeLanes, type LaneEntries } from './rules';
import { agoText } from './themes';

// The stage is replaced by a component that draws nothing.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

/**
 * A fixed clock, so that ages counted back from it give exact texts.
 */
const start = 1_800_000_000_000;
beforeEach(() => {
  vi.useFakeTimers({ now: start });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Spreads the initial games first, since the widget gets the whole games object and not just the
 * bar's part.
 */
const happened = (lanes: LaneEntries) => ({
  games: { ...initialLiveState.games, moments: { eventBar: { lanes } } },
});
const noa = { id: 'noa', name: 'Noa', avatar: '' };
const texts = (page: HTMLElement, selector: string) =>
  Array.from(page.querySelectorAll(selector), each => each.textContent);

// The order is trimmed to share, gift, nothing, share. The unknown name and the repeat drop out,
// then the usual order fills up; like is there only because its setting turns it on, while
// subscribe and join stay off.
test('lanes stand in the streamer’s order, and the others after them', () => {
  expect(activeLanes({ order: ' share,gift , nothing,share', 'lane.like': true })).toEqual([
    'share',
    'gift',
    'follow',
    'top',
    'like',
  ]);
});

// Pairs at the borders between units: a time in the future counts as now, 9,999 ms is still 9
// whole seconds, and 50 hours round down to 2 days.
test.each([
  [-5000, 'עכשיו'],
  [9999, 'עכשיו'],
  [10_000, 'לפני 10 שנ׳'],
  [75_000, 'לפני 1 ד׳'],
  [47 * 3_600_000, 'לפני 47 שע׳'],
  [50 * 3_600_000, 'לפני 2 ימים'],
])('%i milliseconds ago is "%s"', (ms, text) => {
  expect(agoText(ms)).toBe(text);
});

test('shows the latest of each kind from the first event on; light sweeps over what is new', () => {
  const { page, show } = hostView(EventBarWidget, 'eventBar', { settings: {}, ...happened({}) });
  expect(page.textContent).toBe('');
  show(happened({ gift: { user: noa, at: start - 75_000, gift: 'Rose', count: 1200, coins: 1200 } }));
  expect(texts(page, '.eb-name')).toEqual(['—', 'Noa', '—', '—']);
  // No sweep yet: the lanes are mounted together with this gift, so it counts as what was there at
  // first.
  expect([texts(page, '.eb-more')[1], texts(page, '.eb-sweep')]).toEqual(['×1,200לפני 1 ד׳', []]);
  // A later time in a lane that is already mounted is what makes it new.
  show(happened({ gift: { user: noa, at: start, gift: 'Rose', count: 1 } }));
  expect(texts(page, '.eb-sweep')).toHaveLength(1);
  // The gift is now 75 seconds old, which shows as one whole minute.
  act(() => vi.advanceTimersByTime(75_000));
  expect(texts(page, '.eb-ago')).toEqual(['לפני 1 ד׳']);

  // A changed demoAt starts the demo, whose samples cover the real gift and top gift until 8
  // seconds have passed.
  show({
    demoAt: 1,
    stats: { topGiftStream: { user: noa, at: start, gift: 'Lion', image: '', coins: 29_999 } },
  });
  expect(texts(page, '.eb-name')).toEqual(['נועה', 'איתי', 'דנה', 'נועה']);
  act(() => vi.advanceTimersByTime(8000));
  expect(texts(page, '.eb-name')).toEqual(['—', 'Noa', 'Noa', '—']);
  // With all four default lanes off there is nothing to draw, so even a preview stays empty.
  show({
    settings: { 'lane.follow': false, 'lane.gift': false, 'lane.top': false, 'lane.share': false },
    preview: true,
  });
  expect(page.textContent).toBe('');
});

test('a move writes the whole order, and clearing tells what became of it', async () => {
  // beforeEach has set a fake clock, and nothing in this test moves it on.
  vi.useRealTimers();
  const panel = await hostPanel(props => <EventBarPanel {...props} />, 'eventBar', { order: 'share' });
  const moves = panel.page.querySelectorAll<HTMLButtonElement>('[aria-label="הזז למטה"]');
  // One button for each of the seven lanes; the last lane can't go further down.
  expect([moves.length, moves[6]!.disabled]).toEqual([7, true]);
  // Moves share below follow. The setting names all lanes afterwards, although it held only share
  // before.
  await act(async () => moves[0]!.click());
  expect(panel.writes).toEqual(['order=follow,share,gift,top,like,subscribe,join']);
});
