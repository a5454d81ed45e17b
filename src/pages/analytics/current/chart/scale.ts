import { formatNumber } from '@/core/model/text/numbers';
import type { ChartPoint } from './points';

export const margin = { top: 22, right: 18, bottom: 28, left: 52 };

const minuteMs = 60_000;
const minuteSteps = [1, 2, 5, 10, 15, 30, 60, 120, 240, 480, 720];
const dayMinutes = 1440;

/** A round step that divides the range into about as many parts. */
function niceStep(most: number, parts: number): number {
  const raw = Math.max(1, most) / parts;
  const magnitude = 10 ** Math.floor(Math.log10(raw));
  const factor = [1, 2, 5].find(step => raw / magnitude <= step) ?? 10;
  return factor * magnitude;
}

/** The values that are marked, from 0 to the top of the chart. */
export function valueTicks(most: number): number[] {
  const step = Math.max(1, niceStep(most, 4));
  const top = Math.max(most < 4 ? 4 : step, Math.ceil(most / step) * step);
  return Array.from({ length: Math.round(top / step) + 1 }, (_, place) => place * step);
}

/** The times that are marked: whole minutes, no closer than their labels allow. */
export function timeTicks(first: number, last: number, width: number): number[] {
  const most = Math.max(2, Math.floor(width / 110));
  const span = Math.max(1, last - first);
  const days = Math.ceil(span / (dayMinutes * minuteMs) / most);
  const step =
    minuteMs * (minuteSteps.find(minutes => span / (minutes * minuteMs) <= most) ?? days * dayMinutes);
  // Round by the clock on the wall, which is half an hour off in some countries.
  const offset = new Date(first).getTimezoneOffset() * minuteMs;
  const ticks = [];
  for (let time = Math.ceil((first - offset) / step) * step + offset; time <= last; time += step)
    ticks.push(time);
  return ticks;
}

export function layOut(points: readonly ChartPoint[], width: number, height: number) {
  const plotWidth = width - margin.left - margin.right;
  const plotHeight = height - margin.top - margin.bottom;
  const [first, last] = [points[0]!.t, points.at(-1)!.t];
  const values = valueTicks(Math.max(...points.map(({ v }) => v)));
  const top = values.at(-1)!;
  return {
    plotWidth,
    plotHeight,
    values,
    times: timeTicks(first, last, plotWidth),
    x: (t: number) => margin.left + ((t - first) / Math.max(1, last - first)) * plotWidth,
    y: (v: number) => margin.top + plotHeight - (v / top) * plotHeight,
  };
}

export function axisLabel(value: number): string {
  if (Math.abs(value) >= 1_000_000) return `${Number((value / 1_000_000).toFixed(1))}M`;
  if (Math.abs(value) >= 10_000) return `${Math.round(value / 1000)}K`;
  return formatNumber(value);
}
