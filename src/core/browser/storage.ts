import { parseRecord } from '../model/data/parseRecord';

/**
 * What the browser remembers for a page. It may refuse its storage, as in a private window: then there is nothing to
 * read, and what is written is forgotten with the page, which no streamer has to hear of.
 */
class SafeStorage {
  constructor(private readonly name: 'localStorage' | 'sessionStorage') {}

  read(key: string): string | null {
    try {
      return window[this.name].getItem(key);
    } catch {
      return null;
    }
  }

  readRecord = (key: string): Record<string, unknown> | null => parseRecord(this.read(key) ?? '');

  /** The texts of a stored list. */
  readTexts(key: string): string[] {
    try {
      const texts: unknown = JSON.parse(this.read(key) ?? '[]');
      return Array.isArray(texts) ? texts.filter(text => typeof text === 'string') : [];
    } catch {
      return [];
    }
  }

  /** Null removes what is there. False when it couldn't be written. */
  write(key: string, text: string | null): boolean {
    try {
      if (text === null) window[this.name].removeItem(key);
      else window[this.name].setItem(key, text);
      return true;
    } catch {
      return false;
    }
  }

  writeJson = (key: string, value: unknown): boolean => this.write(key, JSON.stringify(value));
}

/** Lasts, and is shared by all windows of the browser. */
export const browserStore = new SafeStorage('localStorage');

/** Lasts as long as the window, also when the page is loaded anew. */
export const windowStore = new SafeStorage('sessionStorage');
