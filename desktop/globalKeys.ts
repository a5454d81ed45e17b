import { globalShortcut } from 'electron';
import type { TeamHotkey } from '@/core/model/data/appData';
import type { RunningHost } from '@/host/server/host';

/** A request to the host, as the dashboard's buttons send it. */
export interface KeyPress {
  path: string;
  body?: unknown;
}

const stopKey = 'Ctrl+Alt+S';
/** A key that is held down goes on pressing, some thirty times a second; no finger is as fast. */
const repeatMs = 80;

/** What the keys do that work everywhere on the computer, also while a game has the whole screen. */
export function globalKeys(hotkeys: readonly TeamHotkey[]): Map<string, KeyPress> {
  const keys = new Map<string, KeyPress>();
  for (const { key } of hotkeys) {
    if (key) keys.set(key, { path: 'api/teams/key', body: { key } });
  }
  return keys.set(stopKey, { path: 'api/stop' });
}

/** Listens to these keys instead of those before; answers the ones that another program holds. */
export function listenTo(keys: ReadonlyMap<string, KeyPress>, press: (what: KeyPress) => void): string[] {
  globalShortcut.unregisterAll();
  return [...keys].filter(([key, what]) => !register(key, () => press(what))).map(([key]) => key);
}

function register(key: string, press: () => void): boolean {
  try {
    return globalShortcut.register(key, ifStruck(press));
  } catch {
    // Not the name of a key.
    return false;
  }
}

function ifStruck(press: () => void): () => void {
  let last = Number.NEGATIVE_INFINITY;
  return () => {
    const now = performance.now();
    const isHeld = now - last < repeatMs;
    last = now;
    if (!isHeld) press();
  };
}

/**
 * Has them press the dashboard's buttons from now on, and tells pages of those that don't work. Answers how to hold the
 * teams' keys back: a key that works everywhere never reaches the page on which the streamer wants to choose it.
 * A host that runs on its own, as null says, knows nothing of this window, which then only listens to the stop key.
 */
export function followKeys(host: RunningHost | null, address: string): (hold: boolean) => void {
  const listen = (hotkeys: readonly TeamHotkey[]) =>
    listenTo(globalKeys(hotkeys), ({ path, body }) => {
      fetch(new URL(path, address), { method: 'POST', body: JSON.stringify(body) }).catch(() => {});
    });
  if (!host) {
    listen([]);
    return () => {};
  }

  const { data, live, log } = host.context;
  let taken: string[] = [];
  let chooses = false;
  const part = live.part('integrations', () => ({ keys: { taken } }));
  const follow = () => {
    if (chooses) return void listen([]);
    const { hotkeys } = data.current.teams;
    const held = listen(hotkeys);
    if (held.length) log.warn(`Another program holds these keys: ${held.join(', ')}`);
    taken = hotkeys.map(({ key }) => key).filter(key => key === stopKey || held.includes(key));
    part.changed();
  };
  follow();
  data.onChange(changed => changed.has('teams') && follow());
  return hold => {
    chooses = hold;
    follow();
  };
}
