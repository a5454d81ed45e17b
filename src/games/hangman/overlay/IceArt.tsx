import type { CSSProperties } from 'react';

const shards = [
  [52, 96],
  [64, 60],
  [82, 40],
  [104, 32],
  [124, 34],
  [144, 44],
  [160, 66],
  [168, 98],
] as const;

/** A block of ice that melts, cracks and sheds a shard with every step. */
export const IceArt = ({ stage }: { stage: number }) => (
  <svg className="hgm-art hgm-ice" viewBox="0 0 220 170" aria-hidden="true" data-glow-part="art">
    <defs>
      <linearGradient id="hgm-ice" x1="0" y1="0" x2="1" y2="1">
        <stop offset="0" stopColor="#eafcff" />
        <stop offset="0.45" stopColor="#9fe6ff" />
        <stop offset="1" stopColor="#3f9fd6" />
      </linearGradient>
    </defs>
    <ellipse className="hgm-pool" cx="110" cy="148" rx="92" ry="11" />
    <g className="hgm-block">
      <path d="M62 52 78 34h66l18 18v88q0 8-8 8H70q-8 0-8-8z" fill="url(#hgm-ice)" />
      <path d="M62 52h100M62 52l16-18M162 52l-18-18" className="hgm-edge" />
      <path d="M74 62v74M84 62v44" className="hgm-shine" />
      <path
        className="hgm-cracks"
        d="M112 52l-8 22 12 16-10 24 8 34M104 74l-22 10M116 90l26 12 8 20M106 114l-20 16M150 52l-10 20 10 12"
      />
    </g>
    {shards.map(([x, y], place) => (
      <path
        key={place}
        className="hgm-shard"
        data-off={stage > place || undefined}
        style={{ '--k': place + 1, '--x': 110 - x, '--y': 148 - y } as CSSProperties}
        d={`M${x} ${y}l9-6 7 9-6 10-10-3z`}
      />
    ))}
    {[
      [70, 46],
      [150, 40],
      [108, 24],
      [176, 84],
      [44, 88],
      [128, 70],
    ].map(([x, y], place) => (
      <path
        key={place}
        className="hgm-sparkle"
        style={{ '--k': place } as CSSProperties}
        d={`M${x} ${y! - 8}l2 6 6 2-6 2-2 6-2-6-6-2 6-2z`}
      />
    ))}
  </svg>
);
