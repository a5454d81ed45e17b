// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { resolveGlow } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import LeaderboardWidget from './LeaderboardWidget';

/**
 * Set afresh before each test. A test changes these and calls `draw`, which makes the props from
 * them.
 */
let root: Root;
let settings: WidgetSettings;
let stats: StatsRecord;
let preview: boolean;

/**
 * Draws again into the same root, so the board keeps its state and sees a change, not a new start.
 * The props are only those the widget reads, hence the cast.
 */
function draw() {
  const widget = { ...newWidget('leaderboard'), settings };
  const props = { widget, stats, preview, games: {}, sample: false, glow: resolveGlow(widget) };
  act(() => root.render(<LeaderboardWidget {...(props as unknown as WidgetViewProps)} />));
}
/** In steps, for a timer may start another one only once React has drawn. */
function pass(ms: number) {
  // 50 ms pass as 20, 20 and 10.
  for (let left = ms; left > 0; left -= 20) act(() => vi.advanceTimersByTime(Math.min(20, left)));
}
/** "Noa 5, Dana 3" are the top likers now. */
function like(ranking: string) {
  // Names must be without spaces, and serve as ids, by which a person is known again in the next
  // call. Nothing is sorted: the order written is the ranking.
  const topLikers = ranking.split(', ').map(row => {
    const [name = '', value] = row.split(' ');
    return { user: { id: name, name, avatar: '' }, value: Number(value) };
  });
  // The other rankings stay, so gifts added by a test outlast further likes.
  stats = { ...stats, topLikers };
  draw();
}

const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
/** As they are seen, not as they stand in the page. */
const seen = (selector = '.ranked-rows > *') =>
  all(selector)
    .sort((a, b) => Number(a.style.order) - Number(b.style.order))
    .map(row => row.querySelector('.tx-name')!.textContent);
const texts = (selector: string) => all(selector).map(({ textContent }) => textContent);

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  // Gives back just enough for a running slide to be cancelled.
  vi.spyOn(HTMLElement.prototype, 'animate').mockReturnValue({ cancel() {} } as Animation);
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
  settings = { metric: 'likes', design: 'neon-shards' };
  stats = emptyLiveStats;
  preview = false;
});
afterEach(() => {
  act(() => root.unmount());
  // Checked after unmounting and before the real timers return: whatever the board started, it
  // must have stopped by itself.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('shows what has changed since it came on, for as long as it is news', () => {
  like('Noa 500, Dana 300');
  expect(seen()).toEqual(['Noa', 'Dana']);
  // Long enough for the entrance to be over, and a first showing counts as no gain.
  pass(5000);
  expect(all('.lb-gain, .lb-trend, .lb-flash, .lb-burst, [data-shake]')).toEqual([]);

  like('Dana 700, Noa 520');
  expect(seen()).toEqual(['Dana', 'Noa']);
  // In the order of the page, where Noa's row still comes first; only the style puts Dana above
  // her. She went from 300 to 700, Noa from 500 to 520.
  expect(texts('.lb-gain')).toEqual(['+20', '+400']);
  expect(all('.lb-trend-up, .lb-trend-down')).toHaveLength(2);
  expect(all('.lb-burst')).toHaveLength(1);
  // Only a great gain shakes its row.
  expect(all('[data-shake]').map(row => row.querySelector('.tx-name')!.textContent)).toEqual(['Dana']);
  const shake = all('[data-shake]')[0]!.dataset.shake;
  // Together with the next step this pins the end of the news between 4.4 and 4.6 seconds.
  pass(4400);
  expect(all('.lb-trend')).toHaveLength(2);
  pass(200);
  expect(all('.lb-trend')).toEqual([]);
  like('Dana 1000, Noa 520');
  // Another 300 is a big gain again. The mark has to differ from the last one, or the browser
  // wouldn't start the animation anew.
  expect(all('[data-shake]')[0]!.dataset.shake).not.toBe(shake);
});

// They swap every 200 ms for 15 turns, which is 3 seconds. With one change let through per 600 ms,
// that makes five at most.
test('two who pass each other again and again change places at a pace that can be followed', () => {
  like('Noa 500, Dana 300');
  const [noa, dana] = all('.ranked-rows > *');
  let changes = 0;
  for (let turn = 1, last = seen()[0]; turn <= 15; turn++) {
    like(turn % 2 ? `Dana ${500 + turn}, Noa 500` : `Noa ${500 + turn}, Dana 500`);
    pass(200);
    // Sorted, because either may lead at this moment; what counts is that both are there, once
    // each.
    expect(seen().sort()).toEqual(['Dana', 'Noa']);
    if (seen()[0] !== last) changes++;
    last = seen()[0];
  }
  expect(changes).toBeGreaterThan(1);
  expect(changes).toBeLessThanOrEqual(5);
  // The same elements as at the start: rows are moved, not made again.
  expect(all('.ranked-rows > *')).toEqual([noa, dana]);
  pass(5000);
  // Turn 15 was Dana's. What was held back last must still arrive.
  expect(seen()).toEqual(['Dana', 'Noa']);
});

