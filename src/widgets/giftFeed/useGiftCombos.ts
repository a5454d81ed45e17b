import { useState } from 'react';
import type { LiveAlert } from '@/core/model/events/events';
import { type FeedCombos, followFeed } from './rules';

/** The feed's gifts as rows. Both values have to stay the same objects while nothing in them changes. */
export function useGiftCombos(feed: readonly LiveAlert[], rules: FeedCombos['rules']): FeedCombos {
  const [seen, setSeen] = useState(() => followFeed(null, feed, rules, Date.now()));
  if (seen.feed === feed && seen.rules === rules) return seen;
  const next = followFeed(seen, feed, rules, Date.now());
  setSeen(next);
  return next;
}
