/*
 * Sends live events and requests through a whole test host and compares what the page, the live
 * record and the services then say; the last two tests work on the viewer table directly, over a
 * real store. Time moves when a test passes it on the hand clock, and with it come the rounds that
 * write waiting rows. Where a host is stopped and another started on the same folder, the second
 * has to find everything on disk. A test's steps build on each other, so the expected numbers
 * depend on their order.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import type { LiveEvent } from '@/core/model/events/events';
import type { ViewerPage } from '@/core/model/viewers/viewers';
import { openStore } from '../store/store';
import { handClock } from '../testing/handClock';
import { startTestHost, type TestHost } from '../testing/testHost';
import viewers from './domain';
import { openViewerTable } from './table';

/**
 * The first test keeps its store right here, and the last two make folders of their own inside;
 * the tests between them use other folders or name none.
 */
const folder = mkdtempSync(join(tmpdir(), 'tavro-viewers-'));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/**
 * Without a `uid` the table goes by the user name alone; tests about accounts add one themselves.
 */
const user = (id: string, name = id) => ({ id, name });
const chat = (id: string): LiveEvent => ({ type: 'chat', user: user(id), text: 'hi' });
const likes = (id: string, count: number): LiveEvent => ({ type: 'like', user: user(id), count });
const roses = (id: string, count: number): LiveEvent => ({
  type: 'gift',
  user: user(id),
  gift: 'Rose',
  coins: 1,
  count,
});
const handle = (host: TestHost, event: LiveEvent) => host.context.road.handle(event, { source: 'live' });
/**
 * The query has to be encoded, as the tests also search for "%", "@" and letters outside ASCII.
 */
const page = (host: TestHost, query = '', sort = 'points') =>
  host.ask<ViewerPage>('GET', `/api/viewers?q=${encodeURIComponent(query)}&sort=${sort}`);
const record = (host: TestHost) => host.context.live.read('stats');

test('gives points exactly, also for the smallest rates, and remembers everyone but the test viewer', async () => {
  const clock = handClock();
  let host = await startTestHost({ viewers }, { folder, clock });
  // 0.2 is kept as 2,000 units, so five messages make exactly 10,000, which is 1 point. The 30
  // likes below bring 0.3 more, and the page must say 1.3 without any rounding in the comparison.
  for (let time = 0; time < 5; time++) expect(handle(host, chat('noa')).points).toBe(0.2);
  // Asked for with an "@" and a capital letter, while the row's key is "noa".
  expect(host.context.services.find('viewers')!.find('@Noa')!.points).toBe(1);
  for (let time = 0; time < 30; time++) handle(host, likes('noa', 1));
  // A plain object already has a "constructor" by inheritance, so a lookup by user name in one
  // would find something that is no viewer.
  handle(host, roses('constructor', 7));
  handle(host, { type: 'join', user: user('passer') });
  // The simulated gift earns nothing. Points given by hand are answered with the full 50, yet the
  // page below still counts two viewers, so no row was kept.
  const testGift = () => host.context.road.handle(roses('test_viewer', 100), { source: 'simulated' });
  expect(testGift().points).toBe(0);
  expect(host.context.services.find('viewers')!.addPoints(user('test_viewer'), 50)).toBe(50);

  // With points switched off coins still count: 7 and 3 roses make 10 coins, but the points stay
  // at 7.
  host.context.data.update('points', { ...host.context.data.current.points, enabled: false });
  expect(handle(host, roses('constructor', 3)).points).toBe(0);

  const whole = await page(host);
  // Somebody who merely joined has no row either, hence 2 and not 3.
  expect(whole).toMatchObject({
    total: 2,
    viewers: [
      { id: 'constructor', points: 7, coins: 10 },
      { id: 'noa', points: 1.3, likes: 30, messages: 5, lastSeen: clock.now() },
    ],
    totals: { viewers: 2, points: 8.3, coins: 10, likes: 30 },
  });
  const lists = () => {
    const { topPoints, topSupporters } = record(host);
    return [topPoints, topSupporters].map(rows => rows!.map(({ user, value }) => [user.id, value]));
  };
  // "noa" has given no coins, and the rankings take nobody who stands at 0.
  const ranked = [
    [
      ['constructor', 7],
      ['noa', 1.3],
    ],
    [['constructor', 10]],
  ];
  expect(lists()).toEqual(ranked);
  await host.stop();
  // The new clock starts at the time the old one had reached, so that the stored times can be
  // compared as they are.
  host = await startTestHost({ viewers }, { folder, clock: handClock(clock.now()) });
  expect(await page(host)).toEqual(whole);
  expect(lists()).toEqual(ranked);
  // Somebody can really be called so.
  const namesake = { ...user('test_user'), uid: '9' };
  handle(host, { type: 'gift', user: namesake, gift: 'Rose', coins: 1, count: 5 });
  host.context.services.find('viewers')!.addPoints(user('test_user'), 50);
  // The name comes from a live event with an account this time, so it is kept. Points are still
  // switched off after the restart: otherwise the five roses would make it 55.
  expect(await page(host, 'test')).toMatchObject({ viewers: [{ id: 'test_user', coins: 5, points: 50 }] });
  await host.stop();
});

