/*
 * Plays whole rounds through the real engine on the table that tryGame provides, with chosen
 * points, draws and time. Most tests begin with playRocket, send chat lines, gifts or operations,
 * let time pass and then compare the shown state with the points of the viewers. With the usual
 * setup a round boards for 20 seconds and, with the draws of atFour, explodes 8 seconds after the
 * launch, which is where the waiting times come from.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import rocket from './engine';
import { type RocketSetup, type RocketState, rocketDefaults } from './rules';

/** With these draws the rocket explodes at 4.00, after 8 seconds. */
const atFour = [1 - 4 ** -1.1 + 1e-9];

function playRocket(
  rules: Partial<RocketSetup> = {},
  points: Record<string, number> = {},
  draws = atFour,
  onAir = false,
) {
  const table = tryGame(rocket, { points, draws, onAir });
  // No delay and no following round unless a test asks for them, so that times and rounds are
  // simple to count.
  const setup = { ...rocketDefaults, delaySec: 0, autoNextSec: 0, ...rules };
  expect(table.ask('start', { setup })).toEqual({ ok: true });
  // Reads the state anew on each call; a state kept in a variable stays that of its moment.
  const shown = () => table.state().play!.rocketCrash as RocketState;
  const riderOf = (name: string) => shown().riders.find(({ user }) => user.name === name);
  return { ...table, setup, shown, riderOf };
}

const forPoints = { stakes: 'points', minBet: 10, maxBet: 500, defaultBet: 100 } as const;

test('who only flew before the stream does not lead the list of its viewers', () => {
  const table = playRocket({ autoNextSec: 5 });
  const names = () => table.shown().board.map(({ user }) => user.name);
  for (const viewer of ['test_viewer', 'noa']) table.chat(viewer, '!fly');
  // 20 seconds of boarding and 8 of flight are over, and the next round begins only after 5 more,
  // so the board is read between two rounds.
  table.pass(30_000);
  expect(names()).toHaveLength(2);
  table.newStream();
  table.forgetTests();
  expect(names()).toEqual(['noa']);
});

test('viewers bet, jump and get their bet times the multiplier; the others lose it', () => {
  const table = playRocket(forPoints, { noa: 100, dan: 300, omer: 1000, lior: 50 });
  const says = (name: string, ...texts: string[]) => texts.map(text => table.chat(name, text));
  // Nobody can jump before the launch, a word without its mark is no command, and whoever is
  // aboard cannot board again.
  expect(says('noa', '!קפוץ', 'טוס', '!טוס', '!טוס 50')).toEqual([false, false, true, false]);
  // 5 and 501 lie outside the limits of 10 and 500, 1,0 is no proper number and 1,000 is too much.
  // The last one counts: 200 in Arabic digits, with a jump planned at 2.5.
  expect(says('dan', '!fly 5', '!fly 501', '!fly 1,0', '!fly 1,000', '!fly ٢٠٠🚀 2,5!')).toEqual([
    false,
    false,
    false,
    false,
    true,
  ]);
  // 2x is read as the multiplier of a planned jump and not as a bet, so omer stakes the usual 100.
  // With 50 points lior cannot pay that.
  expect([says('omer', '!טוס 2x'), says('lior', '!טוס')]).toEqual([[true], [false]]);
  expect(table.shown()).toMatchObject({
    phase: 'betting',
    players: 3,
    pot: 400,
    crashMult: 0,
    launchedAt: 0,
  });
  // Bets leave the points on boarding and are held as stakes until they are settled: 100 + 200 +
  // 100.
  expect([table.pointsOf('noa'), table.staked()]).toEqual([0, 400]);

  table.pass(20_000);
  expect(table.shown()).toMatchObject({
    phase: 'flying',
    launchedAt: table.now(),
    crashedAt: 0,
    crashMult: 0,
  });
  table.pass(2400);
  // The mark may also stand behind the word. A second jump does nothing, nor does one by somebody
  // who is not aboard.
  expect([table.chat('noa', 'קפוץ!'), table.chat('noa', '!jump'), table.chat('lior', '!jump')]).toEqual([
    true,
    false,
    false,
  ]);
  expect([table.riderOf('noa')?.jumped, table.pointsOf('noa')]).toEqual([1.51, 151]);
  table.pass(1600);
  // 4000 ms after the launch the multiplier is 2, and the planned jump pays by itself: 1000 - 100
  // + 200.
  expect(table.pointsOf('omer')).toBe(1100);
  // One millisecond before the explosion, to pin down its exact moment.
  table.pass(3999);
  expect(table.shown().phase).toBe('flying');
  table.pass(1);
  // Paid are 151 + 200 + 500. The board counts profit instead, so dan has 500 - 200 = 300.
  expect(table.shown()).toMatchObject({
    phase: 'crashed',
    crashMult: 4,
    crashedAt: table.now(),
    nextAt: 0,
    paid: 851,
    jumps: [{ jumped: 2.5 }, { jumped: 2 }, { jumped: 1.51 }],
    board: [
      { user: { name: 'dan' }, profit: 300, best: 2.5 },
      { user: { name: 'omer' }, profit: 100 },
      { user: { name: 'noa' }, profit: 51 },
    ],
  });
  expect(table.staked()).toBe(0);
});

