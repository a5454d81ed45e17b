/** What the dock remembers. A browser may refuse its storage; the dock then begins anew each time. */
type StorageName = 'localStorage' | 'sessionStorage';

export function readStored(storage: StorageName, key: string): string | null {
  try {
    return window[storage].getItem(key);
  } catch {
    return null;
  }
}

export function store(storage: StorageName, key: string, value: unknown): void {
  try {
    window[storage].setItem(key, JSON.stringify(value));
  } catch {
    // Nothing that a streamer in the middle of a stream should hear of.
  }
}
