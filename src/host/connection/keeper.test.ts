/*
 * Plays hours of a streamer's life against the connection keeper, on a clock that the tests move
 * by hand. The scene plays the part of the rooms: its tiktok object holds what the next look
 * finds, and the keeper's callbacks fill the lists of shown states and joined rooms. A test sets a
 * stream or a trouble, lets time pass and compares the lists. Time has to pass through the scene's
 * pass or standStill, not the clock alone, because a look goes on only when promises and
 * immediates get their turn.
 */
import { expect, test } from 'vitest';
import { handClock } from '../testing/handClock';
import { keepConnection } from './keeper';
import { type JoinedRoom, type RoomListener, RoomTrouble, type TroubleKind } from './room';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;

/** A streamer whose stream the test turns on and off, and a connection that looks after it. */
function scene({ automatic = true, username = 'noa' } = {}) {
  const clock = handClock();
  const shown: string[] = [];
  const joined: string[] = [];
  const tiktok = {
    /** The stream that runs; empty for none. */
    stream: '',
    trouble: null as TroubleKind | null,
    joinTrouble: null as TroubleKind | null,
    looks: 0,
    /** Nothing comes from the room after the greeting. */
    silent: false,
  };
  let listener: RoomListener | null = null;
  /** Until when the room's messages were read, where the computer stands still. */
  let readAt: number | null = null;
  const keeper = keepConnection({
    clock,
    log: { info: () => {}, warn: () => {}, error: () => {} },
    onChange: ({ status, message }) => shown.push(`${status} ${message}`.trim()),
    onStreamer: () => {},
    onJoined: ({ id }) => joined.push(id),
    listener: {
      event: () => {},
      likes: () => {},
      removed: () => {},
      followers: () => {},
      battle: () => {},
      animation: () => {},
    },
    rooms: async () => ({
      async lookUp() {
        tiktok.looks++;
        if (tiktok.trouble) throw new RoomTrouble(tiktok.trouble, '');
        return { room: tiktok.stream, streamer: null };
      },
      async join(id, _username, hears) {
        if (tiktok.joinTrouble) throw new RoomTrouble(tiktok.joinTrouble, '');
        listener = hears;
        const joinedAt = clock.now();
        const room: JoinedRoom = {
          id,
          // Read anew whenever the keeper feels the pulse: the time of joining for a silent room,
          // the frozen time during a standstill, and otherwise now, as in a room that is never
          // quiet.
          get heardAt() {
            return tiktok.silent ? joinedAt : (readAt ?? clock.now());
          },
          gifts: async () => [],
          leave() {
            if (listener === hears) listener = null;
          },
        };
        return room;
      },
    }),
  });
  keeper.follow({ username, automatic });

  return {
    keeper,
    tiktok,
    shown,
    joined,
    get isIn() {
      return listener !== null;
    },
    last: () => shown.at(-1),
    end: () => listener?.ended(),
    drop() {
      const hears = listener;
      // The keeper doesn't leave a room whose line dropped, so the scene has to forget the
      // listener itself, or isIn would stay true.
      listener = null;
      hears?.dropped();
    },
    async standStill(ms: number) {
      // The clock's ticks come while heardAt still shows the time before the standstill, but the
      // keeper puts off feeling the pulse with setImmediate, and by then readAt is null again.
      // Felt within the tick, two minutes of silence would exceed the limit of one, and the line
      // would be replaced.
      readAt = clock.now();
      clock.pass(ms);
      readAt = null;
      await new Promise(setImmediate);
    },
    async pass(ms: number) {
      // Answers come between the ticks of the clock.
      for (let left = ms; left > 0; left -= second) {
        // One jump over the whole time would bring a single look, since the next is set only once
        // the answer to the last has come.
        clock.pass(Math.min(left, second));
        await new Promise(setImmediate);
      }
    },
  };
}

