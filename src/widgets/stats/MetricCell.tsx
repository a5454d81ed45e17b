/*
 * Draws one metric: icon and label in the head, the figure and its growth below, and a curve where
 * there is room. The value is formatted once as text for the looks that animate letters, while the
 * plain look counts up from the raw number. A count of the value's changes serves as a React key,
 * so that the growth and the neon figure are mounted anew with each change and their entrance can
 * play again.
 */
import { type CSSProperties, memo } from 'react';
import type { StatsMetric } from '@/core/model/live/statsMetrics';
import { colorVars } from '@/overlay/art/colorVars';
import { CountUpNumber } from '@/overlay/text/CountUpNumber';
import { TextLine } from '@/overlay/text/TextLine';
import { MetricIcon } from './MetricIcon';
import { deltaWindows, statsMetrics } from './metrics';
import { formatDelta, numberFormat, type Reading, viewersDelta } from './rules';
import { Sparkline } from './Sparkline';
import { SplitFlapText } from './SplitFlapText';
import type { StatsSettings } from './settings';
import { useChanges } from './useChanges';

interface MetricCellProps extends Reading {
  metric: StatsMetric;
  /**
   * 'flap' and 'neon' draw the figure in their own way; any other look counts up.
   */
  look: string;
  /** It has a panel of its own. */
  isPane: boolean;
  /** It stands above its curve, or beside figures that do. */
  hasCurve: boolean;
  /**
   * `memo` compares props by identity, so a fresh but equal settings object still draws the cell
   * again.
   */
  settings: StatsSettings;
}

/** One figure with all that is told of it. */
export const MetricCell = memo(function MetricCell({
  metric,
  value,
  delta,
  series,
  look,
  isPane,
  hasCurve,
  settings,
}: MetricCellProps) {
  const { layout, labels, compact } = settings;
  const { label, short, color } = statsMetrics()[metric];
  const changes = useChanges(value);
  // Its length goes to the stylesheet as `--own`: '48,210' gives 6.
  const text = numberFormat(compact)(value);
  const isBar = layout === 'bar';
  // Built once and placed in one of two spots: in the head for a bar, beside the figure otherwise.
  const growth = <Delta key={changes} {...{ metric, delta, settings }} />;
  return (
    <div
      className="st-cell"
      data-panel={isPane ? 'own' : undefined}
      data-glow-part={isPane ? 'card' : undefined}
      data-curve={hasCurve ? '' : undefined}
      style={colorVars(color) as CSSProperties}
    >
      <div className="st-head">
        <MetricIcon metric={metric} />
        {labels && <TextLine text={isBar ? short : label} keep={7} className="st-label" />}
        {isBar && growth}
      </div>
      <div className="st-main">
        <b className="st-value" dir="ltr" style={{ '--own': text.length } as CSSProperties}>
          {look === 'flap' ? (
            <SplitFlapText text={text} />
          ) : look === 'neon' ? (
            <span key={changes} className="st-flicker" data-first={changes === 0 ? '' : undefined}>
              {text}
            </span>
          ) : (
            <CountUpNumber value={value} compact={compact} />
          )}
        </b>
        {!isBar && growth}
      </div>
      {hasCurve && series.length > 1 && <Sparkline series={series} />}
    </div>
  );
});

interface DeltaProps {
  metric: StatsMetric;
  delta: number | null;
  settings: StatsSettings;
}

function Delta({ metric, delta, settings: { layout, showDelta, window, compact } }: DeltaProps) {
  // Null means that no growth is known. Zero passes on to the formatter, and an empty text from
  // there also shows nothing.
  if (!showDelta || delta === null) return null;
  const format = numberFormat(compact);
  const ofViewers = metric === 'viewers';
  // Viewers go up and down, so theirs reads like '▼12' and never names the time span. Totals read
  // like '+120', followed by the span unless the layout is a bar.
  const text = ofViewers ? viewersDelta(delta, format) : formatDelta(delta, format);
  if (!text) return null;
  return (
    <span className="st-delta" data-falls={delta < 0 ? '' : undefined}>
      <TextLine whole text={text} />
      {!ofViewers && layout !== 'bar' && (
        <>
          {' '}
          <TextLine whole text={deltaWindows()[window]} />
        </>
      )}
    </span>
  );
}
