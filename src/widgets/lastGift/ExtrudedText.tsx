import type { CSSProperties } from 'react';
import { GradientLetters } from '@/overlay/looks/GradientLetters';
import { fitScale } from '@/overlay/meters/fitScale';

interface ExtrudedTextProps {
  text: string;
  /** The shadow that gives the letters their depth; null for flat ones. */
  side: string | null;
  /** A light runs over the letters once. */
  glint: boolean;
  className?: string;
  dir?: 'auto' | 'ltr';
  /** How many letters have room in its line; a longer text is written smaller. Without it the line says `--fit`. */
  room?: number;
  /** What would be smaller than this share of its size is cut. */
  least?: number;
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
  room,
  least,
}: ExtrudedTextProps) => (
  <span
    className={`lg-text ${className}`}
    dir={dir}
    style={room === undefined ? undefined : ({ '--fit': fitScale(text, room, least) } as CSSProperties)}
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
