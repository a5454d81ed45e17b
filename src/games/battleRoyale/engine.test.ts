/*
 * Plays whole battles against the engine on a simulated table, which supplies chat, gifts, likes,
 * points, a clock and, where needed, fixed draws. Most tests open a battle through playRoyale, let
 * viewers enter, pass time until storms strike, and then compare the shown state and the points.
 * With the default rules the gates close after 30 seconds and a storm follows every 8. Much of the
 * file is about money: fees must come back exactly once or go to the winner, also across restarts,
 * new streams and forgotten test viewers.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import royale from './engine';
import { type RoyaleSetup, type RoyaleState, royaleDefaults } from './rules';

/**
 * Opens a battle with the default rules, changed where a test asks for it, and adds shortcuts to
 * the table. The start is checked here, so a refused one fails at once and not somewhere later in
 * the test.
 */
function playRoyale(
  rules: Partial<RoyaleSetup> = {},
  { points = {}, draws, onAir }: { points?: Record<string, number>; draws?: number[]; onAir?: boolean } = {},
) {
  const table = tryGame(royale, { points, draws, onAir });
  const setup = { ...royaleDefaults, ...rules };
  expect(table.ask('start', { setup })).toEqual({ ok: true });
  // A function, because the state has to be read again after each step; a value taken here would
  // stay that of the opened gates.
  const shown = () => table.state().play!.battleRoyale as RoyaleState;
  return {
    ...table,
    setup,
    shown,
    enter: (...names: string[]) => names.map(name => table.chat(name, '!בפנים')),
    playerOf: (name: string) => shown().roster.find(({ user }) => user.name === name),
    like: (name: string, count: number) => table.hear({ type: 'like', user: { id: name, name }, count }),
  };
}

const names = (count: number) => Array.from({ length: count }, (_, place) => `viewer ${place}`);

test('storms take their share until one is left, who gets the pot and the prize', () => {
  const points = Object.fromEntries(names(10).map(name => [name, 100]));
  const table = playRoyale({ entry: 50, reward: 30, maxPlayers: 10 }, { points });
  // The second try of 'viewer 3' fails because he is already in, and 'late' fails because ten are
  // the limit.
  expect(table.enter(...names(10), 'viewer 3', 'late')).toEqual([...Array(10).fill(true), false, false]);
  // The pot is ten fees and the reward: 10 * 50 + 30 = 530.
  expect(table.shown()).toMatchObject({ phase: 'joining', total: 10, alive: 10, pot: 530, round: 0 });
  // Closing the gates does not strike yet: the round stays 0 and the first storm is 8 seconds
  // away.
  table.pass(30_000);
  expect(table.enter('late')).toEqual([false]);
  expect(table.shown()).toMatchObject({ phase: 'fighting', round: 0, nextAt: table.now() + 8000 });

  const standing: number[] = [];
  while (table.shown().phase === 'fighting') {
    table.pass(8000);
    standing.push(table.shown().alive);
  }
  // From ten, the storms take 3, 2, 2, 1 and 1. The roster below shows the same numbers backwards,
  // with the winner's 0 in front.
  expect(standing).toEqual([7, 5, 3, 2, 1]);
  const { winner, endedAt, roster, storm } = table.shown();
  expect([endedAt, roster[0]?.user, roster.map(({ fell }) => fell), storm?.count]).toEqual([
    table.now(),
    winner,
    [0, 5, 4, 3, 3, 2, 2, 1, 1, 1],
    1,
  ]);
  // Everybody paid 50 of 100. The winner gets the pot on top of what was left: 50 + 530 = 580.
  expect(names(10).map(table.pointsOf)).toEqual(names(10).map(name => (name === winner?.name ? 580 : 50)));
  expect(table.staked()).toBe(0);
});

