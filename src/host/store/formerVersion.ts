import { readdirSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { version } from '../../../package.json';
import { checkRoom, copyInto, type OpenDatabase } from './database';

/**
 * Whoever goes back to the version before an update needs the data as that one knew it: before a newer version changes
 * anything, one copy is made under the name of the older one. The file says which version it belongs to.
 */
export function keepFormerVersion(database: OpenDatabase, file: string): void {
  const former = database.get<{ user_version: number }>('PRAGMA user_version')!.user_version;
  const [major = 0, minor = 0, patch = 0] = version.split('.').map(part => Number.parseInt(part, 10));
  const current = (1000 * major + minor) * 1000 + patch;
  if (former >= current) return;
  try {
    if (!database.get("SELECT 1 FROM sqlite_schema WHERE name = 'sections'")) return;
    checkRoom(file);
    const copy = file.replace(/db$/, `${nameOf(former)}.db`);
    copyInto(database, copy);
    for (const other of formerVersions(file)) if (other !== copy) rmSync(other);
  } finally {
    database.exec(`PRAGMA user_version = ${current}`);
  }
}

/** Those that didn't write it down yet were the first ones. */
const nameOf = (former: number): string =>
  former > 0 ? [former / 1e6, former / 1000, former].map(part => Math.floor(part) % 1000).join('.') : 'older';

export const formerVersions = (file: string): string[] =>
  readdirSync(dirname(file))
    .filter(name => /^tavro\.(\d+\.\d+\.\d+|older)\.db$/.test(name))
    .map(name => join(dirname(file), name));
