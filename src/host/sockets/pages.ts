import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Hello, HostMessage, Presence } from '@/core/model/live/live';
import type { Log } from '../contract';
import { readHello } from './hello';

export interface Page {
  hello: Hello;
  /** Texts in the order in which the page gets them. One that is urgent takes those before it along. */
  send(text: string | Buffer, isUrgent?: boolean): void;
  /** A whole record. Of those that a page which can't keep up would have to read, only the latest is kept for it. */
  sendLatest(name: string, text: Buffer): void;
}

export interface Pages {
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void;
  /** What `plays` on the stream doesn't wait until all is done that the room has delivered with it. */
  send(message: HostMessage, to: (page: Page) => boolean, plays?: boolean): void;
  /** In the order in which they came. */
  readonly open: ReadonlySet<Page>;
  presence(): Presence;
  close(): void;
}

/**
 * A page is behind when it has left what it was sent unread for so long, or so much of it: on a computer that has its
 * hands full with a game it may take longer to read than we to write. The time comes first, as systems hold megabytes
 * for a reader before they tell.
 */
const behindMs = 300;
const behindBytes = 256 * 1024;
/** What is small waits for what follows it at once; so much goes out by itself. */
const gatheredBytes = 64 * 1024;
/** Of what plays on the stream the first leaves at once, and what follows so closely with the rest of the moment. */
const apartMs = 5;
/** A page that reads nothing for so long that this much waits for it gets no more. It comes back by itself. */
const waitingBytes = 16 * 1024 * 1024;
const pulseMs = 20_000;
const farewellMs = 500;

export function openPages(options: {
  log: Log;
  /** Everything there is, for a page that is about to join, or that introduces itself anew. */
  welcome: (hello: Hello, isNew: boolean) => string[];
  /** Called when a page has come or gone. */
  onPresence: () => void;
}): Pages {
  const { log, welcome, onPresence } = options;
  const server = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024, perMessageDeflate: false });
  const open = new Set<Page>();
  let leftAt = 0;
  /** Since when each page owes an answer. It gives it once it has read everything before the question. */
  const askedAt = new WeakMap<WebSocket, number>();
  const silentMs = (socket: WebSocket) => performance.now() - (askedAt.get(socket) ?? performance.now());

  function ask(socket: WebSocket): void {
    if (askedAt.has(socket)) return;
    askedAt.set(socket, performance.now());
    socket.ping();
  }

  function feelPulses(): void {
    for (const socket of server.clients) {
      // A page that vanished without a farewell (a sleeping computer, a crashed browser) would count for ever.
      if (silentMs(socket) > pulseMs / 2) socket.terminate();
      else ask(socket);
    }
  }
  // After a storm that has held us up for seconds the answers are there, and only have to be read first.
  const pulse = setInterval(() => setImmediate(feelPulses), pulseMs);

  function accept(socket: WebSocket, { socket: line }: IncomingMessage): void {
    let page: Page | null = null;
    let isGathering = false;
    /** The newest record of each name that the page has yet to get. */
    const kept = new Map<string, Buffer>();
    const release = () => {
      isGathering = false;
      line.uncork();
    };
    /** The room delivers many events at once, and all that they have to say leaves together: each way out costs the same. */
    const write = (text: string | Buffer, isUrgent = false) => {
      if (socket.readyState !== socket.OPEN) return;
      if (!isGathering) {
        isGathering = true;
        line.cork();
        process.nextTick(release);
      }
      socket.send(text, { binary: false });
      if (isUrgent || socket.bufferedAmount >= gatheredBytes) release();
    };
    const catchUp = () => {
      if (kept.size === 0) return;
      if (silentMs(socket) < behindMs && socket.bufferedAmount < behindBytes) {
        for (const text of kept.values()) write(text);
        kept.clear();
      }
      ask(socket);
    };
    const leave = () => {
      if (page && open.delete(page)) onPresence();
      page = null;
    };
    socket.on('pong', () => {
      askedAt.delete(socket);
      catchUp();
    });
    socket.on('error', error => log.warn('A page broke the connection', error));
    socket.on('close', leave);
    socket.on('message', data => {
      const hello = readHello(String(data));
      if (!hello) return;
      const former = page;
      page = {
        hello,
        send(text, isUrgent) {
          if (socket.readyState === socket.OPEN && socket.bufferedAmount > waitingBytes) {
            log.warn('A page has stopped reading and was let go');
            socket.terminate();
          }
          write(text, isUrgent);
        },
        sendLatest(name, text) {
          kept.set(name, text);
          catchUp();
        },
      };
      kept.clear();
      // Nothing can happen between the two, so the page misses nothing and gets nothing twice.
      const all = welcome(hello, !former);
      // One that introduces itself anew was never away.
      if (former) open.delete(former);
      open.add(page);
      for (const text of all) page.send(text);
      onPresence();
    });
  }

  return {
    open,
    upgrade: (request, socket, head) => server.handleUpgrade(request, socket, head, accept),

    send(message, to, plays = false) {
      if (open.size === 0) return;
      // Written and encoded once, whatever the number of pages.
      let bytes: Buffer | null = null;
      const isUrgent = plays && performance.now() - leftAt >= apartMs;
      if (isUrgent) leftAt = performance.now();
      for (const page of open) {
        if (!to(page)) continue;
        bytes ??= Buffer.from(JSON.stringify(message));
        page.send(bytes, isUrgent);
      }
    },

    presence() {
      const full = { portrait: 0, landscape: 0 };
      const links = new Map<string, number>();
      for (const page of open) {
        if (page.hello.role !== 'overlay') continue;
        const { orientation, link } = page.hello;
        if (isFullScreen(page)) full[orientation]++;
        else if (link && link !== 'dock') links.set(link, (links.get(link) ?? 0) + 1);
      }
      return { ...full, links: Object.fromEntries(links) };
    },

    close() {
      clearInterval(pulse);
      for (const socket of server.clients) {
        socket.close(1001);
        setTimeout(() => socket.terminate(), farewellMs).unref();
      }
      server.close();
    },
  };
}

