import { spawn } from 'node:child_process';
import { on, once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished } from 'vitest';
import { WebSocket } from 'ws';
import { buildFolder } from '../../tools/buildMark.mjs';
import { openPage } from './browsers.mjs';

/**
 * Runs the built program on a free port with an empty data folder, until the test is over. A test that opens pages
 * fails when one of them throws. `room` is the address of a live room of the test's own (`src/host/testing/room.ts`);
 * without one no stream can be joined, and in no case a real one. `program` is the file that starts the host.
 */
export async function startTavro({
  room = 'http://127.0.0.1:9',
  program = join(buildFolder, 'host', 'main.js'),
} = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  let host = await startHost(program, folder, 0, room);
  onTestFinished(async () => {
    await stop(host.process, 'SIGTERM');
    rmSync(folder, { recursive: true, force: true });
  });

  return {
    address: host.address,
    folder,

    /**
     * A page in a browser of its own, so that nothing stored there is shared. With `fetchAhead` the dashboard fetches all
     * its other pages while nothing happens, as it does for streamers: more work than most tests ask for. Only with
     * `painted` can a picture be taken of it.
     */
    async open(
      path,
      { width = 1280, height = 800, touch = false, painted = false, fetchAhead = false } = {},
    ) {
      const page = await openPage({
        viewport: { width, height },
        hasTouch: touch,
        isMobile: touch,
        isUsual: touch || painted,
      });
      const context = page.context();
      // On a busy machine a large page may take so long before it hears its first click.
      context.setDefaultTimeout(30_000);
      if (!fetchAhead)
        await context.addInitScript(() => {
          window.requestIdleCallback = () => 0;
        });
      const errors = [];
      page.on('pageerror', error => errors.push(error.stack ?? error.message));
      onTestFinished(async () => {
        await context.close();
        expect(errors).toEqual([]);
      });
      await page.goto(new URL(path, host.address).href);
      return page;
    },

    /** The newest message of a type, as the dashboard gets it when it connects; the setup without its secrets. */
    async told(type) {
      if (type === 'data') return { data: await (await fetch(new URL('/api/data', host.address))).json() };
      const socket = new WebSocket(`${host.address.replace('http', 'ws')}ws`);
      try {
        await once(socket, 'open');
        socket.send(JSON.stringify({ t: 'hello', role: 'dashboard', audio: false }));
        for await (const [data] of on(socket, 'message', { signal: AbortSignal.timeout(10_000) })) {
          const message = JSON.parse(data);
          if (message.t === type) return message;
        }
      } finally {
        socket.close();
      }
    },

    async post(path, body) {
      const headers = { 'content-type': 'application/json' };
      const response = await fetch(new URL(path, host.address), {
        method: 'POST',
        headers,
        body: JSON.stringify(body),
      });
      return response.json();
    },

    /** What a power cut does: the host has no moment to put anything in order. */
    kill: () => stop(host.process, 'SIGKILL'),

    /** Starts it again at the same address, on the same data. */
    async startAgain() {
      host = await startHost(program, folder, new URL(host.address).port, room);
    },
  };
}

async function startHost(program, folder, port, room) {
  const child = spawn(process.execPath, [program], {
    env: {
      ...process.env,
      TAVRO_PORT: String(port),
      TAVRO_DATA: folder,
      TAVRO_OPEN: '0',
      TAVRO_NETWORK: '0',
      TAVRO_ROOM: room,
    },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let output = '';
  const address = await new Promise((resolve, reject) => {
    const read = data => {
      output += data;
      const found = output.match(/http:\/\/\S+/);
      if (found) resolve(found[0]);
    };
    child.stdout.on('data', read);
    child.stderr.on('data', read);
    child.once('exit', () => reject(new Error(`The host did not start:\n${output}`)));
  });
  return { process: child, address };
}

async function stop(child, signal) {
  if (child.exitCode !== null || child.signalCode !== null) return;
  const ended = once(child, 'exit');
  child.kill(signal);
  await ended;
}
