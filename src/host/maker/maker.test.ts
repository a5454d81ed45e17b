/*
 * Starts a host with the maker's domain for each test and, where a service is needed, a small HTTP
 * server on this machine to play it. The server must listen before its address goes into
 * TAVRO_SERVICE, and the host comes last, since the domain reads the address once as it starts.
 * The configuration is fetched in the background, so the tests poll for its effect before they go
 * on.
 */
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { json } from 'node:stream/consumers';
import { afterEach, expect, test, vi } from 'vitest';
import media from '../media/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import maker from './domain';

let host: TestHost;
// Without this an address set by one test would give the next one a service too.
afterEach(async () => {
  await host.stop();
  vi.unstubAllEnvs();
});

/**
 * The spaces around the title are there to be trimmed: the service is later expected to get "No
 * sound".
 */
const ticket = { kind: 'bug', title: ' No sound ', text: 'It is silent.', email: '', screen: 'home' };

test('a message that was closed stays closed, one that was only seen does not count', async () => {
  host = await startTestHost({ maker });
  const tell = (id: unknown, k: string) => host.ask('POST', '/api/messages/event', { id, k });
  await tell('news-1', 'seen');
  await tell('news-2', 'dismissed');
  await tell('news-3', 'clicked');
  await tell('news-3', 'dismissed');
  // An id that is no string fails the shape of the route, so nothing is added to the closed ones.
  expect(await tell({ no: 'text' }, 'dismissed')).toEqual({ ok: false });
  // "news-1" was only seen and is left out; "news-3" was clicked and then dismissed, yet stands
  // here once.
  expect(await host.ask('GET', '/api/messages')).toEqual({ messages: [], done: ['news-2', 'news-3'] });
});

test('without a service the pages are told so', async () => {
  host = await startTestHost({ maker });
  expect(await host.ask('POST', '/api/support/tickets', ticket)).toEqual({
    ok: false,
    error: 'not-configured',
  });
  expect(await host.ask('GET', '/api/platform-activity')).toEqual({ activity: null });
  expect((await (await host.page()).next('cloud')).cloud).toBe(null);
});

test('with one, its configuration reaches the pages once it is sound, and requests reach the service', async () => {
  // Not sound, because `off` is a word here where a list is expected.
  let config: object = { texts: { announcement: 'Hello' }, switches: { off: 'all' } };
  const received: unknown[] = [];
  const service = createServer(async (request, response) => {
    // The device follows the path as a query, also on a POST, and differs with each run, so it is
    // cut off.
    const path = request.url!.split('?')[0];
    if (request.method === 'POST') received.push([path, await json(request)]);
    if (path === '/base/config') return response.end(JSON.stringify(config));
    // Replies get a 429, which the pages must see as "rate-limited" and not as the answer below.
    response.statusCode = path?.endsWith('/reply') ? 429 : 200;
    response.end('{"ok":true,"ticket":{"id":"1"}}');
  });
  service.listen(0, '127.0.0.1');
  await once(service, 'listening');
  // The slash at the end is cut by the service, so that "/config" becomes "/base/config" and not
  // "/base//config".
  vi.stubEnv('TAVRO_SERVICE', `http://127.0.0.1:${(service.address() as AddressInfo).port}/base/`);
  host = await startTestHost({ maker });
  const page = await host.page();
  // The warning proves that the first configuration has been looked at. Without waiting for it,
  // the null below could just mean that nothing had arrived yet.
  await expect.poll(() => host.complaints).toHaveLength(1);
  expect((await page.next('cloud')).cloud).toBe(null);

  config = { ...config, switches: { off: ['tts'], message: '' } };
  // Counted before the clock moves, so that an earlier message can't pass for the new
  // configuration.
  const known = page.messages.length;
  // Exactly the time between two looks at the configuration.
  host.clock.pass(30 * 60_000);
  expect((await page.next('cloud', known)).cloud?.config).toMatchObject({
    ...config,
    update: { latest: '' },
  });

  expect(await host.ask('POST', '/api/support/tickets', ticket)).toEqual({ ok: true, ticket: { id: '1' } });
  // A blank title is refused by the host itself, so this request is not among those received
  // below.
  expect(await host.ask('POST', '/api/support/tickets', { ...ticket, title: ' ' })).toEqual({
    ok: false,
    error: 'bad-request',
  });
  expect(await host.ask('POST', '/api/support/tickets/1/reply', { text: 'More' })).toEqual({
    ok: false,
    error: 'rate-limited',
  });
  await host.ask('POST', '/api/messages/event', { id: 'news-1', k: 'clicked' });
  // The event is sent on without waiting for the service, so the page has its answer before the
  // third request need have arrived.
  await expect.poll(() => received).toHaveLength(3);
  // The device is 32 random bytes, written as 64 hex digits.
  const sender = { device: expect.stringMatching(/^[0-9a-f]{64}$/), version: expect.any(String) };
  expect(received).toEqual([
    ['/base/support/tickets', { ...ticket, title: 'No sound', ...sender }],
    ['/base/support/tickets/1/reply', { text: 'More', ...sender }],
    ['/base/messages/event', { id: 'news-1', k: 'clicked' }],
  ]);

  // Connections kept open for reuse would still be served after `close` alone; with both gone, the
  // next request fails and becomes "offline".
  service.closeAllConnections();
  service.close();
  expect(await host.ask('GET', '/api/support/tickets')).toEqual({ ok: false, error: 'offline' });
});

