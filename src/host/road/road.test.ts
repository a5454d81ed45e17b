/*
 * Plays gifts and chat messages into a real road and checks what its handlers are given. The
 * helper `road` builds one on a clock moved by hand, with a string as the disk, and keeps two
 * lists: `counted` takes the increments of gifts, `told` the totals told of as one. Restarts are
 * played by building another road on the same string, with a later clock.
 */
import { expect, test } from 'vitest';
import type { GiftEvent } from '@/core/model/events/events';
import { type EventOrigin, type Log, type Passage, roadSteps } from '../contract';
import { handClock } from '../testing/handClock';
import { buildRoad } from './road';

const rose = (count: number, user = 'noa', uid?: string): GiftEvent => ({
  type: 'gift',
  user: { id: user, uid, name: user },
  gift: 'Rose',
  coins: 1,
  count,
});
const running = (id?: string): EventOrigin => ({ source: 'live', streak: { ended: false, id } });
const ended = (id?: string): EventOrigin => ({ source: 'live', streak: { ended: true, id } });

/** `disk` is what another road has left. */
function road(disk = { text: '[]' }, clock = handClock()) {
  const complaints: string[] = [];
  const log: Log = { info: () => {}, warn: () => {}, error: text => complaints.push(text) };
  const section = {
    // Parsing anew gives each road objects of its own, and the way through text drops a streak's
    // `cancel` function, as a real restart would.
    get: () => JSON.parse(disk.text),
    set: (value: unknown) => {
      disk.text = JSON.stringify(value);
    },
  };
  const store = { section: () => section };
  const nothing = { first: false, allLikes: 0, likes: 0, shares: 0 };
  const turnout = { count: () => ({ increments: nothing, whole: nothing }) };
  const limits = { pass: () => true };
  const built = buildRoad({ clock, log, store, turnout, limits, beforeAlert: () => {} });
  const counted: number[] = [];
  const told: number[] = [];
  const countOf = ({ event }: Passage) => (event as GiftEvent).count;
  built.join('statistics', 'increments', passage => counted.push(countOf(passage)));
  built.join('alert', 'whole', passage => told.push(countOf(passage)));
  return { ...built, clock, complaints, counted, told };
}

test('an event passes all steps in order, and what they add up to is the answer', () => {
  const { join, handle, complaints } = road();
  const passed: string[] = [];
  // Joined backwards, so that the order seen below can come only from `roadSteps`, not from the
  // order of joining.
  for (const step of [...roadSteps].reverse()) join(step, 'whole', () => passed.push(step));
  join('games', 'increments', () => {
    throw new Error('a broken game');
  });
  join('automations', 'whole', ({ outcome, lasting }) => outcome.automations.push(`thanks ${lasting}`));
  expect(handle(rose(3), { source: 'simulated' }).automations).toEqual(['thanks true']);
  for (const madeUp of ['test_viewer', 'test_user'])
    expect(handle(rose(3, madeUp), { source: 'simulated' }).automations).toEqual(['thanks false']);
  expect(passed).toEqual([...roadSteps, ...roadSteps, ...roadSteps]);
  expect(complaints).toHaveLength(3);
});

test.each<[string, (step: ReturnType<typeof road>) => void, number[], number[]]>([
  ['a gift that stands alone', ({ handle }) => handle(rose(5), { source: 'live' }), [5], [5]],
  [
    'a streak up to its mark, which repeats the last total',
    ({ handle }) => {
      // The totals add 1, 3, 0 and 5; the repeated 4 brings no report at all. The first mark then
      // tells of all 9, and the second finds nothing left to add or tell.
      for (const total of [1, 4, 4, 9]) handle(rose(total), running('a'));
      handle(rose(9), ended('a'));
      handle(rose(9), ended('a'));
    },
    [1, 3, 5],
    [9],
  ],
  [
    'a streak in which the viewer changes the user name',
    ({ handle }) => {
      handle(rose(3, 'noa', '7'), running('a'));
      handle(rose(5, 'noa_live', '7'), ended('a'));
    },
    [3, 2],
    [5],
  ],
  [
    'a streak whose mark never comes, and then does',
    ({ handle, clock }) => {
      // The second total restarts the wait of 5000 ms at 4900, so silence tells of the 3 at 9900.
      // The late mark finds them told already.
      handle(rose(2), running('a'));
      clock.pass(4900);
      handle(rose(3), running('a'));
      clock.pass(5000);
      handle(rose(3), ended('a'));
    },
    [2, 1],
    [3],
  ],
  [
    'a streak that goes on after a silence tells only of the rest',
    ({ handle, clock }) => {
      handle(rose(3), running('a'));
      clock.pass(6000);
      handle(rose(7), ended('a'));
    },
    [3, 4],
    [3, 4],
  ],
  [
    'a streak that goes on while the connection is broken for minutes',
    ({ handle, clock }) => {
      // Silence tells of the 100 after 5 seconds, yet a streak with an id and no mark is
      // remembered for 15 minutes, so 180 adds 80 and not 180. The end tells of 190 - 100 = 90.
      handle(rose(100), running('a'));
      clock.pass(10 * 60_000);
      handle(rose(180), running('a'));
      handle(rose(190), ended('a'));
    },
    [100, 80, 10],
    [100, 90],
  ],
  [
    'two streaks of one viewer, reported out of order',
    ({ handle }) => {
      handle(rose(2), running('a'));
      handle(rose(1), running('b'));
      handle(rose(1), running('a'));
      handle(rose(2), ended('a'));
      handle(rose(1), ended('b'));
    },
    [2, 1],
    [2, 1],
  ],
  [
    'without ids a smaller total begins the next streak',
    ({ handle }) => {
      // 2 after 6 closes the first streak, which tells of its 6 before the 2 count. The second
      // mark meets a streak that has ended, so it begins a third.
      handle(rose(6), running());
      handle(rose(2), running());
      handle(rose(2), ended());
      handle(rose(2), ended());
    },
    [6, 2, 2],
    [6, 2, 2],
  ],
])('%s', (_name, play, counted, told) => {
  const here = road();
  play(here);
  expect(here).toMatchObject({ counted, told });
  here.clock.pass(120_000);
  expect(here).toMatchObject({ counted, told });
});

