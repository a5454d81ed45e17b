/*
 * Tests the live connection in two settings. The first runs a real WebSocket server on the
 * loopback address and waits in real time for what arrives. The second puts FakeSocket in place of
 * the global WebSocket and moves a fake clock, so that each opening, frame, close and retry comes
 * when the test says so; its inner group speaks the frames of the relay. In both, the globals have
 * to be replaced before a client is made, because the constructor connects at once.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type WebSocket as ServerSocket, WebSocket, WebSocketServer } from 'ws';
import type { Hello, HostMessage } from '../model/live/live';
import { emptyLiveStats } from '../model/live/stats';
import { LiveClient } from './liveClient';
import { getRemoteState } from './relayState';

/** Nothing here can speak. */
const overlay: Hello = { t: 'hello', role: 'overlay', orientation: 'portrait', voiceless: true };

/** In a browser nobody has to listen for a socket's errors. */
class BrowserSocket extends WebSocket {
  constructor(address: string) {
    super(address);
    // In Node an error event without a listener is thrown, which would end the test when a
    // connection fails.
    this.on('error', () => {});
  }
}

describe('against a host', () => {
  let server: WebSocketServer;
  let hellos: unknown[];
  let client: LiveClient;

  beforeEach(async () => {
    // Port 0 lets the system pick a free one; it is known once the server listens, and goes into
    // the location below.
    server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
    await once(server, 'listening');
    hellos = [];
    // A client greets once per connection, so the length of this list tells how many connections
    // were made.
    server.on('connection', socket => socket.on('message', text => hellos.push(JSON.parse(String(text)))));
    vi.stubGlobal('WebSocket', BrowserSocket);
    vi.stubGlobal('location', {
      protocol: 'http:',
      host: `127.0.0.1:${(server.address() as AddressInfo).port}`,
    });
    client = new LiveClient(overlay);
  });

  afterEach(() => {
    // A client lives as long as its page and would come to the next test's host.
    client.open = () => {};
    // Cuts the connections at once, without a closing handshake.
    for (const socket of server.clients) socket.terminate();
    server.close();
    vi.unstubAllGlobals();
  });

  const broadcast = (message: object) => {
    for (const socket of server.clients) socket.send(JSON.stringify(message));
  };

  it('stays on one connection however often it is told to reconnect', async () => {
    const heard: HostMessage[] = [];
    client.onMessage(message => heard.push(message));
    await vi.waitFor(() => expect(hellos).toEqual([overlay]));

    client.reconnect();
    // Comes while the socket of the first call is still connecting, which must be given up as
    // well.
    client.reconnect();
    await vi.waitFor(() => expect(client.getState().online).toBe(true));
    // The server may notice the closing of the dropped sockets a little later, hence the wait.
    await vi.waitFor(() => expect(server.clients.size).toBe(1));

    broadcast({ t: 'sound', sound: { id: 1, url: '/media/a.mp3', volume: 1 } });
    await vi.waitFor(() => expect(heard).toHaveLength(1));
    // A second connection would deliver a second copy right behind.
    broadcast({ t: 'stop' });
    await vi.waitFor(() => expect(heard.map(({ t }) => t)).toEqual(['sound', 'stop']));
    // Sockets dropped on purpose don't count as failures.
    expect(client.failures).toBe(0);
  });

  it('comes back after a lost connection, keeps what it knew and takes the first statistics again', async () => {
    const applied = vi.fn();
    client.onMessage(applied);
    await vi.waitFor(() => expect(hellos).toHaveLength(1));
    const stats = { t: 'stats', stats: { ...emptyLiveStats, likes: 5 } };
    broadcast(stats);
    broadcast({ t: 'conn', conn: { status: 'connected', username: 'dana', message: '' } });
    broadcast(stats);
    await vi.waitFor(() => expect(client.getState().conn.username).toBe('dana'));
    // Three broadcasts, but two calls: the same statistics sent again are not to reach the
    // listeners.
    expect(applied).toHaveBeenCalledTimes(2);

    for (const socket of server.clients as Set<ServerSocket>) socket.terminate();
    await vi.waitFor(() => expect(client.getState().online).toBe(false));
    expect(client.getState().stats.likes).toBe(5);
    // The second hello shows that the new connection stands; a broadcast before it would reach
    // nobody.
    await vi.waitFor(() => expect(hellos).toHaveLength(2));
    // The same statistics once more, but the first on this connection, so they count as new.
    broadcast(stats);
    await vi.waitFor(() => expect(applied).toHaveBeenCalledTimes(3));
  });
});

