/** What flies when and where, without a picture of it. */

export const fireworksStyles = ['classic', 'heart', 'galaxy', 'rider'] as const;
export type FireworksStyle = (typeof fireworksStyles)[number];

/** One firework that is wanted. */
export interface FireworkLaunch {
  giftImageUrl?: string;
  gifterName: string;
  profilePictureUrl?: string;
  /** How many gifts it stands for. */
  count?: number;
  /** What they are worth together. */
  coins?: number;
}

/** Several launches of one viewer with one gift, which will be one firework. */
export interface LaunchQueueEntry {
  key: string;
  launch: FireworkLaunch;
  count: number;
  coins: number;
}

const mostWaiting = 25;

/** Puts a launch in line. When one too many waits, that for the smallest gift is given up, and of several the oldest. */
export function mergeLaunch(queue: LaunchQueueEntry[], launch: FireworkLaunch): void {
  const key = `${launch.gifterName}|${launch.giftImageUrl ?? ''}`;
  const count = Math.max(1, Math.floor(launch.count ?? 1) || 1);
  const { coins = 0 } = launch;
  const waiting = queue.find(entry => entry.key === key);
  if (waiting) {
    waiting.count += count;
    waiting.coins += coins;
  } else queue.push({ key, launch, count, coins });
  if (queue.length <= mostWaiting) return;
  const least = queue.reduce((one, other) => (other.coins < one.coins ? other : one));
  queue.splice(queue.indexOf(least), 1);
}

const betweenStartsMs = 650;

export const launchAllowed = (active: number, maxAtOnce: number, sinceLastMs: number): boolean =>
  active < Math.max(1, maxAtOnce) && sinceLastMs >= betweenStartsMs;

/** How many seconds a rocket of this speed, from 0.1 to 1, is on its way. */
export const flightSeconds = (speed: number): number => (500 + ((1 - speed) * 2500) / 0.9) / 1000;

export interface World {
  width: number;
  height: number;
}

/** In the world's lengths, from the lower left corner. */
export interface Place {
  x: number;
  y: number;
}

interface Extent {
  style: FireworksStyle;
  giftSize: number;
  /** In percent. */
  fireworkScale: number;
}

/** Where a rocket bursts, as far as possible where all of the gift and its name can be seen. */
export function burstPlace({ style, giftSize, fireworkScale }: Extent, { width, height }: World): Place {
  const scale = fireworkScale / 100;
  const reach = { classic: 150, rider: 260 * scale, heart: 450 * scale, galaxy: 450 * scale }[style];
  const margin = style === 'classic' ? reach : Math.min(width / 2, reach);
  const half = (giftSize * scale) / 2;
  // The rider's picture stands above the gift.
  const above = style === 'rider' ? Math.max(40, 100 * scale) : 40;
  const highest = Math.max(0, height - half - above);
  const lowest = Math.min(highest, half + 160);
  return {
    x: margin + Math.random() * Math.max(0, width - 2 * margin),
    y: Math.min(highest, Math.max(lowest, height * (0.55 + 0.3 * Math.random()))),
  };
}

/** Into how many pieces along each side a gift of this size is cut. */
export const fireworksGrid = (size: number): number =>
  Math.min(20, Math.max(8, Math.round((Number.isFinite(size) ? size : 320) / 16)));
