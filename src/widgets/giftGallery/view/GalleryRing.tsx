/*
 * Draws a share from 0 to 1 as an SVG ring. One dash as long as the whole circle is pushed back by
 * the part still missing, and a bead is turned to where the filled part ends.
 */
import type { CSSProperties } from 'react';
import { clampToUnit } from '@/core/model/text/format';

/**
 * In units of the 120 wide viewBox: around the centre at 60 it leaves 7 units to each edge for the
 * stroke and the bead.
 */
const radius = 53;
/**
 * About 333. At a share of 0.25 the dash is set back by about 249.8 and the bead turns by 90deg.
 */
const length = 2 * Math.PI * radius;

/** How much of a gift's goal is reached, clockwise from the top. */
export function GalleryRing({ progress }: { progress: number }) {
  const share = clampToUnit(progress);
  // An empty or a full ring has no end to mark, so the bead is on only in between.
  const isUnderWay = share > 0 && share < 1;
  return (
    <svg className="gg-ring" viewBox="0 0 120 120" aria-hidden="true" data-glow-part="art">
      <circle className="gg-ring-shade" cx="60" cy="60" r={radius} />
      <circle className="gg-ring-track" cx="60" cy="60" r={radius} />
      <circle
        className="gg-ring-fill"
        cx="60"
        cy="60"
        r={radius}
        strokeDasharray={length}
        strokeDashoffset={length * (1 - share)}
      />
      <g
        className="gg-ring-bead"
        data-on={isUnderWay ? '' : undefined}
        style={{ '--turn': `${360 * share}deg` } as CSSProperties}
      >
        <circle cx="60" cy={60 - radius} r="4.4" />
        <circle cx="60" cy={60 - radius} r="1.7" />
      </g>
    </svg>
  );
}
