import { globalShortcut } from 'electron';
import type { TeamHotkey } from '@/core/model/data/appData';

/** A request to the host, as the dashboard's buttons send it. */
export interface KeyPress {
  path: string;
  body?: unknown;
}

const stopKey = 'Ctrl+Alt+S';

/** What the keys do that work everywhere on the computer, also while a game has the whole screen. */
export function globalKeys(hotkeys: readonly TeamHotkey[]): Map<string, KeyPress> {
  const keys = new Map<string, KeyPress>();
  for (const { key, team, points } of hotkeys) {
    if (key) keys.set(key, { path: 'api/teams/points', body: { team, points } });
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
