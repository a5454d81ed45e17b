import { randomUUID } from 'node:crypto';
import type { ImportPreview } from '@/core/model/service/tikfinityImport';
import { type ForeignSetup, UnusableFile } from './foreignSetup';
import { mediaOf, type Source } from './plan';
import { readExport } from './readExport';

/** A source as a preview lists it; `key` is what the streamer's choice names. */
export interface ReadFile extends Source {
  file: string;
}

export interface GivenFile {
  name: string;
  text: string;
}

export interface ReadFiles {
  sources: ReadFile[];
  errors: ImportPreview['errors'];
}

export function readFiles(files: readonly GivenFile[]): ReadFiles {
  const read: ReadFiles = { sources: [], errors: [] };
  for (const { name, text } of files) {
    try {
      const setup = readExport(text);
      read.sources.push({ key: freeKey(keyOf(name, setup), read.sources), file: name, setup });
    } catch (error) {
      if (!(error instanceof UnusableFile)) throw error;
      read.errors.push({ file: name, message: error.message });
    }
  }
  return read;
}

/** The same for the next export of a profile: browsers number files that are downloaded again, and some bear a date. */
const keyOf = (file: string, { profile }: ForeignSetup): string =>
  profile
    ? `profile ${profile}`
    : `file ${file
        .replace(/\.\w+$/, '')
        .replace(/[\d\s()_.-]+/g, ' ')
        .trim()}`;

function freeKey(key: string, sources: readonly Source[]): string {
  let free = key;
  for (let i = 2; sources.some(source => source.key === free); i++) free = `${key} ${i}`;
  return free;
}

export function sourceOf({ key, file, setup }: ReadFile): ImportPreview['sources'][number] {
  const { rules, vips, viewers, settings, profile } = setup;
  const count = (part: string) => rules.filter(rule => rule.part === part).length;
  return {
    key,
    file,
    profile,
    counts: {
      automations: count('automations'),
      vips: vips.length,
      sounds: count('sounds'),
      timers: count('timers'),
      media: mediaOf(setup).length,
      viewers: viewers.length,
    },
    settings: (['tts', 'points', 'subathon'] as const).filter(group => settings[group]),
  };
}

const mostKept = 3;

/** The newest few: a second window may look at other files, and an import may be started again. */
export function keepPreviews() {
  const kept = new Map<string, readonly ReadFile[]>();
  return {
    find: (token: string) => kept.get(token),
    keep(sources: readonly ReadFile[]): string {
      const token = randomUUID();
      kept.set(token, sources);
      for (const old of [...kept.keys()].slice(0, -mostKept)) kept.delete(old);
      return token;
    },
  };
}
