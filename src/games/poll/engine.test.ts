/*
 * Plays whole rounds against the poll engine through a test table that supplies chat, gifts,
 * points and time. Most tests start a round with playPoll, let viewers act, and then compare
 * votes, voters and balances with exact numbers. Together they pin down how words are matched, how
 * bets are limited and paid, when the clock closes a round, and how votes of a test viewer are
 * dropped.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import poll from './engine';
import { type PollSetup, type PollState, pollDefaults } from './rules';

/**
 * Copies the first default option, so that a test names only the word and gift it cares about.
 */
const option = (keyword: string, gift = '') => ({
  ...pollDefaults().options[0]!,
  keyword,
  gift,
  label: `option ${keyword}`,
});

/**
 * Starts a round and fails at once if the engine refuses it, so callers can rely on a running
 * round. The rules are laid over the defaults, and points are the balances that the viewers begin
 * with.
 */
function playPoll(rules: Partial<PollSetup> = {}, points: Record<string, number> = {}, onAir = false) {
  const table = tryGame(poll, { points, onAir });
  const setup = { ...pollDefaults(), ...rules };
  expect(table.ask('start', { setup })).toEqual({ ok: true });
  // A function, because the state is replaced as the round goes on; a stored copy would go stale.
  const shown = () => table.state().play!.poll as PollState;
  return {
    ...table,
    setup,
    shown,
    votes: () => shown().options.map(({ votes }) => votes),
    voters: () => shown().options.map(({ voters }) => voters),
  };
}

test('viewers vote by word or number, and may change their minds', () => {
  const table = playPoll({ options: [option('אש'), option('1'), option('')] });
  const teams = playPoll({ options: ['צוות🔴', 'צוות🔵', 'כן', '🔥'].map(word => option(word)) });
  // Each of the four reaches a different option: a word told apart only by its emoji, a word with
  // vowel signs and an emoji after it, a number with an emoji, and an emoji after an exclamation
  // mark.
  const said = { noa: 'צוות🔵', dan: 'כֵּן 😂', omer: '1❤️', lior: '!🔥' };
  for (const [viewer, text] of Object.entries(said)) teams.chat(viewer, text);
  expect(teams.votes()).toEqual([1, 1, 1, 1]);
  const say = (viewer: string, ...texts: string[]) => texts.map(text => table.chat(viewer, text));
  // Only the first changes anything. The second repeats the same vote, the third has more than the
  // word in it, and there is no ninth option.
  expect(say('noa', 'אש', 'אש!', 'איזה אש', '9')).toEqual([true, false, false, false]);
  // The word of an option comes before the number of another.
  expect([...say('dan', '1'), ...say('omer', '!3'), ...say('lior', '2')]).toEqual([true, true, true]);
  expect([table.votes(), table.shown().options[2]?.keyword]).toEqual([[1, 2, 1], '3']);
  // The vote moves instead of being added: the first option falls from 1 to 0, the third rises
  // from 1 to 2, and there are still four voters.
  say('noa', '3');
  expect([table.votes(), table.voters(), table.shown().voters]).toEqual([[0, 2, 2], [0, 2, 2], 4]);
  table.ask('end');
  // Two against two is a tie, which has no winner.
  expect(table.shown()).toMatchObject({ status: 'resolved', winner: -1, endedAt: table.now() });
});

test('what viewers write as the clock ends for them still counts', () => {
  const table = playPoll({ seconds: 30, lateSec: 3 });
  table.ask('extend', { seconds: 30 });
  // 30 s and 30 s more, with 3 s for late viewers, close the round at 63,000 ms. One millisecond
  // earlier a vote still counts.
  table.pass(62_999);
  expect([table.shown().status, table.chat('noa', '2')]).toEqual(['open', true]);
  table.pass(1);
  expect(table.shown()).toMatchObject({ status: 'resolved', winner: 1, lateMs: 3000 });
  expect(table.chat('dan', '1')).toBe(false);
  expect(table.ask('extend', { seconds: 30 })).toEqual({ ok: false, message: 'not-open' });
});

