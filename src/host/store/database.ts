import { existsSync, renameSync, rmSync, statSync } from 'node:fs';
import Database from 'libsql';
import type { Sql, SqlValue } from '../contract';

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
  /** Whether the last good copy took its place; else everything begins anew. */
  fromCopy: boolean;
}

/** Opens the file, or, where it is damaged, sets it aside untouched and goes on with the last good copy. */
export function openFile(
  file: string,
  copy: string,
  stamp: string,
): { database: OpenDatabase; damage: Damage | null } {
  // Without a copy this is simply the first start.
  const vanished = existsSync(copy) && !(existsSync(file) && statSync(file).size > 0);
  if (!vanished) {
    try {
      return { database: openSound(file), damage: null };
    } catch (error) {
      if (!isDamage(error)) throw error;
    }
  }
  const remains = `${file}.damaged-${stamp}`;
  moveAway(file, remains);
  const setAside = vanished ? null : remains;
  if (existsSync(copy)) {
    const source = connect(copy);
    try {
      copyInto(source, file);
      return { database: openSound(file), damage: { setAside, fromCopy: true } };
    } catch {
      moveAway(file, `${file}.unfinished-${stamp}`);
    } finally {
      source.close();
    }
  }
  return { database: openSound(file), damage: { setAside, fromCopy: false } };
}

/** Writes a whole and compact copy. Until it is complete, nothing stands or changes in its place. */
export function copyInto(database: OpenDatabase, target: string): void {
  const fresh = `${target}.new`;
  rmSync(fresh, { force: true });
  database.exec(`VACUUM INTO ${quoted(fresh)}`);
  renameSync(fresh, target);
}

/**
 * Does everything with `exec`: the driver keeps a file open for as long as it remembers a prepared statement, and on
 * Windows an open file can't be set aside.
 */
function openSound(file: string): OpenDatabase {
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
    database.exec("CREATE TEMP TABLE soundness (found TEXT CHECK (found = 'ok'))");
    try {
      database.exec('INSERT INTO soundness SELECT quick_check FROM pragma_quick_check(1)');
    } catch (error) {
      throw codeOf(error).startsWith('SQLITE_CONSTRAINT') ? new Unsound(file) : error;
    }
    database.exec('DROP TABLE soundness');
    return database;
  } catch (error) {
    database.close();
    if (codeOf(error).startsWith('SQLITE_BUSY')) throw new DataInUse(file);
    throw error;
  }
}

class Unsound extends Error {}

function isDamage(error: unknown): boolean {
  return error instanceof Unsound || /^SQLITE_(NOTADB|CORRUPT)/.test(codeOf(error));
}

function codeOf(error: unknown): string {
  return String((error as { code?: unknown })?.code ?? '');
}

function moveAway(file: string, target: string): void {
  // The log belongs to the file: left behind, it would be replayed into the next one.
  for (const part of ['', '-wal', '-shm']) {
    if (existsSync(file + part)) renameSync(file + part, target + part);
  }
}

const quoted = (text: string) => `'${text.replaceAll("'", "''")}'`;

const keptStatements = 300;
/** The longer the log, the rarer and the longer the wait. With 8 MB events hardly notice it. */
const logPages = 2000;

function connect(file: string): OpenDatabase {
  const connection = new Database(file);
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
