import type { GiftChallengeView } from '../challenges/giftChallenges';
import type { ChatUser } from '../events/events';
import type { GalleryState } from '../gifts/gallery';

export interface RankedUser {
  user: ChatUser;
  value: number;
}

export interface GivenGift {
  gift: string;
  image: string;
  coins: number;
}

export interface LastGift extends GivenGift {
  user: ChatUser;
  /** The line as shown, for instance "Rose ×5". */
  text: string;
  /** The total value. */
  coins: number;
  count: number;
  anim?: string;
}

/** The last viewer of each kind of event. */
export interface LastEvents {
  follow: ChatUser | null;
  share: ChatUser | null;
  subscribe: ChatUser | null;
  gift: LastGift | null;
  like: ChatUser | null;
  join: ChatUser | null;
  donation?: { amount: number; currency: string; user: ChatUser };
}

export interface TopGift extends GivenGift {
  user: ChatUser;
  at: number;
  anim?: string;
}

export interface GiftStreak extends GivenGift {
  user: ChatUser;
  count: number;
}

export interface ChatLine {
  id: number;
  user: ChatUser;
  text: string;
}

export interface TimelineSample {
  t: number;
  viewers: number;
  likes: number;
  coins: number;
}

/** The host's running account of the current stream. */
export interface StatsRecord {
  startedAt: number;
  likes: number;
  /** Those that there were when we came in, or back after a restart: no goal is reached by them now. */
  likesBefore?: number;
  coins: number;
  follows: number;
  shares: number;
  viewers: number;
  peakViewers: number;
  messages: number;
  gifts: number;
  /** Keyed by the gift's name, trimmed and in lower case. */
  giftCounts: Record<string, number>;
  topGifters: { user: ChatUser; coins: number }[];
  topLikers: RankedUser[];
  topSharers: RankedUser[];
  topChatters: RankedUser[];
  topPoints: RankedUser[];
  /** What the streamer calls them; empty while they have the name that they came with. */
  pointsName?: string;
  last: LastEvents;
  chat: ChatLine[];
  timeline: TimelineSample[];
  streamer: { name: string; handle: string; avatar: string; followers: number } | null;
  topGiftWeek: TopGift | null;
  topGiftStream: TopGift | null;
  topStreak: GiftStreak | null;
  topGifterGifts: GivenGift[];
  jar: { total: number; items: { id: number; image: string; coins: number }[] };
  topSupporters?: RankedUser[];
  /** `value` in hundredths of the currency unit. */
  topDonors?: RankedUser[];
  donationsMonth?: Record<string, number>;
  viewerGifts?: Record<string, GivenGift[]>;
  gallery?: GalleryState;
  giftChallenges?: GiftChallengeView[];
}

/** One shared record: pages tell by identity that no statistics have come yet. */
export const emptyLiveStats: StatsRecord = {
  startedAt: 0,
  likes: 0,
  coins: 0,
  follows: 0,
  shares: 0,
  viewers: 0,
  peakViewers: 0,
  messages: 0,
  gifts: 0,
  giftCounts: {},
  topGifters: [],
  topLikers: [],
  topSharers: [],
  topChatters: [],
  topPoints: [],
  last: { follow: null, share: null, subscribe: null, gift: null, like: null, join: null },
  chat: [],
  timeline: [],
  streamer: null,
  topGiftWeek: null,
  topGiftStream: null,
  topStreak: null,
  topGifterGifts: [],
  jar: { total: 0, items: [] },
};