test('a jump counts by what the viewer saw, also after the explosion', () => {
  const table = playRocket({ ...forPoints, delaySec: 3, autoNextSec: 1 }, { noa: 100, dan: 100, omer: 100 });
  for (const name of ['noa', 'dan', 'omer']) table.chat(name, '!fly');
  table.ask('launch');
  table.pass(2000);
  // On the screen of the viewers it still stands on the ground.
  expect(table.chat('noa', '!jump')).toBe(false);
  // 5 seconds after the launch the viewers see second 2, so the jump counts as 1.41.
  table.pass(3000);
  table.chat('noa', '!jump');
  // It exploded a second ago, but the viewers see second 6. Riders are not down until the delay
  // has passed, and dan still gets 2.82.
  table.pass(4000);
  expect([table.shown().phase, table.riderOf('dan')?.crashed]).toEqual(['crashed', false]);
  table.chat('dan', '!jump');
  // 11 seconds after the launch the explosion has reached the viewers as well, so omer is too
  // late.
  table.pass(2000);
  expect(table.chat('omer', '!jump')).toBe(false);
  expect(['noa', 'dan', 'omer'].map(table.pointsOf)).toEqual([141, 282, 0]);
  expect(table.shown()).toMatchObject({ phase: 'betting', round: 2, riders: [] });
});

test('nobody jumps off a rocket that exploded while the computer slept', () => {
  const table = playRocket(forPoints, { noa: 100 });
  table.chat('noa', '!fly');
  table.ask('launch');
  // An hour goes by, far more than the 8 seconds of the flight. The jump comes first and must be
  // refused by the time alone; pass(0) then lets the round settle.
  table.sleep(3_600_000);
  expect(table.chat('noa', '!jump')).toBe(false);
  table.pass(0);
  expect([table.shown().phase, table.pointsOf('noa')]).toEqual(['crashed', 0]);
});

test('a gift brings its sender aboard with a parachute, which saves the bet', () => {
  const table = playRocket({ ...forPoints, parachuteCoins: 10, followersOnly: true }, { noa: 100, dan: 100 });
  const follower = { follower: true };
  // Neither a gift nor the command gets around the rule that only followers may board.
  expect([table.gift('noa', 10), table.chat('noa', '!fly')]).toEqual([false, false]);
  table.gift('noa', 5, { user: { id: 'noa', name: 'noa', ...follower }, count: 1, total: 1 });
  expect(table.shown().players).toBe(0);
  // The second gift of 5 in the same series brings the total to the 10 coins that are needed; the
  // first alone did not.
  table.gift('noa', 5, { user: { id: 'noa', name: 'noa', ...follower }, count: 1, total: 2 });
  table.chat('dan', '!fly', follower);
  // Boarding by gift stakes the usual bet like the command does.
  expect(table.pointsOf('noa')).toBe(0);
  table.pass(20_000);
  // After the launch a gift brings nobody new aboard.
  expect(table.gift('omer', 10)).toBe(false);
  table.pass(8000);
  expect(['noa', 'dan'].map(table.pointsOf)).toEqual([100, 0]);
  expect(table.riderOf('noa')).toMatchObject({ crashed: true, parachute: true, payout: 100 });
});

test.each<[string, (table: ReturnType<typeof playRocket>) => void, number]>([
  ['the streamer stops it', table => table.ask('stop'), 100],
  ['another game takes its place', table => table.ask('start', { setup: table.setup }), 100],
  ['the host ends in the middle', table => table.restart(), 100],
  ['the screen is cleared in flight', table => [table.ask('launch'), table.ask('reset')], 100],
  [
    'points are switched off and it is stopped',
    table => {
      table.change({ points: { ...defaultAppData().points, enabled: false } });
      table.ask('stop');
    },
    100,
  ],
  // Nobody undoes an explosion by clearing the screen quickly.
  [
    'it has exploded already',
    table => {
      // 20 seconds of boarding and 8 of flight. With the delay of 3 seconds the viewers have not
      // seen the explosion yet, but the bet is lost all the same.
      table.pass(28_000);
      table.ask('reset');
    },
    0,
  ],
])('a bet comes back once, or never, when %s', (_, happen, points) => {
  const table = playRocket({ ...forPoints, delaySec: 3 }, { noa: 100 });
  table.chat('noa', '!fly');
  happen(table);
  // Clearing once more and waiting a minute would bring out a second refund or a late payout.
  table.ask('reset');
  table.pass(60_000);
  expect([table.pointsOf('noa'), table.staked()]).toEqual([points, 0]);
});

