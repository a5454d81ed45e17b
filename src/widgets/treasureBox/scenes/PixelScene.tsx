/*
 * Draws the chest as pixel art from rows of text, in which each character stands for a colour. Its
 * four parts are painted in the order gold, lid, body, lock, and since SVG paints later elements
 * on top, that order decides what covers what. The finder and the clock come in as children and go
 * in the panel next to the picture, while the sparks exist only as long as bursts is set.
 */
import type { CSSProperties } from 'react';
import { useFontLoad } from '@/overlay/art/catalogFonts';
import { pixelBody, pixelColors, pixelGold, pixelLid, pixelLock } from './pixelChest';
import type { SceneProps } from './sceneProps';
import './pixel.css';

/** An old game: the chest drops, bounces, and opens. */
export function PixelScene({ bursts, children }: SceneProps) {
  useFontLoad('pressstart');
  return (
    <>
      <div className="trb-place" data-glow-part="card">
        <i className="trb-hills" />
        <i className="trb-ground" />
        <div className="trb-chest" data-glow-part="art">
          <i className="trb-shine" />
          <svg viewBox="0 0 18 15" shapeRendering="crispEdges" aria-hidden="true">
            <Pixels className="trb-gold" rows={pixelGold} x={1} y={4} />
            <Pixels className="trb-lid" rows={pixelLid} x={0} y={2} />
            <Pixels className="trb-body" rows={pixelBody} x={0} y={7} />
            <Pixels className="trb-lock" rows={pixelLock} x={7} y={7} />
          </svg>
          {bursts && <PixelSparks />}
        </div>
      </div>
      <div className="trb-info" data-panel="own">
        {children}
      </div>
    </>
  );
}

interface PixelsProps {
  className: string;
  rows: readonly string[];
  /**
   * Where the part's first character lands, in units of the view box; one character is one unit
   * wide and high.
   */
  x: number;
  y: number;
}

/**
 * A row "aab" gives a square two wide at 0 and one a single unit wide at 2. Blanks match nothing
 * and stay transparent, yet still count toward the index, so what follows them keeps its place.
 * Line and index together make the key unique within a part.
 */
const Pixels = ({ className, rows, x, y }: PixelsProps) => (
  <g className={className}>
    {rows.flatMap((row, line) =>
      // One square for each stretch of a colour.
      Array.from(row.matchAll(/(\S)\1*/g), ({ 0: run, 1: color = '', index }) => (
        <rect
          key={`${line} ${index}`}
          x={x + index}
          y={y + line}
          width={run.length}
          height={1}
          fill={pixelColors[color]}
        />
      )),
    )}
  </g>
);

/**
 * Six sparks spread evenly about the middle: --across runs from -35 to 35 in steps of 14. Each
 * starts 70 ms after the one before, the last at 350 ms.
 */
const PixelSparks = () => (
  <div className="trb-sparks" aria-hidden="true">
    {Array.from({ length: 6 }, (_, i) => (
      <i key={i} style={{ '--across': (i - 2.5) * 14, animationDelay: `${70 * i}ms` } as CSSProperties} />
    ))}
  </div>
);