test('gifts shield and revive, likes bring luck, and points buy shields', () => {
  // The draws go through those who stand, in their order: the largest is hit.
  const table = playRoyale(
    { shieldPrice: 40, maxShields: 2, likesPerLuck: 10 },
    { points: { noa: 100 }, draws: [0.9, 0.5, 0.1] },
  );
  table.enter('noa', 'dan');
  // Some have no Hebrew keyboard.
  expect(table.chat('omer', '!in')).toBe(true);
  // One shield is bought and one comes with a gift, which makes the two that are allowed, so the
  // third is refused.
  expect([table.chat('noa', '!shield'), table.gift('noa', 1), table.gift('noa', 1)]).toEqual([
    true,
    true,
    false,
  ]);
  // A purchase that is refused costs nothing: 100 - 40 stays 60.
  expect([table.chat('noa', '!מגן'), table.pointsOf('noa')]).toEqual([false, 60]);
  // Likes add up across events, so 9 + 1 reach the ten for one luck. Somebody who has not entered
  // gains nothing.
  expect([table.like('dan', 9), table.like('dan', 1), table.like('lurker', 50)]).toEqual([true, true, false]);
  expect(table.shown()).toMatchObject({ last: { kind: 'luck', user: { name: 'dan' } }, shield: '!מגן' });
  table.like('dan', 500);
  // 510 likes would make 51 luck, but it stops at 3.
  expect(table.playerOf('dan')?.luck).toBe(3);

  expect(table.ask('begin')).toEqual({ ok: true });
  // Two storms pass and both hit noa, who loses a shield to each. Nobody falls, so the count is 0
  // while she is named as saved.
  table.pass(16_000);
  expect(table.shown().storm).toMatchObject({ round: 2, count: 0, fallen: [], saved: [{ name: 'noa' }] });
  table.pass(8000);
  // Her shields are gone by the third storm. Of noa, dan and omer, two are left.
  expect([table.playerOf('noa')?.fell, table.shown().alive]).toEqual([3, 2]);
  const rose = { count: 1, streak: 'one' };
  // Neither gift is enough to bring her back, and one who has fallen can't collect shields with
  // it. The next gift has the same value but a total of 2, which shows that the whole streak
  // counts.
  expect([table.gift('noa', 1), table.gift('noa', 9, { ...rose, total: 1 })]).toEqual([false, false]);
  expect(table.gift('noa', 9, { ...rose, total: 2 })).toBe(true);
  expect(table.shown()).toMatchObject({ alive: 3, last: { kind: 'revive' } });
  // Likes and shields come by the dozen, and mustn't hide it.
  table.gift('dan', 1);
  expect(table.shown()).toMatchObject({ last: { kind: 'shield' }, comeback: { user: { name: 'noa' } } });
  // The gift that revives does not also give a shield.
  expect(table.playerOf('noa')).toMatchObject({ fell: 0, revived: 1, shields: 0 });
  table.pass(8000);
  // She falls again in the fourth storm, and one return is all that the default rules allow, so
  // even a large gift changes nothing.
  expect([table.playerOf('noa')?.fell, table.gift('noa', 100)]).toEqual([4, false]);
  // The news of a comeback lasts until the next storm.
  expect(table.shown().comeback).toBe(null);
});

// The draws are left to chance here, so the bounds are wide. Over 400 battles of two players, luck
// has to make a clear difference without making anybody immune.
test('luck lowers the chance of falling', () => {
  const fallen = { lucky: 0, plain: 0 };
  const table = playRoyale({ likesPerLuck: 1 });
  for (let battle = 0; battle < 400; battle++) {
    table.ask('start', { setup: table.setup });
    table.enter('lucky', 'plain');
    table.like('lucky', 3);
    // 30 seconds of open gates and 8 until the first storm, which decides a battle of two.
    table.pass(38_000);
    // With two players, whoever did not win is the one who fell.
    fallen[table.shown().winner?.name === 'lucky' ? 'plain' : 'lucky']++;
  }
  expect(fallen.lucky / fallen.plain).toBeLessThan(0.6);
  expect(fallen.lucky).toBeGreaterThan(50);
});

