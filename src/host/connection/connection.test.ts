/*
 * Plays whole streams through the connection domain against a test room that stands in for TikTok.
 * The tests steer the room (going live, sending messages, dropping the line, ending) and look at
 * the live parts, the routes and the page's messages. Two kinds of time run side by side: the
 * host's clock moves only when told to, while answers from the room take real time, so results are
 * waited for.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { testViewer } from '@/core/model/viewers/testViewer';
import alerts from '../alerts/domain';
import data from '../data/domain';
import stats from '../stats/domain';
import { openTestRoom, type TestRoom, viewerOf } from '../testing/room';
import { startTestHost, type TestHost } from '../testing/testHost';
import connection from './domain';
import { standInFrom } from './standIn';

let room: TestRoom;
let host: TestHost;
beforeEach(async () => {
  room = await openTestRoom('noa');
  // Must come before the host starts, because the connection reads the environment once, when it
  // is set up.
  vi.stubEnv('TAVRO_ROOM', room.address);
  host = await startTestHost({ alerts, connection, data, stats });
});
afterEach(async () => {
  await host.stop();
  await room.stop();
  vi.unstubAllEnvs();
});

const status = () => host.context.live.read('conn').status;
const figures = () => host.context.live.read('stats');
const connect = (username: unknown) => host.ask('POST', '/api/connect', { username });
/** Time passes until it is so. */
const until = (check: () => void, step = 1000) =>
  vi.waitFor(
    () => {
      // Each try moves the host's clock on, so that waits between attempts run out, while the real
      // pause between tries lets answers arrive.
      host.clock.pass(step);
      check();
    },
    { interval: 20 },
  );

test('a gift in the room counts and shows; a broken line doesn’t begin another stream, the next stream does', async () => {
  const page = await host.page();
  expect(await connect(' @Noa ')).toEqual({ ok: true });
  expect(host.context.data.current.settings.tiktokUsername).toBe('noa');
  await until(() => expect(status()).toBe('waiting'));
  await until(() => expect(figures().streamer?.followers).toBe(1200));
  // Tried out before the stream; on air only the channel's real followers count.
  host.context.road.handle({ type: 'follow', user: testViewer() }, { source: 'simulated' });
  // The simulated follow adds one to the 1200; once connected, the figure is 1200 again.
  expect(figures().streamer?.followers).toBe(1201);
  room.goLive();
  await until(() => expect(status()).toBe('connected'));
  const { startedAt, streamer } = figures();
  const { services } = host.context;
  const since = () => services.find('room')!.current!.since;
  // When the program came into this room, which is not when the stream began. It must outlast a
  // broken line.
  const cameIn = since();
  let streams = 0;
  // Added while the first stream is already running, so it counts later ones alone: 0 after the
  // reconnection, 1 after the next stream.
  services.when('stream', stream => stream.onBegin(() => streams++));
  expect(streamer).toEqual({
    name: 'noa live',
    handle: 'noa',
    avatar: expect.stringContaining('https:'),
    followers: 1200,
  });

  // A streak tells its count so far: 3 Roses now and 4 at its end make 4 coins, not 7.
  room.gift({ displayId: 'dan' }, { name: 'Rose', coins: 1, count: 3, streak: '5' });
  const like = (count: number, total: string) =>
    room.send('WebcastLikeMessage', { user: viewerOf({ displayId: 'dan' }), count, total });
  // The room's total decides: after 10 likes, a message of 5 with a total of 30 gives 30, not 15.
  like(10, '10');
  await vi.waitFor(() => expect(figures()).toMatchObject({ coins: 3, likes: 10 }));
  room.drop();
  await vi.waitFor(() => expect(status()).toBe('connecting'));
  // The streak isn't over yet.
  await until(() => expect(status()).toBe('connected'), 10);
  const heard = page.messages.length;
  room.gift({ displayId: 'dan' }, { name: 'Rose', coins: 1, count: 4, streak: '5', ended: true });
  expect(await page.next('alert', heard)).toMatchObject({ alert: { text: 'Rose ×4' } });
  // Others have liked meanwhile.
  like(5, '30');
  await vi.waitFor(() => expect(figures()).toMatchObject({ startedAt, coins: 4, likes: 30 }));
  expect([since(), streams]).toEqual([cameIn, 0]);

  room.end();
  await vi.waitFor(() => expect(status()).toBe('waiting'));
  // The program may come in late: the stream's clock shows how long the stream has been running.
  const began = 1000 * Math.floor(host.clock.now() / 1000 + 5);
  // The stream begins about 5 seconds from now but is joined a minute later, so the expected
  // `startedAt` can only come from the room's answer and not from the moment of joining.
  host.clock.pass(60_000);
  room.goLive(began);
  await until(() => expect(status()).toBe('connected'));
  expect(figures()).toMatchObject({ coins: 0, startedAt: began });
  expect(since()).toBeGreaterThan(cameIn);
  expect(streams).toBe(1);
  expect(host.complaints).toEqual([]);
});

