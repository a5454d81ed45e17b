/** What the phone remembers. Without storage it does without. */

type Key = 'tavro.pad.key' | 'tavro.pad.page' | 'tavro.pad.homeHint' | 'tavro.pad.language';

/** Null when nothing is stored; undefined when nothing can be. */
export function stored(key: Key): string | null | undefined {
  try {
    return localStorage.getItem(key);
  } catch {
    return undefined;
  }
}

export function store(key: Key, value: string): void {
  try {
    localStorage.setItem(key, value);
  } catch {
    // It is forgotten with the page.
  }
}
