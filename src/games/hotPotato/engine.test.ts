/*
 * Plays whole games against the engine on a simulated table, where chat, gifts, likes and the
 * clock move when a test says so. A helper starts a game with fixed draws and adds shortcuts to
 * the table. The tests then step to just before and just after a deadline and compare the state
 * that is shown. They cover passing, burning, immunity, new streams, restarts and the cost of a
 * large crowd.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import potato from './engine';
import { type PotatoSetup, type PotatoState, potatoDefaults } from './rules';

/** With a draw of 0 every fuse is the shortest, 15 seconds, and a random receiver is the first who may have it. */
function playPotato(rules: Partial<PotatoSetup> = {}, points: Record<string, number> = {}, onAir = false) {
  const table = tryGame(potato, { points, draws: [0], onAir });
  const setup = { ...potatoDefaults, ...rules };
  // A refused start fails here, before a test goes on with a game that does not exist.
  expect(table.ask('start', { setup })).toEqual({ ok: true });
  // Reads the state anew at each call, so a test sees what its last step has changed.
  const shown = () => table.state().play!.hotPotato as PotatoState;
  return {
    ...table,
    setup,
    shown,
    // Undefined while nobody has the bomb.
    holder: () => shown().holder?.user.name,
    like: (count: number) => table.hear({ type: 'like', user: { id: 'fan', name: 'fan' }, count }),
  };
}

test('a bomb that was tried out before the stream waits for a viewer, and only viewers are listed', () => {
  const table = playPotato({ rounds: 3 });
  table.chat('test_viewer', 'hello');
  table.pass(15_000);
  expect(table.shown().board).toHaveLength(1);
  table.pass(7000);
  table.chat('test_viewer', 'hello');
  expect(table.holder()).toBe('test_viewer');
  // Dropping the test viewer empties the hand and the board, but the game stays in round 2.
  table.newStream();
  table.forgetTests();
  expect([table.shown().holder, table.shown().board, table.shown().round]).toEqual([null, [], 2]);
  table.chat('noa', 'hello');
  expect(table.holder()).toBe('noa');

  // Between two streams, whose viewers go on playing.
  table.chat('test_viewer', 'hello');
  // Gives noa time to hold the bomb before passing it on.
  table.pass(3000);
  table.chat('noa', '!pass');
  table.pass(3000);
  table.chat('test_viewer', '!pass');
  expect([table.holder(), table.shown().from?.id]).toEqual(['noa', 'test_viewer']);
  table.forgetTests();
  // The real holder keeps the bomb, and just the trace of the test viewer as its sender goes.
  expect([table.holder(), table.shown().from]).toEqual(['noa', null]);
});

