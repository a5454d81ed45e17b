import type { LikeFountainConfig, LikeSpawnMode } from './settings';

/** Answers a number from 0 up to 1, and another one each time. */
export type Chance = () => number;

export const heartPalette = [
  '#ff3b6f',
  '#ff5e85',
  '#ff87a8',
  '#ff9ec7',
  '#ffc0e0',
  '#ffa64d',
  '#ff7043',
  '#ff5252',
  '#c471f5',
  '#a855f7',
  '#7c4dff',
  '#4dd0e1',
  '#64b5f6',
] as const;

/** Of the cherry blossom. */
export const petalPalette = ['#ffc7dc', '#ffb3d1', '#ff9ec7', '#ffd4e5', '#ffe0ec'] as const;

const one = <T>(list: readonly T[], chance: Chance): T => list[Math.floor(chance() * list.length)]!;

/** How long a heart flies at a speed from 1 to 10. */
export const flightSeconds = (speed: number): number => (5200 - 400 * speed) / 1000;

const mostHearts = 50;

/** How many hearts rise for the likes of one viewer: at least one, however few there are to be. */
export function heartsForLikes(count: number, density: number): number {
  if (!Number.isFinite(count) || count <= 0) return 0;
  return Math.min(mostHearts, Math.max(1, Math.round((count * density) / 5)));
}

/** A viewer has the same colour in every stream (FNV-1a). */
export function viewerColor(key: string, palette: readonly string[] = heartPalette): string {
  let hash = 2166136261;
  for (let at = 0; at < key.length; at++) hash = Math.imul(hash ^ key.charCodeAt(at), 16777619);
  return palette[(hash >>> 0) % palette.length]!;
}

type Colors = Pick<LikeFountainConfig, 'theme' | 'colorMode' | 'color1' | 'color2'>;

export function heartColor(
  { theme, colorMode, color1, color2 }: Colors,
  viewer: string,
  chance: Chance,
): string {
  if (colorMode === 'one') return color1;
  if (colorMode === 'two') return chance() < 0.5 ? color1 : color2;
  if (theme === 'sakura') return one(petalPalette, chance);
  if (colorMode === 'viewer') return viewerColor(viewer || 'anyone');
  return theme === 'ghost' ? '#ffffff' : one(heartPalette, chance);
}

/** Where a heart starts, as a share of the width. */
const starts: Record<LikeSpawnMode, (chance: Chance) => number> = {
  random: chance => 0.08 + 0.84 * chance(),
  center: chance => 0.5 + 0.08 * (chance() - 0.5),
  edges: chance => {
    const inwards = 0.18 * chance();
    return chance() < 0.5 ? 0.04 + inwards : 0.96 - inwards;
  },
  right: chance => 0.86 + 0.06 * (chance() - 0.5),
  left: chance => 0.14 + 0.06 * (chance() - 0.5),
};

export const spawnX = (mode: LikeSpawnMode, width: number, chance: Chance): number =>
  width * starts[mode](chance);

/** Hearts from a corner drift inwards, others to either side. */
export function driftSign(mode: LikeSpawnMode, chance: Chance): -1 | 1 {
  if (mode === 'right') return -1;
  if (mode === 'left') return 1;
  return chance() < 0.5 ? -1 : 1;
}

const comboWindowMs = 2500;
const comboQuietMs = 4000;

/** Notices when many likes come at once. */
export class ComboDetector {
  private hits: { at: number; likes: number }[] = [];
  private total = 0;
  private quietUntil = 0;

  /** Whether these likes set off a burst. */
  add(now: number, likes: number, threshold: number): boolean {
    this.hits.push({ at: now, likes });
    this.total += likes;
    while (this.hits[0] && now - this.hits[0].at >= comboWindowMs) this.total -= this.hits.shift()!.likes;
    if (now < this.quietUntil || this.total < threshold) return false;
    this.quietUntil = now + comboQuietMs;
    this.hits = [];
    this.total = 0;
    return true;
  }
}
