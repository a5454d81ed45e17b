/** Yes/no marks that the browser remembers, such as a hint that was closed. Without storage they are all unset. */
export function readFlag(key: string): boolean {
  try {
    return localStorage.getItem(key) === '1';
  } catch {
    return false;
  }
}

export function writeFlag(key: string, value: boolean): void {
  try {
    if (value) localStorage.setItem(key, '1');
    else localStorage.removeItem(key);
  } catch {
    // The mark is lost with the page, which only shows a hint once more.
  }
}
