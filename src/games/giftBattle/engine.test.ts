/*
 * Plays whole battles against the engine through a simulated table with its own clock, and checks
 * state, scores and results. Each test builds a table with play(), sends gifts, orders or
 * settings, moves the clock with pass() and reads what the engine tells. Much of it turns on exact
 * moments, such as one millisecond before the end. Team 0 scores with Rose and team 1 with TikTok,
 * unless a test sets its own teams.
 */
import { expect, test } from 'vitest';
import type { GiftBattleConfig } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import giftBattle from './engine';

const second = 1000;

/**
 * Builds a table on the default rules with the given ones laid over them. The spread of the table
 * comes first, so that now() can give the battle's state while at() still gives the table's clock.
 */
function play(config: Partial<GiftBattleConfig> = {}, onAir = false) {
  const rules = { ...defaultAppData().giftBattle, ...config };
  const table = tryGame(giftBattle, { data: { giftBattle: rules }, onAir });
  const now = () => table.state().giftBattle!;
  return {
    ...table,
    now,
    at: table.now,
    // Starts again from the rules given to play(), not from those saved last, so a second save
    // drops what the first one changed.
    save: (changed: Partial<GiftBattleConfig>) => table.change({ giftBattle: { ...rules, ...changed } }),
    // The worth is per gift: with 500 coins and a count of 3, the gift brings 1500 points by coins
    // and 3 by count.
    send: (gift: string, coins = 1, count = 1, viewer = 'noa') => table.gift(viewer, coins, { gift, count }),
    // Teams go by their position from 0. Points may be negative, which takes some away.
    byHand: (team: number, points: number) => table.ask('/api/gift-battle/points', { team, points }),
    scores: () => now().teams.map(({ score }) => score),
    /** In seconds. */
    left: () => (now().endsAt - table.now()) / second,
  };
}

// Points given by hand outlast the forgetting of tests, while gifts of the test viewer go, along
// with that viewer's place as the one who brought most. So 905 falls back to 5, and two roses of a
// real viewer then make 7.
test('what was tried out before the stream decides nothing in a battle that goes on', () => {
  const battle = play();
  battle.ask('start');
  battle.send('Rose', 1, 900, 'test_viewer');
  battle.byHand(0, 5);
  battle.newStream();
  battle.forgetTests();
  expect([battle.scores()[0], battle.now().teams[0]!.mvp]).toEqual([5, null]);
  battle.send('Rose', 1, 2);
  expect([battle.scores()[0], battle.now().teams[0]!.mvp?.name]).toEqual([7, 'noa']);

  // Between two streams: who has brought most on the first one still has.
  battle.chat('noa', 'hello');
  // The 900 go again after a restart, which shows that the kept state still tells test points from
  // others. The score stays 7, and noa still has 2, as the 5 by hand belong to no viewer.
  battle.send('Rose', 1, 900, 'test_viewer');
  battle.restart();
  battle.forgetTests();
  expect([battle.scores()[0], battle.now().teams[0]!.mvp]).toMatchObject([7, { name: 'noa', score: 2 }]);
  // Once the battle has ended, its result stands: forgetting tests then leaves 7 + 900 = 907 and
  // the winner as they were.
  battle.send('Rose', 1, 900, 'test_viewer');
  battle.ask('end');
  battle.forgetTests();
  expect([battle.scores()[0], battle.now().winner]).toEqual([907, 0]);
});

