import { shownCommand } from '@/core/model/chat/shownCommand';
import type { GameViewer } from '@/core/model/games/gameViewer';

/** What the parts of the ticking bomb agree on: the host that plays it, the card on the games page, and the overlay. */

export interface PotatoSetup {
  /** Passes the bomb on; "@name" may follow. */
  pass: string;
  /** One bomb each. */
  rounds: number;
  minFuseSec: number;
  maxFuseSec: number;
  /** The least time that a holder keeps the bomb. */
  holdSec: number;
  /** Who wrote in the chat so long ago still plays. */
  activeSec: number;
  /** How much of the fuse each like burns, in milliseconds. */
  likeBurnMs: number;
  /** The least gift that throws the bomb away and makes immune; 0 for none. */
  escapeCoins: number;
  /** How long it makes immune. */
  safeSec: number;
  /** Points that the one who burns loses. */
  penalty: number;
  /** Points for the one who threw the bomb. */
  reward: number;
  /** Between two bombs. */
  pauseSec: number;
}

export const potatoDefaults: PotatoSetup = {
  // untranslated: viewers write it in the chat
  pass: '!העבר',
  rounds: 5,
  minFuseSec: 15,
  maxFuseSec: 40,
  holdSec: 1.5,
  activeSec: 120,
  likeBurnMs: 40,
  escapeCoins: 1,
  safeSec: 30,
  penalty: 0,
  reward: 0,
  pauseSec: 7,
};

/** The command as viewers and the streamer read it. */
export const shownPass = (pass: string): string => shownCommand(pass, potatoDefaults.pass, '!pass');

export interface PotatoHold {
  user: GameViewer;
  /** When the viewer got the bomb. */
  at: number;
  /** It was thrown away with a gift, not passed on. */
  thrown: boolean;
}

export interface PotatoBoom {
  victim: GameViewer;
  /** Who passed it to the victim, or null. */
  by: GameViewer | null;
  at: number;
  passes: number;
}

export interface PotatoRow {
  user: GameViewer;
  /** Explosions that the viewer caused by passing the bomb on. */
  kills: number;
  burns: number;
  passes: number;
}

export interface PotatoState {
  /** Another number is another game; 0 before the first. */
  id: number;
  /** `running`: a bomb is in play or waits for somebody to catch it. */
  phase: 'idle' | 'running' | 'boom' | 'over';
  round: number;
  rounds: number;
  /** When the fuse was lit; 0 while nobody has the bomb. */
  startedAt: number;
  /** The longest that this fuse can be. How long it really is, nobody knows. */
  maxFuseMs: number;
  /** What likes have burnt of it. */
  burnt: number;
  holder: PotatoHold | null;
  from: GameViewer | null;
  passes: number;
  /** The holders, the newest first; of many the last ones. */
  chain: PotatoHold[];
  boom: PotatoBoom | null;
  /** When the next bomb comes; 0 when none is due. */
  nextAt: number;
  /** 0 while it runs. */
  endedAt: number;
  /** How many play. */
  players: number;
  /** Those who are immune. */
  safe: GameViewer[];
  /** The most dangerous first. */
  board: PotatoRow[];
  pass: string;
  escapeCoins: number;
  /** What points are called. */
  currency: string;
  setup: PotatoSetup;
}

declare module '@/core/model/games/gameGroups' {
  interface PlayState {
    hotPotato?: PotatoState | null;
  }
}

export const isPotatoActive = ({ phase }: Pick<PotatoState, 'phase'>): boolean =>
  phase === 'running' || phase === 'boom';
