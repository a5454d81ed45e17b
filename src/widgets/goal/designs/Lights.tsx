/*
 * Draws a goal as a wire with fourteen bulbs. The share of the goal is split among them by
 * lightOf, and each Bulb turns its part into the opacity of its colour and bloom. Bulbs are placed
 * by the formula of the wire's own curve and drawn around the point where they hang. A bulb that
 * becomes fully lit also swings for a moment.
 */
import type { CSSProperties } from 'react';
import { useRef } from 'react';
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import { useRiseFlag } from '@/overlay/meters/useRiseFlag';
import { BloomGradient } from './kit/BloomGradient';
import { DesignDrawing } from './kit/DesignDrawing';
import { DesignNumber, DesignTitle } from './kit/DesignText';
import { fillOf, type GoalDesignProps, goalNumbersText, lightOf } from './kit/goalDesignProps';
import './Lights.css';

/**
 * The colours have to differ from one another, since bloomOf finds a gradient by the first place
 * of its colour.
 */
const colors = ['#ff5a5f', '#ffcf3f', '#3ddc84', '#3fa9ff', '#c66bff'];
const count = 14;
const swingMs = 520;

/** A sagging string of coloured bulbs that light up one after the other. */
export default function Lights(goal: GoalDesignProps) {
  const { title, showNumbers, glow } = goal;
  const numbers = useRef<SVGTextElement>(null);
  const id = useDrawingId('lt');
  const fill = fillOf(goal);
  // Bulbs of one colour share a gradient, so five serve all fourteen.
  const bloomOf = (color: string) => `${id}${colors.indexOf(color)}`;
  return (
    <DesignDrawing w={320} h={90} title={title}>
      {colors.map(color => (
        <BloomGradient key={color} id={bloomOf(color)} color={color} />
      ))}
      <path data-glow-part="art" d="M8 12Q160 52 312 12" fill="none" stroke="#2b2f36" strokeWidth={2} />
      {Array.from({ length: count }, (_, i) => {
        // The middle of the bulb's own fourteenth, which keeps half a gap free at both ends: the
        // first hangs at x = 18.9, the last at 301.1.
        const along = (i + 0.5) / count;
        const color = colors[i % colors.length]!;
        // This is the wire's quadratic curve written out: its control point lies 40 below the
        // ends, and twice 40 gives the 80. Halfway, y is 12 + 80 * 0.25 = 32. Path and formula
        // have to change together.
        return (
          <g key={i} transform={`translate(${8 + 304 * along} ${12 + 80 * along * (1 - along)})`}>
            <Bulb
              color={color}
              bloom={bloomOf(color)}
              light={lightOf(fill, count, i)}
              glow={glow}
              place={i}
            />
          </g>
        );
      })}
      {showNumbers && (
        <DesignNumber
          ref={numbers}
          className="gd-outlined gd-lights-count"
          x={8}
          y={84}
          size={15}
          room={180}
          fill="currentcolor"
        >
          {goalNumbersText(goal)}
        </DesignNumber>
      )}
      <DesignTitle goal={goal} x={312} y={84} size={15} align="right" room={304} beside={numbers} />
    </DesignDrawing>
  );
}

interface BulbProps {
  color: string;
  /** The id of the gradient. */
  bloom: string;
  /** From 0 to 1. */
  light: number;
  /**
   * Affects the bloom alone. At 0 a lit bulb keeps 0.35 of it, at 1 it has the whole.
   */
  glow: number;
  place: number;
}

/** It hangs from the point at which it meets the wire. */
function Bulb({ color, bloom, light, glow, place }: BulbProps) {
  // The comparison is exact, so a partly lit bulb counts as 0 and the flag's input rises when the
  // light reaches 1.
  const swinging = useRiseFlag(light === 1 ? 1 : 0, swingMs);
  // The glass and the socket are drawn at any light, so dark bulbs stay visible on the wire. The
  // highlight goes from 0.5 to 0.9 as the bulb lights up.
  return (
    <g
      className={`gd-lights-bulb ${swinging ? 'gd-lights-swing' : ''}`}
      style={{ '--place': place } as CSSProperties}
    >
      <circle
        className="gd-fade"
        cy={13}
        r={15}
        fill={`url(#${bloom})`}
        style={{ opacity: light * (0.35 + 0.65 * glow) }}
      />
      <rect x={-3} y={-1} width={6} height={6} rx={1} fill="#3a3f47" />
      {/* White glass alone can't be seen over a bright picture. */}
      <ellipse cy={13} rx={5.8} ry={8.2} fill="#0c0e14" fillOpacity={0.35} />
      <ellipse
        cy={13}
        rx={5.2}
        ry={7.6}
        fill="#fff"
        fillOpacity={0.12}
        stroke="#fff"
        strokeOpacity={0.28}
        strokeWidth={0.8}
      />
      <ellipse className="gd-fade" cy={13} rx={5.2} ry={7.6} fill={color} style={{ opacity: light }} />
      <ellipse cx={-1.6} cy={10.5} rx={1.4} ry={2.4} fill="#fff" fillOpacity={0.5 + 0.4 * light} />
    </g>
  );
}