test('the bomb lands on who writes, is passed on, and burns its last holder', () => {
  const table = playPotato({ rounds: 2, penalty: 30, reward: 20 }, { noa: 100, dan: 10 });
  expect(table.shown()).toMatchObject({ phase: 'running', round: 1, startedAt: 0, holder: null });
  // Waiting burns nothing: the fuse starts with the first message, not with the round.
  table.pass(5000);
  table.chat('noa', 'hello');
  const litAt = table.now();
  expect(table.shown()).toMatchObject({ startedAt: litAt, maxFuseMs: 40_000, passes: 0, from: null });
  table.pass(2000);
  // Nobody else has written yet, so there is no one to pass to.
  table.chat('noa', '!העבר');
  expect(table.holder()).toBe('noa');

  for (const name of ['omer', 'dan']) table.chat(name, 'run');
  table.chat('dan', '!pass');
  expect(table.holder()).toBe('noa');
  // The command is found despite the exclamation mark, and the name despite its capital letter.
  table.chat('noa', 'העבר! @Dan');
  expect([table.holder(), table.shown().from?.name]).toEqual(['dan', 'noa']);
  // One second is less than the holding time, so dan cannot pass it on yet.
  table.pass(1000);
  table.chat('dan', '!pass');
  expect(table.holder()).toBe('dan');

  // Steps to one millisecond before the 15 seconds are over.
  table.pass(litAt + 14_999 - table.now());
  expect(table.shown().phase).toBe('running');
  table.pass(1);
  expect(table.shown()).toMatchObject({
    phase: 'boom',
    holder: null,
    boom: { victim: { name: 'dan' }, by: { name: 'noa' }, passes: 1 },
    nextAt: table.now() + 7000,
    board: [
      { user: { name: 'noa' }, kills: 1, burns: 0 },
      { user: { name: 'dan' }, kills: 0, burns: 1 },
    ],
  });
  // The thrower gets 100 + 20. The penalty of 30 takes dan from 10 to 0, not below.
  expect([table.pointsOf('noa'), table.pointsOf('dan')]).toEqual([120, 0]);

  table.pass(7000);
  expect(table.shown()).toMatchObject({ phase: 'running', round: 2, boom: null, chain: [], players: 3 });
  table.chat('omer', 'me');
  table.pass(15_000);
  // Nobody threw it to omer, so there is no one to credit, and after the last round no next one is
  // announced.
  expect(table.shown()).toMatchObject({ phase: 'boom', nextAt: 0, boom: { by: null } });
  table.pass(7000);
  expect(table.shown()).toMatchObject({ phase: 'over', endedAt: table.now(), boom: null });
  expect(table.shown().board).toHaveLength(3);
});

test('likes burn the fuse, and who has long been silent gets no bomb', () => {
  const table = playPotato({ activeSec: 10, holdSec: 0 });
  expect(table.like(10)).toBe(false);
  table.chat('dan', 'first');
  table.chat('noa', 'second');
  table.pass(9000);
  // The 100 likes take 4,000 ms off the fuse, 40 for each.
  expect([table.like(100), table.shown().burnt]).toEqual([true, 4000]);
  table.chat('omer', 'third');
  // After 10.5 seconds of silence noa no longer counts as active, so the bomb goes to omer
  // although noa was named.
  table.pass(1500);
  table.chat('dan', '!pass @noa');
  expect([table.holder(), table.shown().players]).toEqual(['omer', 2]);
  // 10,500 ms have passed and 4,000 are burnt. Another 13 likes add 520, which makes 15,020 and is
  // just past the fuse.
  table.like(13);
  table.pass(0);
  expect(table.shown()).toMatchObject({ phase: 'boom', players: 2 });
  // Nobody has to write for that.
  table.pass(11_000);
  expect(table.shown().players).toBe(0);
});

test('a gift throws the bomb away and keeps it away for a while', () => {
  const table = playPotato({ holdSec: 20, safeSec: 5 });
  table.chat('noa', 'alone');
  // The gift makes noa immune, but with nobody to catch it the bomb stays put.
  table.gift('noa', 1);
  expect([table.holder(), table.shown().safe.map(({ name }) => name)]).toEqual(['noa', ['noa']]);
  // Nobody was there to catch it: the next one to write does.
  table.chat('dan', 'hi');
  expect(table.shown()).toMatchObject({
    holder: { user: { name: 'dan' }, thrown: true },
    from: { name: 'noa' },
  });
  // Both are immune now, so the bomb has nowhere to go.
  table.gift('dan', 1);
  expect(table.holder()).toBe('dan');
  table.pass(5000);
  expect(table.shown().safe).toEqual([]);
  // Dan has held it for 5 of the 20 seconds: a gift does not wait for the holding time.
  table.gift('dan', 1);
  expect(table.holder()).toBe('noa');
});