test('after a moment in which the computer stood still, no gift of a streak counts twice, nor is it told of in parts', () => {
  const clock = handClock();
  let stood = 0;
  const here = road(undefined, { ...clock, steady: () => clock.now() + stood });
  here.handle(rose(10), running('a'));
  clock.pass(61_000);
  here.handle(rose(2, 'dan'), running('b'));
  // All that was due meanwhile is called first, and only then is read what the room has sent.
  stood = 70_000;
  // By `steady`, Dan's wait ends 70 seconds after it was due, more than the one second allowed, so
  // it begins anew instead of telling of 2. His mark then tells of all 3 at once.
  clock.pass(5000);
  here.handle(rose(10), ended('a'));
  here.handle(rose(3, 'dan'), ended('b'));
  expect([here.counted, here.told]).toEqual([
    [10, 2, 1],
    [10, 3],
  ]);
});

test('a streak goes on over a restart, and what it has is told even if it ended meanwhile', () => {
  const disk = { text: '[]' };
  const before = road(disk);
  before.handle(rose(40), running('a'));
  before.handle(rose(7, 'dan'), running('b'));
  const later = handClock(before.clock.now() + 8000);
  const after = road(disk, later);
  // The streak is read back with a total of 40, so 45 adds 5. Nothing was told before the restart,
  // hence the end tells of all 45.
  after.handle(rose(45), running('a'));
  after.handle(rose(45), ended('a'));
  later.pass(5000);
  expect([before.counted, before.told, after.counted, after.told]).toEqual([[40, 7], [], [5], [45, 7]]);

  // After a pause it has been told of, and grows once the host is there again.
  later.pass(2000);
  after.handle(rose(5, 'tal'), running('d'));
  later.pass(6000);
  const third = road(disk, handClock(later.now() + 3000));
  third.clock.pass(6000);
  expect(third.told).toEqual([]);
  // 5 were told of before this restart, so a total of 30 both adds and tells of 25.
  third.handle(rose(30, 'tal'), ended('d'));
  expect([third.counted, third.told]).toEqual([[25], [25]]);

  // The first road writes its own list over the disk again, with nothing in it told. A day later
  // these streaks are older than the 15 minutes for which open ones are held, and are dropped on
  // loading.
  before.handle(rose(3, 'old'), running('c'));
  const nextDay = road(disk, handClock(before.clock.now() + 86_400_000));
  nextDay.clock.pass(10_000);
  expect(nextDay.told).toEqual([]);
});

test("the chat bot's own messages are seen, and nothing reacts to them", () => {
  const { join, handle, expectOwn, clock } = road();
  const passed: string[] = [];
  for (const step of ['statistics', 'games', 'automations', 'feed'] as const)
    join(step, 'whole', ({ own }) => passed.push(`${step} ${own}`));
  const stepsOf = (text: string, source: 'live' | 'simulated' = 'live') => {
    passed.length = 0;
    handle({ type: 'chat', user: { id: 'streamer', name: 'S' }, text }, { source });
    return passed.length;
  };
  // The double space and the invisible character are missing from what comes back, and it must be
  // recognised all the same.
  expectOwn('Welcome  Noa\u2069! 🎉');
  // A simulated message isn't compared with the expected ones, so it doesn't use up the one
  // awaited here.
  expect(stepsOf('Welcome Noa! 🎉', 'simulated')).toBe(4);
  expect(stepsOf('Welcome Noa! 🎉')).toBe(2);
  expect(passed).toEqual(['statistics true', 'feed true']);
  // Somebody else says the same.
  expect(stepsOf('Welcome Noa! 🎉')).toBe(4);
  for (const _ of [1, 2]) expectOwn('Thank you!');
  expect([1, 2, 3].map(() => stepsOf('Thank you!'))).toEqual([2, 2, 4]);
  expectOwn('!dance');
  clock.pass(100_000);
  expect(stepsOf('!dance')).toBe(4);
});
