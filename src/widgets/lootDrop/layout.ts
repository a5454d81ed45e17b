import { seededRandom } from '@/core/model/games/chance';
import { clampToUnit } from '@/core/model/text/format';
import { mostCoins } from './rules';

/** Where a coin lies and how it comes there; all but the direction are fractions. */
export interface LootSpot {
  x: number;
  /** From the far end of the floor to the near one. */
  depth: number;
  /** Of its spin. */
  phase: number;
  dir: 1 | -1;
  /** Of the time in which all of them fall. */
  delay: number;
}

/** The same on every page, whenever it is opened. */
export function lootSpots(seed: number, coins: number): LootSpot[] {
  const draw = seededRandom(seed);
  const count = Math.min(mostCoins, Math.max(0, Math.floor(coins)));
  return Array.from({ length: count }, (_, coin) => ({
    x: 0.06 + ((coin % 10) / 10 + 0.1 * draw()) * 0.88,
    depth: draw(),
    phase: draw(),
    dir: draw() < 0.5 ? 1 : -1,
    delay: Math.min(1, (0.7 * coin) / Math.max(1, count) + 0.3 * draw()),
  }));
}

/** Where the floor begins. */
export const horizon = 0.56;

export interface LootPlace {
  x: number;
  y: number;
  /** Of a coin's size: those in the distance are smaller. */
  scale: number;
}

export function placeOf(
  { x, depth }: Pick<LootSpot, 'x' | 'depth'>,
  radius: number,
  { w, h }: { w: number; h: number },
): LootPlace {
  const scale = 0.58 + 0.42 * depth;
  const r = radius * scale;
  const far = horizon * h;
  const spread = w * (0.76 + 0.24 * depth) * 0.92;
  return {
    x: w / 2 + (x - 0.5) * spread,
    y: far + (h - far - 1.4 * r) * (0.12 + 0.88 * depth) + 0.4 * r,
    scale,
  };
}

const dropMs = 1400;
const fallMs = 650;
const hopsMs = 420;
/** By then all coins lie at their places, and a grabbed one has flown off. */
export const landedAfterMs = dropMs + fallMs + hopsMs;

/** How far a coin is above its place, for a box of height `h`; null while it hasn't come yet. */
export function heightOf(delay: number, sinceStart: number, h: number, radius: number): number | null {
  const fallen = (sinceStart - delay * dropMs) / fallMs;
  if (fallen < 0) return null;
  if (fallen < 1) return (1 - fallen ** 2) * 0.7 * h;
  const landed = (fallen - 1) * fallMs;
  if (landed < 260) return Math.sin((landed / 260) * Math.PI) * 0.9 * radius;
  return landed < hopsMs ? Math.sin(((landed - 260) / 160) * Math.PI) * 0.3 * radius : 0;
}

export const grabMs = 1500;
const liftAfterMs = 800;

/** A grabbed coin shows its new owner and then flies off. */
export function grabbedAt(age: number): { scale: number; lift: number; opacity: number } {
  const lift = clampToUnit((age - liftAfterMs) / (grabMs - liftAfterMs));
  return {
    scale: 1 + 0.25 * clampToUnit(age / 300),
    lift,
    opacity: age < liftAfterMs ? clampToUnit(age / 200) : 1 - lift,
  };
}
