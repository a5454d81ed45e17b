import type { Log } from '../contract';
import type { OpenDatabase } from './database';
import { writeDocument } from './documents';
import { isOwnFault } from './faults';
import { noteReader } from './note';
import { changed } from './textChange';

/**
 * What has changed since the tables were last written. Each viewer's row stands on a page of its own in the file, and the
 * disk writes whole pages: so changes are noted here, one behind the other, and reach their tables now and then.
 */
export interface Journal {
  /** In bytes. */
  readonly size: number;
  /** The number of the next note. */
  readonly next: number;
  add(note: Uint8Array): void;
  /** What was noted before that one stands in the tables by now. */
  clear(before: number): void;
  /** After a transaction that was undone. */
  recount(): void;
}

export function openJournal(database: OpenDatabase, log: Log): Journal {
  database.exec(`
    CREATE TABLE IF NOT EXISTS flushes (id INTEGER PRIMARY KEY CHECK (id = 1), count INTEGER NOT NULL) STRICT;
    INSERT OR IGNORE INTO flushes VALUES (1, 0);
    CREATE TABLE IF NOT EXISTS journal (id INTEGER PRIMARY KEY, flushes INTEGER NOT NULL, note BLOB NOT NULL) STRICT;
  `);
  // Versions of the program from before there was a journal count so how often they write. What was noted before one of
  // them ran is out of date.
  const flushes = database.get<{ count: number }>('SELECT count FROM flushes')!.count;
  // What the program had noted when it was killed comes into the tables before anybody reads them.
  database.transaction(() => {
    const found = 'SELECT note FROM journal WHERE flushes = ? ORDER BY id';
    carryOut(database.all<{ note: Uint8Array }>(found, flushes), database, log);
    database.run('DELETE FROM journal');
  });

  let size = 0;
  let next = 0;
  const self: Journal = {
    get size() {
      return size;
    },
    get next() {
      return next;
    },
    add(note) {
      database.run('INSERT INTO journal VALUES (?, ?, ?)', next, flushes, note);
      next++;
      size += note.length;
    },
    clear(before) {
      database.run('DELETE FROM journal WHERE id < ?', before);
      self.recount();
    },
    recount() {
      // Where even that can't be read, it may hold anything; and no number may come twice.
      size = Number.POSITIVE_INFINITY;
      size = database.get<{ size: number }>(
        'SELECT coalesce(sum(length(note)), 0) AS size FROM journal',
      )!.size;
    },
  };
  return self;
}

function carryOut(notes: readonly { note: Uint8Array }[], database: OpenDatabase, log: Log): void {
  const documents = new Map<string, { version: number; parts: string[] }>();
  const attempt = (work: () => void): boolean => {
    try {
      work();
      return true;
    } catch (error) {
      if (!isOwnFault(error)) throw error;
      log.error('Something that was noted before the program was killed is lost', error);
      return false;
    }
  };
  const read = noteReader({
    document(name, version, change) {
      documents.set(name, { version, parts: changed(documents.get(name)?.parts ?? [], change) });
    },
    statement: (text, values) => void attempt(() => database.run(text, ...values)),
  });
  for (const { note } of notes) {
    // Each goes on from the one before it.
    if (!attempt(() => read(note))) break;
  }
  for (const [name, { version, parts }] of documents) writeDocument(database, name, version, parts.join(''));
}
