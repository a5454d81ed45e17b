import { Icon } from '@/core/kit/drawings/Icon';
import { AnalyticsLink } from '@/core/links/AnalyticsLink';
import { compactNumber } from '@/core/model/text/numbers';
import { dayLabel, durationWords, timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';

interface PreviousStreamProps {
  /** The newest first, with the running one among them. */
  sessions: readonly StreamSession[];
  runningSince: number;
}

export function PreviousStream({ sessions, runningSince }: PreviousStreamProps) {
  // Tests before the first stream are kept like one, but belong to no channel.
  const previous = sessions.find(({ id, username }) => username && id !== String(runningSince));
  if (!previous) return null;
  const { startedAt, endedAt, coins } = previous;
  return (
    <AnalyticsLink className="home-previous" view="data">
      <Icon name="clock" size={16} />
      {translate(
        'השידור הקודם: {0}, {1} · {2} · {3} מטבעות',
        dayLabel(startedAt),
        timeOfDay(startedAt, false),
        durationWords(endedAt - startedAt),
        compactNumber(coins),
      )}
    </AnalyticsLink>
  );
}
