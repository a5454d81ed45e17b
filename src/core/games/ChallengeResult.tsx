/*
 * Announces the result of an ended challenge and renders nothing in any other status. A draw is
 * looked at first, so `winner`, an index into `teams`, doesn't matter then.
 */
import type { ChallengeState } from '../model/challenges/teamChallenge';
import { isolateText } from '../model/text/textDirection';
import { translate } from '../model/text/translate';

/** Who has won, once it is over. */
export function ChallengeResult({ c: { status, draw, winner, teams } }: { c: ChallengeState }) {
  if (status !== 'ended') return null;
  return (
    <p role="status">
      <strong>
        {draw ? translate('תיקו!') : translate('{0} ניצחו!', isolateText(teams[winner ?? 0]?.name ?? ''))}
      </strong>
    </p>
  );
}
