import { useState, useSyncExternalStore } from 'react';
import { isPageHidden, tellPageAway, watchPageHidden } from '../time/pageHidden';

/**
 * What only the application's own window can tell or do. Everywhere else there is no bridge: nothing is known of
 * updates, and the page's own visibility counts.
 */

const updateStates = ['idle', 'checking', 'latest', 'error', 'downloading', 'ready', 'unavailable'] as const;

export interface UpdateStatus {
  state: (typeof updateStates)[number];
  /** The newer version's number. */
  version: string;
  /** How much of it has been downloaded. */
  percent: number;
}

interface Bridge {
  onVisible?: (callback: (visible: boolean) => void) => () => void;
  update?: {
    status: () => Promise<unknown>;
    onStatus: (callback: (status: unknown) => void) => () => void;
    check: () => Promise<unknown>;
    install: () => Promise<unknown>;
  };
  holdKeys?: (hold: boolean) => Promise<unknown>;
  bot?: Partial<BotBridge>;
}

/** The chat bot, which writes from a window of the application that is signed in to TikTok. */
export interface BotBridge {
  status: () => Promise<unknown>;
  onStatus: (callback: (status: unknown) => void) => () => void;
  /** True when the sign-in was completed. */
  login: () => Promise<unknown>;
  logout: () => Promise<unknown>;
  /** True when the message is on its way into the live room of this streamer. */
  test: (text: string, username: string) => Promise<unknown>;
}

const bridge = (): Bridge | undefined => (globalThis as { desktop?: Bridge }).desktop;

// ---- Whether anybody can see the window -------------------------------------------------------------

/** True while the window is hidden: nothing needs to be fetched or moved for it then. */
export const isAway = isPageHidden;

/** Call once where a dashboard starts. */
export function watchAway(): void {
  const mark = () => document.documentElement.toggleAttribute('data-away', isPageHidden());
  watchPageHidden(mark);
  bridge()?.onVisible?.(visible => tellPageAway(visible !== true));
  mark();
}

// ---- Updates ------------------------------------------------------------------------------------------

let status: UpdateStatus | null = null;
const subscribers = new Set<() => void>();
let stopListening: (() => void) | undefined;

function receive(report: unknown): void {
  status = readStatus(report);
  for (const subscriber of [...subscribers]) subscriber();
}

function readStatus(report: unknown): UpdateStatus | null {
  const { state, version, percent } = (report ?? {}) as UpdateStatus;
  const sound = updateStates.includes(state) && typeof version === 'string' && typeof percent === 'number';
  return sound ? { state, version, percent } : null;
}

function subscribe(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  const update = bridge()?.update;
  if (update && !stopListening) {
    let reported = false;
    stopListening = update.onStatus(report => {
      reported = true;
      receive(report);
    });
    // An answer that comes after a report is older than it.
    update.status().then(
      answer => reported || receive(answer),
      () => {},
    );
  }
  return () => {
    subscribers.delete(subscriber);
    if (subscribers.size) return;
    stopListening?.();
    stopListening = undefined;
  };
}

/** Where the application's update stands; null where it can't be known. */
export const useUpdateStatus = (): UpdateStatus | null => useSyncExternalStore(subscribe, () => status);

/** How it went comes with the status. */
export function checkForUpdates(): void {
  bridge()
    ?.update?.check()
    .catch(() => {});
}

/** The application closes, installs and starts again; until then `installing` stays true. */
export function useInstallUpdate(): { installing: boolean; install: () => void } {
  const [installing, setInstalling] = useState(false);
  const install = () => {
    setInstalling(true);
    bridge()
      ?.update?.install()
      .catch(() => {});
  };
  return { installing, install };
}

// ---- The streamer's TikTok account ---------------------------------------------------------------------

/** Opens the window in which the streamer signs in; answers how to call it, or null where there is none. */
export function botSignIn(): (() => Promise<boolean>) | null {
  const bot = bridge()?.bot;
  if (typeof bot?.login !== 'function') return null;
  return async () => {
    try {
      return (await bot.login?.()) === true;
    } catch {
      return false;
    }
  };
}

/** Null outside the application's own window. */
export function botBridge(): BotBridge | null {
  const bot = bridge()?.bot;
  return typeof bot?.login === 'function' ? (bot as BotBridge) : null;
}

// ---- Keys that work everywhere -------------------------------------------------------------------------

/** Keys that give teams points reach no page. Held back, they do nothing, and can be chosen like any other. */
export function holdTeamKeys(hold: boolean): void {
  bridge()
    ?.holdKeys?.(hold)
    .catch(() => {});
}
