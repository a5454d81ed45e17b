/*
 * Runs the inbox on a made-up time that moves only when a message is opened or a test lets it
 * pass, so what fits into a turn is plain arithmetic. Turns are collected in a list instead of
 * being run, and a test works them off one batch at a time. What was opened is compared as words,
 * with the sum behind them where it isn't zero.
 */
import { expect, test } from 'vitest';
import { openInbox, type Place } from './inbox';

/** A computer that takes so long for every message, and a loop that turns when the test says so. */
function open(messageMs: number) {
  let time = 0;
  let due: (() => void)[] = [];
  const opened: string[] = [];
  const inbox = openInbox<string>(
    (message, count) => {
      time += messageMs;
      opened.push(count ? `${message} ${count}` : message);
    },
    { now: () => time, later: run => due.push(run) },
  );
  return {
    take: (place: Place, ...messages: string[]) => {
      for (const message of messages) inbox.take(message, place);
    },
    like: (viewer: string) => inbox.take(`${viewer} likes`, { sum: viewer, count: 5 }),
    finish: inbox.finish,
    /** What was opened since the last time. */
    opened: () => opened.splice(0),
    pass(ms: number) {
      time += ms;
    },
    turn() {
      // The list is swapped before anything runs, because a turn asks for the next one while it
      // works, and that one belongs to the next batch.
      const now = due;
      due = [];
      for (const run of now) run();
      return now.length > 0;
    },
  };
}

test('in a storm gifts go first, likes become one, and commands wait for no chatter', () => {
  const { take, like, opened, turn } = open(5);
  like('noa');
  take('chats', 'a');
  expect(opened()).toEqual(['noa likes 5', 'a']);

  for (let time = 0; time < 100; time++) like(time % 2 ? 'noa' : 'dan');
  take('chats', 'b', 'c');
  take('commands', '!spin', '!join');
  take({ sum: '', count: 0 }, '10 viewers');
  take('joins', 'gal');
  take('first', 'rose', 'lion');
  take({ sum: '', count: 0 }, '20 viewers');
  // Three messages of 5 ms use up the 15 ms of the first turn. So 49 of dan's likes and 50 of
  // noa's wait, 245 and 250 in sum.
  expect(opened()).toEqual(['dan likes 5']);
  // Pages and requests have their turn in between, and what isn't seen at once waits for the gifts.
  take('first', ...Array(40).fill('rose'));
  turn();
  // Thirty gifts of 5 ms fill the 150 ms, then come one command and one other: 32 in all.
  expect(opened().slice(28)).toEqual(['rose', 'rose', '!spin', 'b']);
  turn();
  expect(opened().slice(10)).toEqual(['rose', 'rose', '!join', 'noa likes 250', 'gal', 'c']);
  while (turn());
  expect(opened()).toEqual(['dan likes 245', '20 viewers']);
  like('noa');
  expect(opened()).toEqual(['noa likes 5']);
});

test('a storm without a pause greets nobody late and fills no memory, and nobody waits long for its end', () => {
  const storm = (messageMs: number) => {
    const { take, like, finish, opened, pass } = open(messageMs);
    take('chats', ...Array(15 / messageMs).fill('a'));
    take('joins', 'gal');
    take('commands', '!spin');
    for (let number = 0; number < 30_000; number++) take('chats', String(number));
    like('noa');
    take('first', 'rose');
    opened();
    pass(3000);
    finish();
    return opened();
  };
  const quick = storm(0.05);
  expect(quick).toHaveLength(20_003);
  expect([...quick.slice(0, 4), quick.at(-1)]).toEqual(['rose', 'noa likes 5', '!spin', '10000', '29999']);
  expect(storm(15)).toHaveLength(2 + Math.ceil(2000 / 15));

  const { take, opened, pass, turn } = open(15);
  take('chats', 'a', 'b', 'c');
  take('commands', '!spin');
  pass(40_000);
  // Taking this one drops 'b' and 'c', which are past 30 seconds; commands have no such limit.
  take('chats', 'd');
  while (turn());
  expect(opened()).toEqual(['a', '!spin', 'd']);
});
