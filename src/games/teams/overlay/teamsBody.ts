import type { ChallengeState } from '@/core/model/challenges/teamChallenge';

/** What each design of the board is given. */
export interface TeamsBodyProps {
  round: ChallengeState;
  images: ReadonlyMap<string, string>;
}

/** The hit that lets a team's score pop. */
export const bumpOf = ({ last }: ChallengeState, team: number): number | null =>
  last?.team === team ? last.id : null;
