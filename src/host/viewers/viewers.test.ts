import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import type { LiveEvent } from '@/core/model/events/events';
import type { ViewerPage } from '@/core/model/viewers/viewers';
import { handClock } from '../testing/handClock';
import { startTestHost, type TestHost } from '../testing/testHost';
import viewers from './domain';

const folder = mkdtempSync(join(tmpdir(), 'tavro-viewers-'));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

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
const page = (host: TestHost, query = '', sort = 'points') =>
  host.ask<ViewerPage>('GET', `/api/viewers?q=${encodeURIComponent(query)}&sort=${sort}`);
const record = (host: TestHost) => host.context.live.read('stats');

test('gives points exactly, also for the smallest rates, and remembers everyone but the test viewer', async () => {
  const clock = handClock();
  let host = await startTestHost({ viewers }, { folder, clock });
  for (let time = 0; time < 5; time++) expect(handle(host, chat('noa')).points).toBe(0.2);
  expect(host.context.services.find('viewers')!.find('@Noa')!.points).toBe(1);
  for (let time = 0; time < 30; time++) handle(host, likes('noa', 1));
  handle(host, roses('constructor', 7));
  handle(host, { type: 'join', user: user('passer') });
  expect(handle(host, roses('test_viewer', 100)).points).toBe(100);
  expect(host.context.services.find('viewers')!.addPoints(user('test_viewer'), 50)).toBe(50);

  host.context.data.update('points', { ...host.context.data.current.points, enabled: false });
  expect(handle(host, roses('constructor', 3)).points).toBe(0);

  const whole = await page(host);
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
  const ranked = [
    [
      ['constructor', 7],
      ['noa', 1.3],
    ],
    [['constructor', 10]],
  ];
  expect(lists()).toEqual(ranked);
  await host.stop();
  host = await startTestHost({ viewers }, { folder, clock: handClock(clock.now()) });
  expect(await page(host)).toEqual(whole);
  expect(lists()).toEqual(ranked);
  await host.stop();
});

test('finds viewers by name or user name, and adds up those it found', async () => {
  const host = await startTestHost({ viewers });
  const everyone = [user('noa_1', 'נועה'), user('dan', 'Dan 100%'), user('danit', 'Ωmega')];
  for (const [index, viewer] of everyone.entries()) {
    host.clock.pass(1000);
    handle(host, { type: 'like', user: viewer, count: 100 * (index + 1) });
  }
  for (const [query, found] of [
    ['', ['danit', 'dan', 'noa_1']],
    ['@DAN', ['danit', 'dan']],
    ['נוע', ['noa_1']],
    ['ωmega', ['danit']],
    ['100%', ['dan']],
    ['%', ['dan']],
    ['nobody', []],
  ] as const)
    expect((await page(host, query, 'lastSeen')).viewers.map(({ id }) => id)).toEqual(found);
  expect(await page(host, 'dan')).toMatchObject({ total: 2, totals: { viewers: 2, likes: 500 } });

  const service = host.context.services.find('viewers')!;
  for (const id of ['shir', 'shir.live']) {
    host.clock.pass(1000);
    handle(host, { type: 'like', user: { ...user(id, 'Shir'), uid: '690' }, count: 1 });
  }
  expect([service.find('shir')?.uid, service.findByUid('690')?.id]).toEqual(['690', 'shir.live']);
  expect([service.findByUid('7'), service.findByUid('')]).toEqual([null, null]);
  await host.stop();
});

test('lets the streamer correct, remove and reset, and keeps the rankings right', async () => {
  const host = await startTestHost({ viewers });
  for (const [index, id] of ['a', 'b', 'c'].entries()) handle(host, roses(id, 10 * (index + 1)));
  const changes: [string, number][] = [];
  host.context.services.find('viewers')!.onPoints(({ id }, change) => changes.push([id, change]));
  const post = (path: string, body?: unknown) => host.ask('POST', path, body);
  const top = () => record(host).topPoints.map(({ user, value }) => [user.id, value]);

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
  await post('/api/supporters', { username: 'C', coins: 1 });
  expect(record(host).topSupporters!.map(({ user, value }) => [user.name, value])).toEqual([
    ['Old.Friend', 500],
    ['b', 20],
    ['a', 10],
    ['c', 1],
  ]);

  expect(await host.ask('DELETE', '/api/viewers/b')).toEqual({ ok: true });
  expect(top()).toEqual([['a', 15.5]]);
  handle(host, roses('b', 1));
  expect(await page(host, 'b')).toMatchObject({ viewers: [{ points: 1, coins: 1 }] });

  // Numbers that no column can hold would keep everything else from being saved too.
  const { addPoints } = host.context.services.find('viewers')!;
  addPoints(user('a'), Number.NaN);
  addPoints(user('a'), 1e30);
  expect(await post('/api/viewers/a/points', { delta: -1 })).toEqual({ ok: true });

  await post('/api/viewers/reset-points');
  expect(top()).toEqual([]);
  expect(await page(host)).toMatchObject({ total: 4, totals: { points: 0, coins: 512 } });
  handle(host, roses('a', 2));
  expect(top()).toEqual([['a', 2]]);
  await host.stop();
});
