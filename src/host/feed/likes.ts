import type { FeedItem, FiredByEvent, LiveEvent } from '@/core/model/events/events';

export type LikeEvent = Extract<LiveEvent, { type: 'like' }>;

/** Likes come several times a second from one viewer: gathered they make one item instead of a feed full of them. */
export interface GatheredLikes {
  add(event: LikeEvent, at: number, fired: FiredByEvent): void;
  /** The viewer's likes so far, when there are any. */
  take(viewerId: string): Omit<FeedItem, 'id'> | null;
  /** Of those who liked the most; the likes of all others are forgotten. */
  takeMost(viewers: number): Omit<FeedItem, 'id'>[];
}

/** A rule that runs for every gift of a long combo is named once. */
export const eachOnce = (names: readonly string[]): string[] =>
  names.length > 1 ? [...new Set(names)] : [...names];

export function gatherLikes(): GatheredLikes {
  const waiting = new Map<string, Omit<FeedItem, 'id'> & { event: LikeEvent }>();

  function take(viewerId: string) {
    const item = waiting.get(viewerId) ?? null;
    waiting.delete(viewerId);
    return item;
  }

  return {
    take,
    add(event, at, fired) {
      const known = waiting.get(event.user.id);
      if (!known) {
        waiting.set(event.user.id, { at, event, fired });
        return;
      }
      known.event = { ...event, count: known.event.count + event.count };
      if (fired.automations.length + fired.vips.length === 0) return;
      known.fired = {
        automations: eachOnce([...known.fired.automations, ...fired.automations]),
        vips: eachOnce([...known.fired.vips, ...fired.vips]),
      };
    },
    takeMost(viewers) {
      const items = [...waiting.values()].sort((one, other) => other.event.count - one.event.count);
      waiting.clear();
      return items.slice(0, viewers);
    },
  };
}