test('finds viewers by name or user name, and adds up those it found', async () => {
  const host = await startTestHost({ viewers });
  const everyone = [
    user('noa_1', 'נועה'),
    user('dan', 'Dan 100%'),
    user('danit', 'Ωmega'),
    user('k', 'İLKAY Işık'),
  ];
  for (const [index, viewer] of everyone.entries()) {
    // Gives everyone a different last activity, as the searches below expect the latest first.
    host.clock.pass(1000);
    handle(host, { type: 'like', user: viewer, count: 100 * (index + 1) });
  }
  // "danit" is found by the user name, though the shown name is another. A "%" stands for itself:
  // as a wildcard it would find all four.
  for (const [query, found] of [
    ['', ['k', 'danit', 'dan', 'noa_1']],
    ['ilkay ışık', ['k']],
    ['@DAN', ['danit', 'dan']],
    ['נוע', ['noa_1']],
    ['ωmega', ['danit']],
    ['100%', ['dan']],
    ['%', ['dan']],
    ['nobody', []],
  ] as const)
    expect((await page(host, query, 'lastSeen')).viewers.map(({ id }) => id)).toEqual(found);
  // The totals cover what was found and not the whole table: 200 likes of "dan" and 300 of
  // "danit".
  expect(await page(host, 'dan')).toMatchObject({ total: 2, totals: { viewers: 2, likes: 500 } });

  // So many that they are looked through in several turns.
  host.context.store.sql.run(`INSERT INTO viewers
    WITH RECURSIVE crowd(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM crowd WHERE n < 25000)
    SELECT 'fan' || (n * 7919 % 25000), 'Fan', '', 0, 0, n, 0, 0, 'fan', '' FROM crowd`);
  // The rows went past the table, so its running totals don't know them; sorting by likes goes
  // through the search, which adds up by itself. 1 to 25,000 makes 312,512,500, and the first four
  // viewers bring 1,000 more. As 7919 shares no factor with 25,000, the names are all different
  // and their order isn't that of the likes.
  for (const query of ['fan', '']) {
    const { total, viewers, totals } = await page(host, query, 'likes');
    expect([total, totals.likes]).toEqual(query ? [25_000, 312_512_500] : [25_004, 312_513_500]);
    // A page ends after 200 rows, while the totals still cover everyone.
    expect(viewers.map(({ likes }) => likes)).toEqual(
      Array.from({ length: 200 }, (_, place) => 25_000 - place),
    );
  }

  await host.stop();
});

