/*
 * Plays the whole game through its engine on a test table: gifts, likes, the streamer's orders,
 * passing time, restarts and new streams. `playBoss` saves the rules and resets the battle, and
 * the tests then read the public state through `boss()`. They cover what the book alone can't
 * decide: when a wave rises, when new rules take hold, and which battles outlast a restart or a
 * new stream.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import bossBattle from './engine';
import { type BossRules, bossRulesDefaults } from './rules';

function playBoss(rules: Partial<BossRules> = {}) {
  const table = tryGame(bossBattle);
  // Sends a full set of rules: the usual ones, then the table's, then this change. An earlier
  // `save` in the same test is therefore not carried over.
  const save = (change: Partial<BossRules>) =>
    table.ask('config', { ...bossRulesDefaults, ...rules, ...change });
  save({});
  // Must follow the save, since a wave under way keeps the strength it began with.
  table.ask('reset');
  // Reads the state anew at each call, so tests call it again after each step.
  return { ...table, save, boss: () => table.state().arena!.bossBattle! };
}

test('gifts and likes bring a wave down, and after a pause the next one rises', () => {
  const table = playBoss({ baseHp: 100, onKill: 'cheer' });
  expect(table.chat('noa', 'hello')).toBe(false);
  // Eight gifts of 5 coins take 40, whatever `total` says. The 60 likes after it take the rest of
  // the 100.
  expect(table.gift('noa', 5, { count: 8, total: 20, image: '/rose.png' })).toBe(true);
  expect(table.hear({ type: 'like', user: { id: 'dan', name: 'Dan' }, count: 60 })).toBe(true);
  expect(table.boss()).toMatchObject({
    wave: 1,
    hp: 0,
    ko: true,
    killer: { name: 'Dan' },
    sessionDamage: 100,
  });
  expect(table.automations).toEqual(['cheer Dan']);
  // False means that the game had no use for the event, here because the boss is down.
  expect(table.gift('noa', 50)).toBe(false);
  // The usual pause is 6000 ms: one short of it the old wave still lies there, and the next
  // millisecond raises wave 2.
  table.pass(5999);
  expect(table.boss().wave).toBe(1);
  table.pass(1);
  expect(table.boss()).toMatchObject({ wave: 2, hp: 140, ko: false });
});

test('new rules are told at once and fought by from the next wave on, but attackers are hidden at once', () => {
  const table = playBoss({ baseHp: 100 });
  table.gift('noa', 10);
  expect(table.save({ dmgPerCoin: 2, baseHp: 1000, showAttacker: false })).toEqual({ ok: true });
  expect(table.state().arena?.bossRules).toMatchObject({ dmgPerCoin: 2 });
  table.gift('noa', 10);
  // Still 1 damage per coin, so 90 becomes 80 and not 70. The name is gone at once, even from the
  // hit before the change.
  expect(table.boss()).toMatchObject({ hp: 80, top: [{ name: '', damage: 20 }] });
  table.ask('next');
  table.gift('noa', 10);
  // Now the new rules hold: 1000 × 1.4 is 1400, less 10 coins at 2 damage each.
  expect(table.boss()).toMatchObject({ wave: 2, hp: 1380 });
  expect(table.save({ growth: 99 })).toEqual({ ok: false, message: 'invalid' });
});

test('the streamer has the boss in hand', () => {
  const table = playBoss({ baseHp: 1000, maxWaves: 2 });
  const { round } = table.boss();
  table.ask('damage', { amount: 500 });
  expect(table.boss()).toMatchObject({ hp: 500, hits: [{ kind: 'manual', by: '' }] });
  expect(table.ask('damage', { amount: -5 })).toEqual({ ok: false, message: 'invalid' });
  expect([table.ask('kill'), table.ask('kill')]).toEqual([
    { ok: true },
    { ok: false, message: 'הבוס כבר מובס.' },
  ]);
  expect(table.boss()).toMatchObject({ ko: true, killer: null });
  // Reviving keeps the wave and calls off the respawn; otherwise the minute that passes next would
  // bring wave 2.
  table.ask('revive');
  expect(table.boss()).toMatchObject({ wave: 1, hp: 1000, ko: false, respawnAt: 0 });
  table.pass(60_000);
  expect(table.boss().wave).toBe(1);

  table.ask('next');
  expect(table.ask('next')).toEqual({ ok: false, message: 'זה הגל האחרון.' });
  table.ask('kill');
  table.pass(60_000);
  expect(table.boss()).toMatchObject({ wave: 2, cleared: true });
  table.ask('reset');
  expect(table.boss()).toMatchObject({ wave: 1, hp: 1000, cleared: false, sessionDamage: 0 });
  // The round grows with a reset, which tells the new battle from the old one though both are at
  // wave 1.
  expect(table.boss().round).toBeGreaterThan(round);
});

test('a battle ends with its last wave, also when that was set only after the wave had begun', () => {
  const table = playBoss({ baseHp: 1000, maxWaves: 5 });
  table.ask('next');
  table.ask('next');
  // The limit is now below wave 3, which is already being fought.
  table.save({ maxWaves: 2 });
  table.ask('kill');
  table.pass(60_000);
  // What the pages say of it must be true: three waves have fallen, not five.
  expect(table.boss()).toMatchObject({ wave: 3, maxWaves: 3, cleared: true, respawnAt: 0 });
});

test('the battle goes on after a restart of the host, but not on the next day', () => {
  const table = playBoss({ baseHp: 1000 });
  table.gift('77', 10);
  table.hear({ type: 'like', user: { id: '5', name: 'Five' }, count: 250 });
  const before = table.boss();
  table.restart();
  expect(table.boss()).toEqual(before);
  // The 250 likes from before the restart used up this viewer's cap, and that must be remembered
  // too, or a restart would give it back.
  expect(table.hear({ type: 'like', user: { id: '5', name: 'Five' }, count: 1 })).toBe(false);

  // After twelve hours, a restart begins a new battle in a new round instead of taking up the old
  // one.
  table.pass(12 * 60 * 60 * 1000);
  table.restart();
  expect(table.boss()).toMatchObject({ wave: 1, hp: 1000, sessionDamage: 0, hits: [] });
  expect(table.boss().round).toBeGreaterThan(before.round);
});

test('a host that is never switched off lets each stream begin with a fresh boss', () => {
  const table = playBoss({ baseHp: 1000, maxWaves: 1 });
  table.ask('kill');
  table.pass(12 * 60 * 60 * 1000);
  // In one long stream a cleared battle stays as it is.
  expect(table.gift('noa', 10)).toBe(false);
  expect(table.boss().cleared).toBe(true);
  table.newStream();
  expect(table.gift('noa', 10)).toBe(true);
  expect(table.boss()).toMatchObject({ hp: 990, cleared: false, hitSeq: 1 });
  // What the streamer does to the boss shortly before a stream holds.
  table.ask('damage', { amount: 500 });
  table.newStream();
  table.gift('noa', 10);
  // 990 less the 500 by hand is 490, and the gift makes it 480: this time the new stream did not
  // reset the boss.
  expect(table.boss().hp).toBe(480);
});

test('a stream begins with the first wave, whoever has fought before it, or with the one that the streamer has chosen', () => {
  const table = playBoss({ baseHp: 1000 });
  // 29,999 coins are more than any wave here can bear, and a minute is longer than the pause, so
  // each call moves the battle on by one wave.
  const fallOnce = (viewer: string) => {
    table.gift(viewer, 29_999);
    table.pass(60_000);
  };
  fallOnce('test_viewer');
  table.restart();
  // A restart alone keeps the wave that a test gift has won; a new stream doesn't.
  expect(table.boss().wave).toBe(2);
  table.newStream();
  expect(table.boss()).toMatchObject({ wave: 1, hp: 1000, sessionDamage: 0 });
  table.ask('next');
  fallOnce('noa');
  fallOnce('test_viewer');
  expect(table.boss().wave).toBe(4);
  // The streamer had chosen wave 2, but it has been fought past since, so the choice no longer
  // holds.
  table.newStream();
  expect(table.boss()).toMatchObject({ wave: 1, sessionDamage: 0 });

  // Whether gifts were tried out before the choice or after.
  for (const steps of [
    ['gift', 'next'],
    ['next', 'gift'],
  ]) {
    // Clears what the round before left behind, so wave 2 can only come from this round's `next`.
    table.ask('reset');
    for (const step of steps) step === 'next' ? table.ask(step) : table.gift('test_viewer', 1);
    table.newStream();
    expect(table.boss().wave).toBe(2);
  }
});

test('a test strikes like anybody, and leaves the glory to the viewers', () => {
  const table = playBoss({ baseHp: 100, maxWaves: 1 });
  table.gift('noa', 10);
  table.gift('test_viewer', 29_999);
  // The test gift took 90 of the 100 HP and is named as the killer, yet the real viewer with 10 is
  // the MVP.
  expect(table.boss()).toMatchObject({ cleared: true, killer: { name: 'test_viewer' }, mvp: { id: 'noa' } });
  // Forgetting tests removes their names and hits but doesn't undo the victory: the battle stays
  // cleared.
  table.forgetTests();
  expect(table.boss()).toMatchObject({
    cleared: true,
    killer: null,
    mvp: { id: 'noa' },
    top: [{ id: 'noa' }],
    hits: [{ by: 'noa' }],
  });
});
