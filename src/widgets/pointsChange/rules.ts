/** Bubbles with the points that viewers have won or lost: how the host gathers them, and how they rise. */
import type { ChatUser } from '@/core/model/events/events';
import type { Recency } from '@/core/model/live/recent';
import type { RankedUser } from '@/core/model/live/stats';
import { number } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export interface PointsBubble {
  id: number;
  /** Another one with every change of the bubble. */
  rev: number;
  user: ChatUser;
  /** What was won, or lost. */
  delta: number;
  /** When it last changed. */
  at: number;
}

declare module '@/core/model/live/live' {
  interface Feeds {
    pointsChange?: { bubbles: readonly PointsBubble[] };
  }
}

// ---- In the host ------------------------------------------------------------------------------------

/** As long as the slowest bubble rises. They go along with every message. */
export const bubblesKept: Recency = { most: 24, ms: 8000 };

/** What the host reads of a widget's settings, too. */
export const sharedSettings = {
  /** In seconds. */
  duration: number(2.6, 0.8, 8),
  /** The smallest change that is shown. */
  min: number(1, 1, 100_000),
  /** In percent. */
  size: number(100, 60, 160),
};

export const leastChange = ({ min }: WidgetSettings): number => sharedSettings.min.read(min);

/** How tall a bubble is, as a part of all its way up. In the arcade a new balance stands in two lines. */
const heights = new Map<unknown, number>([
  ['chip', 0.2],
  ['arcade', 0.5],
]);

/** How long a bubble of the widget rises before there is room for another one below it. */
export function untilRoomMs({ theme, duration, size }: WidgetSettings): number {
  const height = ((heights.get(theme) ?? 0.4) * sharedSettings.size.read(size)) / 100;
  return 1000 * height * sharedSettings.duration.read(duration);
}

export const isLarge = ({ delta }: Pick<PointsBubble, 'delta'>, least: number): boolean =>
  Math.abs(delta) >= least;

/** The likes of one viewer come several times a second; together they make a number that can be read. */
const gatherMs = 1500;

export interface GatheredBubble extends PointsBubble {
  since: number;
  /** Shown whatever the widgets' smallest change is: also in the editor of one that isn't on screen. */
  isTest?: true;
}

export interface PointsChange {
  user: ChatUser;
  delta: number;
  at: number;
}

/** Whether it still gathers what its viewer wins and loses. */
export const isYoung = ({ since }: GatheredBubble, now: number): boolean => Math.abs(now - since) < gatherMs;

export const grown = (bubble: GatheredBubble, { user, delta, at }: PointsChange): GatheredBubble => ({
  ...bubble,
  user,
  delta: bubble.delta + delta,
  rev: bubble.rev + 1,
  at,
});

// ---- On the overlay ---------------------------------------------------------------------------------

const mostAtOnce = 14;

export const liveBubbles = (
  bubbles: readonly PointsBubble[],
  { least, riseMs, now }: { least: number; riseMs: number; now: number },
): PointsBubble[] =>
  bubbles.filter(bubble => isLarge(bubble, least) && now - bubble.at <= riseMs).slice(-mostAtOnce);

/** How often a bubble has begun to rise, and when it last did. */
export interface Rise {
  generation: number;
  born: number;
  rev: number;
}

/** Of the way up, after which a bubble is too high to change its number and begins anew. */
const changesUntil = 0.8;
const mostRemembered = 64;
const rememberedThen = 32;

/** The bubbles' rises, those seen last at the end. The same object while nothing has changed. */
export function followRises(
  known: ReadonlyMap<number, Rise>,
  bubbles: readonly PointsBubble[],
  now: number,
  riseMs: number,
): ReadonlyMap<number, Rise> {
  const news = bubbles.filter(({ id, rev }) => known.get(id)?.rev !== rev);
  if (news.length === 0) return known;
  const rises = new Map(known);
  for (const { id, rev } of news) {
    const last = rises.get(id);
    if (last && now - last.born <= changesUntil * riseMs) rises.set(id, { ...last, rev });
    else rises.set(id, { generation: last ? last.generation + 1 : 0, born: now, rev });
  }
  if (rises.size <= mostRemembered) return rises;
  // One that is still on its way up is remembered however many have come after it.
  const shown = new Set(bubbles.map(({ id }) => id));
  const forgotten = rises.size - rememberedThen;
  return new Map([...rises].filter(([id], index) => index >= forgotten || shown.has(id)));
}

/** From 0 to below 1, always the same for a number, so that a bubble keeps its place. */
export function bubbleNoise(n: number): number {
  let hash = Math.imul(n ^ 2654435769, 2246822507);
  hash ^= hash >>> 13;
  return ((Math.imul(hash, 3266489909) ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** The viewer's points after the change; null for who isn't among the first. */
export const balanceOf = (topPoints: readonly RankedUser[], id: string): number | null =>
  topPoints.find(({ user }) => user.id === id)?.value ?? null;

/** How far a count has come after a fraction of its time: quickly at first. */
export const countedAt = (from: number, to: number, fraction: number): number =>
  fraction >= 1 ? to : from + (to - from) * (1 - (1 - Math.max(0, fraction)) ** 3);
