import { mediaKindOfFile } from '@/core/media/rules';
import { isRecord } from '@/core/model/data/parseRecord';
import { translate } from '@/core/model/text/translate';
import { leadsHome } from '../images/publicAddress';
import { fieldsOf } from './fields';
import { type ForeignMedia, UnusableFile } from './foreignSetup';

type Kind = ForeignMedia['kind'];

export const isWebAddress = (text: string): boolean => /^\s*https?:/i.test(text);

/** Small pictures beside the real thing, and texts for people that may end like the name of a file. */
const noMedia = /thumb|preview|icon|avatar|webhook|title|text|message|comment|description|^name$|gift/;
const visualWord = /video|animation|image|picture|gif|clip|media/;
const soundWord = /audio|sound|music/;
const longestAddress = 2000;
const deepest = 3;

/**
 * All files that an action speaks of. Wherever they stand in it, they are known by their ending, or, where an address
 * has none, by what it is called.
 */
export const mediaIn = (action: unknown, actionName: string): ForeignMedia[] =>
  eachOnce(look(action, actionName, '', 0));

/** Whoever uses a file may know it by another name, and the streamer's folder has it under one of them. */
export function eachOnce(media: readonly ForeignMedia[]): ForeignMedia[] {
  const files = new Map<string, ForeignMedia>();
  for (const file of media) {
    const names = new Set([...(files.get(file.key)?.names ?? []), ...file.names]);
    files.set(file.key, { ...file, names: [...names] });
  }
  return [...files.values()];
}

function look(place: unknown, actionName: string, placeWord: string, depth: number): ForeignMedia[] {
  const addresses: [address: string, kind: Kind][] = [];
  const files: [file: string, kind: Kind][] = [];
  const inside: ForeignMedia[] = [];
  for (const [word, value] of fieldsOf(place).entries) {
    if (noMedia.test(word)) continue;
    if (Array.isArray(value) || isRecord(value)) {
      if (depth === deepest) continue;
      for (const item of Array.isArray(value) ? value : [value])
        inside.push(...look(isRecord(item) ? item : { [word]: item }, actionName, word, depth + 1));
      continue;
    }
    if (typeof value !== 'string' || value.length > longestAddress) continue;
    const kind = kindByName(fileNameOf(value));
    if (isWebAddress(value)) {
      if (leadsHome(value)) throw namesHome();
      const told = kind ?? kindByWord(word) ?? kindByWord(placeWord);
      if (told) addresses.push([value.trim(), told]);
    } else if (kind) files.push([fileNameOf(value), kind]);
  }
  if (addresses.length === 0) {
    const named = files.map(([file, kind]) => {
      const names = [file, actionName].filter(Boolean);
      return { key: `file:${file}`, address: '', names, kind };
    });
    return [...named, ...inside];
  }
  // A file name beside an address is what the streamer called the same file.
  const names = [...files.map(([file]) => file), actionName];
  const onTheWeb = addresses.map(([address, kind]) => {
    return { key: address, address, names: [...names, fileNameOf(address)].filter(Boolean), kind };
  });
  return [...onTheWeb, ...inside];
}

const namesHome = () =>
  new UnusableFile(
    translate('בקובץ יש כתובות של המחשב הזה או של הרשת הביתית במקום קבצים מהאינטרנט, ולכן הוא לא ייובא.'),
  );

/** Of an address or a path; folders in it are never followed. */
function fileNameOf(text: string): string {
  const path = isWebAddress(text) ? text.trim().replace(/[?#].*/, '') : text.trim();
  const name = path.slice(Math.max(path.lastIndexOf('/'), path.lastIndexOf('\\')) + 1);
  try {
    return isWebAddress(text) ? decodeURIComponent(name) : name;
  } catch {
    return name;
  }
}

function kindByName(file: string): Kind | undefined {
  const kind = file.includes('.') ? mediaKindOfFile(file) : undefined;
  return kind && (kind === 'audio' ? 'audio' : 'visual');
}

function kindByWord(word: string): Kind | undefined {
  if (soundWord.test(word)) return 'audio';
  return visualWord.test(word) ? 'visual' : undefined;
}
