import { existsSync, mkdirSync, readdirSync, rm, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { Readable } from 'node:stream';
import { z } from 'zod';
import { cleanFolderName, cleanMediaName, mediaKindOf, mediaKindOfFile } from '@/core/media/rules';
import type { MediaFile } from '@/core/model/media/media';
import { type BackupPart, type Clock, FileAnswer, type Store } from '../contract';
import { endingFor } from './fileType';
import { type Refusal, receive, storedName, unfinished } from './receive';

export type StoredFile = Omit<MediaFile, 'usedBy'>;

/** A file as the database knows it. */
interface Row extends Pick<MediaFile, 'file' | 'name' | 'folder' | 'size'> {
  added: number;
}

export type MediaChange = Partial<Pick<Row, 'name' | 'folder'>>;

const wholeName = new RegExp(`^${storedName.source}$`);
const rowsShape = z.array(
  z.object({
    file: z.string().regex(wholeName),
    name: z.string().transform(cleanMediaName).pipe(z.string().min(1)),
    folder: z.string().transform(cleanFolderName),
    size: z.int().min(0),
    added: z.int(),
  }),
);

/** The files of the library: the bytes in a folder, the names that the streamer gives them in the database. */
export function openCatalogue(place: string, { store, clock }: { store: Store; clock: Clock }) {
  const { sql } = store;
  store.tables('media', [
    `CREATE TABLE media (
       file TEXT PRIMARY KEY, name TEXT NOT NULL, folder TEXT NOT NULL, size INTEGER NOT NULL, added INTEGER NOT NULL
     ) STRICT, WITHOUT ROWID;`,
  ]);
  const insert = ({ file, name, folder, size, added }: Row) =>
    sql.run('INSERT OR IGNORE INTO media VALUES (?, ?, ?, ?, ?)', file, name, folder, size, added);
  const isKnown = (file: string): boolean =>
    sql.get('SELECT file FROM media WHERE file = ?', file) !== undefined && existsSync(join(place, file));

  mkdirSync(place, { recursive: true });
  for (const file of readdirSync(place)) {
    // One that another program holds on Windows, such as a virus scanner, goes at a later start.
    if (file.endsWith(unfinished)) rm(join(place, file), { force: true }, () => {});
    else if (wholeName.test(file)) {
      // Known already, or younger than the data: after damage they can come from a copy of the day before.
      const { size, mtimeMs } = statSync(join(place, file));
      insert({ file, name: file, folder: '', size, added: Math.round(mtimeMs) });
    }
  }

  /**
   * The files themselves are copied by hand, before the backup is restored or after it. What the streamer has named
   * here already stays as it is.
   */
  const names: BackupPart = {
    read: () => sql.all<Row>('SELECT * FROM media ORDER BY file'),
    check: value => rowsShape.safeParse(value).success,
    restore(value) {
      store.sql.transaction(() => {
        for (const row of rowsShape.parse(value)) {
          insert(row);
          const { file, name, folder, added } = row;
          sql.run(
            'UPDATE media SET name = ?, folder = ?, added = ? WHERE file = ? AND name = file',
            name,
            folder,
            added,
            file,
          );
        }
      });
      tell();
    },
  };

  const listeners = new Set<() => void>();
  const tell = () => {
    for (const listener of listeners) listener();
  };

  return {
    names,

    has: isKnown,

    onChange(listener: () => void): void {
      listeners.add(listener);
    },

    /** The newest first. */
    list(): StoredFile[] {
      const there = new Set(readdirSync(place));
      return sql
        .all<Row>('SELECT * FROM media ORDER BY added DESC, file')
        .filter(({ file }) => there.has(file))
        .map(asShown);
    },

    /** What the files were called that aren't there, as before the streamer has copied them beside a restored backup. */
    missing(): Record<string, string> {
      const there = new Set(readdirSync(place));
      const gone = sql.all<Row>('SELECT * FROM media').filter(({ file }) => !there.has(file));
      return Object.fromEntries(gone.map(row => [asShown(row).url, row.name]));
    },

    async add(
      bytes: Readable,
      given: { name: string; folder: string },
      { isUpload = false } = {},
    ): Promise<StoredFile | Refusal> {
      const kind = mediaKindOfFile(given.name);
      const received = await receive(bytes, place, head => kind && endingFor(head, kind), isUpload);
      if (typeof received === 'string') return received;
      const names = { name: shownName(given.name), folder: cleanFolderName(given.folder) };
      const row = { ...received, ...names, added: clock.now() };
      try {
        insert(row);
      } catch (error) {
        // Or the next start would find a file that the streamer was told had failed.
        rmSync(join(place, row.file));
        throw error;
      }
      tell();
      return asShown(row);
    },

    /** Answers false when there is no such file. */
    change(file: string, { name, folder }: MediaChange): boolean {
      if (!isKnown(file)) return false;
      if (name !== undefined) sql.run('UPDATE media SET name = ? WHERE file = ?', name, file);
      if (folder !== undefined) sql.run('UPDATE media SET folder = ? WHERE file = ?', folder, file);
      return true;
    },

    remove(file: string): boolean {
      if (!isKnown(file)) return false;
      rmSync(join(place, file));
      sql.run('DELETE FROM media WHERE file = ?', file);
      tell();
      return true;
    },

    answer: (file: string): FileAnswer | null => (isKnown(file) ? new FileAnswer(place, file) : null),
  };
}

const asShown = ({ added, ...row }: Row): StoredFile => ({
  ...row,
  kind: mediaKindOf(row.file)!,
  url: `/media/${row.file}`,
  modified: added,
});

/** What the file was called on the streamer's computer. */
const shownName = (name: string): string =>
  cleanMediaName(name.replace(/^.*[\\/]/, '').replace(/\p{Cc}/gu, ''));