test('the stream is not said to have no viewers while the connection to it is broken, but after its end', async () => {
  room.goLive();
  await connect('noa');
  await until(() => expect(status()).toBe('connected'));
  room.send('WebcastRoomUserSeqMessage', { total: '55' });
  await vi.waitFor(() => expect(figures().viewers).toBe(55));
  // With the obstacle in place the attempts to come back fail as well, so the status goes on to an
  // error instead of recovering.
  room.obstacle = 'offline';
  room.drop();
  await until(() => expect(status()).toBe('error'), 5000);
  host.clock.pass(300_000);
  expect(figures().viewers).toBe(55);

  room.obstacle = null;
  // The line is already down, so the end is learned by asking again. Only then do the viewers drop
  // to 0.
  room.end('silently');
  await until(() => expect(status()).toBe('waiting'), 5000);
  await until(() => expect(figures().viewers).toBe(0), 5000);
});

// The strings fail as names after tidying, the number and the missing value fail as types. All get
// the same answer, and no connection is begun.
test.each(['', '@', 'noa live', 'https://www.tiktok.com/live', 7, undefined])(
  '%j is no user name',
  async username => {
    expect(await connect(username)).toEqual({ ok: false, message: 'invalid username' });
    expect(status()).toBe('idle');
  },
);

test('the list of gifts is ours until a live room has given its own', async () => {
  type List = { gifts: { name: string }[]; fromTikTok: boolean };
  const ours = await host.ask<List>('GET', '/api/gifts');
  expect(ours.fromTikTok).toBe(false);
  expect(ours.gifts.length).toBeGreaterThan(500);
  room.goLive();
  await connect('noa');
  await until(() => expect(status()).toBe('connected'));
  await vi.waitFor(async () =>
    expect(await host.ask('GET', '/api/gifts')).toEqual({
      gifts: [{ id: 5655, name: 'Rose', coins: 1, image: expect.stringContaining('https:') }],
      fromTikTok: true,
    }),
  );
  // This gift isn't on the room's list, so it is learned from the event and makes the second
  // entry.
  room.gift({ displayId: 'dan' }, { name: 'Brand new', coins: 9, count: 1 });
  await vi.waitFor(async () => expect((await host.ask<List>('GET', '/api/gifts')).gifts).toHaveLength(2));

  // Some come without their name, or with their number alone.
  const latest = () => figures().last.gift;
  const send = (giftId: string) =>
    room.send('WebcastGiftMessage', { user: viewerOf({ displayId: 'dan' }), giftId, repeatCount: 2 });
  // The number alone is enough for a listed gift: the name and the price of 1 come from the list,
  // and two of them make 2 coins.
  send('5655');
  await vi.waitFor(() => expect(latest()).toMatchObject({ text: 'Rose ×2', coins: 2 }));
  // An unknown number gets a general word and no coins. It teaches the list nothing, which
  // therefore still has two gifts.
  send('1');
  await vi.waitFor(() => expect(latest()).toMatchObject({ text: 'מתנה ×2', coins: 0 }));
  expect((await host.ask<List>('GET', '/api/gifts')).gifts).toHaveLength(2);
});

test.each([
  ['', undefined],
  ['http://127.0.0.1:4999/', 'http://127.0.0.1:4999'],
  ['http://localhost:4999', 'http://localhost:4999'],
  ['http://127.0.0.1.example.com', null],
  ['http://user@example.com:80', null],
  ['https://www.tiktok.com', null],
  ['4999', null],
])('TAVRO_ROOM=%s', (address, expected) => {
  const read = () => standInFrom({ TAVRO_ROOM: address });
  if (expected === null) expect(read).toThrow('TAVRO_ROOM');
  else expect(read()).toBe(expected);
});
