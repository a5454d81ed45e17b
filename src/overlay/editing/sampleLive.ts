/*
 * Supplies made-up viewers, figures and games for previews. The pieces build on one another: the
 * viewers go into the stats and the rounds, the rounds into the games, and `sampleStage` bundles
 * stats and games with a client that stays silent. `withSamples` lays the same pieces over a real
 * state instead. Treat the results as read-only, since callers can be holding the same objects.
 */
import type { LiveClient } from '@/core/live/liveClient';
import { initialLiveState } from '@/core/live/liveState';
import type { ChatUser } from '@/core/model/events/events';
import type { GamesState, LiveState } from '@/core/model/live/live';
import { emptyLiveStats, type RankedUser, type StatsRecord } from '@/core/model/live/stats';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { sampleGift } from '@/overlay/reactions/samples';

/** What the dashboard's previews draw where there is no stream. It never reaches an overlay. */

const viewers = translatedOnce(() => ({
  noa: viewer('noa', translate('נועה')),
  itay: viewer('itay', translate('איתי')),
  dana: viewer('dana', translate('דנה')),
  omer: viewer('omer', translate('עומר')),
  maya: viewer('maya', translate('מאיה')),
}));

/**
 * Stands below `viewers`, which works only because that callback runs later. Calling `viewers()`
 * above this line while the module loads would throw, as a `const` can't be read before it is set.
 */
const viewer = (id: string, name: string): ChatUser => ({ id, name, avatar: '' });

const imageOf = (gift: string): string => sampleGift(gift)?.image ?? '';

/**
 * Keeps the rows in the given order and sorts nothing, so the lists below are written from the
 * highest value down.
 */
const ranked = (...rows: [user: ChatUser, value: number][]): RankedUser[] =>
  rows.map(([user, value]) => ({ user, value }));

/**
 * The empty stats come first, so a field that isn't named here still has its empty value.
 * `jar.total` repeats `coins`, 2350 in both; change them together.
 */
export const sampleStats = translatedOnce((): StatsRecord => {
  const { noa, itay, dana, omer, maya } = viewers();
  const top = { user: itay, gift: 'Lion', image: imageOf('Lion'), coins: 29_999, at: 0 };
  return {
    ...emptyLiveStats,
    likes: 6400,
    coins: 2350,
    follows: 37,
    shares: 18,
    viewers: 1284,
    peakViewers: 1520,
    messages: 412,
    gifts: 96,
    giftCounts: { rose: 64 },
    topGifters: [
      { user: noa, coins: 1200 },
      { user: itay, coins: 640 },
      { user: dana, coins: 210 },
      { user: omer, coins: 150 },
      { user: maya, coins: 90 },
    ],
    topLikers: ranked([dana, 2300], [omer, 1800], [noa, 950], [maya, 610], [itay, 300]),
    topSharers: ranked([itay, 6], [maya, 4], [noa, 2]),
    topChatters: ranked([omer, 58], [dana, 41], [noa, 22]),
    topPoints: ranked([noa, 9800], [dana, 7400], [itay, 5100]),
    last: {
      follow: maya,
      share: itay,
      subscribe: omer,
      like: dana,
      join: omer,
      gift: { user: noa, text: 'Rose ×5', gift: 'Rose', image: imageOf('Rose'), coins: 5, count: 5 },
    },
    chat: [
      { id: 1, user: omer, text: translate('איזה כיף שחזרת!') },
      { id: 2, user: dana, text: translate('מי בא לקרב?') },
      { id: 3, user: maya, text: translate('שולחת לבבות') },
      { id: 4, user: itay, text: translate('השיר הזה מעולה') },
    ],
    streamer: { name: translate('הערוץ שלך'), handle: 'you', avatar: '', followers: 6803 },
    topGiftWeek: top,
    topGiftStream: top,
    jar: { total: 2350, items: Array.from({ length: 18 }, (_, id) => ({ id, image: '', coins: 10 })) },
  };
});

/** Games whose record alone shows how they look while they run. All others draw samples of their own. */
const sampleRounds = translatedOnce(() => {
  // The timer stands still, so it has no end time, only what remains: 45 * 60_000 = 2,700,000 ms,
  // which is 45 minutes.
  const { noa, itay, dana } = viewers();
  return {
    wheel: null,
    timer: { running: false, remainingMs: 45 * 60_000, endsAt: 0 },
    auction: { running: false, endsAt: 0, bids: ranked([noa, 500], [itay, 320], [dana, 100]), winner: null },
    giveaway: { open: true, keyword: '!join', entries: 128, recent: [], winners: [] },
  };
});

/**
 * The rounds are spread last to win over the initial games; games without a sample round keep
 * their initial state.
 */
export const sampleGames = translatedOnce(
  () => ({ ...initialLiveState.games, ...sampleRounds() }) as GamesState,
);

/**
 * Made-up figures in place of the stream's. What the streamer has set up stays: the editor of a challenge that runs
 * must not say that there is none.
 */
export function withSamples({
  stats: { giftChallenges, gallery, streamer, pointsName },
  games,
}: Pick<LiveState, 'stats' | 'games'>): Pick<LiveState, 'stats' | 'games'> {
  const sample = sampleStats();
  // `isOpen` is asked about the real game, not the sample. With a running timer and the others
  // idle, `timer` drops out of the list, while `wheel`, `auction` and `giveaway` are replaced, the
  // wheel by null. Games that have no entry here, such as `teams`, pass through unchanged.
  const rounds = Object.entries(sampleRounds()).filter(([name]) => !isOpen(games[name as keyof GamesState]));
  return {
    stats: { ...sample, giftChallenges, gallery, pointsName, streamer: streamer ?? sample.streamer },
    games: { ...games, ...Object.fromEntries(rounds) },
  };
}

/**
 * Games mark that they are under way by either `running` or `open`. Null, or a record with neither
 * flag, counts as idle and gives way to its sample.
 */
function isOpen(round: unknown): boolean {
  const { running, open } = (round ?? {}) as { running?: boolean; open?: boolean };
  return running === true || open === true;
}

/**
 * Subscribing has to return a function, because a subscriber may call it to unsubscribe; here both
 * do nothing.
 */
const silentClient: Pick<LiveClient, 'onMessage'> = { onMessage: () => () => {} };

/** All that a `Stage` is given besides its widgets, for a preview that nothing live reaches. */
export const sampleStage = translatedOnce(() => ({
  stats: sampleStats(),
  games: sampleGames(),
  music: initialLiveState.music,
  wheelSegments: [],
  automations: [],
  client: silentClient,
  preview: true,
  sample: true,
}));
