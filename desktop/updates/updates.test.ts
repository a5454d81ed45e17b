/*
 * Runs the updater against a real HTTP server on the loopback address and a temporary folder, with
 * a key pair made for this run. The server answers from `files`; `publish` puts a signed
 * announcement there, `open` makes an updater that reads it, and `reports` gathers the statuses it
 * tells. `open` needs the server to be listening already, since it asks for its port.
 */
import { generateKeyPairSync } from 'node:crypto';
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { UpdateStatus } from '@/core/desktop/desktop';
import { announce } from './sign';
import { keepUpdated } from './updates';

const { publicKey, privateKey } = generateKeyPairSync('ed25519');
const installer = Buffer.alloc(300_000, 'installer');
const files = new Map<string, Buffer | string>();
const server = createServer((request, response) => {
  const file = files.get(request.url ?? '');
  response.writeHead(file ? 200 : 404).end(file);
});

let folder: string;
let reports: UpdateStatus[];

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-updates-'));
  reports = [];
  files.clear();
  files.set('/releases/new.exe', installer);
  // Port 0 lets the system choose a free one, so the address can differ from test to test.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
});
afterEach(async () => {
  rmSync(folder, { recursive: true, force: true });
  // `close` calls back only after the connections have ended, and `fetch` may keep one open for
  // its next request.
  server.closeAllConnections();
  await new Promise(resolve => server.close(resolve));
});

/**
 * The changes are laid over the record after it was signed, so the signature still covers version
 * 0.7.0 and the real installer.
 */
const publish = (changes: object = {}) =>
  files.set(
    '/releases/latest.json',
    JSON.stringify({ ...announce('0.7.0', 'new.exe', installer, privateKey), ...changes }),
  );

const open = (version = '0.6.9') =>
  keepUpdated({
    source: {
      address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/releases/latest.json`,
      publicKey: publicKey.export({ format: 'der', type: 'spki' }).toString('base64'),
    },
    version,
    folder,
    onStatus: status => reports.push(status),
  });

test('loads a newer version, tells how far it is, and keeps it for the next start', async () => {
  publish();
  writeFileSync(join(folder, 'TAVRO-0.6.8.exe'), 'old');
  const updates = open();
  // The second call joins the run of the first; two runs would write to the same `.part` file.
  await Promise.all([updates.check(), updates.check()]);
  // Each new percentage is a report of its own, so repeats of a state are folded into one.
  expect(reports.map(({ state }) => state).filter((state, at, all) => state !== all[at - 1])).toEqual([
    'checking',
    'downloading',
    'ready',
  ]);
  expect(updates.status()).toEqual({ state: 'ready', version: '0.7.0', percent: 100 });
  const path = await updates.installer();
  expect(readFileSync(path ?? '').equals(installer)).toBe(true);
  expect(readdirSync(folder)).toEqual(['TAVRO-0.7.0.exe']);

  // The announcement is still there but the download is gone: only the file kept on disk can lead
  // to `ready`.
  files.delete('/releases/new.exe');
  const later = open();
  await later.checkQuietly();
  expect(later.status().state).toBe('ready');
});

// All of these fail before the download begins, hence the empty folder. The path in the last one
// already breaks the pattern for versions; the others get as far as the signature.
test.each([
  ['is signed by somebody else', { signature: Buffer.alloc(64).toString('base64') }],
  ['calls itself newer than what was signed', { version: '0.8.0' }],
  ['has another file', { sha512: 'ab'.repeat(64) }],
  ['leaves the folder', { version: '../../x' }],
])('nothing is installed from a release that %s', async (_what, changes) => {
  publish(changes);
  const updates = open();
  await updates.check();
  expect(updates.status().state).toBe('error');
  expect([await updates.installer(), readdirSync(folder)]).toEqual([null, []]);
});

test('a file that was exchanged is never run, neither on the way nor afterwards', async () => {
  publish();
  // The same length as announced, so the size check passes and only the hash can tell the
  // difference.
  files.set('/releases/new.exe', Buffer.alloc(installer.length, 'something'));
  const updates = open();
  await updates.check();
  expect(updates.status().state).toBe('error');
  expect(existsSync(join(folder, 'TAVRO-0.7.0.exe'))).toBe(false);

  files.set('/releases/new.exe', installer);
  await updates.check();
  // Exchanged after the check had ended in `ready`: `installer` hashes the file again before it
  // answers.
  writeFileSync(join(folder, 'TAVRO-0.7.0.exe'), 'something else');
  expect(await updates.installer()).toBe(null);
  expect(updates.status().state).toBe('error');
});

// Nothing is published at first, so both checks meet a 404; only the asked one shows it as an
// error.
test('only who asked hears that there is nothing new, or no answer', async () => {
  const updates = open('0.7.0');
  await updates.checkQuietly();
  expect(updates.status().state).toBe('idle');
  await updates.check();
  expect(updates.status().state).toBe('error');
  publish();
  await updates.check();
  expect(updates.status()).toEqual({ state: 'latest', version: '', percent: 0 });
});