test('a published animation of the store comes into the library, once', async () => {
  const item = {
    category: 'מתנות',
    kind: 'image',
    published: true,
    priceCents: 0,
    duration: 0,
    createdAt: 0,
  };
  const store = [
    { ...item, id: 'rose-rain', name: 'גשם ורדים' },
    { ...item, id: 'not-yet', name: 'עוד לא', published: false },
  ];
  // Read from the working directory, so the tests have to run from the root of the project.
  const picture = readFileSync('assets/icon.png');
  const service = createServer((request, response) => {
    if (request.url === '/config') return response.end(JSON.stringify({ store }));
    response.setHeader('content-type', 'image/png');
    response.end(picture);
  });
  service.listen(0, '127.0.0.1');
  await once(service, 'listening');
  vi.stubEnv('TAVRO_SERVICE', `http://127.0.0.1:${(service.address() as AddressInfo).port}`);
  host = await startTestHost({ maker, media });
  // The unpublished item is filtered out before the configuration is shown, which leaves one of
  // the two.
  await expect.poll(() => host.context.live.read('cloud')?.config.store).toMatchObject([{ id: 'rose-rain' }]);
  const use = (item: string) => host.ask('POST', '/api/cloud/use', { item });
  const first = await use('rose-rain');
  expect(first).toMatchObject({ ok: true, url: expect.stringMatching(/^\/media\/.+\.png$/) });
  // The second use finds the item's URL in `fetched` and the file still in the library, so nothing
  // is downloaded again.
  expect(await use('rose-rain')).toEqual(first);
  // Items are looked up in the filtered store, so an unpublished one is refused as if it didn't
  // exist.
  expect(await use('not-yet')).toMatchObject({ ok: false });
  service.closeAllConnections();
  service.close();
});

test('a service that was taken over brings no script onto our pages, and fills no memory', async () => {
  const item = { category: 'x', kind: 'image', published: true, priceCents: 0, duration: 0, createdAt: 0 };
  // The place in this list is the number in the item's id. The fourth has capitals and a
  // parameter, which must be gone from the type that is handed on.
  const types = ['image/svg+xml', 'text/html', 'image/png', 'IMAGE/WebP; a=b', 'video/mp4'];
  const store = types.map((_, index) => ({ ...item, id: `item-${index}`, name: 'x' }));
  let sent = 0;
  const service = createServer((request, response) => {
    const [, kind, id] = request.url!.split('/');
    if (kind === 'config') return response.end(JSON.stringify({ store }));
    if (kind === 'store') {
      // Cuts off "item-": for "/store/item-3/preview" this gives 3, and with it the WebP type. The
      // body is the same drawing with a script for each type, so only the header decides.
      response.setHeader('content-type', types[Number(id!.slice(5))]!);
      return response.end('<svg xmlns="http://www.w3.org/2000/svg"><script>alert(1)</script></svg>');
    }
    // An answer without an end: it writes until the buffer is full, goes on at each `drain`, and
    // stops once the host has broken off the connection.
    const more = () => {
      while (!response.destroyed && response.write(Buffer.alloc(1_000_000, 32))) sent++;
    };
    response.on('drain', more);
    more();
  });
  service.listen(0, '127.0.0.1');
  await once(service, 'listening');
  vi.stubEnv('TAVRO_SERVICE', `http://127.0.0.1:${(service.address() as AddressInfo).port}`);
  host = await startTestHost({ maker });
  await expect.poll(() => host.context.live.read('cloud')?.config.store).toHaveLength(types.length);
  const previews = types.map((_, index) =>
    fetch(`http://localhost:${host.port}/api/cloud/preview/item-${index}`),
  );
  // The drawing and the page are refused by their type. The others pass, but sandboxed, although
  // their content is no picture or video either.
  expect(
    (await Promise.all(previews)).map(({ status, headers }) => [
      status,
      headers.get('content-type'),
      headers.get('content-security-policy'),
    ]),
  ).toEqual([
    [404, null, null],
    [404, null, null],
    [200, 'image/png', 'sandbox'],
    [200, 'image/webp', 'sandbox'],
    [200, 'video/mp4', 'sandbox'],
  ]);
  // The host stops reading above 16 MiB, which is within the seventeenth million bytes, and then
  // has no activity to tell.
  expect(await host.ask('GET', '/api/platform-activity')).toEqual({ activity: null });
  expect(sent).toBeLessThan(100);
  service.closeAllConnections();
  service.close();
});
