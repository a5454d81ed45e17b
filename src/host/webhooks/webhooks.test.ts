/*
 * Runs the webhook domain against real local HTTP servers and checks both sides: the answer that
 * the player gives and what the server heard. Each test listens on a free port, starts a test host
 * with the domain, plays webhook actions and closes both at the end. The host's clock moves only
 * by hand, so waits of five seconds pass at once. Before that, a poll makes sure that the requests
 * have reached the server.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { startTestHost } from '../testing/testHost';
import webhooks from './domain';

const roses = {
  type: 'gift',
  user: { id: 'noa', name: 'Noa' },
  gift: 'Rose',
  coins: 1,
  count: 5,
} as const;

test('addresses get the event, and one that doesn’t answer ends after five seconds at most', async () => {
  const heard: { method?: string; url?: string; body: string }[] = [];
  const server = createServer((request, response) => {
    let body = '';
    request.on('data', part => {
      body += part;
    });
    // Noted only when the whole body is in, and before any answer goes out, so an awaited call
    // finds its entry in `heard`. A silent request is noted too, though nothing is sent back.
    request.on('end', () => {
      const { method, url } = request;
      heard.push({ method, url, body });
      if (url === '/other') response.writeHead(101, { connection: 'upgrade', upgrade: 'other' }).end();
      else if (url !== '/silent') response.writeHead(url === '/gone' ? 404 : 200).end('thanks');
    });
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  // Port 0 lets the system pick a free port, so the address can be read only once the server
  // listens.
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const host = await startTestHost({ webhooks });
  const { player } = host.context;
  const call = (path: string, method: 'GET' | 'POST' = 'POST') =>
    player.play({ what: 'webhook', url: address + path, method, event: roses });

  expect(await call('/live')).toEqual({ ok: true });
  // The indexes into `heard` hold because each call is awaited before the next one starts.
  expect(JSON.parse(heard[0]!.body)).toEqual({
    event: roses,
    text: 'Rose ×5',
    // For Discord.
    content: 'Noa: Rose ×5',
    allowed_mentions: { parse: [] },
  });
  expect(await call('/wheel?user=noa', 'GET')).toEqual({ ok: true });
  expect(heard[1]).toEqual({ method: 'GET', url: '/wheel?user=noa', body: '' });
  expect(await host.ask('POST', '/api/webhook/test', { url: `${address}/test` })).toEqual({ ok: true });
  expect(JSON.parse(heard[2]!.body)).toMatchObject({ event: { type: 'test', user: { id: 'test_user' } } });
  expect(await call('/gone')).toEqual({ ok: false, message: 'השרת ענה בשגיאה 404.' });
  // A 101 only offers to switch protocols, and the caller gets the same message as for a server
  // that can't be reached.
  expect(await call('/other')).toEqual({ ok: false, message: expect.stringContaining('השרת לא ענה') });

  const silent = call('/silent');
  // The sixth request, after live, wheel, test, gone and other. Moving the clock before it arrives
  // would not test a server that heard and kept silent.
  await expect.poll(() => heard.length).toBe(6);
  host.clock.pass(5000);
  expect(await silent).toEqual({ ok: false, message: expect.stringContaining('תוך 5 שניות') });
  // `close` calls back only when no connection is left, so those still open are ended first. The
  // next call then meets a closed port.
  server.closeAllConnections();
  await new Promise(resolve => server.close(resolve));
  expect(await call('/live')).toEqual({ ok: false, message: expect.stringContaining('השרת לא ענה') });
  expect(await host.ask('POST', '/api/webhook/test', { url: 'file:///etc/passwd' })).toMatchObject({
    ok: false,
  });
  await host.stop();
});

test('neither an address nor a server that has moved leads back to the program, or from outside into the network', async () => {
  const heard: string[] = [];
  // Filled in later, since one of the targets needs the host's port. The server looks a path up at
  // each request.
  let places: Record<string, string> = {};
  const server = createServer((request, response) => {
    heard.push(`${request.method} ${request.url}`);
    const location = places[request.url!];
    // A 307 keeps the method, which is why the followed request is heard as `POST /here` and not
    // as a GET.
    response.writeHead(location ? 307 : 200, location ? { location } : {}).end();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const reached: string[] = [];
  const host = await startTestHost({
    webhooks,
    target: ({ routes }) => routes.post('/api/target', () => void reached.push('target')),
  });
  const own = `http://127.0.0.1:${host.port}/api/target`;
  places = { '/moved': '/here', '/back': own, '/out': 'http://example.com/' };
  const call = async (url: string) =>
    (await host.context.player.play({ what: 'webhook', url, method: 'POST', event: roses })).ok;
  const there = (path: string) => call(`http://localhost:${port}${path}`);

  // Awaited one by one inside the array, so `heard` has a fixed order. A move within the same
  // server is followed; one to the host's own port or to an outside address fails after its first
  // request.
  expect([await there('/moved'), await there('/back'), await there('/out')]).toEqual([true, false, false]);
  expect(heard).toEqual(['POST /moved', 'POST /here', 'POST /back', 'POST /out']);
  for (const name of ['localhost', '127.0.0.1', '[::1]', '2130706433'])
    expect(await call(`http://${name}:${host.port}/api/target`)).toBe(false);
  // A false answer alone could also come from a request that arrived and went badly; this shows
  // that the route never ran.
  expect(reached).toEqual([]);
  server.close();
  await host.stop();
});

test('a shower of gifts is told in full, and what a silent address holds up ends with the wait or with a stop', async () => {
  const heard: string[] = [];
  const server = createServer((request, response) => {
    heard.push(request.url!);
    if (request.url !== '/silent') response.end();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  const host = await startTestHost({ webhooks });
  const call = (path: string, times: number) =>
    Array.from({ length: times }, () =>
      host.context.player.play({
        what: 'webhook',
        url: `http://127.0.0.1:${port}${path}`,
        method: 'GET',
        event: roses,
      }),
    );

  // With 100 places, 200 of these wait, and each that ends calls the next one in. The clock stands
  // still meanwhile, so none of them can miss its turn.
  const answers = await Promise.all(call('/live', 300));
  expect([answers.filter(({ ok }) => ok).length, heard.length]).toEqual([300, 300]);

  // These fill all 100 places and are left unanswered, so whatever is played next has to wait.
  // With the 300 before them the server has heard 400.
  call('/silent', 100);
  await expect.poll(() => heard.length).toBe(400);
  const [stopped] = call('/live', 1);
  host.context.stopping.stop();
  expect(await stopped).toEqual({ ok: true });
  // The stop ended only what was waiting at that moment. This one joins the queue afterwards, so
  // its own five seconds have to run out.
  const [late] = call('/live', 1);
  host.clock.pass(5000);
  expect(await late).toEqual({ ok: false, message: expect.stringContaining('יותר מדי') });
  // Still 400: the call that the stop ended was answered with `ok: true` without being sent, and
  // the late one wasn't sent either.
  expect(heard).toHaveLength(400);
  server.closeAllConnections();
  server.close();
  await host.stop();
});
