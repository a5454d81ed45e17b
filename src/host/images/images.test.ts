import dns from 'node:dns';
import { mkdtempSync, readdirSync, rmSync, utimesSync } from 'node:fs';
import { createServer, get as plainGet } from 'node:http';
import type { get } from 'node:https';
import { syncBuiltinESMExports } from 'node:module';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { startTestHost } from '../testing/testHost';
import { pictureCache } from './cache';
import images from './domain';
import { download } from './download';
import { pictureType } from './pictureType';
import { isPublicAddress, lookupCertified, lookupPublic, publicUrl } from './publicAddress';

const png = Buffer.from('\x89PNG\r\n\x1a\n----', 'latin1');
const asked: string[] = [];

/** Plays every server of the internet; the first part of the path says how it behaves. */
const internet = createServer((request, response) => {
  const path = request.url ?? '';
  asked.push(path);
  if (path === '/moved') return response.writeHead(302, { location: '/picture' }).end();
  if (path === '/round') return response.writeHead(302, { location: '/round' }).end();
  if (path === '/inside') return response.writeHead(302, { location: 'https://192.168.1.1/picture' }).end();
  if (path === '/long') return response.end(Buffer.alloc(9 * 1024 * 1024));
  if (path === '/gone') return response.writeHead(404).end(png);
  response.end(png);
});
beforeAll(() => new Promise<void>(resolve => internet.listen(0, '127.0.0.1', resolve)));
afterAll(() => {
  internet.close();
});

const request = ((url: URL, options: object, answer: never) =>
  plainGet(
    { ...options, agent: undefined, port: (internet.address() as AddressInfo).port, path: url.pathname },
    answer,
  )) as unknown as typeof get;

test.each([
  ['127.0.0.1', false],
  ['10.1.2.3', false],
  ['172.31.0.1', false],
  ['192.168.0.5', false],
  ['169.254.169.254', false],
  ['100.100.0.1', false],
  ['0.0.0.0', false],
  ['255.255.255.255', false],
  ['::1', false],
  ['::ffff:127.0.0.1', false],
  ['fe80::1', false],
  ['fd00::1', false],
  ['64:ff9b::7f00:1', false],
  ['2002:7f00:1::', false],
  ['localhost', false],
  ['8.8.8.8', true],
  ['172.32.0.1', true],
  ['2606:4700::1111', true],
])('%s is out in the internet: %s', (address, expected) => {
  expect(isPublicAddress(address)).toBe(expected);
});

test.each([
  'file:///etc/passwd',
  'data:image/png;base64,AAAA',
  'https://127.0.0.1/a.png',
  'https://2130706433/a.png',
  'https://[::1]/a.png',
  'https://user:word@example.com/a.png',
  'https://example.com:8443/a.png',
  'a.png',
  '',
])('nothing is asked at "%s"', address => {
  expect(publicUrl(address)).toBeNull();
});

test('a name that stands for this computer is not looked up', async () => {
  const error = await new Promise(resolve => lookupPublic('localhost', {}, resolve));
  expect(error).toBeInstanceOf(Error);
});

test.each([
  ['93.184.215.14', true, true],
  // As a VPN program answers for every name.
  ['198.18.0.7', false, true],
  ['192.168.1.1', false, false],
])(
  'a name that stands for %s may be asked: %s, with a certificate: %s',
  async (address, plain, certified) => {
    const answer = (_name: string, _options: object, done: (error: null, found: object[]) => void) =>
      done(null, [{ address, family: 4 }]);
    const resolving = vi.spyOn(dns, 'lookup').mockImplementation(answer as never);
    syncBuiltinESMExports();
    onTestFinished(() => {
      resolving.mockRestore();
      syncBuiltinESMExports();
    });
    for (const [lookup, isAllowed] of [
      [lookupPublic, plain],
      [lookupCertified, certified],
    ] as const) {
      const error = await new Promise(resolve => lookup('example.com', {}, resolve));
      expect(error === null).toBe(isAllowed);
    }
  },
);

test.each([
  ['/picture', true],
  ['/moved', true],
  ['/round', false],
  ['/inside', false],
  ['/long', false],
  ['/gone', false],
])('from %s comes a picture: %s', async (path, expected) => {
  expect(await download(`https://example.com${path}`, request)).toEqual(expected ? png : null);
});

test('what is a picture is told by its bytes', () => {
  expect(pictureType(png)).toBe('image/png');
  expect(pictureType(Buffer.from('RIFF\0\0\0\0WEBPVP8 '))).toBe('image/webp');
  expect(pictureType(Buffer.from('<svg onload="alert(1)"/>'))).toBeNull();
  expect(pictureType(Buffer.from('<!doctype html>'))).toBeNull();
});

test('pictures that were looked at last are kept longest', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-images-'));
  const cache = pictureCache(folder);
  await cache.write('a', png);
  const [first] = readdirSync(folder);
  utimesSync(join(folder, first!), 1, 1);
  await cache.write('b', png);
  await cache.trim(png.length);
  expect([await cache.read('a'), await cache.read('b')]).toEqual([null, png]);
  rmSync(folder, { recursive: true });
});

test('a request always gets an answer', async () => {
  const host = await startTestHost({ images });
  const status = async (query: string) =>
    (await fetch(`http://localhost:${host.port}/api/img${query}`)).status;
  expect(await status('')).toBe(404);
  expect(await status('?u=')).toBe(404);
  expect(await status(`?u=${encodeURIComponent(`https://127.0.0.1:${host.port}/api/data`)}`)).toBe(404);
  expect(await status(`?u=${encodeURIComponent('http://localhost/x.png')}`)).toBe(404);
  await pictureCache(join(host.folder, 'images')).write('https://example.com/noa.png', png);
  expect(await status(`?u=${encodeURIComponent('https://example.com/noa.png')}`)).toBe(200);
  await host.stop();
});
