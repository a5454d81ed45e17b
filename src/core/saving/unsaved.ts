import { useState } from 'react';
import { isRecord } from '../model/data/parseRecord';
import { secretFields } from '../model/data/secretFields';

/**
 * What a streamer has written and not saved yet, by name. It outlives its form: another page is looked at, or the
 * dashboard is loaded anew because the program has been updated. It is gone with the window.
 */
const unsaved = new Map<string, unknown>();

const storagePrefix = 'tavro.unsaved.';

/** What was kept under the name; undefined for nothing. After a reload it is what an older build may have written. */
export function readUnsaved(name: string): unknown {
  if (unsaved.has(name)) return unsaved.get(name);
  try {
    const text = sessionStorage.getItem(storagePrefix + name);
    return text === null ? undefined : JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** `written` is what may be written down of it for a reload: without passwords and keys, or null for nothing. */
export function keepUnsaved(name: string, value: unknown, written: unknown = value): void {
  if (value === undefined) unsaved.delete(name);
  else unsaved.set(name, value);
  try {
    if (written === undefined || written === null) sessionStorage.removeItem(storagePrefix + name);
    else sessionStorage.setItem(storagePrefix + name, JSON.stringify(written));
  } catch {
    // Then it lasts as long as the page.
  }
}

/** Older builds wrote these down all the same, and a window keeps what it has through an update. */
function forgetWrittenSecrets(): void {
  for (const [section, field] of Object.entries(secretFields)) {
    keepUnsaved(`${section}.${field}`, undefined);
    const draft = readUnsaved(section);
    if (!isRecord(draft) || !(field in draft)) continue;
    const { [field]: _, ...others } = draft;
    keepUnsaved(section, others);
  }
}
forgetWrittenSecrets();

/** For a page that can't be drawn with what was kept for it. */
export function forgetAllUnsaved(): void {
  unsaved.clear();
  try {
    const written = Object.keys(sessionStorage).filter(key => key.startsWith(storagePrefix));
    for (const key of written) sessionStorage.removeItem(key);
  } catch {
    // Then nothing was written.
  }
}

/** The state of a text field that is sent later. */
export function useUnsavedText(name: string): [text: string, write: (text: string) => void] {
  const [text, setText] = useState(() => {
    const kept = readUnsaved(name);
    return typeof kept === 'string' ? kept : '';
  });
  const write = (next: string) => {
    keepUnsaved(name, next || undefined);
    setText(next);
  };
  return [text, write];
}
