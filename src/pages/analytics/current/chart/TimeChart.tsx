/*
 * Draws a time series as an SVG area and line, with a tooltip for one picked point. layOut turns
 * the points and the measured width into scale functions, from which the paths, grid, time marks
 * and tooltip take their coordinates. Pointer and keyboard both write one index, and each render
 * derives the shown point from it. With fewer than two points there is no line to draw, so a
 * message takes the chart's place.
 */
import { type KeyboardEvent, type PointerEvent, useId, useState } from 'react';
import { useElementWidth } from '@/core/browser/useElementWidth';
import { isolatePlus } from '@/core/model/text/isolateLtr';
import { formatHe, formatNumber } from '@/core/model/text/numbers';
import { dateFormat, timeOfDay } from '@/core/model/text/timeText';
import { currentLanguage, translate } from '@/core/model/text/translate';
import type { ChartPoint } from './points';
import { axisLabel, layOut, margin } from './scale';

interface TimeChartProps {
  /** Oldest first. */
  points: readonly ChartPoint[];
  /** What is counted. */
  name: string;
  /** The values only grow. */
  cumulative?: boolean;
  /**
   * In pixels, for the chart and for the message that stands in for it.
   */
  height?: number;
}

const dayMs = 24 * 3_600_000;
/**
 * Used for spans of a day or more. The h23 cycle writes midnight as 00, not 24.
 */
const dayAndTime = dateFormat({ weekday: 'short', hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });

