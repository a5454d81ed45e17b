/*
 * Plays whole auctions against the engine on a table whose clock the test moves by hand. Gifts,
 * requests, restarts and new streams go in, and what pages would be told is compared. Times are
 * exact to the millisecond, so the order of gifts and passes within a test matters. Most tests
 * begin with openAuction, which saves the rules before it starts.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import auction from './engine';
import { type AuctionExtras, auctionExtrasDefaults } from './rules';

/** An auction of a minute under these rules. */
function openAuction(rules: Partial<AuctionExtras> = {}) {
  // Sixty seconds, which the times in the tests below are reckoned from.
  const table = tryGame(auction, { data: { auction: { durationSec: 60 } } });
  const extras = { ...auctionExtrasDefaults, ...rules };
  // Must come before the start, since an auction opens with the rules that are saved at that
  // moment.
  expect(table.ask('/api/games/arena/auction', extras)).toEqual({ ok: true });
  expect(table.ask('start')).toEqual({ ok: true });
  const shown = () => table.state().auction!;
  return {
    ...table,
    shown,
    // Milliseconds until the end, by the table's clock; meaningful while the auction runs, as
    // endsAt is 0 afterwards.
    left: () => shown().endsAt - table.now(),
    bids: () => shown().bids.map(({ user, value }) => `${user.name} ${value}`),
  };
}

test('gifts add up to bids, and the highest wins when the time is up', () => {
  const table = openAuction({ minBid: 5 });
  // A gift below minBid is turned away and leaves nothing behind: noa's 4 is missing from the 30
  // further down.
  expect([table.gift('noa', 4), table.gift('noa', 30), table.gift('dan', 20)]).toEqual([false, true, true]);
  // A streak that grows: what is new of it counts, from its first gift as soon as it is large enough.
  expect(table.gift('tal', 2, { count: 2, total: 2 })).toBe(false);
  // Two gifts of 2 made 4, too little for a minBid of 5. The third brings the streak to 6, and all
  // 6 count, not just the last 2.
  table.gift('tal', 2, { count: 1, total: 3 });
  table.gift('dan', 11);
  expect(table.bids()).toEqual(['dan 31', 'noa 30', 'tal 6']);
  expect(table.ask('start').ok).toBe(false);
  // One millisecond before the end it still runs; the next pass closes it.
  table.pass(59_999);
  expect(table.shown()).toMatchObject({ running: true, phase: 'running', bidders: 3, winner: null });
  table.pass(1);
  expect(table.shown()).toMatchObject({
    running: false,
    endsAt: 0,
    winner: { user: { id: 'dan' }, value: 31 },
  });
  // A late gift counts for nothing, and there is no running auction left to end.
  expect([table.gift('noa', 500), table.ask('end')]).toEqual([false, { ok: false, message: 'not-open' }]);
  table.ask('reset');
  expect(table.shown()).toEqual({ running: false, endsAt: 0, bids: [], winner: null });
});

// With the default rules the window is 20 seconds and the extension 30; snipeMax is set to 1 here.
test('who overtakes the leader at the last moment adds time, so often and no more', () => {
  const table = openAuction({ snipeMax: 1 });
  table.gift('noa', 10);
  table.gift('dan', 20);
  table.pass(39_999);
  // noa overtakes with 30 against 20, but 20001 ms are left, one too many for the window.
  table.gift('noa', 20);
  expect([table.left(), table.shown().phase]).toEqual([20_001, 'running']);
  table.pass(1);
  // A leader who gives more overtakes nobody, and neither does a tie.
  table.gift('noa', 10);
  // noa has 40 by now, and this brings dan to 40 as well: a tie, so no time is added. The single
  // coin after it makes 41 and does overtake.
  table.gift('dan', 20);
  expect(table.shown().phase).toBe('running');
  table.gift('dan', 1);
  expect(table.shown()).toMatchObject({
    phase: 'snipe',
    totalMs: 90_000,
    extendedBy: { name: 'dan', seconds: 30 },
  });
  // 20000 ms were left and 30000 are added; totalMs grows likewise from 60000 to 90000.
  expect(table.left()).toBe(50_000);
  table.pass(45_000);
  // noa overtakes again with 140 against 41, but the one extension is used up, so the 5000 ms
  // stay.
  table.gift('noa', 100);
  expect(table.left()).toBe(5000);
});

