import type { ChallengeStanding } from '@/core/model/challenges/teamChallenge';
import type { GameViewer } from '@/core/model/games/gameViewer';

declare module '@/core/model/live/live' {
  interface GamesState {
    /** Absent until the host has told of it. */
    coinChallenge?: CoinChallengeState;
  }
}

export interface CoinPlayer {
  user: GameViewer;
  coins: number;
  /** When they had them all: of two who are level, the first one leads. */
  at: number;
}

export interface CoinChallengeState extends ChallengeStanding {
  title: string;
  /** Of all players together. */
  coins: number;
  /** What all of them want to reach; 0 for none. */
  target: number;
  players: number;
  /** The leaders, best first. */
  top: CoinPlayer[];
  /** Places on the board. */
  slots: number;
  last: { id: number; userId: string; coins: number } | null;
}
