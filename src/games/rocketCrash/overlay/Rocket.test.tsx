// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { initialLiveState } from '@/core/live/liveState';
import { setDictionary } from '@/core/model/text/translate';
import { hostView } from '@/overlay/testing/hostView';
import { rocketDemo } from '../demo';
import type { RocketState } from '../rules';
import Rocket from './Rocket';

// Every request gets an empty JSON object, so the tests need no server.
Object.assign(globalThis, { fetch: async () => Response.json({}) });
// The clock and the dictionary are shared by all tests here: without this, the frozen time or the
// English of one would leak into the next.
afterEach(() => {
  vi.useRealTimers();
  setDictionary('he', {});
});

/**
 * The demo's start is put `elapsed` milliseconds before now, so its absolute times fit the clock
 * that the overlay reads. `change` then replaces single fields of the state.
 */
const live = (elapsed: number, change: Partial<RocketState> = {}) => ({
  games: {
    ...initialLiveState.games,
    play: { rocketCrash: { ...rocketDemo(elapsed, Date.now() - elapsed), ...change } },
  },
});

test('an overlay that is opened in the middle of a flight joins the rocket where it is', () => {
  // Only Date stands still, which makes the milliseconds below exact; timers go on as usual.
  vi.useFakeTimers({ now: 1_000_000, toFake: ['Date'] });
  const { page } = hostView(Rocket, 'rocketCrash', live(8000));
  const craft = page.querySelector<HTMLElement>('.rc-craft')!;
  // The demo takes off 3 seconds after its start, so at 8000 the flight is 5000 ms old.
  expect(craft.style.getPropertyValue('--rc-since')).toBe('-5000ms');
  // With the top at 10 and 4000 ms for each doubling, the whole way takes log2(10) × 4000, about
  // 13,287.7 ms; parseInt drops the fraction.
  expect(Number.parseInt(craft.style.getPropertyValue('--rc-ms'), 10)).toBe(13_287);
  // 2 to the power of 5000 / 4000 is about 2.378: the multiplier is cut to hundredths, not rounded
  // up.
  expect(page.querySelector('.rc-mult')?.textContent).toBe('2.37×');
});

test('after the explosion it names the winners, and in the end the leaders', () => {
  // Nobody has jumped and nobody is marked as crashed: the state between the explosion and the
  // settling.
  const riders = rocketDemo(10_000, 0).riders.map(rider => ({ ...rider, jumped: 0, crashed: false }));
  const late = { jumps: [], nextAt: 0, board: [] };
  const { page, show } = hostView(Rocket, 'rocketCrash', live(10_000, { ...late, riders }));
  // Viewers who see the stream late may still jump.
  expect(page.textContent).not.toContain('אף אחד לא קפץ בזמן!');
  // Now every rider is marked, so the round is decided and the line may appear.
  show(live(10_000, { ...late, riders: riders.map(rider => ({ ...rider, crashed: true })) }));
  expect(page.textContent).toContain('אף אחד לא קפץ בזמן!');
  expect(page.querySelector('.pk-confetti')).toBe(null);
  // The demo unchanged has winners and a next round, so the winners are listed above a countdown.
  show(live(10_000));
  expect(page.querySelectorAll('.rc-rider')).toHaveLength(3);
  expect(page.textContent).toContain('הטיל הבא בעוד 10');
  // Taking 600 from everyone leaves one leader ahead and two behind: 900, 580 and 260 become 300,
  // −20 and −340.
  const board = rocketDemo(10_000, 0).board.map(row => ({ ...row, profit: row.profit - 600 }));
  show(live(10_000, { nextAt: 0, board }));
  expect(page.querySelector('.rc-leaders')?.textContent).toMatch(/Noa\+300.*Itay−20.*Dana−340/);
  // This state keeps the demo's jumps, which `late` had emptied; without a jump there is no
  // confetti.
  expect(page.querySelector('.pk-confetti')).not.toBe(null);
});

test('it tells viewers to bet what the rocket takes', () => {
  // Gives the first key in the hint, which while betting is the command to board.
  const hintFor = (bets: Partial<RocketState['setup']>) => {
    const { setup } = rocketDemo(0, 0);
    const { page } = hostView(
      Rocket,
      'rocketCrash',
      live(1000, { stakes: 'points', setup: { ...setup, ...bets } }),
    );
    return page.querySelector('.pk-key')?.textContent;
  };
  // The example is 100 by default; a minimum of 500 lifts it and a maximum of 40 lowers it.
  expect([{}, { minBet: 500 }, { maxBet: 40 }].map(hintFor)).toEqual(['!טוס 100', '!טוס 500', '!טוס 40']);
});

test('viewers who write no Hebrew read the English command, or the one that the streamer has chosen', () => {
  // The dictionary is empty, so the English command can't come from a translation in it.
  setDictionary('en', {});
  // In a free game the key holds the bare command, without an amount.
  const keyOf = (change: Partial<RocketState>) =>
    hostView(Rocket, 'rocketCrash', live(1000, { stakes: 'free', ...change })).page.querySelector('.pk-key')
      ?.textContent;
  expect([keyOf({}), keyOf({ join: '!up' })]).toEqual(['!fly', '!up']);
});