test('joins within 20 seconds of the start, and waits for the next stream after the end', async () => {
  const { tiktok, pass, shown, joined, end, keeper } = scene();
  await pass(5 * minute);
  expect(shown).toEqual(['idle', 'waiting']);
  tiktok.stream = '1';
  await pass(20 * second);
  expect(shown.slice(2)).toEqual(['connecting', 'connected']);
  expect(keeper.room?.id).toBe('1');

  end();
  // TikTok still calls the stream live for a while.
  await pass(minute);
  // The looks of this minute find room 1 again, but within 120 seconds of its end that counts as
  // no stream, so nothing new is shown.
  expect(shown.slice(4)).toEqual(['waiting']);
  tiktok.stream = '2';
  await pass(20 * second);
  expect(joined).toEqual(['1', '2']);
});

test('without the automatic connection it looks once when asked, and says when the stream is over', async () => {
  const { tiktok, pass, last, keeper, end } = scene({ automatic: false });
  await pass(minute);
  expect(tiktok.looks).toBe(0);
  keeper.connect('noa');
  await pass(minute);
  expect([last(), tiktok.looks]).toEqual([expect.stringMatching(/^error .*לא בשידור/), 1]);
  tiktok.stream = '1';
  keeper.connect('noa');
  await pass(second);
  expect(last()).toBe('connected');
  end();
  await pass(hour);
  expect([last(), tiktok.looks]).toEqual(['idle השידור הסתיים.', 2]);
});

test('a stream that was left by hand stays left, whatever TikTok says in between', async () => {
  const { tiktok, pass, last, joined, keeper } = scene();
  tiktok.stream = '1';
  await pass(20 * second);
  keeper.disconnect();
  await pass(hour);
  expect(last()).toBe('idle');
  tiktok.stream = '';
  await pass(minute);
  tiktok.stream = '1';
  await pass(minute);
  expect(joined).toEqual(['1']);
  tiktok.stream = '2';
  await pass(20 * second);
  expect(joined).toEqual(['1', '2']);
  keeper.disconnect();
  keeper.connect('noa');
  await pass(second);
  expect(joined).toEqual(['1', '2', '2']);
});

test.each([
  ['tonight', hour, []],
  ['tomorrow', 20 * hour, ['1']],
])('whoever stops waiting isn’t joined %s', async (_when, later, expected) => {
  const { tiktok, pass, last, joined, keeper } = scene();
  await pass(minute);
  // No room is known yet, so the refusal is kept with an empty number. The first stream found
  // within six hours gives it that number and is refused; after 20 hours the refusal has lapsed
  // and room 1 is joined.
  keeper.disconnect();
  await pass(later);
  expect(last()).toBe('idle');
  tiktok.stream = '1';
  await pass(hour);
  expect(joined).toEqual(expected);
});

test('leaving while the room is being entered leaves it', async () => {
  const here = scene({ automatic: false });
  here.tiktok.stream = '1';
  here.keeper.connect('noa');
  // Not awaited until after the disconnect, which raises the keeper's turn while the look still
  // waits for its answers. The look then stops before it joins.
  const entering = here.pass(second);
  here.keeper.disconnect();
  await entering;
  await here.pass(minute);
  expect([here.isIn, here.joined, here.last()]).toEqual([false, [], 'idle']);
});

