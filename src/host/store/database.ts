import { existsSync, rmSync, statfsSync, statSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { pathToFileURL } from 'node:url';
import Database from 'libsql';
import type { Sql, SqlValue } from '../contract';
import { renameFreshSync } from '../server/renameFresh';
import { areDefinitionsSound } from './definitions';
import { codeOf } from './faults';
import { findDamagedTexts, mendText } from './mendTexts';

/** Another process has the file open: two hosts on one folder would write over each other. */
export class DataInUse extends Error {}

export interface OpenDatabase extends Sql {
  readonly inTransaction: boolean;
  exec(text: string): void;
  close(): void;
}

/** What became of a file that couldn't be opened as it was. */
export interface Damage {
  /** Where the remains were put; null when the file had vanished. */
  setAside: string | null;
  /** Whether the last good copy took the place of what was lost, or it begins anew; null when only letters were lost. */
  fromCopy: boolean | null;
}

/** Opens the file. Where it is damaged, it is kept as it was, and mended or replaced by the first good copy. */
export function openFile(
  file: string,
  copies: readonly string[],
  stamp: string,
): { database: OpenDatabase; damage: Damage | null } {
  const remains = `${file}.damaged-${stamp}`;
  const isThere = existsSync(file) && statSync(file).size > 0;
  const found = copies.filter(copy => existsSync(copy));
  // Without a copy this is simply the first start.
  if (!isThere && found.length === 0) return { database: open(file), damage: null };
  if (isThere) {
    try {
      return { damage: mend(file, found, remains), database: open(file) };
    } catch (error) {
      if (!isDamage(error)) throw error;
    }
  }
  moveAway(file, remains);
  const setAside = isThere ? remains : null;
  for (const copy of found) {
    const unfinished = `${file}.unfinished-${stamp}`;
    try {
      attached({ data: copy }, sql => copyInto(sql, file, 'data'));
      mend(file, found, unfinished);
      return { database: open(file), damage: { setAside, fromCopy: true } };
    } catch (error) {
      // On a full disk the copy waits for the next start.
      if (!isDamage(error)) throw error;
      moveAway(file, unfinished);
    }
  }
  return { database: open(file), damage: { setAside, fromCopy: false } };
}

/** Writes a whole and compact copy. Until it is complete, nothing stands or changes in its place. */
export function copyInto(database: OpenDatabase, target: string, source = 'main'): void {
  const fresh = `${target}.new`;
  try {
    beginPrivate(fresh);
    database.exec(`VACUUM ${source} INTO ${quoted(fresh)}`);
    renameFreshSync(fresh, target);
  } finally {
    rmSync(fresh, { force: true });
  }
}

/**
 * The same of an open file while everything else goes on: until the copy is complete, `database` writes to its log alone.
 * SQLite itself has to read the file, as whoever else closes it gives back the lock that keeps a second program out.
 */
export async function copyAside(database: OpenDatabase, file: string, target: string): Promise<void> {
  const { default: Connection } = await import('libsql/promise');
  const reader = new Connection(':memory:', {});
  try {
    beginPrivate(target);
    database.exec('PRAGMA wal_autocheckpoint = 0');
    const emptied = database.get<{ busy: number }>('PRAGMA wal_checkpoint(TRUNCATE)');
    if (emptied?.busy !== 0) throw new Error('The log could not be emptied');
    await reader.exec(`ATTACH ${quoted(`${pathToFileURL(file)}?immutable=1`)} AS data`);
    await reader.exec(`VACUUM data INTO ${quoted(target)}`);
  } catch (error) {
    rmSync(target, { force: true });
    throw error;
  } finally {
    reader.close();
    database.exec(`PRAGMA wal_autocheckpoint = ${logPages}`);
  }
}

/** A copy holds the same secrets from its first page on, and the folder may be open to others. */
function beginPrivate(file: string): void {
  rmSync(file, { force: true });
  writeFileSync(file, '', { mode: 0o600 });
}

/** Drives of the network may not tell, and say 0 of everything. */
export function freeBytes(folder: string): number {
  const { blocks, bavail, bsize } = statfsSync(folder);
  return blocks > 0 ? bavail * bsize : Number.POSITIVE_INFINITY;
}

/** What the stream has to write next needs the room more than any copy. */
export function checkRoom(file: string): void {
  if (freeBytes(dirname(file)) < 3 * statSync(file).size)
    throw new Error('The disk has hardly any room left');
}

/** Makes sure that all in the file can be read, and answers what that took. Throws when too much is damaged. */
function mend(file: string, copies: readonly string[], remains: string): Damage | null {
  const texts = attached({ data: file }, sql => {
    checkWhole(sql);
    return findDamagedTexts(sql);
  });
  if (!texts.length) return null;
  return attached({ data: file, copy: copies.find(isWhole) ?? ':memory:' }, sql => {
    copyInto(sql, remains, 'data');
    const returned = sql.transaction(() => texts.filter(text => mendText(sql, text)));
    return { setAside: remains, fromCopy: returned.length > 0 || null };
  });
}

function checkWhole(sql: OpenDatabase): void {
  if (!areDefinitionsSound(sql)) throw new Unsound();
  if (findsAllWhole(sql)) return;
  // Indexes are made anew from their tables, without a loss.
  sql.exec('REINDEX');
  if (!findsAllWhole(sql)) throw new Unsound();
}

function findsAllWhole(sql: OpenDatabase): boolean {
  try {
    const found = sql.get<{ integrity_check: string }>('PRAGMA data.integrity_check(1)');
    return found?.integrity_check === 'ok';
  } catch (error) {
    if (isDamage(error)) return false;
    throw error;
  }
}

function isWhole(file: string): boolean {
  try {
    if (existsSync(file)) attached({ data: file }, checkWhole);
    return existsSync(file);
  } catch {
    return false;
  }
}

/**
 * Works on files under names of their own. The driver keeps a file open for as long as it remembers a prepared
 * statement, and on Windows an open file can't be set aside; one that is only attached is let go for certain.
 */
function attached<Result>(files: Record<string, string>, work: (sql: OpenDatabase) => Result): Result {
  const sql = connect(':memory:');
  const names: string[] = [];
  try {
    for (const [name, file] of Object.entries(files)) {
      sql.exec(`ATTACH ${quoted(file)} AS ${name}`);
      names.push(name);
      sql.exec(`PRAGMA ${name}.locking_mode = EXCLUSIVE`);
    }
    return work(sql);
  } catch (error) {
    throw inUseOr(error);
  } finally {
    for (const name of names) sql.exec(`DETACH ${name}`);
    sql.close();
  }
}

const inUseOr = (error: unknown) => (codeOf(error).startsWith('SQLITE_BUSY') ? new DataInUse() : error);

function open(file: string): OpenDatabase {
  const database = connect(file);
  try {
    // Held as long as the process lives, and freed by the system even after a kill.
    database.exec('PRAGMA locking_mode = EXCLUSIVE');
    database.exec('PRAGMA journal_mode = WAL');
    // Whenever the log is full, it goes into the file, and everything waits for the disk.
    database.exec(`PRAGMA wal_autocheckpoint = ${logPages}`);
    // Or a deleted secret would still lie in the file.
    database.exec('PRAGMA secure_delete = ON');
    database.exec('CREATE TABLE IF NOT EXISTS host_file (opened INTEGER); BEGIN IMMEDIATE; COMMIT');
    return database;
  } catch (error) {
    database.close();
    throw inUseOr(error);
  }
}

class Unsound extends Error {}

/** The plain error stands for what can't be right of a sound file, such as an encoding of texts that we never chose. */
function isDamage(error: unknown): boolean {
  return error instanceof Unsound || /^SQLITE_(NOTADB|CORRUPT|CONSTRAINT|ERROR)/.test(codeOf(error));
}

function moveAway(file: string, target: string): void {
  // The log belongs to the file: left behind, it would be replayed into the next one.
  for (const part of ['', '-wal', '-shm']) {
    if (existsSync(file + part)) renameFreshSync(file + part, target + part);
  }
}

const quoted = (text: string) => `'${text.replaceAll("'", "''")}'`;

const keptStatements = 300;
/** The longer the log, the rarer and the longer the wait. With 8 MB events hardly notice it. */
const logPages = 2000;

function openConnection(file: string) {
  try {
    return new Database(file);
  } catch (error) {
    // The driver has a number for it, in the middle of its text.
    throw Object.assign(error as Error, { code: 'SQLITE_CANTOPEN' });
  }
}

function connect(file: string): OpenDatabase {
  const connection = openConnection(file);
  const statements = new Map<string, ReturnType<typeof connection.prepare>>();
  let depth = 0;

  const prepared = (text: string) => {
    let statement = statements.get(text);
    if (!statement) {
      if (statements.size >= keptStatements) statements.clear();
      statement = connection.prepare(text);
      statements.set(text, statement);
    }
    return statement;
  };

  const all = <Row>(text: string, ...values: SqlValue[]): Row[] => {
    // Values go in as one list: the driver takes a single null or blob for a set of named values.
    const rows = prepared(text).all(values) as Record<string, unknown>[];
    for (const row of rows) {
      for (const name in row) {
        const value = row[name];
        if (value instanceof ArrayBuffer) row[name] = new Uint8Array(value);
      }
    }
    return rows as Row[];
  };

  return {
    get inTransaction() {
      return depth > 0;
    },
    all,
    get: <Row>(text: string, ...values: SqlValue[]) => all<Row>(text, ...values)[0],
    run: (text, ...values) => prepared(text).run(values).changes,
    exec: text => {
      connection.exec(text);
    },
    transaction(work) {
      const [begin, commit, undo] = depth
        ? [`SAVEPOINT level${depth}`, `RELEASE level${depth}`, `ROLLBACK TO level${depth}`]
        : ['BEGIN IMMEDIATE', 'COMMIT', 'ROLLBACK'];
      connection.exec(begin);
      depth++;
      try {
        const result = work();
        connection.exec(commit);
        return result;
      } catch (error) {
        // A full disk may have ended the transaction already.
        if (connection.inTransaction) connection.exec(undo);
        throw error;
      } finally {
        depth--;
      }
    },
    close() {
      // The driver holds on to the file until its memory is tidied up, so the lock has to be given back first.
      try {
        connection.exec('PRAGMA journal_mode = DELETE');
        connection.exec('PRAGMA locking_mode = NORMAL');
        connection.exec('SELECT 1 FROM sqlite_schema');
      } catch {
        // A file that can't be read has no lock to give back.
      }
      statements.clear();
      connection.close();
    },
  };
}
