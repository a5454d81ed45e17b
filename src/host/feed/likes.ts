import type { FeedItem, FiredByEvent, LiveEvent } from '@/core/model/events/events';

/** What a row of the feed tells. */
export type FeedContent = Pick<FeedItem, 'event' | 'fired'>;

type LikeEvent = Extract<LiveEvent, { type: 'like' }>;

/** Likes come several times a second from one viewer: gathered they make one item instead of a feed full of them. */
export interface GatheredLikes {
  add(event: LikeEvent, fired: FiredByEvent): void;
  /** The viewer's likes so far, when there are any. */
  take(viewerId: string): FeedContent | null;
  /** Of those who liked the most; the likes of all others are forgotten. */
  takeMost(viewers: number): FeedContent[];
}

export function gatherLikes(): GatheredLikes {
  const waiting = new Map<string, FeedContent & { event: LikeEvent }>();

  function take(viewerId: string) {
    const item = waiting.get(viewerId) ?? null;
    waiting.delete(viewerId);
    return item;
  }

  return {
    take,
    add(event, fired) {
      const known = waiting.get(event.user.id);
      if (!known) {
        waiting.set(event.user.id, { event, fired });
        return;
      }
      known.event = { ...event, count: known.event.count + event.count };
      if (fired.automations.length + fired.vips.length === 0) return;
      known.fired = {
        automations: [...known.fired.automations, ...fired.automations],
        vips: [...known.fired.vips, ...fired.vips],
      };
    },
    takeMost(viewers) {
      const items = [...waiting.values()].sort((one, other) => other.event.count - one.event.count);
      waiting.clear();
      return items.slice(0, viewers);
    },
  };
}
