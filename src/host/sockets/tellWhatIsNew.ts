import type { Hello } from '@/core/model/live/live';
import type { Page } from './pages';

/** Sends whole records to the pages, to each its own part. What a page doesn't show changes nothing for it. */
export function tellWhatIsNew(open: ReadonlySet<Page>) {
  /** The latest text of each record that a page was sent, by its greeting. */
  const told = new WeakMap<Hello, Map<string, Buffer>>();

  /** Notes it as told. */
  function isNewTo(hello: Hello, name: string, text: Buffer): boolean {
    const known = told.get(hello) ?? new Map<string, Buffer>();
    told.set(hello, known);
    const isKnown = known.get(name)?.equals(text);
    known.set(name, text);
    // The dashboard may show a change of its own already, which the host has not taken.
    return !isKnown || (hello.role === 'dashboard' && name === 'data');
  }

  return {
    isNewTo,

    /** `write` is asked once for all pages that `readerOf` gives the same name. */
    tell(name: string, write: (hello: Hello) => string, readerOf: (hello: Hello) => string): void {
      const texts = new Map<string, Buffer>();
      for (const { hello, sendLatest } of open) {
        const reader = readerOf(hello);
        const text = texts.get(reader) ?? Buffer.from(write(hello));
        texts.set(reader, text);
        if (isNewTo(hello, name, text)) sendLatest(name, text);
      }
    },
  };
}
