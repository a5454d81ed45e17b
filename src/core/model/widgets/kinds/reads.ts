/**
 * What widgets read. Live figures come several times a second: an overlay gets only those that its widgets read, and
 * draws a view again only when one of them has changed.
 */
import type { StatsRecord } from '../../live/stats';
import type { WidgetSettings } from '../widget';

type StatsField = keyof StatsRecord;
type Input = 'games' | 'feed' | 'wheelSegments' | 'automations' | 'music';

export interface WidgetDeps {
  stats: readonly StatsField[];
  inputs: readonly Input[];
}

export const reads = (stats: StatsField[], inputs: Input[] = []): WidgetDeps => ({ stats, inputs });
export const nothing = reads([]);
export const games = reads([], ['games']);
export const feed = reads([], ['feed']);

/** The figure that a goal of each metric fills with; any other metric counts likes. */
export const goalMetricFields: Record<string, StatsField> = {
  likes: 'likes',
  coins: 'coins',
  follows: 'follows',
  shares: 'shares',
  gift: 'giftCounts',
  followersTotal: 'streamer',
  donations: 'donationsMonth',
  viewers: 'viewers',
  comments: 'messages',
  giftsCount: 'gifts',
};

const goalsOfGames = reads(['startedAt'], ['games']);
const goalDeps = new Map(
  Object.entries(goalMetricFields).map(([metric, field]) => [
    metric,
    reads([field, 'startedAt', 'likesBefore']),
  ]),
);

export function goalReads({ metric }: WidgetSettings): WidgetDeps {
  if (metric === 'subs' || metric === 'custom') return goalsOfGames;
  return goalDeps.get(String(metric)) ?? goalDeps.get('likes')!;
}

const topLists: StatsField[] = [
  'topLikers',
  'topGifters',
  'topSharers',
  'topChatters',
  'topPoints',
  'pointsName',
  'topSupporters',
  'topDonors',
];
const boardLists = reads(topLists);
/** Hundreds of viewers with all that they have done, for one board alone. */
export const engagerLists = reads(topLists, ['games']);

export const boardReads = ({ metric }: WidgetSettings): WidgetDeps =>
  metric === 'engagers' || metric === 'combined' ? engagerLists : boardLists;