test('it ends at once when the streamer says so, and needs a fuse that can be drawn', () => {
  const table = playPotato();
  table.chat('noa', 'hi');
  expect(table.ask('stop')).toEqual({ ok: true });
  expect(table.shown()).toMatchObject({ phase: 'over', holder: null, endedAt: table.now(), board: [] });
  expect([table.ask('stop').message, table.chat('noa', '!pass')]).toEqual(['not-open', false]);
  // Equal ends leave no range. The refused setup must not replace the one in use, which the
  // restart below confirms.
  const fuse = { ...table.setup, minFuseSec: 20, maxFuseSec: 20 };
  expect(table.ask('start', { setup: fuse }).message).toBe('invalid');
  table.restart();
  expect(table.shown()).toMatchObject({ phase: 'over', setup: table.setup });
});

test('a bomb that waits for the first writer does so on the stream it was made ready for, not on the next one', () => {
  const table = playPotato();
  // The game was set up before this stream and is carried into it.
  table.newStream();
  table.chat('noa', 'hi');
  // Covers the fuse of 15 seconds and the pause of 7. Round 2 then waits, as nobody writes.
  table.pass(60_000);
  expect(table.shown()).toMatchObject({ phase: 'running', round: 2, board: [{ user: { name: 'noa' } }] });
  table.pass(3 * 3_600_000);
  // This time the waiting game belongs to the old stream, so it is cleared and its setup kept.
  table.newStream();
  expect(table.shown()).toMatchObject({ phase: 'idle', board: [], setup: table.setup });
  table.ask('start', { setup: table.setup });
  table.ask('stop');
  table.newStream();
  expect(table.shown().phase).toBe('idle');
});

test('2,000 players cost little and show little', () => {
  // With a fuse of at least 600 seconds and a clock that stands still, no explosion cuts the run
  // short.
  const table = playPotato({ holdSec: 0, maxFuseSec: 900, minFuseSec: 600 });
  const begin = process.cpuUsage();
  for (let round = 0; round < 2; round++) {
    for (let viewer = 0; viewer < 2000; viewer++) {
      table.chat(`viewer ${viewer}`, '!pass');
      if (viewer % 10 === 0) table.chat(table.holder()!, '!pass');
    }
  }
  const { user, system } = process.cpuUsage(begin);
  // The usage is in microseconds. Two runs of 2,000 messages and 200 passes make 4,400, and one
  // may take less than a millisecond on average.
  expect((user + system) / 1000 / 4400).toBeLessThan(1);
  expect([table.shown().players, JSON.stringify(table.state()).length < 16_000]).toEqual([2000, true]);
});

test('after a crash of the host the bomb is still there, with time to pass it on', () => {
  const table = playPotato({ rounds: 2, pauseSec: 2, penalty: 30 }, { noa: 100, dan: 100 });
  for (const name of ['noa', 'dan']) table.chat(name, 'hello');
  table.pass(14_000);
  table.sleep(30_000);
  table.restart();
  // The fuse starts over at the restart, so the 14 seconds before it do not count.
  expect([table.holder(), table.shown().startedAt]).toEqual(['noa', table.now()]);
  table.pass(14_999);
  table.chat('noa', '!pass @dan');
  // The fuse ends one millisecond after the pass, so dan pays the 30.
  table.pass(1);
  expect([table.pointsOf('noa'), table.pointsOf('dan')]).toEqual([100, 70]);

  table.restart();
  expect(table.shown()).toMatchObject({ phase: 'boom', board: [{ user: { id: 'noa' } }, { burns: 1 }] });
  table.ask('stop');
  table.restart();
  expect(table.shown()).toMatchObject({ phase: 'over', board: [{ kills: 1 }, { burns: 1 }] });
  // After a day without the host the finished game is dropped, but its setup survives.
  table.sleep(24 * 3_600_000);
  table.restart();
  expect(table.shown()).toMatchObject({ phase: 'idle', board: [], setup: table.setup });
});

test('a message that is tried out on air brings the bomb to nobody', () => {
  const table = playPotato({}, {}, true);
  // The message is not taken at all, unlike one tried out before the stream.
  expect([table.chat('test_viewer', 'hello'), table.holder()]).toEqual([false, undefined]);
  table.chat('noa', 'hello');
  expect(table.holder()).toBe('noa');
});
