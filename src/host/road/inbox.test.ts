/*
 * Tests in what order the inbox lets events through when they come faster than they can be
 * handled. Time here moves only when an event is handled or the test passes some, and waiting work
 * runs only on `turn`, so what fits into a turn can be counted exactly.
 */
import { expect, test } from 'vitest';
import type { LiveEvent } from '@/core/model/events/events';
import type { EventOrigin } from '../contract';
import { openInbox } from './inbox';

const live: EventOrigin = { source: 'live' };
const user = (id: string) => ({ id, name: id });
const like = (id: string): LiveEvent => ({ type: 'like', user: user(id), count: 5 });
const chat = (text: string): LiveEvent => ({ type: 'chat', user: user('noa'), text });
const join: LiveEvent = { type: 'join', user: user('gal') };
const gift: LiveEvent = { type: 'gift', user: user('dan'), gift: 'Rose', coins: 1, count: 1 };

/** A computer that takes so long for every event, and a loop that turns when the test says so. */
function open(eventMs: number) {
  let time = 0;
  let due: (() => void)[] = [];
  const handled: string[] = [];
  const handle = (event: LiveEvent) => {
    time += eventMs;
    const what = event.type === 'chat' ? event.text : 'count' in event ? event.count : '';
    handled.push(`${event.type} ${what}`.trim());
    return null as never;
  };
  const inbox = openInbox({ handle }, { now: () => time, later: run => due.push(run) });
  return {
    take: (...events: LiveEvent[]) => {
      for (const event of events) inbox.take(event, live);
    },
    finish: inbox.finish,
    /** What was handled since the last time. */
    handled: () => handled.splice(0),
    pass(ms: number) {
      time += ms;
    },
    turn() {
      // Taken out before running, as a run may ask for another turn, which belongs to the next
      // call.
      const now = due;
      due = [];
      for (const run of now) run();
      return now.length > 0;
    },
  };
}

test('in a storm gifts go first, likes become one, and commands wait for no chatter', () => {
  const { take, handled, turn } = open(5);
  take(like('noa'), chat('a'));
  expect(handled()).toEqual(['like 5', 'chat a']);

  // The first like still fits into the 15 ms. Of the other 99, noa's 50 become 250 and dan's 49
  // become 245.
  for (let time = 0; time < 100; time++) take(like(time % 2 ? 'noa' : 'dan'));
  take(chat('b'), chat('c'), chat('!spin'), chat('!join'), { type: 'viewers', count: 10 }, join, gift);
  take({ type: 'viewers', count: 20 });
  expect(handled()).toEqual(['like 5', 'gift 1']);
  // Pages and requests have their turn in between.
  turn();
  // Three events of 5 ms fill a turn, one from each line; the line of joins comes first in the
  // next.
  expect(handled()).toEqual(['chat !spin', 'chat b', 'like 250']);
  turn();
  expect(handled()).toEqual(['join', 'chat !join', 'chat c']);
  while (turn());
  expect(handled()).toEqual(['like 245', 'viewers 20']);
  take(like('noa'));
  expect(handled()).toEqual(['like 5']);
});

test('a storm without a pause is worked off meanwhile, greets nobody late and fills no memory', () => {
  const { take, finish, handled, pass } = open(15);
  take(chat('a'), join, chat('!spin'));
  // No time passes while these wait, and of the 30,000 the last 20,000 are kept.
  for (let number = 0; number < 30_000; number++) take(chat(String(number)));
  expect(handled()).toEqual(['chat a']);
  // More than 150 ms past the end of the turn, so the next `take` works without waiting for the
  // loop. One event of 15 ms uses that up, and the like has to wait.
  pass(3000);
  take(like('noa'));
  expect(handled()).toEqual(['chat !spin']);
  finish();
  const rest = handled();
  // 20,000 messages and the like; the join is over two seconds old and is dropped.
  expect(rest).toHaveLength(20_001);
  expect([rest.at(-1), rest.includes('join'), rest.includes('like 5')]).toEqual(['chat 29999', false, true]);
});
