/*
 * Draws one row of the platform ticker: a picture or icon, the streamer and viewer, what happened,
 * how many actions it set off, and its age. The icon, tone and fallback label come from
 * activityKindInfo by the row's kind. The parent passes `now`, so the row has no clock of its own
 * and ages when the parent renders again.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import type { ActivityEvent } from '@/core/model/live/platformActivity';
import { isolateFactor } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { activityKindInfo } from './activityKinds';

/** One thing that happened on somebody's stream. */
export function PlatformActivityRow({ row, now }: { row: ActivityEvent; now: number }) {
  const { icon, tone } = activityKindInfo[row.k];
  return (
    <li className="home-activity-row" style={{ '--hue': row.h } as React.CSSProperties}>
      <span className="home-activity-kind" data-tone={tone}>
        {row.i ? (
          <img src={row.i} alt="" loading="lazy" referrerPolicy="no-referrer" />
        ) : (
          <Icon name={icon} size={16} />
        )}
      </span>
      <span className="home-activity-who">
        {row.s === null ? (
          <strong className="cut">{translate('יוצר TAVRO')}</strong>
        ) : (
          <strong className="cut" dir="ltr">
            @{row.s}
          </strong>
        )}
        <ViewerName className="dim" name={row.v ?? translate('צופה')} />
      </span>
      <span className="home-activity-what">
        <span className="cut">{whatText(row)}</span>
        {row.c ? (
          <span className="home-activity-coins">
            <Icon name="coin" size={13} />
            <span className="ltr">{formatHe(row.c)}</span>
          </span>
        ) : null}
      </span>
      <span className="muted small">{actionsText(row.a)}</span>
      <time className="dim small" dateTime={new Date(row.t).toISOString()}>
        {ageText(now - row.t)}
      </time>
    </li>
  );
}

/**
 * A gift of 5 reads as its name and ×5, a gift of 1 as the name alone. A gift without a name, or
 * likes without a count, fall back to the label of the kind.
 */
function whatText({ k, g, x }: ActivityEvent): string {
  if (k === 'gift' && g) return x && x > 1 ? isolateFactor(`${giftNameHe(g)} ×${x}`) : giftNameHe(g);
  if (k === 'like' && x) return translate('{0} לייקים', formatHe(x));
  return translate(activityKindInfo[k].label);
}

/**
 * One action has a wording of its own; none gives an empty text, though its span stays in the row.
 */
function actionsText(actions: number): string {
  if (actions === 0) return '';
  return actions === 1 ? translate('פעולה אחת') : translate('{0} פעולות', actions);
}

/**
 * Rounds down at each step: 3,725,000 ms are 3725 seconds, then 62 minutes, then 1 hour. A time
 * slightly in the future, from clocks that differ, also counts as now.
 */
function ageText(ms: number): string {
  const seconds = Math.floor(ms / 1000);
  if (seconds < 5) return translate('עכשיו');
  if (seconds < 60) return translate('לפני {0} שנ׳', seconds);
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) return translate('לפני {0} דק׳', minutes);
  return translate('לפני {0} שע׳', Math.floor(minutes / 60));
}