/** A socket that the test opens, closes and speaks through. */
class FakeSocket extends EventTarget {
  static made: FakeSocket[] = [];
  static get latest(): FakeSocket {
    return FakeSocket.made.at(-1)!;
  }
  sent: string[] = [];
  closed = false;
  constructor() {
    super();
    // Keeps every socket in the order of making, so that a test can reach those that the client
    // opens itself.
    FakeSocket.made.push(this);
  }
  send(text: string) {
    this.sent.push(text);
  }
  /**
   * Only notes the call. No close event follows until the test calls closes.
   */
  close() {
    this.closed = true;
  }
  opens() {
    this.dispatchEvent(new Event('open'));
  }
  says(frame: unknown) {
    // A string goes out as it is, which allows frames that are not valid JSON.
    const data = typeof frame === 'string' ? frame : JSON.stringify(frame);
    this.dispatchEvent(Object.assign(new Event('message'), { data }));
  }
  /**
   * 1006 is what a browser reports when a connection ends without a close frame.
   */
  closes(code = 1006) {
    this.dispatchEvent(Object.assign(new Event('close'), { code }));
  }
}

describe('with sockets of the test', () => {
  const reload = vi.fn();

  beforeEach(() => {
    vi.useFakeTimers();
    FakeSocket.made = [];
    reload.mockClear();
    vi.stubGlobal('WebSocket', FakeSocket);
    vi.stubGlobal('location', { protocol: 'https:', host: 'tavro.example', reload });
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('waits longer after each failure, 15 seconds at most, and starts over once it was connected', () => {
    new LiveClient(overlay);
    // Closes the newest socket and checks the wait to the millisecond: no new socket at delay - 1,
    // exactly one at delay.
    const fails = (delay: number) => {
      const made = FakeSocket.made.length;
      FakeSocket.latest.closes();
      vi.advanceTimersByTime(delay - 1);
      expect(FakeSocket.made).toHaveLength(made);
      vi.advanceTimersByTime(1);
      expect(FakeSocket.made).toHaveLength(made + 1);
    };
    // The wait doubles from 1500; after 12,000 it would be 24,000, which the limit cuts to 15,000.
    for (const delay of [1500, 3000, 6000, 12_000, 15_000, 15_000]) fails(delay);
    FakeSocket.latest.opens();
    fails(1500);
  });

  it('drops the old socket and its retry, and never hears a stale socket', () => {
    const client = new LiveClient(overlay);
    const stale = FakeSocket.latest;
    stale.closes();
    // The closed socket has left a retry waiting, which this call has to cancel.
    client.reconnect();
    const current = FakeSocket.latest;
    current.opens();
    stale.says({ t: 'conn', conn: { status: 'error', username: '', message: '' } });
    stale.closes();
    // Far beyond the longest wait, so a retry still alive would have made a third socket.
    vi.advanceTimersByTime(60_000);
    expect(FakeSocket.made).toEqual([stale, current]);
    expect(client.getState()).toMatchObject({ online: true, conn: { status: 'idle' } });
  });

  it('drops frames that hold no message, and lets unknown ones through to the listeners', () => {
    const client = new LiveClient(overlay);
    const before = client.getState();
    const heard = vi.fn();
    // Registered first, so that the next listener shows that a failure doesn't keep a message from
    // the others.
    client.onMessage(() => {
      throw new Error('a listener that fails');
    });
    client.onMessage(heard);
    const failures = vi.fn();
    // The error of a listener is passed on through queueMicrotask. The stub counts that and
    // doesn't run it, so the error can't fail the test.
    vi.stubGlobal('queueMicrotask', failures);
    for (const frame of ['{', 'null', '7', '[]', '"stop"']) FakeSocket.latest.says(frame);
    expect(heard).not.toHaveBeenCalled();
    FakeSocket.latest.says({ t: 'later' });
    expect(heard).toHaveBeenCalledWith({ t: 'later' });
    expect(failures).toHaveBeenCalledOnce();
    // The very same object, not just an equal one: none of these frames may replace the state.
    expect(client.getState()).toBe(before);
  });

  it('reloads an overlay for another language, never for its own, an unknown one or on the dashboard', async () => {
    vi.stubGlobal('fetch', async () => new Response());
    new LiveClient({ t: 'hello', role: 'dashboard', audio: false });
    FakeSocket.latest.says({ t: 'language', code: 'en' });
    new LiveClient(overlay);
    // From here on the newest socket is the overlay's, and Hebrew is the language it already
    // speaks.
    FakeSocket.latest.says({ t: 'language', code: 'he' });
    FakeSocket.latest.says({ t: 'language', code: 'xx' });
    // Lets pending promises settle, so that a reload on its way would show.
    await vi.advanceTimersByTimeAsync(0);
    expect(reload).not.toHaveBeenCalled();
    FakeSocket.latest.says({ t: 'language', code: 'en' });
    await vi.advanceTimersByTimeAsync(0);
    expect(reload).toHaveBeenCalledOnce();
  });

  describe('through the relay', () => {
    const relayed = () => {
      const client = new LiveClient(overlay);
      // Made after the client's own socket, so it is the latest one until the client opens
      // another.
      const socket = new FakeSocket();
      client.openRelay(socket as unknown as globalThis.WebSocket);
      socket.opens();
      return { client, socket };
    };
    const conn = JSON.stringify({ t: 'conn', conn: { status: 'connected', username: 'dana', message: '' } });

    it('greets the computer when it is there, and joins pieces unless it left in between', () => {
      const { client, socket } = relayed();
      // An open relay doesn't mean that the computer is there, so the hello has to wait for the pc
      // frame.
      expect(socket.sent).toEqual([]);
      socket.says({ r: 'p', s: 'half of a lost frame' });
      // Also discards the half frame collected before; joined to it, the next pieces would be no
      // valid JSON.
      socket.says({ r: 'pc', online: true, version: '0.6.9', origin: 'home' });
      expect(socket.sent).toEqual([JSON.stringify(overlay)]);
      expect(getRemoteState()).toEqual({ state: 'online', version: '0.6.9', origin: 'home' });
      // Cut in the middle of the JSON: nothing can be read until the piece marked last arrives.
      socket.says({ r: 'p', s: conn.slice(0, 20) });
      socket.says({ r: 'p', s: conn.slice(20), last: true });
      expect(client.getState()).toMatchObject({ online: true, conn: { username: 'dana' } });
      // A whole message comes as a pair, with its JSON text in second place.
      socket.says({ r: 'm', m: [7, '{"t":"relay","relay":{"state":"online"}}'] });
      expect(client.getState().relay).toEqual({ state: 'online' });
    });

    it('shows the default data when the computer was never there', async () => {
      vi.useRealTimers();
      const { client, socket } = relayed();
      // Without online the computer counts as away.
      socket.says({ r: 'pc' });
      expect(getRemoteState().state).toBe('offline');
      await vi.waitFor(() => expect(client.getState().data?.profiles).toHaveLength(1));
      // Having data to show doesn't make the client online.
      expect(client.getState().online).toBe(false);
    });

    it.each([
      ['a farewell', { r: 'bye', reason: 'kicked' }, 1000, 'kicked', false],
      ['a sign-out', { r: 'bye', reason: 'logout' }, 1000, 'logged-out', false],
      ['being thrown out', null, 4003, 'kicked', false],
      ['a lost sign-in', null, 4401, 'logged-out', false],
      ['a lost connection', { r: 'bye', reason: 'later' }, 1006, 'connecting', true],
    ])('after %s it knows whether to come back', (_, frame, code, state, comesBack) => {
      const { socket } = relayed();
      // Two of the cases send no frame, so there the close code alone has to decide.
      if (frame) socket.says(frame);
      socket.closes(code);
      expect(getRemoteState().state).toBe(state);
      vi.advanceTimersByTime(60_000);
      // A minute outlasts every retry, so a newest socket other than this one means that the
      // client came back.
      expect(FakeSocket.latest !== socket).toBe(comesBack);
    });
  });
});
