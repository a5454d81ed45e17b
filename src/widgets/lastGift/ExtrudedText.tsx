import { GradientLetters } from '@/overlay/looks/GradientLetters';

interface ExtrudedTextProps {
  text: string;
  /** The shadow that gives the letters their depth; null for flat ones. */
  side: string | null;
  /** A light runs over the letters once. */
  glint: boolean;
  dir?: 'auto' | 'ltr';
}

/**
 * Letters that stand out of the picture: copies of one text on top of each other. The glow has one of its own, which
 * nobody sees, or it would lie over the depth of the letters.
 */
export const ExtrudedText = ({ text, side, glint, dir = 'auto' }: ExtrudedTextProps) => (
  <span className="lg-text" dir={dir}>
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
