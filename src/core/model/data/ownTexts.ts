import { isRecord } from './parseRecord';

/**
 * Texts that the program itself has written into the streamer's work. They are kept in Hebrew and told in the language of
 * now, until the streamer writes others in their place.
 */
export interface OwnTexts {
  told<T>(kept: T): T;
  /** The other way round. Of two texts with one translation it is the one that stands at the same place of `before`. */
  kept<T>(told: T, before?: unknown): T;
}

/** Hebrew texts with how they are told, by field: "TikTok" may be the name of a team here, and a gift there. */
type Words = Map<string, Map<string, string>>;
type Change = (text: string, words: ReadonlyMap<string, string>, before: unknown) => string;

const isHebrew = /\p{Script=Hebrew}/u;

/** Ends a kept text that the streamer has written in Hebrew herself, where the program's own words for it are others. */
const asWritten = '\u2060';

/** `hebrew` and `told` are the same record, made in either language. */
export function ownTexts(hebrew: unknown, told: unknown): OwnTexts {
  const words: Words = new Map();
  gather(hebrew, told, '', words);
  const changed = <T>(value: T, change: Change, before?: unknown): T =>
    words.size > 0 ? (rewrite(value, before, '', { words, change }) as T) : value;
  return {
    told: kept => changed(kept, tell),
    kept: (told, before) => changed(told, untell, before),
  };
}

const tell = (text: string, words: ReadonlyMap<string, string>): string =>
  text.endsWith(asWritten) ? text.slice(0, -asWritten.length) : (words.get(text) ?? text);

const untell: Change = (text, words, before) => {
  if (typeof before === 'string' && tell(before, words) === text) return before;
  const source = [...words].find(([, told]) => told === text)?.[0];
  return source ?? (words.has(text) ? text + asWritten : text);
};

function gather(hebrew: unknown, told: unknown, field: string, words: Words): void {
  if (typeof hebrew === 'string') {
    // All others are values, and ids are new ones each time.
    if (!isHebrew.test(hebrew)) return;
    if (!words.has(field)) words.set(field, new Map());
    words.get(field)!.set(hebrew, told as string);
  } else if (typeof hebrew === 'object' && hebrew !== null) {
    for (const [key, part] of Object.entries(hebrew))
      gather(part, (told as Record<string, unknown>)[key], Array.isArray(hebrew) ? field : key, words);
  }
}

/** What doesn't change stays the very same record. */
function rewrite(
  value: unknown,
  before: unknown,
  field: string,
  by: { words: Words; change: Change },
): unknown {
  if (typeof value === 'string') {
    const words = by.words.get(field);
    return words ? by.change(value, words, before) : value;
  }
  // What hasn't been touched, as all other profiles, needs no look at its texts.
  if (typeof value !== 'object' || value === null || value === before) return value;
  const isList = Array.isArray(value);
  const parts = Object.entries(value).map(([key, part]) => {
    const next = rewrite(part, counterpart(before, key, part), isList ? field : key, by);
    return [key, next, next === part] as const;
  });
  if (parts.every(([, , isSame]) => isSame)) return value;
  return isList ? parts.map(([, next]) => next) : Object.fromEntries(parts.map(([key, next]) => [key, next]));
}

function counterpart(before: unknown, key: string, part: unknown): unknown {
  if (Array.isArray(before) && isRecord(part) && part.id !== undefined)
    return before.find(item => isRecord(item) && item.id === part.id);
  return typeof before === 'object' && before !== null && Object.hasOwn(before, key)
    ? (before as Record<string, unknown>)[key]
    : undefined;
}
