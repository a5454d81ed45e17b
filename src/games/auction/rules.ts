import type { GameViewer } from '@/core/model/games/gameViewer';
import type { SnipeRules } from '@/core/model/games/snipe';

/** What the auction's parts agree on: the host that runs it, the card on the games page, and the overlay. */

/** The rules that the game itself keeps; how long an auction takes stands in the streamer's data. */
export interface AuctionExtras extends SnipeRules {
  /** What a tie adds when the time is up; 0 lets the one win who reached the sum first. */
  tieOvertimeSec: number;
  /** The smallest gift that counts, in coins. */
  minBid: number;
}

export const auctionExtrasDefaults: AuctionExtras = {
  snipeOn: true,
  snipeWindowSec: 20,
  snipeAddSec: 30,
  snipeMax: 1,
  tieOvertimeSec: 30,
  minBid: 1,
};

export interface AuctionBid {
  user: GameViewer;
  /** All that the viewer has given in this auction, in coins. */
  value: number;
}

/** The auction as pages see it. */
export interface AuctionState {
  running: boolean;
  /** `snipe`: a late change of the lead has added time. `overtime`: a tie has. */
  phase?: 'running' | 'snipe' | 'overtime';
  endsAt: number;
  /** When it was over: a later look at the result celebrates nothing. */
  endedAt?: number;
  /** The length that the bar of the time is measured by. */
  totalMs?: number;
  /** The leading ones, the highest first; of equals, who came there first. */
  bids: AuctionBid[];
  /** How many viewers have bid. */
  bidders?: number;
  winner: AuctionBid | null;
  /** Who last made it longer. */
  extendedBy?: { name: string; seconds: number; at: number } | null;
}

declare module '@/core/model/live/live' {
  interface GamesState {
    auction: AuctionState;
  }
}
declare module '@/core/model/games/gameGroups' {
  interface ArenaConfig {
    auction?: AuctionExtras;
  }
}

/** What tells one bidder from another. */
export const bidderKey = ({ user: { id, name } }: Pick<AuctionBid, 'user'>): string => id || name;
