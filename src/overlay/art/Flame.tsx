/*
 * Draws a flame as three nested shapes, each with its own gradient, and two sparks. The palette
 * gives the colours, and the box is 1.4 times as high as wide to match the 100 by 140 drawing: a
 * size of 50 is 70 high.
 */
import { type CSSProperties, useId } from 'react';
import { unitSize } from '@/core/model/text/format';
import type { FlamePalette } from './themes';
import './art.css';

interface FlameProps {
  palette: FlamePalette;
  /** The width, in stage units. */
  size: number;
  /** Whether it flickers. */
  live?: boolean;
  /**
   * Spread last, so it can also override the width and height that come from `size`.
   */
  style?: CSSProperties;
}

/**
 * The three shapes share the drawing's coordinates and are painted in this order, the later ones
 * on top; another order would hide the core.
 */
const outer =
  'M50 3C53 24 72 36 71 60c0 6-1 11-3 16 7-3 12-9 12-16 10 11 17 24 17 38 0 23-20 39-47 39S3 121 3 98c0-13 6-24 14-34 0 7 3 13 9 16-2-32 21-46 24-77z';
const body = 'M51 31c2 21 29 35 29 66 0 19-13 32-30 32-18 0-30-13-30-32 0-27 26-39 31-66z';
const core = 'M50 68c2 14 16 22 16 37 0 12-7 19-16 19s-16-7-16-19c0-15 13-21 16-37z';

/**
 * When `live` is false the attribute is left out altogether, since `data-live="false"` would still
 * match a selector for its presence.
 */
export function Flame({ palette, size, live = true, style }: FlameProps) {
  // `core` is renamed because the path of the same name is used below; unrenamed, the colour would
  // end up as the shape's `d`.
  const { deep, mid, bright, core: hot } = palette;
  // Several flames stand on one page, each in its own colours.
  const id = useId();
  // Runs from the foot to the tip, so the stop without an offset colours the foot and the last one
  // the tip.
  const upwards = { x1: 0, y1: 1, x2: 0, y2: 0 };
  return (
    <div
      className="rk-flame"
      data-live={live || undefined}
      data-glow-part="art"
      aria-hidden="true"
      style={{ width: unitSize(size), height: unitSize(1.4 * size), ...style }}
    >
      <svg viewBox="0 0 100 140">
        <linearGradient id={`${id}o`} {...upwards}>
          <stop stopColor={mid} />
          <stop offset="55%" stopColor={deep} />
          <stop offset="100%" stopColor={deep} stopOpacity={0} />
        </linearGradient>
        <linearGradient id={`${id}b`} {...upwards}>
          <stop stopColor={bright} />
          <stop offset="60%" stopColor={mid} />
          <stop offset="100%" stopColor={mid} stopOpacity={0.2} />
        </linearGradient>
        <radialGradient id={`${id}c`} cx="50%" cy="72%" r="55%">
          <stop stopColor={hot} />
          <stop offset="70%" stopColor={bright} />
          <stop offset="100%" stopColor={bright} stopOpacity={0} />
        </radialGradient>
        <path d={outer} fill={`url(#${id}o)`} />
        <path d={body} fill={`url(#${id}b)`} />
        <path d={core} fill={`url(#${id}c)`} />
        <circle cx={27} cy={30} r={2.6} fill={bright} opacity={0.8} />
        <circle cx={76} cy={22} r={1.8} fill={hot} opacity={0.7} />
      </svg>
    </div>
  );
}
