import { useState } from 'react';
import { type DockPrefs, readPrefs } from './rules';
import { readStored, store } from './storage';

const prefsKey = 'tavro.dock.prefs';

export function useDockPrefs(): [DockPrefs, (change: Partial<DockPrefs>) => void] {
  const [prefs, setPrefs] = useState(() => readPrefs(readStored('localStorage', prefsKey)));
  const change = (changed: Partial<DockPrefs>) => {
    const next = { ...prefs, ...changed };
    setPrefs(next);
    store('localStorage', prefsKey, next);
  };
  return [prefs, change];
}
