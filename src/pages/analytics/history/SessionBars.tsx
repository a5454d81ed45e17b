/*
 * Draws one button per stream, its bar sized by the stream's coins relative to the highest in the
 * row. It keeps no state: the parent gives the chosen id and hears of a click through onChoose.
 */
import type { CSSProperties } from 'react';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { dayHeading, timeOfDay } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';

interface SessionBarsProps {
  /** Oldest first. */
  streams: readonly StreamSession[];
  /**
   * May match no bar, when the chosen stream is older than those given; then none is pressed.
   */
  chosen: string;
  onChoose: (id: string) => void;
}

/** What each stream has brought, beside the others. */
export function SessionBars({ streams, chosen, onChoose }: SessionBarsProps) {
  // At least 1, so that streams without coins give 0 / 1 and not 0 / 0, which would make the width
  // NaN.
  const most = Math.max(1, ...streams.map(({ coins }) => coins));
  return (
    <div
      className="session-bars"
      dir="ltr"
      role="group"
      aria-label={translate('מטבעות בכל שידור, מהישן לחדש')}
    >
      {streams.map(({ id, startedAt, coins }) => {
        // Serves as both the spoken name and the tip, since a visible number appears only on the
        // chosen bar and the highest.
        const label = translate(
          '{0} {1}: {2} מטבעות',
          dayHeading(startedAt),
          timeOfDay(startedAt, false),
          formatHe(coins),
        );
        // With a highest of 2000, 500 coins give 25%, while 10 coins would give 0.5% and are
        // raised to 3% to stay visible. The cast is needed because CSSProperties knows no custom
        // properties.
        const share = { '--share': `${Math.max(3, (coins / most) * 100)}%` } as CSSProperties;
        return (
          <button
            key={id}
            type="button"
            aria-pressed={id === chosen}
            aria-label={label}
            data-tip={label}
            style={share}
            onClick={() => onChoose(id)}
          >
            <span className="small">{(id === chosen || coins === most) && compactNumber(coins)}</span>
            <span className="session-bar own-colors" />
          </button>
        );
      })}
    </div>
  );
}
