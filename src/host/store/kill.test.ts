/*
 * Runs the built host as a child process, kills it while four loops of requests are writing, then
 * starts it again on the same data folder and compares what it serves with what was answered
 * before. Each loop waits for an answer before it counts and sends the next request, so at most
 * one request of each loop is open at the kill. That is why the second host may be one step ahead
 * of the count, but never behind it.
 */
import { type ChildProcess, execFileSync, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';

const root = join(import.meta.dirname, '../../..');
const folder = mkdtempSync(join(tmpdir(), 'tavro-kill-'));
/**
 * The host that was started last: the one that the kill and the cleanup reach.
 */
let host: ChildProcess | null = null;

afterAll(() => {
  host?.kill('SIGKILL');
  rmSync(folder, { recursive: true, force: true });
});

/** The real host, built once: to read it from the sources takes each start much longer. */
const built = join(folder, 'built');
beforeAll(() => {
  const vite = join(root, 'node_modules/vite/bin/vite.js');
  const env = { ...process.env, TAVRO_BUILD: built, NODE_ENV: 'production' };
  const values = ['build', '-c', 'vite.host.config.ts', '--logLevel', 'warn'];
  execFileSync(process.execPath, [vite, ...values], { cwd: root, env, stdio: 'pipe' });
}, 240_000);

/**
 * Resolves with the address as soon as the host has printed it, and rejects with its whole output
 * when it exits before that. An exit later on, as by the kill, changes nothing, since the promise
 * is settled by then.
 */
async function start(): Promise<string> {
  const env = {
    ...process.env,
    TAVRO_PORT: '0',
    TAVRO_DATA: join(folder, 'data'),
    TAVRO_OPEN: '0',
    TAVRO_NETWORK: '0',
  };
  const child = spawn(process.execPath, [join(built, 'host/main.js')], { env });
  host = child;
  let output = '';
  return new Promise((resolve, reject) => {
    const read = (text: Buffer) => {
      // The output comes in pieces that may end anywhere, so the match is tried on all of it so
      // far.
      output += text;
      const address = output.match(/running at (\S+)\//)?.[1];
      if (address) resolve(address);
    };
    child.stdout.on('data', read);
    child.stderr.on('data', read);
    child.once('exit', () => reject(new Error(output)));
  });
}

// Two hosts start, which takes a busy machine long.
test('a kill in the middle of writing loses nothing that was answered', { timeout: 240_000 }, async () => {
  const address = await start();
  const sections = ['auction', 'points', 'ranking'] as const;
  const values = {
    auction: (n: number) => ({ durationSec: 100 + n }),
    points: (n: number) => ({ ...points, perCoin: n }),
    ranking: (n: number) => ({ likesDecay: n % 100 }),
  };
  // The functions in `values` read `points` only when they are called, which is after this line.
  const { points } = await (await fetch(`${address}/api/data`)).json();
  const answered = { auction: 0, points: 0, ranking: 0 };
  let gifts = 0;
  const gift = JSON.stringify({
    type: 'gift',
    user: { id: 'noa', name: 'Noa' },
    gift: 'Rose',
    coins: 1,
    count: 1,
  });

  const writing = sections.map(async section => {
    for (let n = 1; n < 1000; n++) {
      const body = JSON.stringify(values[section](n));
      const response = await fetch(`${address}/api/config/${section}`, { method: 'PUT', body });
      expect(await response.json()).toEqual({ ok: true });
      answered[section] = n;
      // Only this loop sets off the kill, after its 60th answer; the others are caught wherever
      // they are.
      if (n === 60 && section === 'points') host?.kill('SIGKILL');
    }
  });
  const giving = (async () => {
    // Has no end of its own: the loop stops when a request fails because the host is gone.
    for (;;) {
      const response = await fetch(`${address}/api/simulate`, { method: 'POST', body: gift });
      expect(await response.json()).toMatchObject({ ok: true });
      gifts++;
    }
  })();
  const ends = await Promise.allSettled([...writing, giving]);
  // A section's loop that got through all its 999 steps would be fulfilled, and the kill would not
  // have come in the middle of writing.
  expect(ends.map(end => end.status)).toEqual(['rejected', 'rejected', 'rejected', 'rejected']);
  expect(answered.points).toBeGreaterThan(30);

  const next = await start();
  const data = await (await fetch(`${next}/api/data`)).json();
  for (const section of sections) {
    // The one after the last answer may have been written, its answer lost on the way.
    const last = answered[section];
    expect([values[section](last), values[section](last + 1)]).toContainEqual(data[section]);
  }
  expect(gifts).toBeGreaterThan(30);
  const { viewers } = await (await fetch(`${next}/api/viewers?q=noa`)).json();
  // Each gift is one coin, so the coins of the viewer count the gifts that were kept.
  expect([gifts, gifts + 1]).toContain(viewers[0].coins);
});