/** An overlay with a whole scene: the plain address or that of one profile, not a single widget nor the dock. */
function isFullScreen({ hello }: Page): boolean {
  return hello.role === 'overlay' && (!hello.link || hello.link.startsWith('scene-'));
}

/**
 * The one page that plays sound and speech, or they would be heard twice. The application window comes first
 * when sound plays "in the app", and a source in OBS before a browser window that shows the same overlay, best one of
 * the scene that is on air; a single widget or the dashboard in a browser only where nothing better is open.
 * The dock is a list to read along and stays silent, and a page that its browser keeps mute would swallow everything.
 */
export function soundPage(open: Iterable<Page>, output: 'app' | 'overlay'): Page | null {
  const newestFirst = [...open].reverse().filter(({ hello }) => !hello.mute);
  const newest = (fits: (page: Page) => boolean) => newestFirst.find(fits) ?? null;
  const window = newest(({ hello }) => hello.role === 'dashboard' && hello.audio);
  const isOverlay = ({ hello }: Page) => hello.role === 'overlay' && hello.link !== 'dock';
  const isShown = ({ hello }: Page) => hello.role === 'overlay' && hello.obs === true && !hello.hidden;
  const screen =
    newest(page => isShown(page) && isFullScreen(page)) ??
    newest(page => isShown(page) && isOverlay(page)) ??
    newest(page => page.hello.obs === true && isFullScreen(page)) ??
    newest(page => page.hello.obs === true && isOverlay(page)) ??
    newest(isFullScreen) ??
    newest(isOverlay);
  if (output === 'overlay') return screen;
  return window ?? screen ?? newest(({ hello }) => hello.role === 'dashboard');
}
