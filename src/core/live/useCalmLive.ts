import { useSyncExternalStore } from 'react';
import type { LiveState } from '../model/live/live';
import type { LiveClient } from './liveClient';

type Source = Pick<LiveClient, 'getState' | 'subscribe'>;

const pauseMs = 200;

/** They change with everything that viewers do, dozens of times a second. */
const streaming: ReadonlySet<string> = new Set<keyof LiveState>(['stats', 'feed', 'games']);

/** One for each client, so that all parts of a page are drawn together. */
const calmStates = new WeakMap<Source, CalmState>();

/**
 * Like `useLive`, for what is large or always there: drawing takes time from the computer that streams. What the
 * streamer changes shows at once, and so does an event on a quiet stream; on a busy one its figures wait for each other.
 */
export function useCalmLive<Part>(client: Source, pick: (state: LiveState) => Part): Part {
  let calm = calmStates.get(client);
  if (!calm) {
    calm = new CalmState(client);
    calmStates.set(client, calm);
  }
  const { subscribe, getState } = calm;
  return useSyncExternalStore(subscribe, () => pick(getState()));
}

class CalmState {
  readonly #client: Source;
  readonly #listeners = new Set<() => void>();
  #shown: LiveState;
  #shownAt = Number.NEGATIVE_INFINITY;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #leave = () => {};

  constructor(client: Source) {
    this.#client = client;
    this.#shown = client.getState();
  }

  /** Nobody has followed the client before the first subscription and after the last. */
  getState = (): LiveState => {
    if (this.#listeners.size === 0) this.#shown = this.#client.getState();
    return this.#shown;
  };

  subscribe = (listener: () => void): (() => void) => {
    if (this.#listeners.size === 0) {
      this.#shown = this.#client.getState();
      this.#leave = this.#client.subscribe(this.#follow);
    }
    this.#listeners.add(listener);
    return () => {
      this.#listeners.delete(listener);
      if (this.#listeners.size > 0) return;
      this.#leave();
      clearTimeout(this.#timer);
      this.#timer = undefined;
    };
  };

  #follow = (): void => {
    const rest = this.#shownAt + pauseMs - performance.now();
    if (rest <= 0 || !this.#mayWait()) this.#show();
    else this.#timer ??= setTimeout(this.#show, rest);
  };

  #mayWait(): boolean {
    const next = Object.entries(this.#client.getState());
    return next.every(([name, part]) => streaming.has(name) || part === this.#shown[name as keyof LiveState]);
  }

  #show = (): void => {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    this.#shown = this.#client.getState();
    this.#shownAt = performance.now();
    for (const listener of [...this.#listeners]) listener();
  };
}
