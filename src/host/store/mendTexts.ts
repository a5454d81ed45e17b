import { isUtf8 } from 'node:buffer';
import type { Sql } from '../contract';

/** A text that a bad disk has changed, with what finds its row: as bytes, as the driver can't read them as texts. */
export interface DamagedText {
  table: string;
  column: string;
  keys: readonly string[];
  row: readonly Uint8Array[];
  bytes: Uint8Array;
}

/** Wherever documents lie in a table, their column has this name. */
const documents = 'body';
/** Bounds how much is looked at in one go. */
const rowsAtOnce = 20_000;

/**
 * The texts in the attached database `data` that nobody can read any more. SQLite finds nothing wrong with them, but
 * the driver ends the whole process at the first one that isn't UTF-8.
 */
export function findDamagedTexts(sql: Sql): DamagedText[] {
  // What is kept because it couldn't be read is never read again.
  const tables = sql.all<{ name: string }>(
    "SELECT name FROM data.sqlite_schema WHERE type = 'table' AND name <> 'spoiled_sections'",
  );
  return tables.flatMap(({ name }) => [...damagedIn(sql, name)]);
}

function* damagedIn(sql: Sql, table: string): Generator<DamagedText> {
  const all = sql.all<{ name: string; type: string; pk: number }>(
    "SELECT name, type, pk FROM pragma_table_info(?, 'data')",
    table,
  );
  const texts = all.filter(({ type }) => type === 'TEXT').map(({ name }) => name);
  if (!texts.length) return;
  const named = all.filter(({ pk }) => pk > 0).map(({ name }) => name);
  const keys = named.length ? named : ['rowid'];

  const asBytes = [...texts, ...keys].map((name, index) => `CAST("${name}" AS BLOB) AS c${index}`);
  const together = texts.map(name => `coalesce("${name}", '')`).join(" || ' ' || ");
  const areDocuments = texts.includes(documents) ? `min(json_valid(${documents}))` : '1';
  for (let from = 0; ; from += rowsAtOnce) {
    const rows = `(SELECT * FROM data."${table}" LIMIT ${rowsAtOnce} OFFSET ${from})`;
    const part = sql.get<{ bytes: Uint8Array | null; sound: number }>(
      `SELECT CAST(group_concat(${together}, ' ') AS BLOB) AS bytes, ${areDocuments} AS sound FROM ${rows}`,
    );
    if (!part?.bytes) return;
    if (part.sound && isUtf8(part.bytes)) continue;
    for (const row of sql.all<Record<string, Uint8Array | null>>(`SELECT ${asBytes} FROM ${rows}`)) {
      const values = Object.values(row);
      for (const [index, column] of texts.entries()) {
        const bytes = values[index];
        if (!bytes || isSound(column, bytes)) continue;
        yield { table, column, keys, row: values.slice(texts.length) as Uint8Array[], bytes };
      }
    }
  }
}

/**
 * Loses as little as can be: a letter where the rest can be read, else the document goes back to what the attached
 * database `copy` has of it. Answers whether one did.
 */
export function mendText(sql: Sql, { table, column, keys, row, bytes }: DamagedText): boolean {
  const found = keys.map(name => `CAST("${name}" AS BLOB) = ?`).join(' AND ');
  const readable = Buffer.from(bytes).toString();
  // Without its sign for a lost letter a key could be that of another row.
  const text = keys.includes(column) ? readable : readable.replaceAll('\uFFFD', '');
  const isReadable = isSound(column, Buffer.from(text));
  if (!isReadable && hasSound(sql, table, found, row)) {
    sql.run(`INSERT OR REPLACE INTO data."${table}" SELECT * FROM copy."${table}" WHERE ${found}`, ...row);
    return true;
  }
  // The store keeps the remains of a section beside the new one.
  if (isReadable || table === 'sections')
    sql.run(`UPDATE OR REPLACE data."${table}" SET "${column}" = ? WHERE ${found}`, text, ...row);
  else sql.run(`DELETE FROM data."${table}" WHERE ${found}`, ...row);
  return false;
}

function hasSound(sql: Sql, table: string, found: string, row: readonly Uint8Array[]): boolean {
  const isThere = sql.get('SELECT 1 FROM copy.sqlite_schema WHERE name = ?', table);
  const kept =
    isThere &&
    sql.get<{ bytes: Uint8Array }>(
      `SELECT CAST(${documents} AS BLOB) AS bytes FROM copy."${table}" WHERE ${found}`,
      ...row,
    );
  return Boolean(kept && isSound(documents, kept.bytes));
}

function isSound(column: string, bytes: Uint8Array): boolean {
  if (!isUtf8(bytes)) return false;
  if (column !== documents) return true;
  try {
    JSON.parse(Buffer.from(bytes).toString());
    return true;
  } catch {
    return false;
  }
}
