import type { BattleEvent } from '@/core/model/battles/battleEvent';
import type { GiftCatalogue } from '@/core/model/gifts/giftAnims';
import type { IsRemoved } from './room';

/** The live room, for the other domains. */
export interface RoomService {
  /**
   * Null while we are in none. `streamerUid` is TikTok's number of the streamer; empty when it isn't known. `since` is
   * when we first came in: a broken connection that comes back changes nothing.
   */
  readonly current: { id: string; username: string; streamerUid: string; since: number } | null;
  /** Whether viewers are there, also while our connection to the room is broken and comes back. */
  readonly onAir: boolean;
  /** What the room tells of its battles. */
  onBattle(listener: (event: BattleEvent) => void): void;
  /** Told when comments were removed from the chat: whoever shows one, or is about to, takes it back. */
  onRemoved(listener: (isRemoved: IsRemoved) => void): void;
  /** The gifts that `/api/gifts` lists. */
  readonly gifts: GiftCatalogue;
}
