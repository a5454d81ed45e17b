/*
 * Draws a series of numbers as a line with a fading area below and a dot on the newest value.
 * `pointsOf` turns the values into coordinates for the measured width, and all three shapes are
 * built from them.
 */
import { useId } from 'react';
import { translate } from '../model/translate';
import { useElementWidth } from '../useElementWidth';
import './Sparkline.css';

export interface Trend {
  /** Oldest first. */
  values: readonly number[];
  /** The trend in words, for those who can't see the line. */
  summary: string;
}

const height = 36;
/**
 * Room on each side for the dot, whose radius is 3.5, and for the stroke.
 */
const edge = 5;

/** The line of a figure over time. It never starts above zero, so that a small change looks small. */
export function Sparkline({ values, summary }: Trend) {
  const [ref, width] = useElementWidth();
  // Unique to each instance, as several gradients may share a page and `url(#…)` looks them up by
  // id.
  const fade = useId();
  // One value makes no line, and would divide by zero in `pointsOf`.
  const points = width > 0 && values.length > 1 ? pointsOf(values, width) : null;
  const line = points?.map(point => point.join(' ')).join('L');
  return (
    <div className="sparkline" ref={ref}>
      <span className="sr-only">{summary}</span>
      {points ? (
        <svg width={width} height={height} aria-hidden="true">
          <linearGradient id={fade} x1="0" y1="0" x2="0" y2="1">
            <stop offset="0" stopColor="currentColor" stopOpacity="0.28" />
            <stop offset="1" stopColor="currentColor" stopOpacity="0" />
          </linearGradient>
          <path
            fill={`url(#${fade})`}
            d={`M${points[0]![0]} ${height - edge}L${line}L${points.at(-1)![0]} ${height - edge}Z`}
          />
          <path className="sparkline-line" d={`M${line}`} />
          <circle cx={points.at(-1)![0]} cy={points.at(-1)![1]} r={3.5} />
        </svg>
      ) : (
        <span className="sparkline-wait">{translate('המגמה תופיע אחרי דקה של שידור')}</span>
      )}
    </div>
  );
}

function pointsOf(values: readonly number[], width: number): [x: string, y: string][] {
  const top = Math.max(...values);
  // Goes below zero only for negative values.
  const bottom = Math.min(...values, 0);
  // All zeros give a range of 0; the 1 keeps them on the bottom edge.
  const range = top - bottom || 1;
  // For the values 0 and 10 at width 100, the points are 5.0 31.0 and 95.0 5.0: y grows downward,
  // so the top value gets the smaller one.
  return values.map((value, i) => [
    (edge + (i / (values.length - 1)) * (width - 2 * edge)).toFixed(1),
    (height - edge - ((value - bottom) / range) * (height - 2 * edge)).toFixed(1),
  ]);
}