test('a tie goes into overtime, in which nobody snipes, and then to who was there first', () => {
  const table = openAuction();
  table.gift('noa', 10);
  table.gift('dan', 10);
  table.pass(60_000);
  expect(table.shown()).toMatchObject({ running: true, phase: 'overtime', totalMs: 30_000 });
  // dan reaches 15 before noa does. That decides the second tie, although noa was the first to
  // reach 10.
  table.gift('dan', 5);
  table.gift('noa', 5);
  expect(table.left()).toBe(30_000);
  table.pass(30_000);
  expect(table.shown().winner?.user.id).toBe('dan');

  // Without overtime the tie is settled at once, for noa, who had 10 first.
  const short = openAuction({ tieOvertimeSec: 0 });
  short.gift('noa', 10);
  short.gift('dan', 10);
  short.pass(60_000);
  expect(short.shown().winner?.user.id).toBe('noa');
});

test('bids and the winner survive a crash of the host, and an auction of yesterday does not', () => {
  const table = openAuction();
  table.gift('noa', 10);
  const before = table.shown();
  table.restart();
  expect(table.shown()).toEqual(before);
  // The sums must come back as well as the list: 10 from before the restart and 5 after it make
  // 15.
  table.gift('noa', 5);
  expect(table.bids()).toEqual(['noa 15']);
  table.pass(60_000);
  expect(table.shown().winner?.value).toBe(15);
  // An hour after its end, a restart still brings the result back; after twelve more hours it is
  // gone.
  table.pass(3_600_000);
  table.restart();
  expect(table.shown()).toMatchObject({ winner: { value: 15 }, bids: [{ value: 15 }] });
  table.sleep(12 * 3_600_000);
  table.restart();
  expect(table.shown()).toMatchObject({ winner: null, bids: [] });
});

test('thousands bid, and pages hear of the first ones', () => {
  const table = openAuction();
  const begin = process.cpuUsage();
  // Each of 2000 viewers gives five times the same amount, so v1999 ends at 5 × 2000 = 10000 and
  // v1998 at 9995.
  for (let i = 0; i < 10_000; i++) table.gift(`v${i % 2000}`, 1 + (i % 2000));
  // cpuUsage counts in microseconds, so the limit is two seconds of the processor's time.
  expect(process.cpuUsage(begin).user).toBeLessThan(2_000_000);
  expect(table.shown()).toMatchObject({ bidders: 2000 });
  expect(table.bids().slice(0, 2)).toEqual(['v1999 10000', 'v1998 9995']);
  // The size stays small with 2000 bidders because the state holds the first bids and a count of
  // the rest.
  expect(JSON.stringify(table.state()).length).toBeLessThan(4000);
});

test('rules out of bounds are refused, and an empty record gives the usual ones', () => {
  const table = tryGame(auction, { data: defaultAppData() });
  expect(table.ask('/api/games/arena/auction', {})).toEqual({ ok: true });
  expect(table.state().arena?.config?.auction).toEqual(auctionExtrasDefaults);
  // Each record breaks one bound and leaves the other rules to their defaults, so the refusal is
  // due to that value.
  for (const wrong of [{ snipeWindowSec: 4 }, { snipeMax: 11 }, { tieOvertimeSec: 301 }, { minBid: 0 }])
    expect(table.ask('/api/games/arena/auction', wrong)).toEqual({ ok: false, message: 'invalid' });
});

test('the winner of the last stream has left the screen when the next one begins; an auction that runs goes on', () => {
  const table = tryGame(auction);
  const shown = () => table.state().auction!;
  table.ask('start');
  table.gift('noa', 50);
  // The same call comes twice: here the auction runs and keeps its bid, after the end it is over
  // and is dropped.
  table.newStream();
  expect(shown()).toMatchObject({ running: true, bids: [{ value: 50 }] });
  table.ask('end');
  expect(shown().winner?.value).toBe(50);
  table.newStream();
  expect(shown()).toMatchObject({ running: false, bids: [], winner: null });
});

test('a bid that was tried out stands first for a moment, and wins nothing from those who have bid', () => {
  const table = openAuction({ tieOvertimeSec: 0 });
  table.gift('noa', 30);
  table.pass(59_000);
  // One second is left, so this bid also extends the time; forgetting the tests has to take back
  // that mark along with the bid.
  table.gift('test_viewer', 29_999);
  expect(table.bids()).toEqual(['test_viewer 29999', 'noa 30']);
  expect(table.shown().extendedBy).toMatchObject({ name: 'test_viewer' });
  table.forgetTests();
  expect(table.shown()).toMatchObject({ bids: [{ user: { id: 'noa' } }], bidders: 1, extendedBy: null });
  table.gift('test_viewer', 50);
  expect(table.bids()).toEqual(['test_viewer 50', 'noa 30']);
  // test_viewer leads with 50 against 30 and is passed over when the winner is chosen.
  table.ask('end');
  expect(table.shown().winner).toMatchObject({ user: { id: 'noa' } });
});
