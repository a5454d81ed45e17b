/*
 * Reads the preferences from the browser's storage once, through readPrefs, then lays each change
 * over the current ones and writes the whole set back at once.
 */
import { useState } from 'react';
import { browserStore } from '@/core/browser/storage';
import { type DockPrefs, readPrefs } from './rules';

const prefsKey = 'tavro.dock.prefs';

export function useDockPrefs(): [DockPrefs, (change: Partial<DockPrefs>) => void] {
  const [prefs, setPrefs] = useState(() => readPrefs(browserStore.read(prefsKey)));
  const change = (changed: Partial<DockPrefs>) => {
    const next = { ...prefs, ...changed };
    setPrefs(next);
    browserStore.writeJson(prefsKey, next);
  };
  return [prefs, change];
}
