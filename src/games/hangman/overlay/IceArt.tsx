/*
 * Draws the ice block as one SVG whose markup stays the same from stage to stage, apart from a
 * mark on the shards that have come off. Shard number place, counted from 0, is marked once the
 * stage is above it: stage 3 marks the first three, and stage 8 the whole table. The shards share
 * one small shape with its tip at y = -1, which is scaled, turned and moved into position, in that
 * order. Their offsets to the point 110, 148 go to the styles, 44 and 32 for the first shard. They
 * come before the block, so it covers their roots.
 */
import type { CSSProperties } from 'react';

/** Where each grows out of the block, which way, how long and how wide. They break off in this order. */
const shards = [
  [66, 116, -64, 24, 6],
  [66, 70, -52, 30, 7],
  [80, 44, -27, 26, 6],
  [101, 37, -8, 32, 7],
  [123, 37, 13, 23, 6],
  [146, 43, 34, 31, 7],
  [158, 74, 62, 25, 6],
  [156, 120, 74, 28, 7],
] as const;

/**
 * Centres of the four-pointed stars. The path starts 8 above the centre and reaches 8 to each
 * side, so 70, 46 spans 62 to 78 across and 38 to 54 down. The place in the table is passed on as
 * --k.
 */
const sparkles = [
  [70, 46],
  [150, 40],
  [108, 24],
  [176, 84],
  [44, 88],
  [128, 70],
] as const;

/** A block of ice that melts, cracks and sheds a shard with every step. */
export const IceArt = ({ stage }: { stage: number }) => (
  <svg className="hgm-art hgm-ice" viewBox="0 0 220 170" aria-hidden="true" data-glow-part="art">
    <defs>
      <linearGradient id="hgm-ice" x1="0" y1="0" x2="0.6" y2="1">
        <stop offset="0" stopColor="#c9f3ff" />
        <stop offset="0.5" stopColor="#5cb9e8" />
        <stop offset="1" stopColor="#2273b4" />
      </linearGradient>
      <radialGradient id="hgm-light">
        <stop offset="0" stopColor="#fff" stopOpacity="0.95" />
        <stop offset="0.35" stopColor="#aef0ff" stopOpacity="0.6" />
        <stop offset="1" stopColor="#5fd0ff" stopOpacity="0" />
      </radialGradient>
    </defs>
    <ellipse className="hgm-pool" cx="110" cy="143" rx="92" ry="9" />
    {shards.map(([x, y, turn, length, width], place) => (
      <g
        key={place}
        className="hgm-shard"
        data-off={stage > place || undefined}
        style={{ '--k': place + 1, '--x': 110 - x, '--y': 148 - y } as CSSProperties}
      >
        <g transform={`translate(${x} ${y}) rotate(${turn}) scale(${width} ${length})`}>
          <path d="M-1 .3-.8-.6 0-1 1-.5.8.3z" fill="#8fdcf8" />
          <path d="M0-1 1-.5.8.3 .1.3z" fill="#e6fbff" />
        </g>
      </g>
    ))}
    <g className="hgm-block">
      <path d="M63 60 80 40l30-7 34 6 18 19-3 62-8 24-39 5-40-5-10-27z" fill="url(#hgm-ice)" />
      <ellipse cx="112" cy="106" rx="42" ry="40" fill="url(#hgm-light)" />
      {/* Its faces: light from the left, and the far side through it. */}
      <path d="M63 60l22 6 6 40-19 38-10-27z" fill="#fff" opacity="0.3" />
      <path d="M162 58l-25 8-7 42 21 36 8-24z" fill="#0d4f8a" opacity="0.32" />
      <path d="M91 106l39 2 21 36-39 5-40-5z" fill="#0d5f9c" opacity="0.2" />
      <path d="M63 60 80 40l30-7 34 6 18 19-25 8-28 3-24-3z" fill="#f2fdff" opacity="0.82" />
      {/* Frost that hangs from the upper edge. */}
      <path
        d="M63 60l22 6 24 3 28-3 25-8v9l-5 3-4 9-4-7-6 2-5 12-5-11-7 1-5 7-5-7-7 1-5 14-5-14-7-1-4 8-5-9-7-1-4 11-5-13-5-1z"
        fill="#fff"
        opacity="0.75"
      />
      <path d="M85 66l6 40-19 38M137 66l-7 42 21 36M91 106l39 2" className="hgm-edge" />
      <path d="M73 84l3 34M81 90l2 16" className="hgm-shine" />
      <path
        className="hgm-cracks"
        d="M112 69l-8 20 12 16-10 24 8 20M104 89l-22 10M116 105l26 10 8 16M106 129l-20 10M148 64l-10 22 12 12"
      />
    </g>
    {sparkles.map(([x, y], place) => (
      <path
        key={place}
        className="hgm-sparkle"
        style={{ '--k': place } as CSSProperties}
        d={`M${x} ${y - 8}l2 6 6 2-6 2-2 6-2-6-6-2 6-2z`}
      />
    ))}
  </svg>
);
