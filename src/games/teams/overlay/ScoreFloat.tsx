import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { unitSize } from '@/core/model/text/format';
import { figureSize, signedPoints } from '@/overlay/boards/rules';
import { useIsNewSinceMount } from '@/overlay/boards/useIsNewSinceMount';
import { bumpOf } from './teamsBody';

interface ScoreFloatProps {
  round: ChallengeState;
  team: number;
  /** How wide it may be, in frame units: beyond it another team's place begins. */
  room: number;
}

/** What a team has just won or lost, rising from its score. */
export function ScoreFloat({ round, team, room }: ScoreFloatProps) {
  const id = bumpOf(round, team);
  const isNew = useIsNewSinceMount(id);
  if (id === null || !isNew) return null;
  const points = round.last?.points ?? 0;
  return (
    <span
      key={id}
      className="ts-float"
      dir="ltr"
      style={{ fontSize: unitSize(figureSize(points, room, 13)) }}
      data-sign={points < 0 ? 'minus' : 'plus'}
      data-own-color=""
    >
      {signedPoints(points)}
    </span>
  );
}
