import { useSyncExternalStore } from 'react';
import { liveSocketUrl } from '../host/hostFetch';
import { isViewOnly } from '../host/viewOnly';
import type { AppData } from '../model/data/appData';
import { parseRecord } from '../model/data/parseRecord';
import type { Hello, HostMessage, LiveState } from '../model/live/live';
import { notify } from '../notify';
import { isMute } from '../sound/mutePage';
import { isOffAir } from '../sound/offAir';
import { hasVoices } from '../sound/speech';
import { initialLiveState, nextLiveState } from './liveState';
import { reloadForBuild, reloadForLanguage } from './pageReload';
import { type Farewell, RelayReader } from './relayReader';
import { setRemoteState } from './relayState';

const firstRetryMs = 1500;
const longestRetryMs = 15_000;

/** How the host begins every `stats` frame: a repeated one is known by its text alone and never parsed. */
const statsStart = '{"t":"stats"';

/** The relay's close codes for a browser that was thrown out, and for one that is no longer signed in. */
const closedKicked = 4003;
const closedLoggedOut = 4401;

let pageClient: LiveClient | null = null;

/** The page's one client, for helpers that stand outside the component tree; null before it is made. */
export const currentClient = (): LiveClient | null => pageClient;

/** The page's one connection to the host, and the live state that the host's messages make. */
export class LiveClient {
  readonly hello: Hello;
  /** The text of the last `stats` frame that was applied. */
  lastStats = '';
  /** Retries since the connection was last open. */
  failures = 0;
  state: LiveState = initialLiveState;
  readonly listeners = new Set<() => void>();
  readonly messageListeners = new Set<(message: HostMessage) => void>();
  private socket: WebSocket | null = null;
  private retryTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(hello: Hello) {
    this.hello = hello;
    pageClient = this;
    this.open();
  }

  getState = (): LiveState => this.state;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  onMessage = (listener: (message: HostMessage) => void): (() => void) => {
    this.messageListeners.add(listener);
    return () => this.messageListeners.delete(listener);
  };

  /** Shows the page's own change of the data before the host's `data` message arrives. */
  patchData(data: AppData): void {
    if (!isViewOnly()) this.set({ ...this.state, data });
  }

  /** Tells the host anew what this page can do. */
  greetAgain(): void {
    if (this.state.online && this.socket) this.greet(this.socket);
  }

  /** Connects anew at once, whatever the connection is doing. */
  reconnect = (): void => {
    setRemoteState({ state: 'connecting' });
    this.failures = 0;
    this.open();
  };

  open(): void {
    const socket = new WebSocket(liveSocketUrl());
    this.adopt(socket, {
      open: () => {
        this.failures = 0;
        this.greet(socket);
        this.setOnline(true);
      },
      frame: text => this.receive(text),
      close: () => {
        this.setOnline(false);
        this.retry();
      },
    });
  }

  retry(): void {
    const delay = Math.min(longestRetryMs, firstRetryMs * 2 ** this.failures);
    this.failures += 1;
    clearTimeout(this.retryTimer);
    this.retryTimer = setTimeout(() => this.open(), delay);
  }

  receive(text: string): void {
    const isStats = text.startsWith(statsStart);
    if (isStats && text === this.lastStats) return;
    const message = parseRecord(text) as HostMessage | null;
    if (!message) return;
    if (isStats) this.lastStats = text;
    this.reduce(message);
    notify(this.messageListeners, message);
  }

  reduce(message: HostMessage): void {
    if (message.t === 'build') reloadForBuild(message.build);
    else if (message.t === 'language' && this.hello.role === 'overlay') reloadForLanguage(message.code);
    const next = nextLiveState(this.state, message);
    if (next !== this.state) this.set(next);
  }

  set(state: LiveState): void {
    this.state = state;
    notify(this.listeners);
  }

  /** Feeds the client from a socket to the maker's relay, behind which the streamer's computer may come and go. */
  openRelay(socket: WebSocket): void {
    let farewell: Farewell | null = null;
    const reader = new RelayReader({
      onHostText: text => this.receive(text),
      onPresence: computer => {
        if (!computer.online) {
          setRemoteState({ state: 'offline' });
          void this.showWithoutComputer(socket);
          return;
        }
        setRemoteState({ state: 'online', version: computer.version, origin: computer.origin });
        // The greeting makes the host send its whole state once more.
        this.greet(socket);
        this.setOnline(true);
      },
      onFarewell: reason => {
        farewell = reason;
        setRemoteState({ state: reason === 'logout' ? 'logged-out' : reason });
      },
    });
    this.adopt(socket, {
      open: () => {
        this.failures = 0;
      },
      frame: text => reader.read(text),
      close: code => {
        this.setOnline(false);
        if (farewell) return;
        if (code === closedKicked) setRemoteState({ state: 'kicked' });
        else if (code === closedLoggedOut) setRemoteState({ state: 'logged-out' });
        else {
          setRemoteState({ state: 'connecting' });
          this.retry();
        }
      },
    });
  }

  /** The relayed computer is off: a page that never had data shows its screens with the defaults. */
  private async showWithoutComputer(socket: WebSocket): Promise<void> {
    this.setOnline(false);
    if (this.state.data) return;
    // Loaded only here, so that overlays don't carry every default.
    const { defaultAppData } = await import('../model/data/defaultAppData');
    if (this.socket === socket && !this.state.data) this.set({ ...this.state, data: defaultAppData() });
  }

  /**
   * Makes this the client's one socket. The one before it is closed and no longer heard, and a retry that waits is
   * dropped: two open sockets would play every alert and every sound twice.
   */
  private adopt(
    socket: WebSocket,
    on: { open: () => void; frame: (text: string) => void; close: (code: number) => void },
  ): void {
    clearTimeout(this.retryTimer);
    const old = this.socket;
    this.socket = socket;
    if (old && old !== socket) {
      old.close();
      this.setOnline(false);
    }
    const whileCurrent =
      <Args extends unknown[]>(run: (...args: Args) => void) =>
      (...args: Args) => {
        if (this.socket === socket) run(...args);
      };
    socket.addEventListener('open', whileCurrent(on.open));
    socket.addEventListener(
      'message',
      whileCurrent((event: MessageEvent) => on.frame(String(event.data))),
    );
    socket.addEventListener(
      'close',
      whileCurrent((event: CloseEvent) => on.close(event.code)),
    );
  }

  private greet(socket: WebSocket): void {
    this.lastStats = '';
    const hello: Hello = {
      ...this.hello,
      ...(isMute() && { mute: true }),
      ...(!hasVoices() && { voiceless: true }),
      ...('obsstudio' in globalThis && { obs: true }),
      ...(isOffAir() && { hidden: true }),
    };
    socket.send(JSON.stringify(hello));
  }

  private setOnline(online: boolean): void {
    if (this.state.online !== online) this.set({ ...this.state, online });
  }
}

/** The whole live state; the component renders again with every change of it. */
export const useLiveState = (client: LiveClient): LiveState =>
  useSyncExternalStore(client.subscribe, client.getState);

/**
 * One part of the live state, such as `useLive(client, state => state.games)`: the component renders again only
 * when that part is another object. So pick what is there; a list or record built in `pick` is new every time.
 */
export const useLive = <Part>(client: LiveClient, pick: (state: LiveState) => Part): Part =>
  useSyncExternalStore(client.subscribe, () => pick(client.getState()));
