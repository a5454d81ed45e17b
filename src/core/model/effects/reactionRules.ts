/** How a gift's worth becomes something to see: the effect widgets agree on it here. */
import { graphemesOf } from '../text/textDirection';

export type CoinTier = 'bronze' | 'silver' | 'gold' | 'diamond' | 'legend';

/** Each tier with the coins from which it begins, the highest first. */
const coinTiers: readonly (readonly [CoinTier, number])[] = [
  ['legend', 10_000],
  ['diamond', 1000],
  ['gold', 100],
  ['silver', 10],
];

export const coinTier = (coins: number): CoinTier =>
  coinTiers.find(([, from]) => coins >= from)?.[0] ?? 'bronze';

export const perUnit = (value: number, unit: number): number => (unit > 0 ? value / unit : value);

export const clampCount = (count: number | undefined, max: number): number =>
  Math.min(Math.max(1, Math.floor(max) || 1), Math.max(1, Math.floor(count ?? 1) || 1));

/** Bigger with the count, ever more slowly, and never twice the size. */
export const scaleByCount = (size: number, count: number, enabled: boolean): number =>
  enabled && count > 1 ? size * (1 + 0.9 * Math.tanh(Math.log10(count) / 3)) : size;

export const meetsMinimum = (value: number, minimum: number): boolean => value >= Math.max(0, minimum);

/** A cap of 0 is none. */
export const reachedCap = (value: number, cap: number): boolean => cap > 0 && value >= cap;

/** A time of 0 seconds never comes. */
export const cooldownPassed = (since: number, seconds: number, now: number): boolean =>
  seconds > 0 && now - since >= seconds * 1000;

/** A pictograph, a key like 1️⃣, or a flag. */
const emoji = /\p{Extended_Pictographic}|^[\d#*]\ufe0f?\u20e3$|^\p{Regional_Indicator}{2}$/u;

export function extractEmojis(text: string, max = 8): string[] {
  const found: string[] = [];
  for (const grapheme of graphemesOf(text)) {
    if (found.length >= max) break;
    if (emoji.test(grapheme)) found.push(grapheme);
  }
  return found;
}

/** When a jar is full, the next item begins a new one. Ids count every item that ever came. */
export function jarGeneration<Item extends { id: number }>(
  items: readonly Item[],
  perJar: number,
): { generation: number; inJar: Item[] } {
  const size = Math.max(1, Math.floor(perJar) || 1);
  const highest = items.reduce((high, item) => Math.max(high, item.id), 0);
  if (highest <= 0) return { generation: 0, inJar: [] };
  const generation = Math.floor((highest - 1) / size);
  return { generation, inJar: items.filter(item => item.id > generation * size) };
}

/** How often a vessel has run over, and how full it is since then, from 0 to 1. */
export function eruptionState(value: number, perEruption: number): { eruptions: number; pressure: number } {
  const size = Math.max(1, perEruption);
  const total = Math.max(0, value);
  return { eruptions: Math.floor(total / size), pressure: (total % size) / size };
}

/** The free slot that lies at this fraction of all free ones, or -1. */
export function pickFreeSlot(slots: readonly unknown[], fraction: number): number {
  const free = Array.from(slots, (slot, index) => (slot ? -1 : index)).filter(index => index >= 0);
  return free[Math.floor(Math.min(0.9999, Math.max(0, fraction)) * free.length)] ?? -1;
}