// Overtimes add to the scores so far rather than starting from nothing: 5:5, then 7:7, then 7:10.
test('two overtimes after ties, and the third time the clock runs out there is a winner', () => {
  const battle = play({ durationSec: 60, overtimeSec: 30 });
  // A gift before the start changes nothing, which the table reports as false.
  expect(battle.send('Rose')).toBe(false);
  battle.ask('start');
  battle.send('Rose', 1, 5);
  // Case and the space at the end don't matter in a gift's name, so this scores for team 1 like
  // TikTok does.
  battle.send('tiktok ', 1, 5, 'dan');
  battle.pass(60 * second);
  expect([battle.now().status, battle.now().overtime, battle.left()]).toEqual(['running', 1, 30]);
  battle.send('Rose', 1, 2);
  battle.send('TikTok', 1, 2);
  battle.pass(30 * second);
  expect([battle.now().status, battle.now().overtime, battle.left()]).toEqual(['running', 2, 30]);
  battle.send('TikTok', 1, 3);
  // The overtime runs to its last millisecond, and the next one ends it.
  battle.pass(30 * second - 1);
  expect(battle.now().status).toBe('running');
  battle.pass(1);
  expect(battle.now()).toMatchObject({ status: 'ended', winner: 1, draw: false, overtime: 2 });
  expect(battle.now().endedAt).toBe(battle.at());
  expect(battle.scores()).toEqual([7, 10]);
  // For team 1, dan brought 5 at once, and noa reached 2 + 3 = 5 later. Being level isn't enough
  // to take the place from the one who had it first.
  expect(battle.now().teams.map(({ mvp }) => mvp)).toEqual([
    { name: 'noa', avatar: '', score: 7 },
    { name: 'dan', avatar: '', score: 5 },
  ]);
  // After the end neither gifts nor points by hand are taken, so the result can't shift.
  expect([battle.send('Rose', 1, 99), battle.byHand(0, 99).ok]).toEqual([false, false]);
});

// Runs the three ways to settle a tie, all from level scores: an immediate draw, a row of
// overtimes, and sudden death.
test('a tie is settled as the streamer wants it, and after three overtimes it is a draw', () => {
  const draw = play({ tieBreak: 'draw' });
  draw.ask('start');
  draw.pass(120 * second);
  expect(draw.now()).toMatchObject({ status: 'ended', winner: null, draw: true });

  const overtimes = play();
  overtimes.ask('start');
  // A single jump of 210 seconds less one millisecond crosses three ends of the clock. Each
  // overtime must count from the end before it, not from the moment the clock was looked at, or
  // the battle would last longer.
  overtimes.pass((120 + 3 * 30) * second - 1);
  expect(overtimes.now()).toMatchObject({ status: 'running', overtime: 3 });
  overtimes.pass(1);
  expect(overtimes.now()).toMatchObject({ status: 'ended', draw: true });

  const sudden = play({
    tieBreak: 'sudden',
    teams: [
      { name: 'A', color: '#ff0000', gifts: ['Rose', 'Lion'] },
      { name: 'B', color: '#00ff00', gifts: ['TikTok', 'lion'] },
    ],
  });
  sudden.ask('start');
  sudden.pass(120 * second);
  // Sudden death has no end time, so even an hour later it goes on.
  expect(sudden.now()).toMatchObject({ status: 'sudden', endsAt: 0 });
  sudden.pass(3600 * second);
  // Both teams list this gift, in different case, so both get 500 and the tie remains.
  sudden.send('Lion', 500);
  expect([sudden.now().status, sudden.scores()]).toEqual(['sudden', [500, 500]]);
  // Taking a point away can decide it too: 499 against 500 makes team 1 the winner.
  sudden.byHand(0, -1);
  expect(sudden.now()).toMatchObject({ status: 'ended', winner: 1 });
});

// Settings saved in the middle of a battle wait for the next round. The same gift gives 3 points
// by count before the restart and 3 * 500 = 1500 by coins after it.
test('gifts count by their worth or by their number, and by the rules that the battle began with', () => {
  const battle = play({ scoreBy: 'count' });
  battle.ask('start');
  battle.save({ scoreBy: 'coins', durationSec: 300 });
  battle.send('Rose', 500, 3);
  expect([battle.scores(), battle.now().last]).toMatchObject([[3, 0], { team: 0, points: 3 }]);
  battle.ask('restart');
  battle.send('Rose', 500, 3);
  expect([battle.scores(), battle.left()]).toEqual([[1500, 0], 300]);
});

