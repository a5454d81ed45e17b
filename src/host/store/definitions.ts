import { isUtf8 } from 'node:buffer';
import { crc32 } from 'node:zlib';
import type { Sql } from '../contract';

/**
 * What the tables are like lies in the file as texts, and a bad disk can change a letter of them: SQLite finds nothing
 * wrong with another name for a column, and nobody finds that column any more. So the sum of these texts is written down,
 * with the number that SQLite counts up whenever somebody changes them.
 */
function readDefinitions(sql: Sql, file: 'main' | 'data') {
  // As bytes: the driver ends the whole process at the first text that isn't UTF-8.
  const texts = sql.all<{ bytes: Uint8Array }>(
    `SELECT CAST(concat_ws(' ', type, name, tbl_name, sql) AS BLOB) AS bytes FROM ${file}.sqlite_schema`,
  );
  const { schema_version: version } = sql.get<{ schema_version: number }>(`PRAGMA ${file}.schema_version`)!;
  const sum = texts.reduce((sum, { bytes }) => crc32(bytes, sum), 0);
  return { version, sum, isReadable: texts.every(({ bytes }) => isUtf8(bytes)) };
}

/** For the attached database `data`. */
export function areDefinitionsSound(sql: Sql): boolean {
  const { version, sum, isReadable } = readDefinitions(sql, 'data');
  if (!isReadable) return false;
  const isNoted = sql.get("SELECT 1 FROM data.sqlite_schema WHERE name = 'definitions'");
  const noted =
    isNoted && sql.get<{ sum: number }>('SELECT sum FROM data.definitions WHERE version = ?', version);
  return !noted || noted.sum === sum;
}

export function noteDefinitions(sql: Sql): void {
  sql.run('CREATE TABLE IF NOT EXISTS definitions (version INTEGER NOT NULL, sum INTEGER NOT NULL) STRICT');
  const { version, sum } = readDefinitions(sql, 'main');
  if (sql.get('SELECT 1 FROM definitions WHERE version = ?', version)) return;
  sql.transaction(() => {
    sql.run('DELETE FROM definitions');
    sql.run('INSERT INTO definitions VALUES (?, ?)', version, sum);
  });
}
