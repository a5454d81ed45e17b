/*
 * Plays the queue engine through a test host: chat, gifts and streamer requests go in, and the
 * checks read the state that the pages would get. Each test opens its own queue with the rules it
 * needs, and time moves only where a test passes it.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import queue from './engine';
import { type QueueSetup, type QueueState, queueDefaults } from './rules';

/**
 * Saves the rules before opening, and stops the test here if either request is refused, so that
 * later failures are about the queue itself.
 */
function openQueue(rules: Partial<QueueSetup> = {}) {
  const table = tryGame(queue);
  const setup = { ...queueDefaults, ...rules };
  expect([table.ask('save', { setup }).ok, table.ask('open').ok]).toEqual([true, true]);
  // Read anew at each call: the engine replaces its state instead of changing it, so a state held
  // from before would be stale.
  const shown = () => table.state().play!.queue as QueueState;
  return {
    ...table,
    shown,
    // An exclamation mark after a name stands for boosted, which lets one list check both order
    // and flag.
    names: () => shown().entries.map(({ user, boosted }) => user.name + (boosted ? '!' : '')),
    // Gives one result for each viewer: false where the command changed nothing.
    join: (...viewers: string[]) => viewers.map(viewer => table.chat(viewer, '!join')),
  };
}

test('viewers join with a note, ask for their place, and leave', () => {
  const table = openQueue();
  table.chat('noa', 'Join! פורטנייט   בזוג');
  table.join('dan', 'omer');
  expect(table.shown()).toMatchObject({
    total: 3,
    entries: [{ note: 'פורטנייט בזוג' }, { note: '' }, {}],
    ping: { user: { name: 'omer' }, position: 3, kind: 'join' },
  });
  expect(table.chat('dan', '!מקום')).toBe(true);
  expect(table.shown().ping).toMatchObject({ user: { name: 'dan' }, position: 2, kind: 'where' });
  // The banner stays for a while before the same viewer can have it again.
  expect([table.join('dan'), table.chat('lior', '!place')]).toEqual([[false], false]);
  // Exactly 4500 ms after the ping, the check `now - ping.at < pingMs` no longer holds, so dan
  // gets the banner again.
  table.pass(4500);
  expect(table.chat('dan', '!place')).toBe(true);
  table.chat('noa', '!leave');
  expect(table.names()).toEqual(['dan', 'omer']);
  // Closing bars newcomers only. Omer waits already, so the join command tells the place and
  // counts as a change.
  table.ask('close');
  expect([table.join('lior'), table.chat('omer', '!join'), table.names()]).toEqual([
    [false],
    true,
    ['dan', 'omer'],
  ]);
});

test('a note goes with the comment that it stood in, and its viewer stays', () => {
  const table = openQueue();
  for (const viewer of ['noa', 'dan', 'omer']) table.chat(viewer, `!join with ${viewer}`, { uid: viewer });
  // Noa becomes the current player, so the removal below has to reach the one who plays as well as
  // those who wait, and still after a restart.
  table.ask('next');
  table.restart();
  for (const viewer of ['noa', 'omer']) table.removeComments(viewer);
  expect(table.shown()).toMatchObject({
    current: { user: { id: 'noa' }, note: '' },
    entries: [{ note: 'with dan' }, { user: { id: 'omer' }, note: '' }],
  });
});

test('only followers, and no more than there is room for', () => {
  const table = openQueue({ followersOnly: true, max: 1, skipGift: 'Rose' });
  // Noa doesn't follow, and the chosen gift is no way around that: whoever comes from outside by
  // gift must pass the same check as by command.
  expect([table.join('noa'), table.gift('noa', 1)]).toEqual([[false], false]);
  expect(table.chat('dan', '!join', { follower: true })).toBe(true);
  expect(table.chat('omer', '!join', { follower: true })).toBe(false);
});