// Follows one battle through idle, running, paused, ended and idle again, with the orders that are
// refused on the way.
test('the streamer pauses, ends and starts anew; a start that a team was given before holds', () => {
  const battle = play();
  expect([battle.ask('pause').ok, battle.ask('end').ok]).toEqual([false, false]);
  // Points given while idle are a head start: they outlast both a change of the settings and the
  // start itself. Team 2 is refused, as the two teams are 0 and 1.
  battle.byHand(1, 50);
  expect(battle.byHand(2, 50).ok).toBe(false);
  battle.save({ durationSec: 90 });
  battle.ask('start');
  expect([battle.scores(), battle.left()]).toEqual([[0, 50], 90]);
  battle.pass(20 * second);
  battle.ask('pause');
  // A pause freezes the clock: of 90 seconds 20 are used, and 70 remain however long it lasts.
  battle.pass(500 * second);
  expect([battle.send('Rose'), battle.now().remainingMs]).toEqual([false, 70 * second]);
  battle.ask('start');
  expect(battle.left()).toBe(70);
  battle.ask('end');
  expect(battle.now()).toMatchObject({ status: 'ended', winner: 1 });
  const { rev } = battle.now();
  // Start after an end opens a new round, with a higher rev and no points, unlike start from idle,
  // which keeps the head start, or from a pause, which goes on.
  battle.ask('start');
  expect(battle.now()).toMatchObject({ status: 'running', winner: null, rev: rev + 1 });
  expect(battle.scores()).toEqual([0, 0]);
  battle.ask('reset');
  expect(battle.now()).toMatchObject({ status: 'idle', remainingMs: 90 * second });
});

// The kept state must hold what each viewer has brought, not just the scores: after the restart
// noa's 10 and 1 add up to 11. A result outlasts a restart and an hour, but not twelve hours more.
test('after a crash the battle goes on as if nothing had happened, and an old result is gone', () => {
  const battle = play({ overtimeSec: 60 });
  battle.ask('start');
  battle.send('Rose', 10);
  battle.pass(50 * second);
  const before = battle.now();
  battle.restart();
  expect(battle.now()).toEqual(before);
  battle.send('Rose', 1);
  expect(battle.now().teams[0]).toMatchObject({ score: 11, mvp: { score: 11 } });
  battle.pass(70 * second);
  battle.restart();
  battle.pass(3600 * second);
  expect(battle.now()).toMatchObject({ status: 'ended', winner: 0 });
  battle.pass(12 * 3600 * second);
  expect(battle.now()).toMatchObject({ status: 'idle', winner: null });
});

// The clock stands at 62 seconds when the rose comes, but no tick has ended the battle yet, so the
// gift still counts. The next tick ends it, and after that nothing scores.
test('the last gift wins though the computer stood still until after the end', () => {
  const battle = play({ durationSec: 60 });
  battle.ask('start');
  battle.send('TikTok', 50);
  battle.pass(59 * second);
  battle.sleep(3 * second);
  battle.send('Rose', 500);
  battle.pass(0);
  expect(battle.now()).toMatchObject({ status: 'ended', winner: 0 });
  expect([battle.send('TikTok', 999), battle.scores()]).toEqual([false, [500, 50]]);
});

// On air, a test viewer's gift shows up as the last one with its 29,999 points, yet the scores
// stay at 0 and 2, and team 1 wins.
test('what is tried out on air shows beside its team, and decides nothing between them', () => {
  const battle = play({ scoreBy: 'coins', durationSec: 60 }, true);
  battle.ask('start');
  battle.send('TikTok', 2);
  battle.send('Rose', 29_999, 1, 'test_viewer');
  expect(battle.now().last).toMatchObject({ team: 0, points: 29_999 });
  battle.pass(60 * second);
  expect([battle.scores(), battle.now().winner]).toEqual([[0, 2], 1]);
});