test.each<[string, string[], (table: ReturnType<typeof playRoyale>) => void]>([
  ['it is stopped', ['noa', 'dan'], table => table.ask('stop')],
  ['another one begins', ['noa', 'dan'], table => table.ask('start', { setup: table.setup })],
  ['the host ends in the middle', ['noa', 'dan'], table => table.restart()],
  ['nobody else comes', ['noa'], table => table.pass(30_000)],
  ['the screen is cleared', ['noa', 'dan'], table => table.ask('reset')],
  [
    'the computer slept until the next stream',
    ['noa', 'dan'],
    table => {
      // A new stream alone would leave the battle running. It is the ten hours of sleep that make
      // it one left behind.
      table.sleep(10 * 3_600_000);
      table.newStream();
      expect(table.shown()).toMatchObject({ phase: 'idle', total: 0 });
    },
  ],
])('fees and shields are paid back, once, when %s', (_, players, happen) => {
  const table = playRoyale({ entry: 50, shieldPrice: 20 }, { points: { noa: 100, dan: 100 } });
  table.enter(...players);
  table.chat('noa', '!מגן');
  // 100 less the fee of 50 and the shield of 20. This shows that there is something to pay back.
  expect(table.pointsOf('noa')).toBe(30);
  happen(table);
  // Stopping and clearing once more must not pay a second time, whatever has already ended the
  // battle.
  table.ask('stop');
  table.ask('reset');
  expect([table.pointsOf('noa'), table.pointsOf('dan'), table.staked()]).toEqual([100, 100, 0]);
});

test('the next stream takes the winner off the screen, and leaves a battle that runs', () => {
  const table = playRoyale();
  table.enter('noa', 'dan');
  // The gates are still open and their time has not run out, so the battle outlives the change of
  // stream.
  table.newStream();
  expect(table.shown()).toMatchObject({ phase: 'joining', total: 2 });
  table.pass(38_000);
  expect(table.shown().phase).toBe('won');
  table.newStream();
  expect(table.shown()).toMatchObject({ phase: 'idle', winner: null, setup: table.setup });
});

test('a battle that can not be fought does not begin', () => {
  const table = playRoyale({ followersOnly: true });
  // This one does not follow and is turned away, which leaves dan alone in the arena.
  table.enter('noa');
  table.chat('dan', '!בפנים', { follower: true });
  expect(table.shown().total).toBe(1);
  // Asking to begin with one player is refused and the gates stay open, but when their time runs
  // out the battle ends without a winner.
  expect(table.ask('begin')).toMatchObject({ ok: false, message: expect.stringContaining('שני שחקנים') });
  table.pass(30_000);
  expect(table.shown()).toMatchObject({ phase: 'ended', winner: null, endedAt: table.now() });
  expect(table.ask('stop')).toEqual({ ok: false, message: 'not-open' });
  table.change({ points: { ...defaultAppData().points, enabled: false } });
  // A fee can't be taken while points are switched off, so the start itself is refused.
  expect(table.ask('start', { setup: { ...table.setup, entry: 5 } }).message).toBe('no-points');
});

test('2,000 players cost little and show little', () => {
  const table = playRoyale();
  // Long addresses make a state that names everybody stand out: 2000 of them would be 600,000
  // characters, far above the limit checked below.
  const avatar = `https://example.com/${'a'.repeat(300)}`;
  const begin = process.cpuUsage();
  for (const name of names(2000)) table.chat(name, '!בפנים', { avatar });
  for (const [place, name] of names(2000).entries()) {
    table.like(name, 150);
    if (place % 20 === 0) table.state();
  }
  while (table.shown().phase !== 'won') table.pass(8000);
  const { user, system } = process.cpuUsage(begin);
  // cpuUsage counts microseconds. Divided by 1000 and by the 4000 chats and likes, it gives less
  // than one millisecond for each, with the storms and the state reads included.
  expect((user + system) / 1000 / 4000).toBeLessThan(1);
  expect(JSON.stringify(table.state()).length).toBeLessThan(32_000);
});

test('after a crash of the host the battle goes on with what gifts have brought, and keeps its winner', () => {
  const table = playRoyale({ entry: 50, reward: 30 }, { points: { noa: 50, dan: 50 } });
  table.enter('noa', 'dan');
  table.gift('dan', 1);
  table.restart();
  // The restart has paid both fees back, so the pot holds just the reward. Players and gifted
  // shields are still there.
  expect(table.shown()).toMatchObject({ phase: 'joining', total: 2, pot: 30 });
  expect(table.shown().roster.map(({ shields }) => shields)).toEqual([0, 1]);
  expect([table.pointsOf('noa'), table.pointsOf('dan')]).toEqual([50, 50]);
  // Nobody pays for a battle in which the others have their fees back.
  table.enter('gal');
  expect(table.shown().total).toBe(3);

  while (table.shown().phase !== 'won') table.pass(8000);
  const { winner } = table.shown();
  // Gal entered without any points and can win the 30 alone; noa or dan has the returned 50 as
  // well, which makes 80.
  expect(table.pointsOf(winner!.id)).toBe(winner!.id === 'gal' ? 30 : 80);
  // An hour later the winner is still shown after a restart. A further day clears him, while the
  // setup stays.
  table.sleep(3_600_000);
  table.restart();
  expect(table.shown()).toMatchObject({ phase: 'won', winner });
  table.sleep(24 * 3_600_000);
  table.restart();
  expect(table.shown()).toMatchObject({ phase: 'idle', winner: null, setup: table.setup });
});