test('rounds follow one another until the streamer stops them', () => {
  const table = playRocket({ autoNextSec: 10, defaultBet: 70 });
  // In a free game the 5000 is ignored and everybody bets defaultBet, so the pot is 70; the 3
  // still plans the jump.
  table.chat('noa', '!fly 5000 3');
  table.pass(28_000);
  expect(table.shown()).toMatchObject({ phase: 'crashed', nextAt: table.now() + 10_000, pot: 70 });
  table.pass(10_000);
  const second = table.shown();
  // The bet of 70 paid 210, a profit of 140. Losing the second round takes 70 off it again.
  expect(second).toMatchObject({ phase: 'betting', round: 2, players: 0, board: [{ profit: 140, best: 3 }] });
  table.chat('noa', '!fly');
  table.ask('launch');
  expect(table.ask('stop')).toEqual({ ok: true });
  table.pass(60_000);
  expect(table.shown()).toMatchObject({ phase: 'crashed', round: 2, nextAt: 0, board: [{ profit: 70 }] });
  // The last round is over and none is to come, so there is nothing left to stop or launch.
  expect([table.ask('stop'), table.ask('launch')]).toEqual(Array(2).fill({ ok: false, message: 'not-open' }));
  table.ask('start', { setup: table.setup });
  expect(table.shown().id).toBeGreaterThan(second.id);
});

test('the next stream begins without the last one: what was decided is paid, other bets go back', () => {
  const table = playRocket({ ...forPoints, autoNextSec: 10 }, { noa: 300 });
  // Made ready before the stream, and begun with its first moment.
  table.pass(5 * 38_000);
  // One cycle lasts 20 + 8 + 10 = 38 seconds, so after five of them the sixth round is boarding.
  table.newStream();
  expect(table.shown()).toMatchObject({ round: 6, phase: 'betting' });
  table.chat('noa', '!fly');
  // Ten hours later the flight belongs to the past: the open bet of 100 returns and the board is
  // emptied, while the setup remains.
  table.sleep(10 * 3_600_000);
  table.newStream();
  expect(table.shown()).toMatchObject({ phase: 'idle', riders: [], board: [], setup: table.setup });
  expect([table.pointsOf('noa'), table.staked()]).toEqual([300, 0]);

  table.ask('start', { setup: { ...table.setup, autoNextSec: 0 } });
  table.chat('noa', '!fly');
  table.pass(28_000);
  expect(table.shown().board).toHaveLength(1);
  table.newStream();
  // This time the bet had been lost before the new stream, so it is not refunded.
  expect([table.shown().phase, table.pointsOf('noa')]).toEqual(['idle', 200]);
});

test('nobody makes points out of nothing, whenever they jump', () => {
  for (const risk of ['low', 'normal', 'wild'] as const) {
    // 400 evenly spaced draws stand in for chance, which makes the result the same on each run.
    // Two minutes are enough for each rocket to explode, and before that crashMult would read 0.
    const drawn = Array.from({ length: 400 }, (_, place) => {
      const table = playRocket({ risk, maxMult: 100 }, {}, [place / 400]);
      table.pass(120_000);
      return table.shown().crashMult;
    });
    for (const goal of [1.05, 1.5, 2, 10, 50]) {
      const wins = drawn.filter(crash => crash > goal).length;
      // Whoever always jumps at goal gets goal times the share of rockets that pass it. With 2×,
      // for example, at most about half of the rockets may fly beyond 2.
      expect((goal * wins) / drawn.length).toBeLessThanOrEqual(1.01);
    }
    expect(Math.max(...drawn)).toBeLessThanOrEqual(100);
  }
});

test('what could not be played is refused', () => {
  const table = playRocket();
  const start = (setup: Partial<RocketSetup>) =>
    table.ask('start', { setup: { ...table.setup, ...setup } }).message;
  expect([start({ minBet: 10, maxBet: 5 }), start({ join: ' ' }), start({ maxMult: 1 })]).toEqual(
    Array(3).fill('invalid'),
  );
  table.change({ points: { ...defaultAppData().points, enabled: false } });
  expect(start({ stakes: 'points' })).toBe('no-points');
});

