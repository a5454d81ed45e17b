import { fillGaps } from '@/core/model/data/fillGaps';
import type { Clock, Log, Section, SectionShape } from '../contract';
import type { Changing } from './changing';
import type { OpenDatabase } from './database';
import { changeOf, cutText } from './textChange';
import { isTooDeep, withoutDepths } from './tooDeep';

/** The data was written by a newer version of the program, which this one would harm. */
export class DataTooNew extends Error {}

export function openDocuments(database: OpenDatabase, clock: Clock, log: Log) {
  database.exec(`
    CREATE TABLE IF NOT EXISTS sections (name TEXT PRIMARY KEY, version INTEGER NOT NULL, body TEXT NOT NULL) STRICT;
    CREATE TABLE IF NOT EXISTS spoiled_sections (name TEXT, version INTEGER, body TEXT, at INTEGER);
  `);

  function keepSpoiled(name: string, version: number, body: string): void {
    database.run('INSERT INTO spoiled_sections VALUES (?, ?, ?, ?)', name, version, body, clock.now());
  }

  function read<T>(name: string, shape: SectionShape<T>): { value: T; text: string | null } {
    const row = database.get<{ version: number; body: string }>(
      'SELECT version, body FROM sections WHERE name = ?',
      name,
    );
    if (!row) return { value: shape.initial(), text: null };
    if (row.version > shape.version) throw new DataTooNew(name);
    try {
      let value: unknown = JSON.parse(row.body);
      // Older versions have taken such files, and the start would end further on.
      if (isTooDeep(value)) {
        log.warn(`A part of "${name}" is nested too deeply and left out; all of it is kept as it was`);
        keepSpoiled(name, row.version, row.body);
        value = withoutDepths(value);
      }
      for (let version = row.version; version < shape.version; version++) {
        const upgrade = shape.upgrades?.[version];
        if (upgrade) value = upgrade(value as never);
      }
      // Stored before a field existed, or a bad disk has changed its name.
      return {
        value: fillGaps(value, shape.initial()) as T,
        text: row.version === shape.version ? row.body : null,
      };
    } catch (error) {
      // The next write would take its place, so the unreadable text is kept beside it.
      log.error(`The stored state of "${name}" can't be read; it is kept, and begins anew`, error);
      keepSpoiled(name, row.version, row.body);
      return { value: shape.initial(), text: null };
    }
  }

  return {
    keepSpoiled,

    open<T>(name: string, shape: SectionShape<T>, onChange: (document: Changing) => void): Section<T> {
      let { value, text } = read(name, shape);
      let isChanged = false;
      /** As it stands in the journal since the latest round; null while it isn't there. */
      let parts: string[] | null = null;
      let isNoted = false;
      let isInRound = false;

      const document: Changing = {
        note(note) {
          if (!isChanged) return;
          isChanged = false;
          const next = JSON.stringify(value);
          if (next === undefined) throw new Error(`"${name}" holds nothing that can be stored`);
          if (next === text) return;
          const nextParts = cutText(next);
          note.document(name, shape.version, parts ? changeOf(parts, nextParts) : nextParts);
          parts = nextParts;
          text = next;
          isNoted = true;
        },
        beginRound() {
          isInRound ||= isNoted;
          isNoted = false;
          // What was noted so far will be gone.
          parts = null;
        },
        write() {
          const isDue = isInRound;
          isInRound = false;
          // What a disk has refused is noted anew before the round ends.
          if (isDue && text !== null) writeDocument(database, name, shape.version, text);
          return true;
        },
        done(isKept) {
          if (isKept) return;
          isChanged = true;
          parts = null;
          text = null;
        },
      };

      return {
        get: () => value,
        set(next) {
          value = next;
          isChanged = true;
          onChange(document);
        },
      };
    },
  };
}

export function writeDocument(database: OpenDatabase, name: string, version: number, body: string): void {
  database.run(
    'INSERT INTO sections VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET version = excluded.version, body = excluded.body',
    name,
    version,
    body,
  );
}