test.each([
  ['count', [5, 1]],
  ['coins', [41, 1]],
] as const)('gifts add votes by %s, beside the vote of their sender', (giftWeight, votes) => {
  // By count the first option gets 3 + 1 gifts and the vote of dan, 5 in all; by coins it gets 30
  // + 10 + 1 = 41.
  const table = playPoll({ giftVotes: true, giftWeight, options: [option('1', 'Rose'), option('2')] });
  table.chat('noa', '2');
  table.gift('noa', 10, { count: 3, total: 3 });
  // total is a running sum, so only count may be added: 3 and 1 make 4 gifts, not 7.
  table.gift('noa', 10, { count: 1, total: 4 });
  table.chat('dan', '1');
  // This gift belongs to no option of the round.
  expect(table.gift('dan', 10, { gift: 'Lion' })).toBe(false);
  // noa is a voter of both options, by gift and by chat, yet is one person in the round.
  expect([table.votes(), table.voters(), table.shown().voters]).toEqual([votes, [2, 1], 2]);
});

test('a vote may weigh as much as the viewer has points', () => {
  const table = playPoll({ weight: 'points' }, { noa: 120.5 });
  table.chat('noa', '1');
  table.chat('dan', '2');
  // 120.5 points weigh 120, and a viewer without points still has one vote.
  expect(table.votes()).toEqual([120, 1]);
  table.chat('noa', '2');
  expect(table.votes()).toEqual([0, 121]);
});

const prediction = { mode: 'predict', minBet: 10, maxBet: 100, seconds: 0 } as const;

test('those who were right share the whole pot', () => {
  const table = playPoll(prediction, { noa: 100, dan: 100, omer: 100, lior: 5 });
  const say = (viewer: string, ...texts: string[]) => texts.map(text => table.chat(viewer, text));
  // In turn: a first bet of 20, another option while that bet stands, 10 more on the same one, no
  // amount, less than the minimum, and a sum of 110 that passes the maximum of 100.
  expect(say('noa', '1 20', '2 20', '1 10', '1', '1 5', '1 80')).toEqual([
    true,
    false,
    true,
    false,
    false,
    false,
  ]);
  expect([say('dan', '1 60'), say('omer', '2 11'), say('lior', '2 10')]).toEqual([[true], [true], [false]]);
  // The pot is 30 + 60 + 11. lior has only 5 points and is not in it.
  expect(table.shown()).toMatchObject({ pot: 101, total: 101, voters: 3 });
  expect([table.pointsOf('noa'), table.staked()]).toEqual([70, 101]);

  table.ask('end');
  expect([table.shown().status, table.chat('omer', '2 10')]).toEqual(['locked', false]);
  expect(table.ask('reset')).toEqual({ ok: false, message: 'stakes-open' });
  expect(table.ask('start', { setup: pollDefaults() })).toEqual({ ok: false, message: 'stakes-open' });
  // Switching points off in the middle must not keep bettors from being paid.
  table.change({ points: { ...defaultAppData().points, enabled: false } });
  expect(table.ask('resolve', { winner: 0 })).toEqual({ ok: true });
  // The winners had put in 60 and 30 of 90. Of the pot of 101 that makes 67.3 and 33.7, paid as 67
  // and 34, which again add up to 101.
  expect(table.shown().topWinners).toMatchObject([
    { user: { name: 'dan' }, won: 67 },
    { user: { name: 'noa' }, won: 34 },
  ]);
  expect(['noa', 'dan', 'omer'].map(table.pointsOf)).toEqual([104, 107, 89]);
  // The second call must not pay again.
  expect([table.staked(), table.ask('resolve', { winner: 0 }).ok]).toEqual([0, false]);
});

test('a bet counts just as the stream shows it, also on a word with a mark of its own', () => {
  const table = playPoll(
    { ...prediction, maxBet: 0, options: [option('yes!'), option('team 2')] },
    { noa: 100, dan: 100, omer: 1000 },
  );
  // The longer reading of the word wins: in 'Team 2 30' the 2 belongs to the word and 30 is the
  // bet. '1,000' is one number, while 'yes 5 10' fits no word and amount.
  expect([
    table.chat('noa', 'yes! 20'),
    table.chat('dan', '!Team 2 30'),
    table.chat('noa', 'yes 5 10'),
    table.chat('omer', 'yes! 1,000'),
  ]).toEqual([true, true, false, true]);
  expect(table.votes()).toEqual([1020, 30]);
});

test.each<[string, (table: ReturnType<typeof playPoll>) => void]>([
  ['nobody was right', table => table.ask('resolve', { winner: 1 })],
  ['it is cancelled', table => table.ask('cancel')],
  ['the host ends in the middle', table => table.restart()],
])('all bets come back, once, when %s', (_, happen) => {
  const table = playPoll(prediction, { noa: 100 });
  table.chat('noa', '1 60');
  expect(table.pointsOf('noa')).toBe(40);
  happen(table);
  // Both calls come after the bets went back and must leave the balance at 100; a second refund of
  // 60 would show as 160.
  table.ask('cancel');
  table.ask('resolve', { winner: 0 });
  expect([table.pointsOf('noa'), table.staked(), table.shown().topWinners]).toEqual([100, 0, []]);
  expect(table.ask('start', { setup: table.setup }).ok).toBe(true);
});

