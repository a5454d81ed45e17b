/*
 * Plays whole rounds against the engine through a game table that stands in for chat, gifts, time
 * and restarts. Most checks read the public state, because that is what the panel and the overlay
 * get. Chat and gift calls return whether the engine took the event, so a refused guess shows as
 * false.
 */
import { expect, test } from 'vitest';
import { tryGame } from '@/core/model/games/tryGame';
import guessNumber from './engine';
import { type GuessSetup, type GuessState, guessDefaults } from './rules';

/**
 * Starts a round with the number 35 and no waiting time unless the test says otherwise. The shown
 * function reads the state anew at each call, so it follows the round.
 */
function playGuess(rules: Partial<GuessSetup> = {}, onAir = false) {
  const table = tryGame(guessNumber, { onAir });
  const setup: GuessSetup = { ...guessDefaults, cooldownSec: 0, target: 35, ...rules };
  expect(table.ask('start', { setup })).toEqual({ ok: true });
  return { ...table, setup, shown: () => table.state().play!.guessNumber as GuessState };
}

test('on air no test finds the number before the viewers do', () => {
  const table = playGuess({}, true);
  // The test viewer's 50 counts as a guess, but the 35 that would win is refused.
  expect([table.chat('test_viewer', '50'), table.chat('test_viewer', '35')]).toEqual([true, false]);
  table.forgetTests();
  // The test guess is gone from the list, yet the range it narrowed stays narrowed.
  expect(table.shown()).toMatchObject({ last: null, recent: [], high: 49 });
  table.chat('noa', '35');
  expect(table.shown().winner?.user.id).toBe('noa');
});

test('hints narrow the range until somebody hits the number', () => {
  const table = playGuess({ reward: 100 });
  // A mark before or after the number is accepted, and so is 60, although the range has already
  // shrunk below it. Words around the number, a value beyond the range and a fraction are not.
  const guesses = ['50', '!25', ' 37? ', '60', 'אולי 35', '101', '3.5'];
  expect(guesses.map(text => table.chat('noa', text))).toEqual([true, true, true, true, false, false, false]);
  // 25 sets low to 26 and 37 sets high to 36. The later 60 does not widen the range again.
  expect(table.shown()).toMatchObject({ low: 26, high: 36, guesses: 4, last: { value: 60, hint: 'lower' } });
  table.chat('dan', '35');
  expect(table.shown()).toMatchObject({
    status: 'won',
    winner: { user: { name: 'dan' }, value: 35 },
    target: 35,
    heat: 1,
    endsAt: table.now(),
  });
  // The reward goes to the winner, and a correct number after the end no longer counts.
  expect([table.pointsOf('dan'), table.chat('noa', '35')]).toEqual([100, false]);
});

test('a large number is read as the overlay writes the range', () => {
  const table = playGuess({ min: 1, max: 1_000_000, target: 7500 });
  // Commas are dropped only where they group thousands, so 7,50 is no number here.
  expect(['1,000,000', '7,50', '7,500'].map(text => table.chat('noa', text))).toEqual([true, false, true]);
  expect(table.shown().winner?.value).toBe(7500);
});

test('nothing that leaves the host gives away the number', () => {
  const table = playGuess({ min: 1, max: 1000, target: 612, hints: false });
  table.chat('noa', '611');
  const state = table.shown();
  // The whole state is searched, including the setup inside it, which would give the number away
  // if start kept the chosen target there.
  expect(JSON.stringify(state)).not.toContain('612');
  // Without hints the bounds stay as they were, since a moved bound would be a hint as well.
  expect(state).toMatchObject({ low: 1, high: 1000, target: 0 });
  // The exact heat would say how far away the guess was.
  expect(state.heat).toBe(0.95);
  table.restart();
  expect(JSON.stringify(table.shown())).not.toContain('612');
});

test('every number of the range is drawn', () => {
  const table = tryGame(guessNumber);
  const drawn = new Set<number>();
  // With four numbers and 200 rounds, the chance that a fair draw misses one of them is
  // negligible.
  for (let round = 0; round < 200; round++) {
    table.ask('start', { setup: { ...guessDefaults, min: 7, max: 10 } });
    // The round has to stop first, because target reads 0 while it runs.
    table.ask('stop');
    drawn.add(table.state().play!.guessNumber!.target);
  }
  expect([...drawn].sort((a, b) => a - b)).toEqual([7, 8, 9, 10]);
});

test('a crash takes nothing from those who have guessed or given', () => {
  const table = playGuess({ mode: 'gift', giftTarget: 10, win: 'atLeast', reward: 5 });
  table.gift('noa', 1, { count: 6 });
  table.gift('dan', 1, { count: 4 });
  const before = table.shown();
  // An hour passes before the restart, and the round must come back exactly as it was.
  table.sleep(3_600_000);
  table.restart();
  expect(table.shown()).toEqual(before);
  // 4 and 6 make 10, so this wins only if the gifts from before the restart still count.
  table.gift('dan', 1, { count: 6 });
  expect([table.shown().winner?.user.name, table.pointsOf('dan')]).toEqual(['dan', 5]);

  const guesses = playGuess({ perViewer: 1 });
  guesses.chat('noa', '50');
  guesses.restart();
  // noa has used up the single guess, and the restart does not give it back. dan still has one.
  expect([guesses.chat('noa', '40'), guesses.chat('dan', '40')]).toEqual([false, true]);
});

