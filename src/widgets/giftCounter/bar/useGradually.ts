import { useEffect, useState } from 'react';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';

type Views = readonly GiftChallengeView[];

const atOnce = 4;
const betweenMs = 25;

/**
 * Hands on what has changed, a few challenges at a time. One gift may count for twenty of them, and twenty tiles that
 * leap and celebrate in the same moment would hold up everything else on the stream.
 */
export function useGradually(items: Views): Views {
  const [{ views, next }, setShown] = useState({ views: items, next: 0 });
  // What comes, goes or changes its place does so for all at once.
  const isSameList = views.length === items.length && views.every(({ id }, place) => id === items[place]!.id);
  const shown = isSameList ? views : items;
  useEffect(() => {
    if (shown === items) {
      setShown(now => (now.views === items ? now : { views: items, next: 0 }));
      return;
    }
    const timer = setTimeout(() => setShown(closer(shown, items, next)), betweenMs);
    return () => clearTimeout(timer);
  }, [shown, items, next]);
  return shown;
}

/** Goes on behind the last one that changed, so that everybody's turn comes however quickly there is more. */
export function closer(shown: Views, items: Views, from: number): { views: Views; next: number } {
  const views = [...shown];
  let changes = 0;
  for (let step = 0; step < items.length; step++) {
    const place = (from + step) % items.length;
    if (views[place] === items[place]) continue;
    if (changes === atOnce) return { views, next: place };
    views[place] = items[place]!;
    changes++;
  }
  return { views: items, next: from };
}
