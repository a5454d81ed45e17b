/*
 * Plays the giveaway engine through a simulated table: chat lines enter viewers, operations open,
 * close and draw, and the resulting state is compared. `play` sets up a table with its own keyword
 * and number of winners, so no test depends on another. Several tests restart the table or begin a
 * new stream to check what outlives them.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import giveaway from './engine';

/**
 * The returned helpers read the state on each call, so they stay right after a restart.
 */
function play(keyword = '!join', winners = 1) {
  const table = tryGame(giveaway, { data: { giveaway: { keyword, winners } } });
  return {
    ...table,
    now: () => table.state().giveaway!,
    names: () => table.state().giveaway!.winners.map(({ id }) => id),
    // Enters `v0`, `v1` and so on. It writes `!join` whatever keyword `play` was given, so it
    // suits only tables with that word.
    enter: (count: number) => {
      for (let i = 0; i < count; i++) table.chat(`v${i}`, '!join');
    },
  };
}

// The keyword is copied on opening, so the change to `win` has no effect until the next giveaway.
// Opening again while viewers are in changes nothing; after a close it starts an empty one. The
// three entries are `v0`, `v1` and `late`, who got in after the reopening. A reset clears the
// keyword, which leaves nothing to reopen.
test('each viewer enters once, with the word that the giveaway was opened with, until it closes', () => {
  const table = play();
  expect(table.chat('noa', '!join')).toBe(false);
  expect(table.ask('draw').ok).toBe(false);
  table.ask('open');
  table.change({ giveaway: { keyword: 'win', winners: 1 } });
  expect(['!join', 'JOIN! בבקשה', 'join', 'win'].map((text, at) => table.chat(`v${at}`, text))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(table.chat('v0', 'join!')).toBe(false);
  table.ask('close');
  expect(table.chat('late', '!join')).toBe(false);
  table.ask('reopen');
  expect(table.chat('late', '!join')).toBe(true);
  expect(table.now()).toMatchObject({ open: true, keyword: '!join', entries: 3 });
  expect(table.now().recent.map(({ id }) => id)).toEqual(['late', 'v1', 'v0']);
  table.ask('open');
  expect(table.now()).toMatchObject({ keyword: '!join', entries: 3 });
  table.ask('close');
  table.ask('open');
  expect(table.now()).toMatchObject({ open: true, keyword: 'win', entries: 0, winners: [] });
  table.ask('reset');
  expect(table.now()).toMatchObject({ open: false, keyword: '', entries: 0 });
  expect(table.ask('reopen').ok).toBe(false);
});

// The account number 7 is still known after the restart, so `noa_live` is refused although that
// name is new. The streamer is recognised in spite of the capital letter in the setting. That
// leaves `noa` and `dan`.
test('a new user name is no second ticket, and the streamer has none', () => {
  const table = play();
  table.change({ settings: { ...defaultAppData().settings, tiktokUsername: 'Streamer' } });
  table.ask('open');
  expect(table.chat('noa', '!join', { uid: '7' })).toBe(true);
  table.restart();
  expect(table.chat('noa_live', '!join', { uid: '7' })).toBe(false);
  expect(table.chat('streamer', '!join', { uid: '1' })).toBe(false);
  expect(table.chat('dan', '!join', { uid: '8' })).toBe(true);
  expect(table.now().entries).toBe(2);
});

// A hundred draws of 20 give 2,000 winners, and as many different ids prove that nobody was drawn
// twice.
test('10,000 viewers are drawn from fairly and at once, and nobody wins twice', () => {
  const table = play('!join', 20);
  table.ask('open');
  table.enter(10_000);
  // Read after the viewers have entered, so that only the draws are measured: on average under 20
  // milliseconds each.
  const begin = process.cpuUsage();
  const tenths = new Array(10).fill(0);
  for (let draw = 0; draw < 100; draw++) table.ask('draw');
  // In microseconds of work: a busy computer makes nothing slower.
  expect(process.cpuUsage(begin).user / 100).toBeLessThan(20_000);
  expect(new Set(table.names()).size).toBe(2000);
  // Sorts winners by thousand: `v1234` falls into group 1. The limit is 4 * sqrt(144) = 48, so
  // each group must hold between 153 and 247 winners.
  for (const id of table.names()) tenths[Math.floor(Number(id.slice(1)) / 1000)]++;
  // Four standard deviations around the 200 of each thousand that even chances promise.
  for (const count of tenths) expect(Math.abs(count - 200)).toBeLessThan(4 * Math.sqrt(200 * 0.9 * 0.8));
});

// Three places and three entrants still give only two winners, as the test viewer is left out
// while others remain. The draw has closed the giveaway, so the second opening starts an empty one
// in which that viewer is alone and wins.
test('the viewer of the tests wins only where there is nobody else', () => {
  const table = play('!join', 3);
  table.ask('open');
  table.chat('test_viewer', '!join');
  table.enter(2);
  table.ask('draw');
  expect(table.names().toSorted()).toEqual(['v0', 'v1']);
  table.ask('open');
  table.chat('test_viewer', '!join');
  table.ask('draw');
  expect(table.names()).toEqual(['test_viewer']);
  table.forgetTests();
  expect(table.now()).toMatchObject({ entries: 0, recent: [], winners: [] });
});

// It is closed after the restart because the draw closed it. Two of three have won, so the second
// draw finds one viewer for its two places, and the third finds nobody.
test('a crash changes neither who is in nor who has won', () => {
  const table = play('!join', 2);
  table.ask('open');
  table.enter(3);
  table.ask('draw');
  const first = table.names();
  table.restart();
  expect([table.names(), table.now().entries, table.now().open]).toEqual([first, 3, false]);
  expect(table.ask('draw').ok).toBe(true);
  expect(table.names().toSorted()).toEqual(['v0', 'v1', 'v2']);
  expect(table.ask('draw')).toEqual({ ok: false, message: 'כל המשתתפים כבר זכו' });
});

// Entrants are kept by name alone, so the winner's picture has to be looked up by id during the
// draw.
test('faces come back after a crash, also those of winners who were drawn only then', () => {
  const table = play('!join', 1);
  table.ask('open');
  table.chat('noa', '!join', { avatar: 'noa.png' });
  table.restart();
  expect(table.now().recent).toEqual([{ id: 'noa', name: 'noa', avatar: 'noa.png' }]);
  table.ask('draw');
  expect(table.now().winners[0]!.avatar).toBe('noa.png');
});

// An empty object matches any winner, so these lines check the number of them: one, then two. A
// new draw adds to the past winners and clears the mark for all of them.
test('on the next stream the winners are still known, and marked as past until others have won', () => {
  const table = play('!join', 1);
  table.ask('open');
  table.enter(2);
  table.ask('draw');
  table.newStream();
  expect(table.now()).toMatchObject({ past: true, winners: [{}] });
  table.ask('draw');
  expect(table.now()).toMatchObject({ past: false, winners: [{}, {}] });
});