test('on air a test enters to be seen, and falls before all others', () => {
  const points = { noa: 50, dan: 50, test_viewer: 1000 };
  const table = playRoyale({ entry: 50, stormPct: 10 }, { points, onAir: true });
  table.enter('test_viewer');
  table.forgetTests();
  expect(table.shown()).toMatchObject({ total: 0, alive: 0, last: null });
  table.enter('test_viewer', 'noa', 'dan');
  table.gift('test_viewer', 1000);
  // Three have entered but the pot is 2 * 50, so on air the fee of a test does not count.
  expect(table.shown()).toMatchObject({ total: 3, pot: 100 });
  table.ask('begin');
  for (let storm = 0; storm < 3; storm++) table.pass(8000);
  const { phase, winner, roster } = table.shown();
  // The roster ends with those who fell first. The test stands there in spite of its large gift.
  expect([phase, winner?.id === 'test_viewer', roster.at(-1)?.user.id]).toEqual([
    ...['won', false, 'test_viewer'],
  ]);
  table.forgetTests();
  expect(table.shown()).toMatchObject({ total: 2, alive: 1 });
});

test('no storm names a test for long, and nobody wins the fee that it paid before the stream', () => {
  const points = { noa: 50, dan: 50, test_viewer: 1000 };
  // The first draw is the largest and belongs to the first who entered, so the test falls in the
  // first storm.
  const table = playRoyale({ entry: 50, stormPct: 10 }, { points, draws: [0.9, 0.5, 0.1] });
  table.enter('test_viewer', 'noa', 'dan');
  table.ask('begin');
  table.pass(8000);
  const fallen = () => [table.shown().storm?.count, ...table.shown().storm!.fallen.map(({ id }) => id)];
  // Off air the test has paid like the others: 3 * 50 = 150. Forgetting it takes its fee out of
  // the pot and its name out of the storm.
  expect([fallen(), table.shown().pot]).toEqual([[1, 'test_viewer'], 150]);
  table.forgetTests();
  expect([fallen(), table.shown().pot]).toEqual([[0], 100]);
});

test('a test takes no place from a viewer', () => {
  const table = playRoyale({ maxPlayers: 2 }, { onAir: true });
  table.enter('test_viewer', 'noa', 'dan', 'mia');
  table.forgetTests();
  // With two places, noa and dan both get in after the test, and mia is the one who finds the
  // arena full.
  expect(table.shown().roster.map(({ user }) => user.id)).toEqual(['noa', 'dan']);
});

test('a test that is forgotten while it still stands leaves the battle to the others', () => {
  const table = playRoyale({ reward: 30 }, { points: { noa: 0 }, onAir: true });
  table.enter('test_viewer', 'noa');
  table.ask('begin');
  table.forgetTests();
  // One player is left, but forgetting does not decide the battle. The next storm does, and pays
  // the reward.
  expect(table.shown()).toMatchObject({
    phase: 'fighting',
    total: 1,
    alive: 1,
    last: { user: { id: 'noa' } },
  });
  table.pass(8000);
  expect(table.shown()).toMatchObject({ phase: 'won', total: 1, winner: { id: 'noa' } });
  expect(table.pointsOf('noa')).toBe(30);

  const made = playRoyale({ reward: 30 }, { onAir: true });
  made.enter('test_viewer', 'test_user');
  made.ask('begin');
  made.forgetTests();
  made.pass(8000);
  // With both players forgotten there is nobody to win, so the battle ends without paying anyone.
  expect(made.shown()).toMatchObject({ phase: 'ended', total: 0, winner: null });
});
