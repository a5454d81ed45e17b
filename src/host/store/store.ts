import { chmodSync, existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Clock, Log, Section, Store } from '../contract';
import { fileStamp } from '../server/clock';
import { followChanges } from './changes';
import { changingRows } from './changingRows';
import { copiesOf, keepCopies } from './copies';
import { type Damage, freeBytes, openFile } from './database';
import { noteDefinitions } from './definitions';
import { DataTooNew, openDocuments } from './documents';
import { openJournal } from './journal';

export { DataTooNew };

export interface HostStore extends Store {
  /** What went wrong at opening, to be told to the streamer. */
  readonly damage: Damage | null;
  /** False where an update could not keep the data as they were before it, and there is no way back. */
  readonly hasFormer: boolean;
  /** Called when writing fails, and again only after it has worked in between. */
  onTrouble(tell: () => void): void;
  /** Whether the disk takes nothing more, as far as can be told before something is to be written. */
  isFull(): boolean;
  /** Writes everything that waits; true when it also has to outlast a power cut. */
  flush(lasting: boolean): void;
  /** Keeps what was stored wrong before something sound takes its place. */
  setAside(name: string, value: unknown): void;
  /** Makes the copies anew that take the place of a damaged file, so that none holds what has been taken out. */
  renewCopies(): void;
  close(): void;
}

export interface StoreOptions {
  folder: string;
  clock: Clock;
  log: Log;
}

/** For a note of a few pages. */
const leastRoom = 64 * 1024;
/** What a step fails with when it comes once more, as after a bad disk has changed the note of it. */
const wasTaken = /already exists|duplicate column name|no such index/;

export function openStore({ folder, clock, log }: StoreOptions): HostStore {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const file = join(folder, 'tavro.db');
  const { database, damage } = openFile(file, copiesOf(file), fileStamp(clock.now()));
  // The log has been made with the file, and holds the same secrets.
  for (const part of [file, `${file}-wal`]) if (existsSync(part)) chmodSync(part, 0o600);
  const copies = keepCopies(database, { file, isSound: damage === null, clock, log });
  database.exec(
    'CREATE TABLE IF NOT EXISTS table_steps (name TEXT PRIMARY KEY, done INTEGER NOT NULL) STRICT',
  );
  const documents = openDocuments(database, clock, log);
  const journal = openJournal(database, log);
  noteDefinitions(database);
  const changes = followChanges({ database, journal, clock, log });
  const sections = new Map<string, Section<unknown>>();

  return {
    damage,
    hasFormer: copies.hasFormer,
    onTrouble: changes.onTrouble,
    flush: changes.flush,
    isFull: () => freeBytes(folder) < leastRoom || !changes.recover(),
    setAside(name, value) {
      log.warn(`Parts of "${name}" were stored in a way that can't be read; all of it is kept as it was`);
      documents.keepSpoiled(name, 0, JSON.stringify(value));
    },
    renewCopies: copies.renewAll,
    writeSoon: changes.hurry,
    sql: {
      all: database.all,
      get: database.get,
      run: (text, ...values) => changes.run(text, values),
      transaction: changes.transaction,
    },

    section(name, shape) {
      let section = sections.get(name);
      if (!section) {
        section = documents.open<unknown>(name, shape, changes.mark);
        sections.set(name, section);
      }
      return section as Section<never>;
    },

    rows(write, keyOf) {
      const rows = changingRows(write, keyOf);
      const writeAll = () => {
        if (!rows.isWritten) changes.write(rows);
      };
      return {
        mark(row) {
          rows.mark(row);
          changes.mark(rows);
        },
        write: writeAll,
        tryToWrite() {
          try {
            writeAll();
          } catch {
            // The streamer has been told, and it is tried again.
          }
        },
        isWaiting: rows.isWaiting,
        forget: rows.forget,
      };
    },

    tables(name, steps) {
      const done =
        database.get<{ done: number }>('SELECT done FROM table_steps WHERE name = ?', name)?.done ?? 0;
      if (done > steps.length) throw new DataTooNew(name);
      for (const [index, step] of steps.entries()) {
        if (index < done) continue;
        changes.transaction(() => {
          changes.run('INSERT OR REPLACE INTO table_steps VALUES (?, ?)', [name, index + 1]);
          try {
            database.exec(step);
          } catch (error) {
            if (!wasTaken.test(String(error))) throw error;
            log.warn(`Step ${index + 1} of the tables "${name}" had been taken already`, error);
          }
        });
      }
    },

    close() {
      try {
        copies.stop();
        changes.close();
        noteDefinitions(database);
        copies.renew();
      } finally {
        database.close();
      }
    },
  };
}
