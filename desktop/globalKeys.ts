import { globalShortcut } from 'electron';
import type { TeamHotkey } from '@/core/model/data/appData';
import type { RunningHost } from '@/host/server/host';

/** A request to the host, as the dashboard's buttons send it. */
export interface KeyPress {
  path: string;
  body?: unknown;
}

const stopKey = 'Ctrl+Alt+S';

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
    return globalShortcut.register(key, press);
  } catch {
    // Not the name of a key.
    return false;
  }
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
  const part = live.part('integrations', () => ({ keys: { taken } }));
  const follow = () => {
    const { hotkeys } = data.current.teams;
    const held = listen(hotkeys);
    if (held.length) log.warn(`Another program holds these keys: ${held.join(', ')}`);
    taken = hotkeys.map(({ key }) => key).filter(key => key === stopKey || held.includes(key));
    part.changed();
  };
  follow();
  data.onChange(changed => changed.has('teams') && follow());
  return hold => (hold ? void listen([]) : follow());
}