test('a round that could not be played is refused', () => {
  const table = playPoll();
  const start = (setup: Partial<PollSetup>) =>
    table.ask('start', { setup: { ...table.setup, ...setup } }).message;
  // Case and the mark at the end make no difference, so a viewer could not tell the two words
  // apart.
  expect(start({ options: [option('Go'), option('go!')] })).toBe('duplicate-keyword');
  expect(start({ question: ' ' })).toBe('invalid');
  // This refusal carries a sentence for the streamer instead of a code, so any Hebrew letter will
  // do.
  expect(start({ mode: 'predict', minBet: 100, maxBet: 50 })).toMatch(/[א-ת]/);
  table.change({ points: { ...defaultAppData().points, enabled: false } });
  expect(start({ mode: 'predict' })).toBe('points-off');
  // A plain vote has no result to name, although it is open.
  expect(table.ask('resolve', { winner: 0 })).toEqual({ ok: false, message: 'not-open' });
  // None of the refused starts has touched the round that was running.
  expect(table.shown().status).toBe('open');
});

test('2,000 voters cost little and show little', () => {
  const table = playPoll();
  const begin = process.cpuUsage();
  for (let voter = 0; voter < 2000; voter++) table.chat(`viewer ${voter}`, String(1 + (voter % 2)));
  // cpuUsage gives microseconds, so this allows two seconds of computing.
  expect(process.cpuUsage(begin).user / 1000).toBeLessThan(2000);
  // The state must not grow with each voter: 8,000 characters would leave 4 for each of them.
  expect([table.votes(), JSON.stringify(table.state()).length < 8000]).toEqual([[1000, 1000], true]);
});

test('on air a test votes to be seen, and the viewers decide', () => {
  const table = playPoll({ weight: 'points' }, { noa: 1, test_viewer: 1000 }, true);
  table.chat('test_viewer', '2');
  table.forgetTests();
  expect([table.votes(), table.voters(), table.shown().recent]).toEqual([[0, 0], [0, 0], []]);
  // With only a test vote to count, closing still shows a winner, so a streamer can see how it
  // looks. Forgetting the tests afterwards takes that result back.
  table.chat('test_viewer', '2');
  table.ask('end');
  expect(table.shown().winner).toBe(1);
  table.forgetTests();
  expect(table.shown()).toMatchObject({ winner: -1, total: 0 });

  table.ask('start', { setup: table.setup });
  table.chat('noa', '1');
  table.chat('test_viewer', '2');
  // On air the test viewer weighs 1 despite having 1,000 points.
  expect(table.votes()).toEqual([1, 1]);
  table.ask('end');
  // Once a real viewer has voted, closing drops the test vote, and the tie of one against one
  // becomes a win.
  expect([table.votes(), table.shown().winner]).toEqual([[1, 0], 0]);

  const bets = playPoll(prediction, { noa: 50, test_viewer: 1000 }, true);
  bets.chat('noa', '1 50');
  bets.chat('test_viewer', '2 100');
  expect(bets.shown().pot).toBe(150);
  bets.ask('resolve', { winner: 0 });
  // The 100 of the test viewer is returned and not won: noa gets back only the 50 she put in.
  expect([bets.pointsOf('noa'), bets.pointsOf('test_viewer'), bets.staked()]).toEqual([50, 1000, 0]);
});

test('a gift that was tried out before the stream has no vote in it', () => {
  const table = playPoll({
    giftVotes: true,
    giftWeight: 'coins',
    options: [option('a', 'Rose'), option('b', 'Lion')],
  });
  // Off air test gifts do count: 5 coins and one chat vote make 6 here, against 900 for the other
  // option, until the tests are forgotten.
  table.gift('noa', 5);
  table.gift('test_viewer', 900, { gift: 'Lion' });
  table.chat('test_viewer', 'a');
  expect([table.votes(), table.voters()]).toEqual([
    [6, 900],
    [2, 1],
  ]);
  table.forgetTests();
  expect([table.votes(), table.voters()]).toEqual([
    [5, 0],
    [1, 0],
  ]);
});
