import type { ChallengeStanding } from '@/core/model/challenges/teamChallenge';
import './boards.css';
import { challengeStatusText } from './rules';

/** How the challenge stands, in a small line under it. */
export const BoardStatus = ({ state }: { state: ChallengeStanding }) => (
  <span className="bd-status" data-status={state.status}>
    <i />
    {challengeStatusText(state)}
  </span>
);
