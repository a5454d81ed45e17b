import { shownCommand } from '@/core/model/chat/shownCommand';
import type { GameViewer } from '@/core/model/games/gameViewer';

/** What the battle's parts agree on: the host that plays it, the card on the games page, and the overlay. */

export interface RoyaleSetup {
  /** Enters the arena while the gates are open. */
  join: string;
  /** Buys a shield with points. */
  shield: string;
  /** How long the gates stay open. */
  joinSec: number;
  /** Between two storms. */
  roundSec: number;
  /** How many percent of those who still stand a storm takes. */
  stormPct: number;
  /** Entry fee in points: the fees go to the winner. */
  entry: number;
  /** Points for the winner, besides the fees. */
  reward: number;
  /** The least gift that gives a shield; 0 for none. */
  shieldCoins: number;
  /** In points; 0 when none is sold. */
  shieldPrice: number;
  /** That one player can hold. */
  maxShields: number;
  /** The least gift that brings its sender back; 0 for none. */
  reviveCoins: number;
  maxRevives: number;
  /** Likes for a point of luck; 0 for none. */
  likesPerLuck: number;
  /** 0 for no limit. */
  maxPlayers: number;
  followersOnly: boolean;
}

export const royaleDefaults: RoyaleSetup = {
  // untranslated: viewers write it in the chat
  join: '!בפנים',
  // untranslated: viewers write it in the chat
  shield: '!מגן',
  joinSec: 30,
  roundSec: 8,
  stormPct: 30,
  entry: 0,
  reward: 0,
  shieldCoins: 1,
  shieldPrice: 0,
  maxShields: 3,
  reviveCoins: 10,
  maxRevives: 1,
  likesPerLuck: 100,
  maxPlayers: 0,
  followersOnly: false,
};

/** The commands as viewers and the streamer read them. */
export const shownCommands = ({ join, shield }: Pick<RoyaleSetup, 'join' | 'shield'>) => ({
  join: shownCommand(join, royaleDefaults.join, '!in'),
  shield: shownCommand(shield, royaleDefaults.shield, '!shield'),
});

export interface RoyalePlayer {
  user: GameViewer;
  shields: number;
  /** Lowers the chance of falling, up to `mostLuck`. */
  luck: number;
  /** How often the player was brought back. */
  revived: number;
  /** The storm that took the player; 0 while standing. */
  fell: number;
}

export const mostLuck = 3;

export interface RoyaleStorm {
  round: number;
  at: number;
  /** Of many only some. */
  fallen: GameViewer[];
  /** Those whom a shield has saved; of many only some. */
  saved: GameViewer[];
  /** How many fell. */
  count: number;
}

export interface RoyaleEvent {
  kind: 'join' | 'shield' | 'revive' | 'luck';
  user: GameViewer;
  at: number;
}

export interface RoyaleState {
  /** Another number is another battle; 0 before the first. */
  id: number;
  /** `ended`: over without a winner. */
  phase: 'idle' | 'joining' | 'fighting' | 'won' | 'ended';
  /** The number of the last storm. */
  round: number;
  joinEndsAt: number;
  /** When the next storm comes. */
  nextAt: number;
  roundMs: number;
  alive: number;
  total: number;
  /** First those who stand, then those who fell, the latest first; of many only some. */
  roster: RoyalePlayer[];
  storm: RoyaleStorm | null;
  /** What happened last between the storms. */
  last: RoyaleEvent | null;
  /** Who last came back to life since the storm: nobody sends a large gift to go unnamed. */
  comeback: RoyaleEvent | null;
  winner: GameViewer | null;
  /** 0 while it runs. */
  endedAt: number;
  /** What the winner gets. */
  pot: number;
  /** What points are called. */
  currency: string;
  join: string;
  /** Empty when no shields are sold. */
  shield: string;
  setup: RoyaleSetup;
}

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    battleRoyale?: RoyaleState | null;
  }
}

export const isRoyaleActive = ({ phase }: Pick<RoyaleState, 'phase'>): boolean =>
  phase === 'joining' || phase === 'fighting';