test('nothing is played for what happened while nobody could see the page', () => {
  like('Dana 400, Noa 300');
  pass(5000);
  like('Noa 500, Dana 400');
  pass(5000);
  // Shows that a change of leader does play while the page is seen, so that its absence below
  // means something.
  expect(all('.lb-burst')).toHaveLength(1);
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  // Changing `document.hidden` alone tells nobody; the event does.
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  like('Dana 90000, Noa 500');
  // Longer than the 600 ms for which changes may be held back.
  pass(700);
  hidden.mockRestore();
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(seen()).toEqual(['Dana', 'Noa']);
  // The burst from before is gone as well, not only a new one missing.
  expect(all('.lb-burst, .lb-gain, .lb-trend')).toEqual([]);
  like('Dana 90001, Noa 500');
  // Measured from the 90,000 that came in unseen: that gain is taken in silently, not added to the
  // next.
  expect(texts('.lb-gain')).toEqual(['+1']);
  expect(all('.lb-burst, .lb-trend')).toEqual([]);
});

test('the first places stand on a podium, as many as there are', () => {
  settings = { ...settings, design: 'podium-glow' };
  like('A 5, B 4, C 3, D 2, E 1');
  // From one side to the other: second, first, third.
  expect(seen('.lb-stand > *')).toEqual(['B', 'A', 'C']);
  expect(seen('.lb-rows > *')).toEqual(['D', 'E']);
  pass(1000);
  // With two people the third stand is left out, and the list below is gone.
  like('A 5, B 4');
  expect(seen()).toEqual(['B', 'A']);
});

test('an editor shows what the streamer has switched off on its samples, too', () => {
  preview = true;
  settings = { metric: 'engagers', design: 'minimal' };
  draw();
  // Nobody has been active, so these are five samples, each with its breakdown.
  expect(texts('.lb-parts')).toHaveLength(5);
  settings = { ...settings, showBreakdown: false };
  draw();
  expect([seen().length, texts('.lb-parts').length]).toEqual([5, 0]);
});

test('the title is written in the colour that was chosen for the design, also where that has golden letters', () => {
  // Settings add up from call to call, so the plain design has to be asked for first.
  const title = (change: WidgetSettings) => {
    settings = { ...settings, design: 'gold', ...change };
    like('Noa 5');
    const { color, cssText } = all('.lb-title')[0]!.style;
    return [color, cssText.includes('--letters')];
  };
  expect(title({})).toEqual(['', false]);
  expect(title({ accentColor: '#12ff34' })).toEqual(['#12ff34', true]);
});

test('a combined board shows its rankings in turn, each for its own time and with a fresh start', () => {
  settings = { metric: 'combined', design: 'card', likesSec: 3, giftsSec: 5, showShares: true };
  like('Noa 5');
  pass(10_000);
  // Nobody has given or shared anything yet, and an empty board would be gone from the stream.
  expect(seen()).toEqual(['Noa']);
  // Gifts are counted in `coins`, where likes have a `value`.
  stats = { ...stats, topGifters: [{ user: { id: 'g', name: 'Gifter', avatar: '' }, coins: 7 }] };
  like('Noa 5');
  expect(seen()).toEqual(['Noa']);
  // Likes have 3 seconds and gifts 5, so a round takes 8. After 3.1 seconds gifts are on, at 7.9
  // still, and at 8.2 likes are back. Shares are switched on but have nobody, and get no turn.
  pass(3100);
  expect(seen()).toEqual(['Gifter']);
  pass(4800);
  expect(seen()).toEqual(['Gifter']);
  pass(300);
  expect(seen()).toEqual(['Noa']);
});

test('an empty board is nothing on air, and a lively sample in an editor', () => {
  draw();
  expect(document.body.textContent).toBe('');
  preview = true;
  draw();
  expect(seen()).toHaveLength(5);
  // Samples start without news, and gain only as time passes.
  expect(all('.lb-gain')).toEqual([]);
  pass(1900);
  expect(all('.lb-gain').length).toBeGreaterThan(0);
  // A design that isn't known here falls to the older kind of board, so there is still something
  // to see.
  settings = { ...settings, design: 'something newer' };
  draw();
  expect(all('.ob-list')).toHaveLength(1);
});
