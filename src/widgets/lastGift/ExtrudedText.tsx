import type { CSSProperties } from 'react';
import { GradientLetters } from '@/overlay/looks/GradientLetters';
import { fitScale } from '@/overlay/meters/fitScale';

/** So many letters stand in a line at full size; longer texts are written smaller, and only then cut. */
export const fullSizeLetters = 14;
const leastSize = 0.58;

interface ExtrudedTextProps {
  text: string;
  /** The shadow that gives the letters their depth; null for flat ones. */
  side: string | null;
  /** A light runs over the letters once. */
  glint: boolean;
  className?: string;
  dir?: 'auto' | 'ltr';
  /** How many letters have room in its line; fewer where the streamer made them larger. */
  room?: number;
}

/**
 * Letters that stand out of the picture: copies of one text on top of each other. The glow has one of its own, which
 * nobody sees, or it would lie over the depth of the letters.
 */
export const ExtrudedText = ({
  text,
  side,
  glint,
  className = '',
  dir = 'auto',
  room = fullSizeLetters,
}: ExtrudedTextProps) => (
  <span
    className={`lg-text ${className}`}
    dir={dir}
    style={
      { '--fit': fitScale(text, room, leastSize * Math.min(1, room / fullSizeLetters)) } as CSSProperties
    }
  >
    <span className="lg-glow" aria-hidden="true">
      {text}
    </span>
    {side && (
      <span className="lg-side" data-noglow="" aria-hidden="true" style={{ textShadow: side }}>
        {text}
      </span>
    )}
    <GradientLetters className="lg-letters" dir={dir}>
      {text}
    </GradientLetters>
    {glint && (
      <span className="lg-glint" data-noglow="" aria-hidden="true">
        {text}
      </span>
    )}
  </span>
);
