// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { hostView } from '@/overlay/testing/hostView';
import { pollDemo } from '../demo';
import type { PollState } from '../rules';
import { orbitSpot, planetScale } from './orbitSpot';
import Poll from './Poll';
import { versusSplit } from './VersusLook';

// Replaced before a test renders anything: whatever is fetched gets an empty object as its answer,
// and no test depends on a network.
Object.assign(globalThis, { fetch: async () => Response.json({}) });

/**
 * A demo round four seconds after its start. The change is spread last, so its fields win over
 * those of the demo.
 */
const round = (options: number, change: Partial<PollState> = {}) => ({
  games: {
    ...initialLiveState.games,
    play: { poll: { ...pollDemo(4000, Date.now() - 4000, options), ...change } },
  },
});

test('two options split the field, more of them have rows', () => {
  const { page, show } = hostView(Poll, 'poll', { ...round(2), settings: { theme: 'versus' } });
  const has = (selector: string) => page.querySelector(selector) !== null;
  expect([has('.pl-field'), has('.pl-rows')]).toEqual([true, false]);
  // Just the games are handed over here, and the theme stays versus. The data-versus mark of the
  // rows proves it, as BarsLook sets it for that theme alone.
  show(round(3));
  expect([has('.pl-field'), has('.pl-rows[data-versus]')]).toEqual([false, true]);
});

test('the result marks the winner and tells what became of the points', () => {
  const over = { mode: 'predict', status: 'resolved', endedAt: Date.now(), pot: 500 } as const;
  const { page, show } = hostView(Poll, 'poll', {
    ...round(2, { ...over, winner: 1 }),
    settings: { theme: 'bars' },
  });
  // The end mark of each row, whether there is confetti, and the text of the footer.
  const seen = () => [
    Array.from(page.querySelectorAll('.pl-row'), row => row.getAttribute('data-end')),
    page.querySelector('.pk-confetti') !== null,
    page.querySelector('footer')?.textContent,
  ];
  // The footer's words for an empty list of winners, which is what the first case has.
  const returned = 'אף אחד לא הימר על התוצאה, הנקודות הוחזרו';
  expect(seen()).toEqual([['lost', 'won'], true, returned]);
  // One winner with 300 of a pot of 500: the footer has to name the whole pot, not the sum of the
  // listed winners.
  const topWinners = [{ user: { id: 'noa', name: '', avatar: '/noa.png' }, won: 300 }];
  show(round(2, { ...over, winner: 0, topWinners }));
  expect(seen()).toEqual([['won', 'lost'], true, '500 נקודות חולקו בין הזוכים']);
  // Without a winner neither row is marked as won or lost, and there is no confetti. The footer is
  // left out of this comparison.
  show(round(2, { ...over, mode: 'vote', winner: -1 }));
  expect(seen().slice(0, 2)).toEqual([[null, null], false]);
});

test('what is old is not celebrated again, and before a round nothing is asked', () => {
  // The round ended a minute ago, which is too old for confetti though the board is still drawn.
  const over = { status: 'resolved', endedAt: Date.now() - 60_000, winner: 0 } as const;
  const { page, show } = hostView(Poll, 'poll', { ...round(3, over), settings: { showIdle: true } });
  const seen = () => ['.pl', '.pk-confetti'].map(part => page.querySelector(part) !== null);
  expect(seen()).toEqual([true, false]);
  // The same result with a new end time brings the confetti, so it is the time that decides.
  show(round(3, { ...over, endedAt: Date.now() }));
  expect(seen()).toEqual([true, true]);
  // Poll hands over null for an idle round, so even with showIdle no question may appear.
  const { page: fresh } = hostView(Poll, 'poll', {
    ...round(3, { id: 0, status: 'idle' }),
    settings: { showIdle: true },
  });
  expect(fresh.textContent).toBe('');
});

test('viewers are told to bet what the prediction takes', () => {
  // Reads the keys of the hint. Each holds a keyword and the example bet with a space between
  // them, as a viewer would type it.
  const bets = (limits: Partial<PollState>) =>
    Array.from(
      hostView(Poll, 'poll', round(2, { mode: 'predict', ...limits })).page.querySelectorAll(
        '.pk-hint kbd, .pk-hint b',
      ),
      key => key.textContent,
    );
  // The usual example is 100. A higher minimum raises it to 500, a lower maximum brings it down to
  // 50, and a maximum of 0 sets no limit.
  expect(bets({ minBet: 10, maxBet: 0 })).toEqual(['1 100', '2 100']);
  expect(bets({ minBet: 500, maxBet: 0 })).toEqual(['1 500', '2 500']);
  expect(bets({ minBet: 10, maxBet: 50 })).toEqual(['1 50', '2 50']);
});

test('planets and the seam stand where the votes put them', () => {
  expect([0, 1].map(place => orbitSpot(place, 2))).toEqual([
    { start: 19, top: 46 },
    { start: 81, top: 46 },
  ]);
  expect(orbitSpot(1, 3)).toEqual({ start: 50, top: 60 });
  // Winners have a fixed size, so a share of 0 changes nothing: 1.6 among two and 1.4 among three.
  expect([planetScale(0, true, 2), planetScale(0, true, 3)]).toEqual([1.6, 1.4]);
  // The full share gives 0.7 + 0.85 = 1.55, made smaller by 0.82 because there are more than three
  // planets.
  expect(planetScale(1, false, 4)).toBeCloseTo(0.82 * 1.55);
  const split = (first: number, total = 100) =>
    versusSplit({ s: { total } as PollState, share: [first / total, 1 - first / total] });
  // 0.95 and 0.02 are held at the limits of 0.84 and 0.16, 0.4 passes unchanged, and without votes
  // the seam is in the middle.
  expect([
    split(95),
    split(2),
    split(40),
    versusSplit({ s: { total: 0 } as PollState, share: [0, 0] }),
  ]).toEqual([0.84, 0.16, 0.4, 0.5]);
});