/** How a figure went over time, from left to right in every language. */
export function TimeChart({ points, name, cumulative = false, height = 240 }: TimeChartProps) {
  const [box, measured] = useElementWidth();
  // A narrow or zero measurement counts as 240, which leaves 240 - 52 - 18 = 170 for the plot
  // instead of a negative width.
  const width = Math.max(240, measured);
  const id = useId();
  // An index and not a point, so it outlasts a new points array. Null hides the tooltip: focus
  // picks the last point, while blur and a leaving pointer clear it.
  const [picked, setPicked] = useState<number | null>(null);
  const { dir } = currentLanguage();

  // Stays below the hooks, which have to run in the same order on each render.
  if (points.length < 2) {
    return (
      <div ref={box} className="time-chart-empty muted" style={{ height }}>
        {translate('הגרף מתמלא כל 30 שניות. הנקודה הראשונה תופיע בעוד רגע.')}
      </div>
    );
  }

  // x and y are only valid for this render's points and size, so nothing here may be kept for the
  // next one.
  const { plotWidth, plotHeight, values, times, x, y } = layOut(points, width, height);
  // Has no leading M, so that both paths can use it: the line puts M before it, and the area first
  // starts from the base.
  const line = points.map(({ t, v }) => `${x(t).toFixed(1)} ${y(v).toFixed(1)}`).join('L');
  // The y of value 0, where the area closes. At height 240 the plot is 190 high and the base lies
  // at 22 + 190 = 212.
  const base = margin.top + plotHeight;
  const [first, last] = [points[0]!, points.at(-1)!];
  // From a day on, each time comes more than once.
  const clock = (t: number) => (last.t - first.t < dayMs ? timeOfDay(t, false) : dayAndTime().format(t));
  // The series can shrink while an index is held: with index 40 and 5 points left, the last one,
  // index 4, is shown.
  const seen = picked === null ? null : points[Math.min(picked, points.length - 1)]!;
  // For the first point the index is -1, which gives undefined, and the tooltip leaves out the
  // growth line.
  const before = seen && cumulative ? points[points.indexOf(seen) - 1] : undefined;
  // Also places the last value's label: 10 above the dot, or 18 below it when the dot is within 18
  // of the plot's top. A dot at 30 is 8 below the top, so its label goes to 48.
  const lastY = y(last.v);

  const inspect = (event: PointerEvent<SVGRectElement>) => {
    // The svg has no viewBox, so one unit is one CSS pixel and the distance from its left edge
    // compares directly with x(t).
    const at = event.clientX - event.currentTarget.ownerSVGElement!.getBoundingClientRect().left;
    const distances = points.map(({ t }) => Math.abs(x(t) - at));
    // When two points are equally near, indexOf takes the earlier one.
    setPicked(distances.indexOf(Math.min(...distances)));
  };
  const move = (event: KeyboardEvent) => {
    const end = points.length - 1;
    // With nothing picked, the arrows start from the last point, so ArrowLeft goes to the one
    // before it.
    const from = Math.min(picked ?? end, end);
    const to = { Home: 0, End: end, ArrowRight: from + 1, ArrowLeft: from - 1 }[event.key];
    // Other keys keep their usual effect; Tab must still leave the chart.
    if (to === undefined) return;
    event.preventDefault();
    // Stops at both ends instead of wrapping round.
    setPicked(Math.min(end, Math.max(0, to)));
  };

  // The strict comparison keeps the first of equal peaks: for 5, 9, 9 the summary names the time
  // of the first 9.
  const most = points.reduce((best, point) => (point.v > best.v ? point : best));
  const summary = cumulative
    ? translate(
        '{0} לאורך השידור: {1} עד עכשיו, מ-{2} עד {3}',
        name,
        formatHe(last.v),
        clock(first.t),
        clock(last.t),
      )
    : translate(
        '{0} לאורך השידור: עכשיו {1}, שיא {2} בשעה {3}',
        name,
        formatHe(last.v),
        formatHe(most.v),
        clock(most.t),
      );

  return (
    <div
      ref={box}
      className="time-chart"
      dir="ltr"
      role="group"
      // biome-ignore lint/a11y/noNoninteractiveTabindex: its arrows show every point
      tabIndex={0}
      aria-label={translate('{0}. חצים מציגים כל נקודה.', summary)}
      onFocus={() => setPicked(current => current ?? points.length - 1)}
      onBlur={() => setPicked(null)}
      onKeyDown={move}
    >
      <svg width={width} height={height} role="img" aria-labelledby={id}>
        <title id={id}>{summary}</title>
        {values.map(value => (
          <line
            key={value}
            className="time-chart-grid"
            data-base={value === 0 || undefined}
            x1={margin.left}
            x2={width - margin.right}
            y1={y(value)}
            y2={y(value)}
          />
        ))}
        {values.map(value => (
          <text key={value} x={44} y={y(value)} textAnchor="end" dominantBaseline="middle">
            {axisLabel(value)}
          </text>
        ))}
        {times.map(time => (
          <text key={time} x={x(time)} y={height - 8} textAnchor="middle">
            {clock(time)}
          </text>
        ))}
        <path className="time-chart-area" d={`M${x(first.t)} ${base}L${line}L${x(last.t)} ${base}Z`} />
        <path className="time-chart-line" d={`M${line}`} />
        {seen && (
          <line className="time-chart-cross" x1={x(seen.t)} x2={x(seen.t)} y1={margin.top} y2={base} />
        )}
        <circle cx={x(last.t)} cy={lastY} r={4.5} />
        <text
          className="time-chart-last"
          x={x(last.t) - 6}
          y={lastY - margin.top > 18 ? lastY - 10 : lastY + 18}
          textAnchor="end"
        >
          {formatNumber(last.v)}
        </text>
        {seen && <circle cx={x(seen.t)} cy={y(seen.v)} r={4.5} />}
        <rect
          x={margin.left}
          y={margin.top}
          width={plotWidth}
          height={plotHeight}
          fill="transparent"
          onPointerMove={inspect}
          onPointerLeave={() => setPicked(null)}
        />
      </svg>
      {seen && (
        <div
          className="time-chart-tip"
          style={{
            left: Math.min(width - 90, Math.max(90, x(seen.t))),
            top: Math.max(0, y(seen.v) - 64),
          }}
        >
          <strong>{formatHe(seen.v)}</strong>
          <span dir={dir}>
            {name} · {clock(seen.t)}
          </span>
          {before && (
            <span dir={dir}>
              {isolatePlus(
                translate(
                  '{0}{1} מאז {2}',
                  seen.v >= before.v ? '+' : '',
                  formatHe(seen.v - before.v),
                  clock(before.t),
                ),
              )}
            </span>
          )}
        </div>
      )}
    </div>
  );
}
