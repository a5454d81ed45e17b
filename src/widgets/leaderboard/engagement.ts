/** How much each viewer takes part: all that they do, each action worth as many points as the streamer says. */
import type { EngagementCounts, Engager } from '@/core/model/live/streamTracker';
import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export type EngagementAction = 'like' | 'chat' | 'share' | 'follow' | 'sub' | 'coin';
export type EngagementWeights = Record<EngagementAction, number>;

export const engagementWeightDefaults: EngagementWeights = {
  like: 1,
  chat: 1,
  share: 1,
  follow: 10,
  sub: 25,
  coin: 0,
};

/** The widget's setting of each weight. */
export const engagementWeightKeys: Record<EngagementAction, string> = {
  like: 'ew.like',
  chat: 'ew.chat',
  share: 'ew.share',
  follow: 'ew.follow',
  sub: 'ew.sub',
  coin: 'ew.coin',
};

export function engagementWeights(settings: WidgetSettings): EngagementWeights {
  const weight = (action: EngagementAction) =>
    clampNumber(settings[engagementWeightKeys[action]], engagementWeightDefaults[action], 0, 1000);
  return {
    like: weight('like'),
    chat: weight('chat'),
    share: weight('share'),
    follow: weight('follow'),
    sub: weight('sub'),
    coin: weight('coin'),
  };
}

export const engagementScore = (counts: EngagementCounts, weights: EngagementWeights): number =>
  Math.round(
    counts.likes * weights.like +
      counts.chats * weights.chat +
      counts.shares * weights.share +
      counts.follows * weights.follow +
      counts.subs * weights.sub +
      counts.coins * weights.coin,
  );

/** What a viewer has done, in small; in the order in which it is shown. */
export const breakdownIcons: readonly (readonly [count: keyof EngagementCounts, icon: string])[] = [
  ['likes', '❤'],
  ['chats', '💬'],
  ['shares', '↗'],
  ['follows', '➕'],
  ['subs', '⭐'],
  ['coins', '🪙'],
];

export const breakdownOf = (counts: EngagementCounts): string =>
  breakdownIcons.map(([count, icon]) => (counts[count] > 0 ? icon : '')).join('');

export interface RankedEngager {
  engager: Engager;
  score: number;
}

const names = new Intl.Collator();

/** The best of them, leaving out whoever has no points. */
export function rankEngagers(
  engagers: readonly Engager[],
  weights: EngagementWeights,
  count: number,
): RankedEngager[] {
  const scored = engagers
    .map(engager => ({ engager, score: engagementScore(engager.counts, weights) }))
    .filter(({ score }) => score > 0);
  return topKByInsertion(
    scored,
    count,
    (a, b) => b.score - a.score || names.compare(a.engager.user.name, b.engager.user.name),
  );
}

/**
 * The first few in the order of the comparison, equal ones as they came. Whoever doesn't make it costs one comparison:
 * a busy stream has hundreds of viewers for ten places.
 */
export function topKByInsertion<T>(items: Iterable<T>, count: number, compare: (a: T, b: T) => number): T[] {
  const best: T[] = [];
  if (count <= 0) return best;
  for (const item of items) {
    if (best.length >= count && compare(item, best.at(-1)!) >= 0) continue;
    let [from, to] = [0, best.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (compare(item, best[middle]!) < 0) to = middle;
      else from = middle + 1;
    }
    best.splice(from, 0, item);
    if (best.length > count) best.pop();
  }
  return best;
}
