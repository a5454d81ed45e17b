/*
 * Puts the row's number between an optional icon before it and the marks of its latest change
 * after it. Icon and gain are both keyed by `gainId`, so a new gain mounts them afresh and their
 * animations start over, even if the amount is the same as last time.
 */
import { formatCompact } from '@/core/model/text/numbers';
import { CountUpNumber } from '@/overlay/text/CountUpNumber';
import type { RowParts } from './BoardRow';
import { MetricIcon } from './MetricIcon';
import { TrendArrow } from './TrendArrow';

/** How many, and what has just come to it. */
export function RowValue({ row, metric, effect, options: { shows, fx } }: RowParts) {
  if (!shows.showValue) return null;
  const { gain, gainId, move } = effect;
  return (
    <span className="lb-value" dir="ltr">
      {shows.showMetricIcon && <MetricIcon metric={metric} beat={shows.pulseMetricIcon ? gainId : 0} />}
      <b>
        <CountUpNumber value={row.value} compact={shows.formatNumbers} />
      </b>
      {fx.trend && (
        <i className="lb-trend-place">
          <TrendArrow move={move} />
        </i>
      )}
      {fx.gain && gainId > 0 && (
        <span key={gainId} className="lb-gain">
          <i className="lb-wave" />
          <b>+{formatCompact(gain)}</b>
        </span>
      )}
    </span>
  );
}
