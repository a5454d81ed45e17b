import { compactNumber } from '@/core/kit/compactNumber';
import { Icon } from '@/core/kit/Icon';
import { dayLabel, durationWords, timeOfDay } from '@/core/model/text/timeText';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { translate } from '@/core/translator';

interface PreviousStreamProps {
  /** The newest first, with the running one among them. */
  sessions: readonly StreamSession[];
  runningSince: number;
}

export function PreviousStream({ sessions, runningSince }: PreviousStreamProps) {
  const previous = sessions.find(({ id }) => id !== String(runningSince));
  if (!previous) return null;
  const { startedAt, endedAt, coins } = previous;
  return (
    <a className="home-previous" href="#/analytics">
      <Icon name="clock" size={16} />
      {translate(
        'השידור הקודם: {0}, {1} · {2} · {3} מטבעות',
        dayLabel(startedAt),
        timeOfDay(startedAt, false),
        durationWords(endedAt - startedAt),
        compactNumber(coins),
      )}
    </a>
  );
}