test('what a viewer has gathered stays with the account, whoever has its name', async () => {
  const clock = handClock();
  const folder = mkdtempSync(join(tmpdir(), 'tavro-viewers-'));
  const steps: [name: string, uid: string | undefined, coins: number][] = [
    ['king', '901', 1000],
    ['king.new', '901', 1],
    ['king', '902', 2],
    // Before the account that had it is seen again, somebody takes this name too.
    ['king.new', '903', 4],
    // A message that tells the number alone, and one of a donor, who has none.
    ['903', '903', 8],
    ['dana', undefined, 16],
    ['dana', '904', 32],
    ['king.now', '901', 64],
    // Known to another program under a name that somebody here has taken since.
    ['noa.old', '905', 128],
    ['noa', undefined, 256],
    ['noa', '905', 512],
  ];
  // Apart from the first gift the coins are powers of two, so a wrong sum tells which gift went
  // astray. 901 has 1000 + 1 + 64, 903 has 4 + 8, 904 has 16 + 32, and 905 has 128 + 256 + 512,
  // where 256 was counted under the bare name "noa" and joined when the account took it.
  const coins = { '901': 1065, '902': 2, '903': 12, '904': 48, '905': 896 };
  // With a restart after each step everything has to be found on the disk.
  for (const restarts of [false, true]) {
    // Both rounds use one folder: the first goes through all renames in memory, the second reads
    // the rows anew after each.
    let host = await startTestHost({ viewers }, { folder, clock });
    for (const [id, uid, given] of steps) {
      const viewer = { ...user(id), ...(uid && { uid }) };
      handle(host, { type: 'gift', user: viewer, gift: 'Rose', coins: given, count: 1 });
      clock.pass(1000);
      if (!restarts) continue;
      await host.stop();
      host = await startTestHost({ viewers }, { folder, clock });
    }
    const { findByUid } = host.context.services.find('viewers')!;
    expect(Object.fromEntries(Object.keys(coins).map(uid => [uid, findByUid(uid)?.coins]))).toEqual(coins);
    // An empty number must find nobody, although rows without an account store just that.
    expect([findByUid('7'), findByUid('')]).toEqual([null, null]);
    const { total, viewers: rows, totals } = await page(host);
    expect(rows.map(({ id }) => id)).toEqual(['king.now', 'noa', 'dana', 'king.new', 'king']);
    // Joining two rows must lower the count of viewers but leave the sum of coins: all eleven
    // gifts make 2023.
    expect([total, totals.viewers, totals.coins]).toEqual([5, 5, 2023]);
    expect(record(host).topSupporters!.map(({ value }) => value)).toEqual([1065, 896, 48, 12, 2]);
    // Empties the table for the second round, which would otherwise add to the coins of the first.
    host.context.store.sql.run('DELETE FROM viewers');
    await host.stop();
  }
  rmSync(folder, { recursive: true });
});

test('viewers of an older version are read as before, and what one account left under its names is joined', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-viewers-'));
  const clock = handClock();
  const host = await startTestHost({ viewers }, { folder, clock });
  const { sql } = host.context.store;
  // "shir.live" was seen last, but is neither the last row nor the one with the most coins, so the
  // order of activity alone can pick it. Lowercased in this way, the text has an "i" followed by a
  // separate dot as well as a dotless "ı", the two forms that the last step replaces.
  for (const [id, uid, coins, seen] of [
    ['by.name', '', 1, 1],
    ['gal', '7', 2, 2],
    ['shir', '690', 4, 3],
    ['shir.live', '690', 8, 5],
    ['shir.tv', '690', 16, 4],
  ] as const)
    sql.run(
      'INSERT INTO viewers VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)',
      ...[id, id, '', 0, coins, 0, 0, seen, 'İLKAY Işık'.toLowerCase(), uid],
    );
  // Marks the first three steps as done, so the next start runs the joining of accounts and the
  // mending of the search text over these rows.
  sql.run(`UPDATE table_steps SET done = 3 WHERE name = 'viewers'`);
  await host.stop();
  const updated = await startTestHost({ viewers }, { folder, clock });
  const rows = (await page(updated, '', 'coins')).viewers.map(({ id, coins }) => [id, coins]);
  // 4 + 8 + 16 = 28 under the latest name; the row without an account is joined with nothing.
  expect(rows).toEqual([
    ['shir.live', 28],
    ['gal', 2],
    ['by.name', 1],
  ]);
  expect(await page(updated, 'ilkay ışık')).toMatchObject({ total: 3 });
  await updated.stop();
  rmSync(folder, { recursive: true });
});

