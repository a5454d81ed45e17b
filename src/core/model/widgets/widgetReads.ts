/**
 * What each kind of widget reads. Live figures come several times a second: an overlay gets only those that its widgets
 * read, and draws a view again only when one of them has changed. A field missing here would be empty on the stream.
 */
import type { StatsRecord } from '../live/stats';
import type { BaseWidgetKind, RegistryWidgetKind, WidgetRecord } from './widget';

type StatsField = keyof StatsRecord;
type Input = 'games' | 'feed' | 'wheelSegments' | 'automations' | 'music';

export interface WidgetDeps {
  stats: readonly StatsField[];
  inputs: readonly Input[];
}

const reads = (stats: StatsField[], inputs: Input[] = []): WidgetDeps => ({ stats, inputs });
const nothing = reads([]);
const games = reads([], ['games']);
const feed = reads([], ['feed']);

const topLists: StatsField[] = [
  'topLikers',
  'topGifters',
  'topSharers',
  'topChatters',
  'topPoints',
  'topSupporters',
  'topDonors',
];

/** The kinds of the widget registry. */
export const lazyWidgetKinds: Record<RegistryWidgetKind, WidgetDeps> = {
  entrance: games,
  levelUp: games,
  treasureBox: games,
  eventBar: reads(['topGiftStream'], ['games']),
  tapGoal: reads(['likes', 'startedAt'], ['games']),
  hypeTrain: games,
  healthBar: games,
  likeBalloon: reads(['likes', 'startedAt'], ['games']),
  goalRotator: reads(
    ['likes', 'coins', 'follows', 'shares', 'viewers', 'messages', 'gifts', 'startedAt'],
    ['games'],
  ),
  topStreak: reads(['topStreak'], ['games']),
  stats: reads(
    ['viewers', 'likes', 'coins', 'follows', 'shares', 'messages', 'gifts', 'startedAt'],
    ['games'],
  ),
  giftCannon: feed,
  emoteWall: reads(['chat'], ['feed']),
  avatarBomb: feed,
  lootDrop: games,
  poll: games,
  quiz: games,
  bingo: games,
  guessNumber: games,
  queue: games,
  rocketCrash: games,
  battleRoyale: games,
  hotPotato: games,
  wordle: games,
  hangman: games,
  scramble: games,
  wordChain: games,
  oddOneOut: games,
  bossBattle: games,
  throneKing: games,
  announcements: reads(
    ['likes', 'follows', 'viewers', 'coins', 'shares', 'topGifters', 'streamer', 'last'],
    ['games'],
  ),
  giftFeed: feed,
  profileCard: reads(['streamer', 'last', 'follows', 'likes', 'viewers']),
  giftHint: reads(['giftCounts', 'startedAt'], ['automations']),
  viewerShowcase: reads(['chat', 'topGifters', 'topLikers']),
  supportBadge: reads(['topGifters', 'topSupporters', 'last']),
  pointsChange: reads(['topPoints'], ['games']),
  tiktokBattle: games,
};

const builtInKinds: Record<Exclude<BaseWidgetKind, 'goal'>, WidgetDeps> = {
  leaderboard: reads(topLists),
  gifters: reads(['topGifters']),
  vip: nothing,
  text: nothing,
  screen: nothing,
  likeFountain: nothing,
  social: nothing,
  supportLink: nothing,
  alerts: feed,
  // A pinned message may hold any of the figures.
  chat: reads(
    ['chat', 'topGifters', 'streamer', 'last', 'likes', 'follows', 'viewers', 'coins', 'shares'],
    ['feed', 'games'],
  ),
  viewers: reads(['viewers']),
  wheel: reads([], ['games', 'wheelSegments']),
  timer: games,
  auction: games,
  teams: games,
  giveaway: games,
  giftBattle: games,
  coinChallenge: games,
  lastEvent: reads(['last', 'topGifters', 'topGifterGifts', 'viewerGifts']),
  feed,
  giftCounter: reads(['giftChallenges']),
  followAlert: reads(['last'], ['feed']),
  likeAlert: reads(['last']),
  podium: reads(['topLikers', 'topGifters']),
  totalFollowers: reads(['streamer', 'follows']),
  lastGift: reads(['last'], ['feed']),
  topGift: reads(['topGiftStream', 'topGiftWeek', 'topStreak']),
  coinJar: reads(['jar']),
  fireworks: reads(['last'], ['feed']),
  actionsSlider: reads([], ['automations']),
  musicPlayer: reads([], ['music']),
  giftGallery: reads(['gallery', 'streamer']),
};

const widgetDeps = { ...builtInKinds, ...lazyWidgetKinds };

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
  Object.entries(goalMetricFields).map(([metric, field]) => [metric, reads([field, 'startedAt'])]),
);
const engagerLists = reads(topLists, ['games']);

export function widgetDepsOf({ kind, settings }: Pick<WidgetRecord, 'kind' | 'settings'>): WidgetDeps {
  const { metric } = settings;
  if (kind === 'goal') {
    if (metric === 'subs' || metric === 'custom') return goalsOfGames;
    return goalDeps.get(String(metric)) ?? goalDeps.get('likes')!;
  }
  if (kind === 'leaderboard' && (metric === 'engagers' || metric === 'combined')) return engagerLists;
  // A newer version may have stored a kind that this one doesn't know.
  return widgetDeps[kind] ?? nothing;
}

/** Hundreds of viewers with all that they have done, for one board alone. */
export const readsEngagers = (widget: Pick<WidgetRecord, 'kind' | 'settings'>): boolean =>
  widgetDepsOf(widget) === engagerLists;
