import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { signedPoints } from '@/overlay/boards/rules';
import { useIsNewSinceMount } from '@/overlay/boards/useIsNewSinceMount';
import { bumpOf } from './teamsBody';

/** What a team has just won or lost, rising from its score. */
export function ScoreFloat({ round, team }: { round: ChallengeState; team: number }) {
  const id = bumpOf(round, team);
  const isNew = useIsNewSinceMount(id);
  if (id === null || !isNew) return null;
  const points = round.last?.points ?? 0;
  return (
    <span key={id} className="ts-float" dir="ltr" data-sign={points < 0 ? 'minus' : 'plus'} data-own-color="">
      {signedPoints(points)}
    </span>
  );
}