test('2,000 riders cost little and show little', () => {
  const table = playRocket({ delaySec: 3 });
  const avatar = `https://example.com/${'a'.repeat(300)}`;
  const begin = process.cpuUsage();
  for (let rider = 0; rider < 2000; rider++) {
    // The planned jumps run from 1.01 to about 3, all below the explosion at 4.
    table.chat(`viewer ${rider}`, `!fly 100 ${(1.01 + rider / 1000).toFixed(2)}`, { avatar });
    if (rider % 20 === 0) table.state();
  }
  table.pass(25_000);
  for (let rider = 0; rider < 2000; rider++) table.chat(`viewer ${rider}`, '!jump');
  table.pass(10_000);
  const { user, system } = process.cpuUsage(begin);
  // The usage is in microseconds, so this is milliseconds for each of the 4000 messages.
  expect((user + system) / 1000 / 4000).toBeLessThan(1);
  // The avatars alone would take 600,000 characters if all riders were in the state, so only a
  // part of them may be listed.
  expect(JSON.stringify(table.state()).length).toBeLessThan(24_000);
  expect(table.shown().players).toBe(2000);
});

test('after a crash of the host the rocket takes off anew, and the table of the rounds goes on', () => {
  const table = playRocket({ autoNextSec: 10 });
  table.chat('noa', '!fly 100 3');
  // A full cycle, so round 2 is boarding and noa has a profit of 200 from round 1.
  table.pass(38_000);
  for (const name of ['noa', 'dan']) table.chat(name, '!fly');
  table.gift('gal', 1);
  table.pass(22_000);
  table.chat('noa', '!jump');
  table.sleep(60_000);
  table.restart();
  // The interrupted round boards again for its full 20 seconds under the same number, with its
  // riders. The jump of noa is kept but not yet on the board.
  expect(table.shown()).toMatchObject({ round: 2, phase: 'betting', players: 3, board: [{ profit: 200 }] });
  expect(table.shown().bettingEndsAt).toBe(table.now() + 20_000);
  table.pass(24_000);
  // 4 seconds into the new flight. noa has jumped before the crash at 1.41 and cannot do it twice;
  // dan gets 2×.
  expect([table.chat('noa', '!jump'), table.chat('dan', '!jump')]).toEqual([false, true]);
  table.pass(4000);
  expect(table.shown().riders.map(({ user, payout }) => `${user.name} ${payout}`)).toEqual([
    'dan 200',
    'noa 141',
    'gal 100',
  ]);
  table.ask('stop');
  table.restart();
  // 200 from the first round and 41 from the second: the repeated flight was counted once.
  expect(table.shown()).toMatchObject({ phase: 'crashed', nextAt: 0, board: [{ profit: 241 }, {}, {}] });
});

test('bets that a crash gives back board once more, and nobody is paid twice', () => {
  const table = playRocket({ ...forPoints, autoNextSec: 10 }, { noa: 100, dan: 100 });
  for (const name of ['noa', 'dan']) table.chat(name, '!fly');
  table.pass(24_000);
  table.chat('noa', '!jump');
  table.restart();
  // noa keeps the 200 of her jump, while the open bet of dan is given back by the restart.
  expect([table.pointsOf('noa'), table.pointsOf('dan'), table.staked()]).toEqual([200, 100, 0]);
  expect(table.shown()).toMatchObject({ phase: 'betting', players: 1, pot: 100 });
  // dan is no longer aboard and may bet again; noa still is, as her ticket has been paid.
  expect([table.chat('noa', '!fly'), table.chat('dan', '!fly')]).toEqual([false, true]);
  table.pass(28_000);
  expect([table.pointsOf('noa'), table.pointsOf('dan')]).toEqual([200, 0]);
});

test('on air a test flies behind the viewers, and is on no board', () => {
  const table = playRocket({}, {}, atFour, true);
  for (const ticket of ['noa !fly 2x', 'test_viewer !fly 3x']) {
    const [viewer = '', ...words] = ticket.split(' ');
    table.chat(viewer, words.join(' '));
  }
  table.ask('launch');
  table.pass(8000);
  const idsOf = (rows: readonly { user: { id: string } }[]) => rows.map(({ user }) => user.id);
  const lists = () => [table.shown().jumps, table.shown().riders, table.shown().board].map(idsOf);
  // test_viewer jumped at 3× and noa at 2×, yet the real viewer comes first.
  expect(lists()).toEqual([['noa', 'test_viewer'], ['noa', 'test_viewer'], ['noa']]);
  table.forgetTests();
  expect(lists()).toEqual([['noa'], ['noa'], ['noa']]);

  // It was forgotten while the rocket was still flying, and the result stays.
  table.ask('start', { setup: table.setup });
  for (const viewer of ['noa', 'test_viewer']) table.chat(viewer, '!fly 2x');
  table.ask('launch');
  table.forgetTests();
  // A tester stays aboard until the flight ends, and is gone from the lists after the explosion.
  expect(lists()[1]).toContain('test_viewer');
  table.pass(8000);
  expect(lists()).toEqual([['noa'], ['noa'], ['noa']]);
});
