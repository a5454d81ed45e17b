/*
 * Shows a round's clock and the score to reach, or nothing at all when it has neither.
 */
import type { ChallengeState } from '@/core/model/challenges/teamChallenge';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { ChallengeClock } from '@/overlay/boards/ChallengeClock';
import { challengeClockLabel } from '@/overlay/boards/rules';

/** The clock and the target, for rounds that have any. */
export function TeamsMetaLine({ round }: { round: ChallengeState }) {
  const label = challengeClockLabel(round);
  const { durationMs, target } = round;
  // A label alone keeps the line, even without a duration. A target of 0 means there is none.
  if (durationMs === 0 && target === 0 && !label) return null;
  return (
    <div className="ts-meta" data-own-color="">
      <ChallengeClock state={round} label={label} />
      {target > 0 && <span>{translate('יעד {0}', formatNumber(target))}</span>}
    </div>
  );
}
