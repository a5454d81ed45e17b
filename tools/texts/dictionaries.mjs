// The dictionaries in locales/ as files: read, written whole, and by one program at a time.
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

const folder = join(import.meta.dirname, '../../locales');
const pathOf = code => join(folder, `${code}.json`);

export const writtenLanguages = () =>
  readdirSync(folder)
    .filter(file => file.endsWith('.json'))
    .map(file => file.slice(0, -'.json'.length));

export const readDictionary = code => JSON.parse(readFileSync(pathOf(code), 'utf8'));

/** In the order of its keys. Whoever reads it meanwhile, such as a running program, finds the old one or the new. */
export function writeDictionary(code, dictionary) {
  const ordered = Object.fromEntries(Object.entries(dictionary).sort(([a], [b]) => (a < b ? -1 : 1)));
  const draft = `${pathOf(code)}.new`;
  writeFileSync(draft, `${JSON.stringify(ordered, null, 2)}\n`);
  renameSync(draft, pathOf(code));
}

const lock = join(folder, '.lock');
/** Writing takes a moment: whoever holds the lock for longer was ended in the midst of it. */
const abandonedMs = 20_000;

/** Two who change dictionaries at once would undo each other's texts: the second one waits. */
export async function withDictionaries(change) {
  while (!takeLock()) await wait(50);
  try {
    return change();
  } finally {
    rmSync(lock, { recursive: true, force: true });
  }
}

function takeLock() {
  try {
    mkdirSync(lock);
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST' && error.code !== 'EPERM') throw error;
  }
  const since = statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
  if (Date.now() - since > abandonedMs) rmSync(lock, { recursive: true, force: true });
  return false;
}

/** What the program still has to find in the translation: places for values, and the marks of bold text. */
const tokens = text => (text.match(/\{[\w\u05d0-\u05ea]+\}|\[\/?b\]/g) ?? []).sort().join(' ');
const edges = text => [/^\s/.test(text), /\s$/.test(text)].join();
/** Hebrew writes "from" and "in" as one word with the next, other languages apart. */
const joinsNext = / (?:[א-ת]+[-־]|ב)$|^מ־$/;
/** "What", or "from the", which is joined: the translation knows. */
const mayJoinNext = / מה$/;

/** Why a translation can't stand for a text, if it can't. */
export function translationFault(key, text) {
  if (typeof text !== 'string' || !text) return 'has no translation';
  if (tokens(text) !== tokens(key)) return `must have ${tokens(key) || 'no {…}'} in it: ${text}`;
  const source = key.replace(/¦[a-z]+$/, '');
  const isSound =
    edges(text) === edges(joinsNext.test(source) ? `${source} ` : source) ||
    (mayJoinNext.test(source) && edges(text) === edges(`${source} `));
  return isSound ? null : 'must keep the blanks at its ends';
}
