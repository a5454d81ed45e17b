/** How the feed's gifts become rows that grow. */
import type { LiveAlert, LiveUser } from '@/core/model/events/events';
import { type GiftCombo, type MergeOptions, mergeGiftCombos } from '@/core/model/gifts/giftMerge';
import { isTestViewer } from '@/core/model/viewers/testViewer';

export interface FeedCombos {
  feed: readonly LiveAlert[];
  rules: Omit<MergeOptions, 'max'>;
  /** When each alert of the feed was first seen. */
  arrivals: ReadonlyMap<number, number>;
  /** Newest first, more than are shown: any of them may still grow. */
  combos: readonly GiftCombo[];
  /** The newest alert when the feed was first seen. What was there already isn't celebrated. */
  oldNews: number;
}

const mostCombos = 60;

/** What is tried out on air leaves the feed after a while, unlike gifts that newer ones push out of it. */
function withoutPastTests(combos: readonly GiftCombo[], feed: readonly LiveAlert[]): readonly GiftCombo[] {
  const isPast = combos.some(isTestViewerOf) && !feed.some(isTestViewerOf);
  return isPast ? combos.filter(combo => !isTestViewerOf(combo)) : combos;
}

const isTestViewerOf = ({ user }: { user: Pick<LiveUser, 'id' | 'uid'> }): boolean => isTestViewer(user);

/**
 * Adds what has come to the feed. It holds the newest alerts alone, while a combo counts all of its gifts; only where
 * the streamer has changed how gifts merge does it begin anew, with those that are still there.
 */
export function followFeed(
  before: FeedCombos | null,
  feed: readonly LiveAlert[],
  rules: FeedCombos['rules'],
  now: number,
): FeedCombos {
  const known = before?.arrivals;
  // Only another stream empties the feed, or the end of a test on one that has had nothing else.
  const goesOn = before?.rules === rules && feed.length > 0;
  // The clock may have been set back: older gifts would stand above all new ones until it has caught up.
  const noLater = (at: number) => Math.min(at, now);
  const arrivals = new Map(feed.map(({ id }) => [id, noLater(known?.get(id) ?? now)]));
  const gifts = feed
    .filter(({ id }) => !(goesOn && known?.has(id)))
    .map(alert => ({ alert, at: arrivals.get(alert.id)! }));
  const earlier = goesOn ? withoutPastTests(before.combos, feed) : [];
  const merged = () => {
    const past = earlier.map(combo => ({ ...combo, at: noLater(combo.at) }));
    return mergeGiftCombos(gifts, { ...rules, max: mostCombos }, past);
  };
  return {
    feed,
    rules,
    arrivals,
    combos: gifts.length > 0 ? merged() : earlier,
    oldNews: before?.oldNews ?? Math.max(0, ...arrivals.keys()),
  };
}
