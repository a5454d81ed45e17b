import { fillGaps } from '@/core/model/data/fillGaps';
import { isRecord } from '@/core/model/data/parseRecord';
import type { ChatUser, LiveUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import type { GivenGift } from '@/core/model/live/stats';
import type { EngagementCounts } from '@/core/model/live/streamTracker';

export const rankingNames = ['likes', 'gifts', 'shares', 'messages'] as const;
export type RankingName = (typeof rankingNames)[number];

/** A viewer's part in the current stream. */
export interface Guest {
  readonly key: string;
  user: ChatUser;
  readonly counts: EngagementCounts;
  /** When each of them last rose, as with `Score.turn`. */
  readonly turns: Partial<EngagementCounts>;
  readonly scores: Partial<Record<RankingName, Score>>;
  /** Each kind of gift once, the most valuable first. */
  readonly gifts: GivenGift[];
  /** When a message and a share of theirs last counted as taking part. */
  chatAt: number;
  shareAt: number;
}

/** What a viewer has in a ranking, in the ranking's own measure. */
export interface Score {
  value: number;
  /** A score of an older generation counts for nothing any more. */
  generation: number;
  /** Rises with every change of the ranking, so that after a restart equals still stand in the same order. */
  turn: number;
}

/**
 * Only what lists show of a viewer: pages take a changed entry for a new arrival, and roles may differ from
 * one event to the next.
 */
export function shownUser(user: LiveUser, known?: ChatUser): ChatUser {
  const uid = user.uid ?? known?.uid;
  // Some of the room's messages tell the number alone.
  const named = user.id === uid ? known : undefined;
  const id = named?.id || user.id || '';
  const name = named?.name || user.name || known?.name || user.id;
  const avatar = user.avatar || known?.avatar || '';
  if (known?.id === id && known.uid === uid && known.name === name && known.avatar === avatar) return known;
  return { id, ...(uid ? { uid } : {}), name, avatar };
}

export const newGuest = (user: LiveUser): Guest => ({
  key: viewerKey(user),
  user: shownUser(user),
  counts: { likes: 0, chats: 0, shares: 0, follows: 0, subs: 0, coins: 0 },
  turns: {},
  scores: {},
  gifts: [],
  chatAt: 0,
  shareAt: 0,
});

/** A stored one. What a bad disk has made of it may lack anything; without the viewer it is of no use to anybody. */
export function restoredGuest(body: string): Guest | null {
  const stored = JSON.parse(body);
  if (!isRecord(stored?.user) || !viewerKey(stored.user as unknown as LiveUser)) return null;
  return fillGaps(stored, newGuest(stored.user as unknown as LiveUser)) as Guest;
}

/** As many as fit around a picture. */
const giftsKept = 8;

export function keepGift(gifts: GivenGift[], given: GivenGift): void {
  const known = gifts.findIndex(({ gift }) => gift === given.gift);
  if (known >= 0) {
    const old = gifts[known]!;
    if (old.coins === given.coins && (old.image === given.image || !given.image)) return;
    gifts.splice(known, 1);
  }
  const place = gifts.findIndex(({ coins }) => coins < given.coins);
  gifts.splice(place < 0 ? gifts.length : place, 0, given);
  if (gifts.length > giftsKept) gifts.pop();
}