test('who loses points makes room for the next, whether those were here today or not', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-viewers-'));
  let host = await startTestHost({ viewers }, { folder });
  // The ranking holds ten, so "v5" to "v14" are in it, and after the restart "v1" to "v4" are on
  // disk alone.
  for (let points = 1; points <= 14; points++) handle(host, roses(`v${points}`, points));
  await host.stop();
  host = await startTestHost({ viewers }, { folder });
  handle(host, roses('v1', 20));
  handle(host, roses('v2', 1));
  // "v1" with 21 has pushed out "v5". At 0 "v14" leaves the list, which is then gathered anew from
  // memory and disk, and "v5" comes back.
  await host.ask('POST', '/api/viewers/v14/points', { delta: -14 });
  await host.ask('POST', '/api/viewers/v13/points', { delta: -4.5 });
  const top = record(host).topPoints.map(({ user, value }) => [user.id, value]);
  const others = [12, 11, 10, 9, 8, 7, 6, 5].map(points => [`v${points}`, points]);
  // 8.5 belongs between 9 and 8, so "v13" stands after the first four of the others.
  expect(top).toEqual([['v1', 21], ...others.slice(0, 4), ['v13', 8.5], ...others.slice(4)]);
  await host.stop();
  rmSync(folder, { recursive: true });
});

test('lets the streamer correct, remove and reset, and keeps the rankings right', async () => {
  const host = await startTestHost({ viewers });
  for (const [index, id] of ['a', 'b', 'c'].entries()) handle(host, roses(id, 10 * (index + 1)));
  const changes: [string, number][] = [];
  // Listens from here on, so the gifts above aren't among the changes.
  host.context.services.find('viewers')!.onPoints(({ id }, change) => changes.push([id, change]));
  const post = (path: string, body?: unknown) => host.ask('POST', path, body);
  const top = () => record(host).topPoints.map(({ user, value }) => [user.id, value]);

  // "c" has 30, so 30 is all that can be taken, and the listener must hear -30 rather than -100.
  expect(await post('/api/viewers/c/points', { delta: -100 })).toEqual({ ok: true });
  expect(await post('/api/viewers/a/points', { delta: 5.5 })).toEqual({ ok: true });
  expect(top()).toEqual([
    ['b', 20],
    ['a', 15.5],
  ]);
  expect(changes).toEqual([
    ['c', -30],
    ['a', 5.5],
  ]);
  // All six are sent before the first answer is awaited. Had one of them changed anything, the
  // rankings and sums below would differ.
  for (const refused of [
    post('/api/viewers/nobody/points', { delta: 5 }),
    post('/api/viewers/a/points', { delta: 'many' }),
    post('/api/viewers/a/coins'),
    post('/api/supporters', { username: 'two words', coins: 5 }),
    post('/api/supporters', { username: 'a', coins: -5 }),
    host.ask('DELETE', '/api/viewers/nobody'),
  ])
    expect(await refused).toMatchObject({ ok: false, message: expect.any(String) });

  await post('/api/supporters', { username: '@Old.Friend', coins: 500 });
  // Sets the coins instead of adding: "c" had 30 from its roses and stands at 1 afterwards. The
  // capital letter leads to the same viewer, whose name stays as it was.
  await post('/api/supporters', { username: 'C', coins: 1 });
  expect(record(host).topSupporters!.map(({ user, value }) => [user.name, value])).toEqual([
    ['Old.Friend', 500],
    ['b', 20],
    ['a', 10],
    ['c', 1],
  ]);

  expect(await host.ask('DELETE', '/api/viewers/b')).toEqual({ ok: true });
  expect(top()).toEqual([['a', 15.5]]);
  // A removed viewer who comes back begins at nothing: 1 point and 1 coin, not 21.
  handle(host, roses('b', 1));
  expect(await page(host, 'b')).toMatchObject({ viewers: [{ points: 1, coins: 1 }] });

  // Numbers that no column can hold would keep everything else from being saved too.
  const { addPoints } = host.context.services.find('viewers')!;
  addPoints(user('a'), Number.NaN);
  // NaN comes out of the table's limits as NaN and counts as no change, while this one is cut to
  // what still fits below the highest exact integer. The row can be stored, and the next
  // correction works.
  addPoints(user('a'), 1e30);
  expect(await post('/api/viewers/a/points', { delta: -1 })).toEqual({ ok: true });

  await post('/api/viewers/reset-points');
  expect(top()).toEqual([]);
  // Coins outlast the reset of points: 10 + 1 + 500, and 1 for "b" who came back.
  expect(await page(host)).toMatchObject({ total: 4, totals: { points: 0, coins: 512 } });
  // Starting from 2 shows that the row in memory was set to 0 too, and not just the one on disk.
  handle(host, roses('a', 2));
  expect(top()).toEqual([['a', 2]]);
  await host.stop();
});

