import { chmodSync, existsSync, mkdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { Clock, Log, Section, SectionShape, Store, Write } from '../contract';
import { fileStamp } from '../server/clock';
import { copyInto, type Damage, openFile } from './database';

/** The data was written by a newer version of the program, which this one would harm. */
export class DataTooNew extends Error {}

export interface HostStore extends Store {
  /** What went wrong at opening, to be told to the streamer. */
  readonly damage: Damage | null;
  /** Called when writing fails, and again only after it has worked in between. */
  onTrouble(tell: () => void): void;
  /** Writes everything that waits; true when it also has to outlast a power cut. */
  flush(lasting: boolean): void;
  /** Keeps what was stored wrong before something sound takes its place. */
  setAside(name: string, value: unknown): void;
  /** Makes the copy anew that takes the place of a damaged file. */
  renewCopy(): void;
  close(): void;
}

export interface StoreOptions {
  folder: string;
  clock: Clock;
  log: Log;
}

/** What a crash may take of the live figures. */
const gatherMs = 400;
/** While one turn isn't enough for what has gathered: viewers who act again meanwhile are written once. */
const busyGatherMs = 2000;
/** Several gifts may come at once. */
const soonMs = 100;
/** A busy stream has more to write than events can wait for, so events and disk take turns. */
const turnMs = 3;
const betweenTurnsMs = 20;
const retryAfterMs = 5000;
const copyEveryMs = 60 * 60 * 1000;

export function openStore({ folder, clock, log }: StoreOptions): HostStore {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const file = join(folder, 'tavro.db');
  const copy = join(folder, 'tavro.copy.db');
  const { database, damage } = openFile(file, copy, fileStamp(clock.now()));
  // The log has been made with the file, and holds the same secrets.
  for (const part of [file, `${file}-wal`]) if (existsSync(part)) chmodSync(part, 0o600);
  database.exec(`
    CREATE TABLE IF NOT EXISTS sections (name TEXT PRIMARY KEY, version INTEGER NOT NULL, body TEXT NOT NULL) STRICT;
    CREATE TABLE IF NOT EXISTS spoiled_sections (name TEXT, version INTEGER, body TEXT, at INTEGER);
    CREATE TABLE IF NOT EXISTS table_steps (name TEXT PRIMARY KEY, done INTEGER NOT NULL) STRICT;
    CREATE TABLE IF NOT EXISTS flushes (id INTEGER PRIMARY KEY CHECK (id = 1), count INTEGER NOT NULL) STRICT;
    INSERT OR IGNORE INTO flushes VALUES (1, 0);
  `);
  const copiedAt = existsSync(copy) ? statSync(copy).mtimeMs : 0;
  // At a start nobody is on air yet, and what was written until then has just proved to be sound. A copy from the
  // future was made before the clock was set back.
  if (Math.abs(clock.now() - copiedAt) >= copyEveryMs) renewCopy();

  const sections = new Map<string, Section<unknown>>();
  const gathered = new Set<Write>();
  const documents = new Set<Write>();
  /** In the order of their turns. */
  const due = new Set<Write>();
  const gathering = restartable(clock, () => {
    bringDue();
    takeTurn();
    busy = due.size > 0;
  });
  const soon = restartable(clock, () => {
    for (const write of documents) if (gathered.delete(write)) due.add(write);
    takeTurn();
  });
  const nextTurn = restartable(clock, takeTurn);
  let busy = false;
  let unsynced = false;
  let troubled = false;
  let tellTrouble = () => {};

  function renewCopy(): void {
    try {
      // Nothing is worth a copy before the first start is complete.
      if (!database.get('SELECT 1 FROM sections')) return;
      copyInto(database, copy);
      chmodSync(copy, 0o600);
    } catch (error) {
      log.warn('No copy of the data could be made', error);
    }
  }

  function bringDue(): void {
    for (const write of gathered) due.add(write);
    gathered.clear();
  }

  function takeTurn(): void {
    if (due.size === 0) return;
    const endsAt = performance.now() + turnMs;
    try {
      writeDue(false, () => performance.now() >= endsAt);
    } catch (error) {
      log.error('The data could not be written', error);
    }
    if (due.size > 0) nextTurn.start(betweenTurnsMs);
  }

  /**
   * Without `lasting` a write survives the end of the process; with it, the disk has confirmed it too. That
   * wait is worth it for what the streamer was told is saved, not all the time during a stream.
   */
  function writeDue(lasting: boolean, isTimeUp?: () => boolean): void {
    const begun: Write[] = [];
    try {
      if (!database.inTransaction) database.exec(`PRAGMA synchronous = ${lasting ? 'FULL' : 'NORMAL'}`);
      database.transaction(() => {
        // One event changes several documents, such as a combo and what it counts for. A crash must not find some of them
        // ahead of the others, so they are never left for another turn.
        const inOrder = [...due].sort(
          (one, other) => Number(documents.has(other)) - Number(documents.has(one)),
        );
        for (const write of inOrder) {
          if (begun.length > 0 && !documents.has(write) && isTimeUp?.()) break;
          begun.push(write);
          due.delete(write);
          let stopped = false;
          write(isTimeUp && (() => (stopped = isTimeUp())));
          if (stopped) due.add(write);
        }
        database.run('UPDATE flushes SET count = count + 1');
      });
    } catch (error) {
      for (const write of [...begun, ...due]) gathered.add(write);
      due.clear();
      const last = begun.at(-1);
      if (last && isOwnFault(error)) {
        // It has another turn with its next change, and doesn't keep all others off the disk until then.
        gathered.delete(last);
        flush(lasting);
        throw error;
      }
      if (!troubled) tellTrouble();
      troubled = true;
      gathering.start(retryAfterMs);
      throw error;
    }
    unsynced = !lasting;
    troubled = false;
  }

  function flush(lasting: boolean): void {
    bringDue();
    if (due.size > 0 || (lasting && unsynced)) writeDue(lasting);
  }

  function writer(write: Write) {
    return {
      mark() {
        gathered.add(write);
        gathering.start(busy ? busyGatherMs : gatherMs);
      },
    };
  }

  return {
    damage,
    onTrouble(tell) {
      tellTrouble = tell;
    },
    flush,
    setAside(name, value) {
      log.warn(`Parts of "${name}" were stored in a way that can't be read; all of it is kept as it was`);
      keepSpoiled(name, 0, JSON.stringify(value));
    },
    renewCopy,
    writer,
    writeSoon() {
      // A disk that refuses is asked again when it is time.
      if (!troubled) soon.start(soonMs);
    },
    sql: {
      all: database.all,
      get: database.get,
      run(text, ...values) {
        unsynced = true;
        return database.run(text, ...values);
      },
      transaction(work) {
        unsynced = true;
        return database.transaction(work);
      },
    },

    section<T>(name: string, shape: SectionShape<T>): Section<T> {
      const known = sections.get(name);
      if (known) return known as Section<T>;
      let value = read(name, shape);
      const write = () => {
        database.run(
          'INSERT INTO sections VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET version = excluded.version, body = excluded.body',
          name,
          shape.version,
          JSON.stringify(value),
        );
      };
      documents.add(write);
      const { mark } = writer(write);
      const section: Section<T> = {
        get: () => value,
        set(next) {
          value = next;
          mark();
        },
      };
      sections.set(name, section as Section<unknown>);
      return section;
    },

    tables(name, steps) {
      const done =
        database.get<{ done: number }>('SELECT done FROM table_steps WHERE name = ?', name)?.done ?? 0;
      if (done > steps.length) throw new DataTooNew(name);
      for (const [index, step] of steps.entries()) {
        if (index < done) continue;
        database.transaction(() => {
          database.exec(step);
          database.run('INSERT OR REPLACE INTO table_steps VALUES (?, ?)', name, index + 1);
        });
      }
    },

    close() {
      try {
        flush(true);
      } finally {
        // Only now: a write that fails arranges for another one.
        gathering.cancel();
        soon.cancel();
        nextTurn.cancel();
        database.close();
      }
    },
  };

  function keepSpoiled(name: string, version: number, body: string): void {
    database.run('INSERT INTO spoiled_sections VALUES (?, ?, ?, ?)', name, version, body, clock.now());
  }

  function read<T>(name: string, shape: SectionShape<T>): T {
    const row = database.get<{ version: number; body: string }>(
      'SELECT version, body FROM sections WHERE name = ?',
      name,
    );
    if (!row) return shape.initial();
    if (row.version > shape.version) throw new DataTooNew(name);
    try {
      let value: unknown = JSON.parse(row.body);
      for (let version = row.version; version < shape.version; version++) {
        const upgrade = shape.upgrades?.[version];
        if (upgrade) value = upgrade(value as never);
      }
      return value as T;
    } catch (error) {
      // The next write would take its place, so the unreadable text is kept beside it.
      log.error(`The stored state of "${name}" can't be read; it is kept, and begins anew`, error);
      keepSpoiled(name, row.version, row.body);
      return shape.initial();
    }
  }
}

/** Whether the fault lies in what was to be written, and not with the disk or the file. */
function isOwnFault(error: unknown): boolean {
  const code = String((error as { code?: unknown } | null)?.code ?? '');
  // The driver has no name for a value of the wrong type.
  return !code.includes('SQLITE') || /^SQLITE_(ERROR|MISMATCH|CONSTRAINT)|_3091$/.test(code);
}

/** Starting it while it runs changes nothing. */
function restartable(clock: Clock, run: () => void) {
  let stop: (() => void) | null = null;
  return {
    start(ms: number) {
      stop ??= clock.after(ms, () => {
        stop = null;
        run();
      });
    },
    cancel() {
      stop?.();
      stop = null;
    },
  };
}