test('limits hold for each viewer', () => {
  const table = playGuess({ perViewer: 2, cooldownSec: 5, followersOnly: true });
  const guess = (viewer: string, value: number) => table.chat(viewer, String(value), { follower: true });
  // The first message comes from somebody who does not follow. noa's second guess is too soon,
  // while dan has a waiting time of his own.
  expect([table.chat('noa', '1'), guess('noa', 1), guess('noa', 2), guess('dan', 2)]).toEqual([
    false,
    true,
    false,
    true,
  ]);
  table.pass(5000);
  // The guess refused for being too soon did not use up the limit, so 2 is taken now. 3 is again
  // too soon.
  expect([guess('noa', 2), guess('noa', 3)]).toEqual([true, false]);
  table.pass(5000);
  // The waiting time is over, but both guesses are spent, so even the right number is refused.
  expect(guess('noa', 35)).toBe(false);
});

test('time runs out without a winner, and the end is when it really was', () => {
  const table = playGuess({ seconds: 60 });
  const { startedAt, endsAt } = table.shown();
  expect(endsAt - startedAt).toBe(60_000);
  table.pass(60_000);
  // endsAt must still be the planned end, and the number is revealed.
  expect(table.shown()).toMatchObject({ status: 'ended', winner: null, target: 35, endsAt });
  expect(table.ask('stop')).toEqual({ ok: false, message: 'not-open' });

  const stopped = playGuess({ seconds: 60 });
  stopped.pass(20_000);
  stopped.ask('stop');
  // Stopping after 20 of the 60 seconds moves endsAt to the moment of the stop.
  expect(stopped.shown()).toMatchObject({ status: 'ended', endsAt: stopped.now() });
});

test('with gifts one must hit the count, and going past it puts one out', () => {
  const table = playGuess({ mode: 'gift', gift: 'Rose', giftTarget: 10, seconds: 60, reward: 5 });
  // Another gift does not count, and neither does a number in chat.
  expect([table.gift('noa', 1, { gift: 'Lion' }), table.chat('noa', '35')]).toEqual([false, false]);
  // 8 and 3 make 11, which is past 10, so noa is out.
  table.gift('noa', 1, { count: 8 });
  table.gift('noa', 1, { count: 3 });
  table.gift('dan', 1, { count: 4 });
  table.gift('omer', 1, { count: 6 });
  // Whoever is out ranks behind everybody still in, however many gifts were sent.
  expect(table.shown().leaders).toMatchObject([
    { user: { name: 'omer' }, count: 6, bust: false },
    { user: { name: 'dan' }, count: 4 },
    { user: { name: 'noa' }, count: 11, bust: true },
  ]);
  // All gifts add up to 21, including those of noa. The heat follows the best count still in play:
  // 6 of 10.
  expect(table.shown()).toMatchObject({ guesses: 21, heat: 0.6, digits: 2 });
  table.pass(60_000);
  // When time runs out, the leader wins without having reached 10, and gets the reward too.
  expect(table.shown()).toMatchObject({
    status: 'won',
    winner: { user: { name: 'omer' }, value: 6 },
    heat: 0.6,
  });
  expect(table.pointsOf('omer')).toBe(5);

  const first = playGuess({ mode: 'gift', giftTarget: 10, win: 'atLeast' });
  // With 'atLeast', jumping past the count in one go wins.
  first.gift('noa', 1, { count: 12 });
  expect(first.shown()).toMatchObject({ status: 'won', winner: { value: 12 } });
});

test('the next round begins with the same rules, but not with the same number', () => {
  const table = playGuess();
  // The chosen number is the one rule that does not carry over.
  const setup = { ...table.setup, target: 0 };
  expect(table.shown().setup).toEqual(setup);
  table.ask('reset');
  expect(table.shown()).toMatchObject({ id: 0, status: 'idle', setup });
  // The rules outlast both the reset and the restart, even with no round left.
  table.restart();
  expect(table.shown().setup).toEqual(setup);
});

test('a gift that is tried out on air neither wins the race for gifts nor stays in it', () => {
  const table = playGuess({ mode: 'gift', gift: '', giftTarget: 10, win: 'atLeast' }, true);
  const leaders = () => table.shown().leaders.map(({ user }) => user.name);
  table.gift('noa', 1, { count: 3 });
  table.gift('test_viewer', 1, { count: 50 });
  // 50 gifts are far beyond the goal, but from a test viewer they only top the list and the round
  // goes on.
  expect([table.shown().status, leaders()]).toEqual(['running', ['test_viewer', 'noa']]);
  table.forgetTests();
  expect(leaders()).toEqual(['noa']);
  table.gift('test_viewer', 1, { count: 50 });
  table.ask('stop');
  // The test viewer leads again at the stop, and still noa wins with 3.
  expect(table.shown().winner?.user.name).toBe('noa');
});
