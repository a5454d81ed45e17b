import type { BattleEvent } from '@/core/model/battles/battleEvent';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import type { StatsRecord } from '@/core/model/live/stats';
import type { EventOrigin } from '../contract';

/** What a live room is to the rest of the host. */
export interface RoomSource {
  /** Whether a streamer is live at this moment, and where. Fails with a `RoomTrouble`. */
  lookUp(username: string): Promise<Standing>;
  /** Enters the room; from then on the listener hears all of it. Fails with a `RoomTrouble`. */
  join(room: string, username: string, listener: RoomListener): Promise<JoinedRoom>;
}

export interface Standing {
  /** The number of the running stream's room; empty when the streamer isn't live. */
  room: string;
  streamer: StreamerCard | null;
  /** When the stream began, where TikTok tells it. */
  startedAt?: number;
}

export interface StreamerCard extends NonNullable<StatsRecord['streamer']> {
  /** TikTok's permanent number of the streamer. */
  uid: string;
}

/** What somebody has written in the chat. */
export interface Comment {
  user: Pick<LiveUser, 'uid'>;
  text: string;
}
export type IsRemoved = (comment: Comment) => boolean;

export interface RoomListener {
  event(event: LiveEvent, origin: EventOrigin): void;
  /** How many likes the next event tells of, and how many the room has had in all by then; 0 where it doesn't say. */
  likes(count: number, total: number): void;
  /** A moderator or TikTok itself has removed comments. */
  removed(isRemoved: IsRemoved): void;
  /** How many follow the streamer now. */
  followers(count: number): void;
  battle(event: BattleEvent): void;
  /** Where TikTok keeps the animation of a gift that is about to be told of. */
  animation(id: string, addresses: readonly string[]): void;
  /** The stream is over. */
  ended(): void;
  /** The line to the room broke, whatever has become of the stream. */
  dropped(): void;
}

export interface JoinedRoom {
  readonly id: string;
  /** When anything last came from the room, by the steady clock. */
  readonly heardAt: number;
  /** The gifts that can be sent here, with the prices of this region; empty when TikTok won't tell. */
  gifts(): Promise<CatalogueGift[]>;
  /** The listener hears nothing more. */
  leave(): void;
}

/** `noRoom`: TikTok answers, but not where the stream is. */
export type TroubleKind = 'noAnswer' | 'noRoom' | 'noSuchUser' | 'signing';

export class RoomTrouble extends Error {
  constructor(
    readonly kind: TroubleKind,
    detail: string,
  ) {
    super(detail);
  }
}