test('a gift leads to the front, behind those who skipped before', () => {
  const table = openQueue({ skipGift: 'rose', skipCoins: 100 });
  table.join('noa', 'dan', 'omer');
  table.gift('omer', 1);
  // A total of 2 at 30 coins makes 60, short of 100; the next event of the same streak brings it
  // to 4 and 120, and dan moves up behind omer.
  table.gift('dan', 30, { gift: 'Lion', count: 2, total: 2, streak: 'a' });
  expect(table.names()).toEqual(['omer!', 'noa', 'dan']);
  table.gift('dan', 30, { gift: 'Lion', count: 2, total: 4, streak: 'a' });
  expect(table.names()).toEqual(['omer!', 'dan!', 'noa']);
  expect(table.shown().ping).toMatchObject({ user: { name: 'dan' }, position: 2, kind: 'boost' });
  // From outside, too; and a streak that goes on doesn't bring back who has played.
  table.gift('lior', 1, { streak: 'b' });
  expect(table.names()).toEqual(['omer!', 'dan!', 'lior!', 'noa']);
  // Calls omer, dan and lior, in that order. The streak then goes on with a total of 2, which is
  // no longer its first gift, and 1 coin is far from 100, so lior stays out.
  for (let played = 0; played < 3; played++) table.ask('next');
  expect([table.gift('lior', 1, { total: 2, streak: 'b' }), table.names()]).toEqual([false, ['noa']]);
});

test('the streamer calls, reorders and removes', () => {
  const table = openQueue();
  expect(table.ask('next')).toEqual({ ok: false, message: 'empty' });
  table.join('noa', 'dan', 'omer', 'lior');
  table.ask('next');
  expect(table.shown()).toMatchObject({
    current: { user: { name: 'noa' } },
    calledAt: table.now(),
    total: 3,
  });
  table.ask('move', { id: 'dan', by: 1 });
  // Lior is last already, so there is nobody to change places with and the order stays.
  table.ask('move', { id: 'lior', by: 1 });
  expect(table.names()).toEqual(['omer', 'dan', 'lior']);
  // Goes to the very front, ahead of everyone, where a gift would stop behind those boosted
  // before.
  table.ask('boost', { id: 'lior' });
  table.ask('remove', { id: 'omer' });
  expect(table.names()).toEqual(['lior!', 'dan']);
  expect(table.ask('boost', { id: 'omer' })).toEqual({ ok: false, message: 'הצופה כבר לא בתור.' });
  table.ask('done');
  expect(table.shown().current).toBe(null);
  // Empties the line but leaves it open.
  table.ask('clear');
  expect(table.shown()).toMatchObject({ total: 0, open: true });
});

test('the queue outlives the host, and its rules are as they were sent', () => {
  const table = openQueue({ join: '!שחק' });
  table.chat('noa', '!שחק');
  table.ask('next');
  table.chat('dan', '!שחק');
  const before = table.shown();
  table.restart();
  expect(table.shown()).toEqual({ ...before, ping: null });
  // The leave command differs from the join command only in case and in where the mark stands, and
  // still counts as the same one.
  const same = { setup: { ...queueDefaults, join: '!play', leave: 'Play!' } };
  expect(table.ask('save', same)).toEqual({ ok: false, message: 'invalid' });
});

test('2,000 who wait cost little, and the pages get the first of them', () => {
  const table = openQueue();
  const begin = process.cpuUsage();
  for (let viewer = 0; viewer < 2000; viewer++) table.chat(`viewer ${viewer}`, '!join');
  // cpuUsage counts in microseconds, so this allows two seconds of processor time for 2000 joins.
  expect(process.cpuUsage(begin).user / 1000).toBeLessThan(2000);
  expect([table.shown().total, table.shown().entries.length]).toEqual([2000, 40]);
});

test('who has only tried it out is not called to play, and keeps nobody out', () => {
  const short = openQueue({ max: 2 });
  // With max 2, test_viewer and noa fill two places, but only noa counts, so dan gets in. Then two
  // real viewers wait and mia is refused.
  short.join('test_viewer', 'noa', 'dan', 'mia');
  short.forgetTests();
  expect(short.names()).toEqual(['noa', 'dan']);

  const table = openQueue({ skipCoins: 100 });
  table.join('noa', 'dan');
  // The gift brings a test viewer in from outside and to the front; forgetting the tests must
  // leave the others in their order.
  table.gift('test_viewer', 29_999);
  expect(table.names()).toEqual(['test_viewer!', 'noa', 'dan']);
  table.forgetTests();
  expect(table.names()).toEqual(['noa', 'dan']);
});
