/** Pieces that the schemas are made of. */
import { z } from 'zod';
import { hexColor } from '../text/format';

/**
 * Lengths are held in the input fields already, where a placeholder or a pasted name may push a text over. These
 * limits only keep out what no hand has typed.
 */
export const text = (most = 5000) => z.string().max(most);
export const written = (most = 5000) => text(most).regex(/\S/);
export const number = (least: number, most: number) => z.number().min(least).max(most);
export const whole = (least: number, most: number) => z.int().min(least).max(most);
export const color = z.string().regex(hexColor);
export const volume = number(0, 1);
export const resultSeconds = whole(0, 3600);
export const flag = z.boolean();

/** What a streamer should read in place of the name of the field. `source` is translated. */
export const saying = (source: string, ...values: string[]) => ({ error: source, params: { values } });

/** The first of the keys that comes twice; empty keys don't count. */
export function findRepeated(keys: Iterable<string>): string | undefined {
  const seen = new Set<string>();
  for (const key of keys) {
    if (key && seen.has(key)) return key;
    seen.add(key);
  }
  return undefined;
}

/** No two records of the list may have the same `key`. */
export const distinct =
  <Key extends string>(key: Key) =>
  (items: readonly Record<Key, string>[]): boolean =>
    findRepeated(items.map(item => item[key])) === undefined;
