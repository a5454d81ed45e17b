/*
 * Asks a running host whom it answers and what its paths give. The tests share one host, and each
 * set of headers in the first table is tried on a plain request and on opening a WebSocket, since
 * both must let in and refuse the same callers. The last table needs no host: it asks `pageAt`
 * directly which page belongs to a path.
 */
import { request as plainRequest } from 'node:http';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import data from '../data/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import { pageAt } from './pages';

let host: TestHost;
beforeAll(async () => {
  host = await startTestHost({ data });
});
afterAll(() => host.stop());

/** The status of a request with exactly these headers and this path, which `fetch` would both tidy up. */
function statusOf(path: string, headers: Record<string, string> = {}, method = 'GET'): Promise<number> {
  // The tables are written before the host has a port, so `PORT` in their values is filled in
  // here.
  const named = Object.entries(headers).map(([name, value]) => [
    name,
    value.replace('PORT', String(host.port)),
  ]);
  return new Promise((resolve, reject) => {
    plainRequest(
      { port: host.port, host: '127.0.0.1', path, method, headers: Object.fromEntries(named) },
      response => {
        // The body is of no interest, but it must be drained for the response to end and let go of
        // its connection.
        response.resume();
        resolve(response.statusCode ?? 0);
      },
    )
      .on('error', reject)
      .end();
  });
}

test.each<[string, Record<string, string>, boolean]>([
  ['a program on this computer', {}, true],
  ['a page of ours', { origin: 'http://localhost:PORT', 'sec-fetch-site': 'same-origin' }, true],
  ['the same page under its other name', { host: '127.0.0.1:PORT', origin: 'http://127.0.0.1:PORT' }, true],
  ['a web site', { origin: 'https://example.com', 'sec-fetch-site': 'cross-site' }, false],
  ['a page in a sealed frame', { origin: 'null' }, false],
  [
    'a page of another local server',
    { origin: 'http://localhost:3000', 'sec-fetch-site': 'same-site' },
    false,
  ],
  ['a web site whose name points here', { host: 'example.com:PORT' }, false],
  ['a picture within a web site', { 'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'no-cors' }, false],
])('%s: %j may call: %s', async (_who, headers, allowed) => {
  expect(await statusOf('/api/data', headers)).toBe(allowed ? 200 : 403);

  const address = `ws://127.0.0.1:${host.port}/ws`;
  const named = Object.fromEntries(
    Object.entries(headers).map(([name, value]) => [name, value.replace('PORT', String(host.port))]),
  );
  const socket = new WebSocket(address, { headers: named });
  const opened = await new Promise(resolve => {
    socket.once('open', () => resolve(true));
    // A refused handshake arrives here as an error, not as an answer with a status.
    socket.once('error', () => resolve(false));
  });
  socket.terminate();
  expect(opened).toBe(allowed);
});

test('the browser may come back here from a sign-in elsewhere, but only to read', async () => {
  const headers = {
    'sec-fetch-site': 'cross-site',
    'sec-fetch-mode': 'navigate',
    'sec-fetch-dest': 'document',
  };
  expect(await statusOf('/api/data', headers)).toBe(200);
  // The headers are the same as for the request above; the method makes the difference.
  expect(await statusOf('/api/profiles', headers, 'POST')).toBe(403);
});

// Sent as they stand: `fetch` would resolve some of these dots before sending, and the host would
// not get to see them.
test.each([
  '/..%2f..%2f..%2fetc/passwd',
  '/%2e%2e/%2e%2e/%2e%2e/etc/passwd',
  '/../../../../etc/passwd',
  '/media/..%2ftavro.db',
  '/nothing-here',
])('%s gives nothing', async path => {
  expect([403, 404]).toContain(await statusOf(path));
});

// Case and a closing slash make no difference. `/w/` needs one name, which `overlay.html` may
// follow: no name, or another one after it, gives null.
test.each([
  ['/', 'index.html'],
  ['/live/portrait/overlay.html', 'overlay.html'],
  ['/live/landscape/', 'overlay.html'],
  ['/w/Top-Gifts', 'overlay.html'],
  ['/W/gc-5/Overlay.html/', 'overlay.html'],
  ['/Dock', 'overlay.html'],
  ['/pad/', 'deck.html'],
  ['/w/', null],
  ['/w/a/b', null],
  ['/assets/x.js', null],
])('at %s stands %s', (path, page) => {
  expect(pageAt(path)).toBe(page);
});
