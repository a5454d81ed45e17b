// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import type { AuctionState } from '../rules';
import AuctionView from './AuctionView';
import { auctionDemo } from './useAuctionDemo';

/**
 * Nine bids, the highest first, because the list takes the first one as the leader. Nine is one
 * more than the eight rows an overlay lists at most, so the upper limit shows in the count.
 */
const bids = [900, 500, 300, 200, 100, 50, 40, 30, 20].map((value, index) => ({
  user: { id: `v${index}`, name: `V${index}`, avatar: '' },
  value,
}));
/**
 * A running auction with half of its minute left. The change is spread last, so a test can replace
 * any of these fields, the bids included.
 */
const live = (change: Partial<AuctionState> = {}) => ({
  games: {
    ...initialLiveState.games,
    auction: { running: true, endsAt: Date.now() + 30_000, totalMs: 60_000, bids, winner: null, ...change },
  },
});
/**
 * Takes out the invisible isolate characters put around inserted names, so the expected texts can
 * be written plainly.
 */
const textOf = (page: HTMLElement, selector: string) =>
  Array.from(page.querySelectorAll(selector), part => part.textContent!.replace(/[\u2068\u2069]/g, ''));

// Too many rows end at 8 and too few at 1. A stored 0 and a value that is no number both give the
// usual 5.
test.each([
  [12, 8],
  [-3, 1],
  [0, 5],
  ['x', 5],
  [3, 3],
])('with "rows" %j it lists %i bids', (rows, count) => {
  const { page } = hostView(AuctionView, 'auction', { ...live(), settings: { rows } });
  expect(page.querySelectorAll('.au-bid').length).toBe(count);
});

test('who makes it longer is told once, and never of the time before the overlay was there', () => {
  const extendedBy = { name: 'Dan', seconds: 30, at: 5 };
  const { page, show } = hostView(AuctionView, 'auction', live({ extendedBy }));
  // The extension was already there when the overlay opened, so it is no change and no banner
  // appears.
  expect(textOf(page, '.au-banner')).toEqual([]);
  // Name and seconds stay the same here; the new time alone makes it news.
  show(live({ extendedBy: { ...extendedBy, at: 6 } }));
  expect(textOf(page, '.au-banner')).toEqual(['+30sDan הקפיץ את הזמן']);
});

test('the winner is celebrated with those who came next, until the auction is cleared', () => {
  const over = { running: false, endsAt: 0 };
  const { page, show } = hostView(AuctionView, 'auction', live({ ...over, winner: bids[0]! }));
  expect(textOf(page, '.au-line')).toEqual(['אחריו: V1 (500) · V2 (300)']);
  expect(textOf(page, '.mo-confetti')).toHaveLength(1);
  // An overlay that opens much later finds the result, but nothing to celebrate.
  const late = hostView(AuctionView, 'auction', live({ ...over, winner: bids[0]!, endedAt: 5 })).page;
  // An end 5 ms after 1970 is long past: the caption stays, the confetti does not.
  expect([textOf(late, '.au-caption'), textOf(late, '.mo-confetti')]).toEqual([['זכה במכירה!'], []]);
  // With nobody behind the winner there is no line about who came next, and a winner also hides
  // the list.
  show(live({ ...over, winner: bids[0]!, bids: bids.slice(0, 1) }));
  expect(textOf(page, '.au-line, .au-bid')).toEqual([]);
  show(live(over));
  expect(textOf(page, '.au-line')).toEqual(['המכירה נגמרה בלי הצעות']);
  // Not running, no winner and no bids: the view returns null, so the page has no text at all.
  show(live({ ...over, bids: [] }));
  expect(page.textContent).toBe('');
  // A preview of an empty auction plays the sample, which has three bidders.
  show({ preview: true });
  expect(textOf(page, '.au-bid')).toHaveLength(3);
});

test('the sample auction is sniped at its end', () => {
  const leader = (step: number) => {
    const { bids: shown, phase, running } = auctionDemo(step, 0);
    return [shown[0]!.value, phase, running];
  };
  // The second viewer jumps from 412 at step 14 to 640 + 150 = 790 at step 15, past the first
  // one's 700. At step 22 the auction is over, but the phase stays.
  expect([14, 15, 21, 22].map(leader)).toEqual([
    [688, 'running', true],
    [790, 'snipe', true],
    [850, 'snipe', true],
    [860, 'snipe', false],
  ]);
});
