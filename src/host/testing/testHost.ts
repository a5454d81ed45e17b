import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Hello, HostMessage } from '@/core/model/live/live';
import type { HostContext, HostDomain, Log } from '../contract';
import { startHost } from '../server/host';
import { type HandClock, handClock } from './handClock';

export interface TestHost {
  context: HostContext;
  clock: HandClock;
  folder: string;
  port: number;
  /** What was logged as a warning or an error. */
  complaints: string[];
  /** A request of the dashboard; answers the JSON. */
  ask<T = Record<string, unknown>>(method: string, path: string, body?: unknown): Promise<T>;
  /** Connects a page and waits until it has everything that a page gets at first. */
  page(hello?: Hello): Promise<TestPage>;
  stop(): Promise<void>;
}

export interface TestPage {
  /** Everything received so far, oldest first. */
  messages: HostMessage[];
  /** The newest message of a type, waited for when none has come yet. */
  next<T extends HostMessage['t']>(t: T, after?: number): Promise<Extract<HostMessage, { t: T }>>;
  /** Waits until everything that the host has sent so far is in `messages`. */
  caughtUp(): Promise<void>;
  /** Waits until the host has noticed. */
  close(): Promise<void>;
}

/**
 * The real host, with a data folder and a port of its own and a clock that the test moves. By default only the
 * domains that are given run in it:
 *
 *     const host = await startTestHost({ viewers });
 *     host.context.road.handle({ type: 'follow', user }, { source: 'live' });
 *     expect(await host.ask('GET', '/api/viewers')).toMatchObject({ total: 1 });
 *     await host.stop();
 */
export async function startTestHost(
  domains: Record<string, HostDomain>,
  { folder, clock = handClock() }: { folder?: string; clock?: HandClock } = {},
): Promise<TestHost> {
  // What takes the host long it does less often, and a busy machine would make another outcome of a test.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now());
  const ownFolder = folder ?? mkdtempSync(join(tmpdir(), 'tavro-'));
  const complaints: string[] = [];
  const complain = (text: string, error?: unknown) => {
    complaints.push(
      error === undefined ? text : `${text}: ${error instanceof Error ? error.message : error}`,
    );
  };
  const log: Log = { info: () => {}, warn: complain, error: complain };
  const host = await startHost({
    port: 0,
    folder: ownFolder,
    pages: join(ownFolder, 'pages'),
    clock,
    log,
    domains: new Map(Object.entries(domains)),
  });
  const { port, context } = host;

  return {
    context,
    clock,
    port,
    complaints,
    folder: ownFolder,

    async ask(method, path, body) {
      const response = await fetch(`http://localhost:${port}${path}`, {
        method,
        headers: { referer: `http://localhost:${port}/` },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      return (await response.json()) as never;
    },

    async page(hello = { t: 'hello', role: 'dashboard', audio: false }) {
      const page = await connect(port, hello);
      await page.next('data');
      return page;
    },

    async stop() {
      await host.stop();
      if (!folder) rmSync(ownFolder, { recursive: true, force: true });
    },
  };
}

async function connect(port: number, hello: Hello): Promise<TestPage> {
  const socket = new WebSocket(`ws://localhost:${port}/ws`);
  const messages: HostMessage[] = [];
  const waiting = new Set<() => void>();
  socket.on('message', data => {
    messages.push(JSON.parse(String(data)));
    for (const look of waiting) look();
  });
  await new Promise((resolve, reject) => {
    socket.once('open', resolve);
    socket.once('error', reject);
  });
  socket.send(JSON.stringify(hello));
  return {
    messages,
    caughtUp: () =>
      new Promise(resolve => {
        // The answer comes after all that was on its way before it.
        socket.once('pong', () => resolve());
        socket.ping();
      }),
    async close() {
      const gone = new Promise(resolve => socket.once('close', resolve));
      socket.close();
      await gone;
      // The host's side ends in one of the next turns.
      await new Promise(resolve => setTimeout(resolve, 20));
    },
    next: (t, after = 0) =>
      new Promise(resolve => {
        const look = () => {
          const found = messages.slice(after).findLast(message => message.t === t);
          if (!found) return;
          waiting.delete(look);
          resolve(found as never);
        };
        waiting.add(look);
        look();
      }),
  };
}
