/*
 * Drives one test host over loopback to check which requests pass the network door, how it limits
 * connections and waiting requests, and what it answers for a taken port. The tests share that
 * host, so each one that gets the door open closes it again and reads the port only after opening.
 * Requests go through `ask`, or over raw sockets where the connection itself is tested. The last
 * test needs no host.
 */
import { once } from 'node:events';
import { createServer, request as plainRequest } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import type { networkInterfaces } from 'node:os';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import type { HostContext } from '../contract';
import data from '../data/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import { addressesOf } from './networkAddresses';

function deck({ routes }: HostContext) {
  // Marked for the network, it answers with what the handler was told about the caller.
  routes.get('/pad/api/state', { network: true }, ({ dashboard, from }) => ({ dashboard, from }));
  routes.get('/api/deck/info', () => ({ key: 'sesame' }));
}

let host: TestHost;
beforeAll(async () => {
  host = await startTestHost({ data, deck });
});
afterAll(() => host.stop());

/** As a phone asks, with the path exactly as it stands here. */
const ask = (path: string, method = 'GET'): Promise<{ status: number; text: string }> =>
  new Promise((resolve, reject) => {
    const { port } = host.context.networkDoor;
    const headers = { host: `192.168.1.5:${port}`, referer: `http://192.168.1.5:${port}/` };
    // `fetch` would resolve the dots in a path before sending it, and the door would never see
    // them.
    plainRequest({ port, host: '127.0.0.1', path, method, headers }, async response => {
      let text = '';
      for await (const part of response) text += part;
      resolve({ status: response.statusCode ?? 0, text });
    })
      .on('error', reject)
      .end();
  });

test('devices in the network reach what is marked for them, and only while the door is open', async () => {
  const { networkDoor } = host.context;
  expect(await networkDoor.open(0)).toEqual({ ok: true });
  // A route marked for the network gets `dashboard: false`, whatever `host` and `referer` say.
  expect(JSON.parse((await ask('/pad/api/state')).text)).toEqual({ dashboard: false, from: '127.0.0.1' });
  for (const path of [
    '/',
    '/index.html',
    '/live/portrait',
    '/api/data',
    '/api/deck/info',
    '/%61pi/data',
    '/pad/api/../../api/data',
    '/pad/..%2fapi/data',
    '/pad/..',
    '//api/data',
    '/assets/../index.html',
    'http://localhost/api/data',
    '/media/a.mp4',
    '/ws',
  ])
    expect(await ask(path), path).toMatchObject({ status: 403 });
  expect(await ask('/api/stop', 'POST')).toMatchObject({ status: 403 });
  // Let in; the test has no built pages.
  for (const path of ['/pad?k=1', '/pad/icon-192.png', '/pad/manifest.webmanifest'])
    expect(await ask(path), path).toMatchObject({ status: 404 });
  const socket = new WebSocket(`ws://127.0.0.1:${networkDoor.port}/ws`);
  expect(await new Promise(resolve => socket.once('error', resolve))).toBeInstanceOf(Error);

  // Kept here because closing sets the door's port back to 0.
  const { port } = networkDoor;
  await networkDoor.close();
  expect(networkDoor.port).toBe(0);
  await expect(fetch(`http://127.0.0.1:${port}/pad/api/state`)).rejects.toThrow();
  expect((await fetch(`http://127.0.0.1:${host.port}/pad/api/state`)).status).toBe(200);
});

// macOS gives a computer no second address of its own.
test.skipIf(process.platform === 'darwin')('devices that say nothing can’t keep out the others', async () => {
  const { networkDoor } = host.context;
  await networkDoor.open(0);
  const { port } = networkDoor;
  let refused = 0;
  const beSilent = (localAddress: string) =>
    Array.from({ length: 100 }, () =>
      connect({ port, host: '127.0.0.1', localAddress })
        .on('close', () => refused++)
        .on('error', () => {}),
    );
  const silent = Array.from({ length: 10 }, (_, device) => beSilent(`127.0.0.${device + 10}`)).flat();
  // Ten devices with 100 connections each make 1000. The door keeps 20 of each, so 800 are closed
  // and the remaining 200 fill it.
  await expect.poll(() => refused).toBe(800);
  const phone = { port, host: '127.0.0.1', localAddress: '127.0.0.2', path: '/pad/api/state' };
  // The door is full now, so the phone's connection takes the place of the oldest silent one.
  const [answer] = await once(plainRequest(phone).end(), 'response');
  expect(answer.statusCode).toBe(200);
  answer.destroy();
  for (const socket of silent) socket.destroy();
  await networkDoor.close();
});

test('a device may ask for several things at once, but not without end', async () => {
  const { networkDoor } = host.context;
  await networkDoor.open(0);
  const answersTo = (requests: number) =>
    new Promise(resolve => {
      let text = '';
      // The blank line that ends the headers is left off, so the last request can still add a
      // header.
      const request = 'GET /pad/api/state HTTP/1.1\r\nHost: phone\r\n';
      const socket = connect({ port: networkDoor.port, host: '127.0.0.1' })
        .on('data', part => (text += part))
        .on('error', () => {})
        .on('close', () => resolve(text.split('HTTP/1.1 200').length - 1));
      socket.write(`${request}\r\n`.repeat(requests - 1));
      // Makes the server hang up after the last answer, since the count is resolved on `close`.
      socket.write(`${request}Connection: close\r\n\r\n`);
    });
  expect(await answersTo(6)).toBe(6);
  expect(await answersTo(500)).toBe(0);
  await networkDoor.close();
});

test('a port that another program has is told', async () => {
  const other = createServer();
  await new Promise<void>(resolve => other.listen(0, '127.0.0.1', resolve));
  const { port } = other.address() as AddressInfo;
  const answer = await host.context.networkDoor.open(port);
  expect(answer).toEqual({ ok: false, message: expect.stringContaining(String(port)) });
  other.close();
});

test('names the address first that a phone at home most likely reaches', () => {
  const at = (address: string, more = {}) => [{ address, family: 'IPv4', internal: false, ...more }];
  const found = addressesOf({
    lo: at('127.0.0.1', { internal: true }),
    'vEthernet (WSL)': at('172.20.0.1'),
    Ethernet: at('10.0.0.7'),
    'Wi-Fi': [...at('fe80::1', { family: 'IPv6' }), ...at('192.168.1.5')],
    Sleeping: at('169.254.3.4'),
  } as unknown as ReturnType<typeof networkInterfaces>);
  // Loopback, the WSL adapter, IPv6 and the self-assigned 169.254 address drop out. The 192.168
  // address comes before the 10. one, although Ethernet stands first in the input.
  expect(found).toEqual(['192.168.1.5', '10.0.0.7']);
});
