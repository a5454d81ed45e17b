/*
 * Turns a challenge's status into a pill, with the time left while it is paused or runs against a
 * clock. The current time and the standing together give that figure.
 */
import { StatusPill } from '../kit/StatusPill';
import { type ChallengeStanding, challengeRemainingMs } from '../model/challenges/teamChallenge';
import { formatDuration } from '../model/text/format';
import { translate } from '../model/text/translate';
import { useNow } from '../time/useNow';

/** How a challenge between teams stands, with its clock. */
export function ChallengeStatus({ c }: { c: ChallengeStanding }) {
  // Ticks every half second, and only while running: in the other states no figure on the pill
  // moves.
  const now = useNow(c.status === 'running', 500);
  const left = formatDuration(challengeRemainingMs(c, now));
  switch (c.status) {
    case 'idle':
      return <StatusPill kind="idle">{translate('מוכן להתחלה')}</StatusPill>;
    case 'running':
      // A `durationMs` of 0 means there is no clock, so no time is added.
      return (
        <StatusPill kind="live">{c.durationMs ? translate('רץ · {0}', left) : translate('רץ')}</StatusPill>
      );
    case 'paused':
      return <StatusPill kind="busy">{translate('מושהה · {0}', left)}</StatusPill>;
    case 'sudden':
      return <StatusPill kind="live">{translate('מוות פתאומי')}</StatusPill>;
    case 'ended':
      return <StatusPill kind="ok">{translate('הסתיים')}</StatusPill>;
  }
}
