import { useId } from 'react';
import { useElementWidth } from '@/core/browser/useElementWidth';
import { translate } from '@/core/model/text/translate';
import './Sparkline.css';
import { trendBase, trendHeight, trendPoints } from './trendPoints';

export interface Trend {
  /** Oldest first. */
  values: readonly number[];
  /** The trend in words, for those who can't see the line. */
  summary: string;
}

/** The line of a figure over time. It never starts above zero, so that a small change looks small. */
export function Sparkline({ values, summary }: Trend) {
  const [ref, width] = useElementWidth();
  const fade = useId();
  const points = width > 0 && values.length > 1 ? trendPoints(values, width) : null;
  const line = points?.map(point => point.join(' ')).join('L');
  return (
    <div className="sparkline" ref={ref}>
      {values.length > 1 && <span className="sr-only">{summary}</span>}
      {points ? (
        <svg width={width} height={trendHeight} aria-hidden="true">
          <linearGradient id={fade} x1="0" y1="0" x2="0" y2="1">
            <stop offset="0" stopColor="currentColor" stopOpacity="0.28" />
            <stop offset="1" stopColor="currentColor" stopOpacity="0" />
          </linearGradient>
          <path
            fill={`url(#${fade})`}
            d={`M${points[0]![0]} ${trendBase}L${line}L${points.at(-1)![0]} ${trendBase}Z`}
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