test('with a crowd of thousands nothing is written in one go, neither to let go of them nor for a new name', () => {
  const clock = handClock();
  const log = { info() {}, warn() {}, error() {} };
  const store = openStore({ folder: mkdtempSync(join(folder, 'crowd-')), clock, log });
  const table = openViewerTable(store);
  const take = (id: string, uid: string) => table.take({ ...user(id), uid }, clock.now());
  // That makes 20,001 rows, one more than may stay in memory, so `rest` has a reason to let go.
  // All of them still wait to be written, though, and those it has to keep.
  for (let number = 0; number <= 20_000; number++)
    table.add(take(`viewer${number}`, `${number}`), 'likes', 1 + number);
  const first = take('noa', '0');
  const written = () => store.sql.get<{ count: number }>('SELECT count(*) AS count FROM viewers')!.count;
  table.rest();
  expect(written()).toBe(0);
  // "viewer0" was renamed before it reached the disk; its old name must already be free, and the
  // new one must give the very same row.
  expect([table.find('viewer0'), table.find('noa')]).toEqual([null, first]);

  clock.pass(11 * 60_000);
  expect(written()).toBe(20_001);
  // Everyone is active again with "noa" first, which makes it the longest idle and the first to go
  // once all are written. Likes have no ranking, so none is held back for being listed.
  take('noa', '0');
  for (let number = 1; number <= 20_000; number++) take(`viewer${number}`, `${number}`);
  clock.pass(11 * 60_000);
  table.rest();
  const again = table.findByUid('0');
  // Another object with the same content: the row had left memory and was read back from disk by
  // its account.
  expect(again).not.toBe(first);
  expect(again).toEqual(first);
  store.close();
});

test('who has taken the name that another one left stays, also where the disk was full for a moment', () => {
  const clock = handClock();
  const log = { info() {}, warn() {}, error() {} };
  const store = openStore({ folder: mkdtempSync(join(folder, 'full-')), clock, log });
  let isFull = false;
  // Fails a single time and for deletions alone, so rows can still be written while a deletion
  // would have to wait for a later round.
  const run: typeof store.sql.run = (text, ...values) => {
    if (isFull && text.startsWith('DELETE')) {
      isFull = false;
      throw Object.assign(new Error('database or disk is full'), { code: 'SQLITE_FULL' });
    }
    return store.sql.run(text, ...values);
  };
  const table = openViewerTable({ ...store, sql: { ...store.sql, run } });
  const give = (id: string, uid: string, coins: number) =>
    table.add(table.take({ ...user(id), uid }, clock.now()), 'coins', coins);
  give('noa', '1', 5);
  clock.pass(11 * 60_000);
  // Account 1 leaves "noa", which is on disk by now, so the deletion of that row is waiting. When
  // account 2 takes the name, its row replaces the old one and the deletion is dropped.
  give('maya', '1', 1);
  give('noa', '2', 7);
  clock.pass(1000);
  isFull = true;
  clock.pass(21 * 60_000);
  // A deletion still waiting would fail once and could come again after the new "noa" was written,
  // taking its 7 coins along. "maya" has 5 from the old name and 1 from the new.
  expect(store.sql.all('SELECT id, uid, coins FROM viewers ORDER BY id')).toEqual([
    { id: 'maya', uid: '1', coins: 6 },
    { id: 'noa', uid: '2', coins: 7 },
  ]);
  store.close();
});