test.each([true, false])('a broken connection is taken up again (automatic: %s)', async automatic => {
  const { tiktok, pass, last, shown, joined, drop, keeper } = scene({ automatic });
  tiktok.stream = '1';
  keeper.connect('noa');
  await pass(second);
  shown.length = 0;
  drop();
  await pass(second);
  expect(shown).toEqual([expect.stringMatching(/^connecting .*נותק/), 'connected']);

  tiktok.trouble = 'noAnswer';
  drop();
  await pass(20 * second);
  expect(last()).toMatch(/^connecting/);
  await pass(10 * minute);
  expect(last()).toMatch(/^error .*נותק/);
  // Its viewers are still there.
  expect([keeper.room, keeper.isInStream]).toEqual([null, true]);
  // Without a network nobody hears that they have gone.
  await pass(60 * minute);
  expect(keeper.isInStream).toBe(false);
  tiktok.trouble = null;
  await pass(20 * second);
  expect([last(), joined]).toEqual(['connected', ['1', '1', '1']]);

  // The network is back before the stream is.
  tiktok.trouble = 'noAnswer';
  drop();
  await pass(minute);
  tiktok.trouble = null;
  tiktok.stream = '';
  // The looks come about 0, 1, 3, 8, 18, 38, 58 and 78 seconds after the break, so some 18 of
  // these 30 seconds are over at the first empty answer. The 20 seconds of grace count from that
  // answer, and the stream is back before they end.
  await pass(30 * second);
  tiktok.stream = '1';
  await pass(10 * second);
  expect(last()).toBe('connected');

  // The stream ended while nobody was there to hear of it.
  tiktok.stream = '';
  drop();
  await pass(minute);
  expect(last()).toBe(automatic ? 'waiting' : 'idle השידור הסתיים.');
  expect(keeper.isInStream).toBe(false);
});

test('a line on which nothing comes any more is replaced, in a quiet room ever more seldom', async () => {
  const here = scene();
  here.tiktok.stream = '1';
  await here.pass(10 * minute);
  expect(here.joined).toHaveLength(1);
  here.tiktok.silent = true;
  await here.pass(2 * minute);
  expect(here.joined.length).toBeGreaterThan(1);
  // Patience doubles with each silent line, from one minute up to ten, so three hours bring some
  // twenty joins instead of about 180.
  await here.pass(3 * hour);
  expect(here.joined.length).toBeLessThan(30);
});

test('a room stays joined after the computer stood still: the gifts of that time are yet to be read', async () => {
  const { tiktok, pass, standStill, joined, shown } = scene();
  tiktok.stream = '1';
  await pass(minute);
  const before = [...shown];
  await standStill(2 * minute);
  await pass(minute);
  expect([joined, shown]).toEqual([['1'], before]);
});

test.each<[TroubleKind, RegExp]>([
  ['noSuchUser', /שם המשתמש/],
  ['signing', /שרת החתימה/],
  ['noRoom', /Room ID/],
  ['noAnswer', /TikTok לא ענה/],
])('%s is told at once to whoever asks, and not for a miss while waiting', async (kind, words) => {
  const { tiktok, pass, last, keeper } = scene();
  await pass(minute);
  tiktok.trouble = kind;
  // Time for one miss, or for two with signing, which is tried again after 10 seconds. Both are
  // below the three that are told while waiting. A connect clears the count and ends the waiting,
  // so its first miss is shown.
  await pass(20 * second);
  expect(last()).toBe('waiting');
  keeper.connect('noa');
  await pass(second);
  expect(last()).toMatch(/^error/);
  expect(last()).toMatch(words);
  tiktok.trouble = null;
  tiktok.stream = '1';
  await pass(minute);
  expect(last()).toBe('connected');
});

test('goes where the settings point', async () => {
  const { tiktok, pass, last, joined, keeper } = scene({ username: '' });
  tiktok.stream = '1';
  await pass(minute);
  // With an empty name follow changes nothing, so not even idle has been shown yet.
  expect([last(), tiktok.looks]).toEqual([undefined, 0]);
  keeper.follow({ username: 'noa', automatic: true });
  await pass(20 * second);
  expect(last()).toBe('connected');
  tiktok.stream = '2';
  keeper.follow({ username: 'dan', automatic: true });
  await pass(20 * second);
  expect(joined).toEqual(['1', '2']);
  // Turned off during a stream, it only keeps from the next one.
  keeper.follow({ username: 'dan', automatic: false });
  await pass(minute);
  expect(last()).toBe('connected');
  keeper.follow({ username: '', automatic: false });
  expect([last(), keeper.room]).toEqual(['idle', null]);
});
