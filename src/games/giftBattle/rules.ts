import type { ChallengeState } from '@/core/model/challenges/teamChallenge';

declare module '@/core/model/live/live' {
  interface GamesState {
    /** Absent until the host has told of it. */
    giftBattle?: ChallengeState;
  }
}

export const mostOvertimes = 3;
