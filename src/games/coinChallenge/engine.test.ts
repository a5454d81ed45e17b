/*
 * Plays whole rounds of the coin challenge on a simulated table and checks the state that comes
 * out. The tests cover ties, a late last gift, viewers who fall off the board, rules changed
 * during a round, and gifts of the test viewer on and off air. Time moves only by explicit steps,
 * so the sums of those steps matter.
 */
import { expect, test } from 'vitest';
import type { CoinChallengeConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import coinChallenge from './engine';

function play(config: Partial<CoinChallengeConfig> = {}, onAir = false) {
  const rules = { ...defaultAppData().coinChallenge, ...config };
  const table = tryGame(coinChallenge, { data: { coinChallenge: rules }, onAir });
  // Asks the table anew at every call, so a test sees the state after its latest step.
  const now = () => table.state().coinChallenge!;
  return {
    ...table,
    now,
    // Builds on the rules that play() began with, so a second save would drop what the first one
    // changed.
    save: (changed: Partial<CoinChallengeConfig>) =>
      table.change({ coinChallenge: { ...rules, ...changed } }),
    top: () => now().top.map(({ user, coins }) => `${user.name} ${coins}`),
  };
}

// Both end at 100, but dan gets there after 1 second and noa only after 2. The steps of 1000, 1000
// and 58000 ms add up to exactly the 60 seconds of the round.
test('of two viewers who are level, the one who was there first leads and wins', () => {
  const game = play({ durationSec: 60, minCoins: 5 });
  expect(game.gift('noa', 100)).toBe(false);
  game.ask('start');
  game.gift('noa', 50);
  game.pass(1000);
  game.gift('dan', 10, { count: 10 });
  game.pass(1000);
  game.gift('noa', 50);
  // A combo of small gifts is worth a lot, and still none of its gifts is worth enough.
  expect(game.gift('omer', 4, { count: 100 })).toBe(false);
  game.pass(58_000);
  expect(game.now()).toMatchObject({ status: 'ended', coins: 200, players: 2 });
  expect(game.top()).toEqual(['dan 100', 'noa 100']);
  expect(game.gift('noa', 50)).toBe(false);
});

// The gift of dan comes 2 seconds after the round should have ended, but before pass(0) lets the
// end be noticed.
test('the last gift counts though the computer stood still until after the end', () => {
  const game = play({ durationSec: 60 });
  game.ask('start');
  game.gift('noa', 50);
  game.sleep(62_000);
  game.gift('dan', 70);
  game.pass(0);
  expect([game.now().status, game.top()]).toEqual(['ended', ['dan 70', 'noa 50']]);
});

// Viewer a drops off with 1 coin and returns with 1 + 2 = 3, behind c, who had 3 earlier. The
// restart in between shows that the totals off the board are kept too.
test('the board holds the best, and whoever fell off it comes back with all that they have sent', () => {
  const game = play({ topCount: 3 });
  game.ask('start');
  for (const [viewer, coins] of Object.entries({ a: 1, b: 2, c: 3, d: 4 })) game.gift(viewer, coins);
  expect([game.top(), game.now().players]).toEqual([['d 4', 'c 3', 'b 2'], 4]);
  game.restart();
  game.gift('a', 2);
  expect(game.top()).toEqual(['d 4', 'c 3', 'a 3']);
  expect(game.now()).toMatchObject({ coins: 12, players: 4, last: { userId: 'a', coins: 2 } });
});

test('the shared target ends it at once, and the next round has the new rules', () => {
  const game = play({ target: 100 });
  game.ask('start');
  // Saved in mid-round, the target of 0 must wait: the round still ends by the old 100, at 99 + 99
  // = 198.
  game.save({ target: 0, title: 'סיבוב 2', durationSec: 300 });
  game.gift('noa', 99);
  expect(game.now().status).toBe('running');
  game.gift('dan', 99);
  expect(game.now()).toMatchObject({ status: 'ended', coins: 198 });
  game.ask('reset');
  expect(game.now()).toMatchObject({ status: 'idle', title: 'סיבוב 2', target: 0, coins: 0, top: [] });
  expect(game.now().remainingMs).toBe(300_000);
});

test('a test on air reaches no target, and neither stays on the board nor wins', () => {
  const game = play({ topCount: 2, target: 1000, durationSec: 60 }, true);
  game.ask('start');
  for (const [viewer, coins] of Object.entries({ noa: 30, dan: 20, tal: 10 })) game.gift(viewer, coins);
  // Far above the target of 1000, yet on air it neither ends the round nor adds to the 60 coins.
  const tryOut = () => game.gift('test_viewer', 29_999);
  tryOut();
  expect(game.now()).toMatchObject({ status: 'running', coins: 60 });
  expect(game.top()).toEqual(['test_viewer 29999', 'noa 30']);
  game.forgetTests();
  expect([game.top(), game.now().players]).toEqual([['noa 30', 'dan 20'], 3]);
  tryOut();
  game.pass(60_000);
  expect([game.now().status, game.top()]).toEqual(['ended', ['noa 30', 'dan 20']]);
});

// Off air the test gift does count. Were its 900 kept, the 100 from noa would reach the target and
// end the round.
test('what was tried out before the stream is no start for its viewers', () => {
  const game = play({ target: 1000 });
  game.ask('start');
  game.gift('test_viewer', 900);
  expect(game.now().coins).toBe(900);
  game.newStream();
  game.forgetTests();
  game.gift('noa', 100);
  expect([game.now().status, game.now().coins, game.top()]).toEqual(['running', 100, ['noa 100']]);
});
