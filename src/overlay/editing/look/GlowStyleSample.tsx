/*
 * Draws a small text and a small shape wearing the widget's glow in a given style. Target, colours
 * and strength stay those of the glow, so samples side by side differ in style alone.
 */
import type { CSSProperties } from 'react';
import { type GlowSpec, type GlowStyle, glowArtFilter, glowBoxShadow, glowTextShadow } from '@/overlay/looks';

interface GlowStyleSampleProps {
  /** The widget's glow; the sample is what it would be in another style. */
  glow: GlowSpec;
  style: GlowStyle;
  /** Empty for the widget's own colours. */
  textColor: string;
}

export function GlowStyleSample({ glow, style, textColor }: GlowStyleSampleProps) {
  const drawn: GlowSpec = { ...glow, style: style === 'theme' ? 'soft' : style };
  // Target 'both' passes this test and the next, while 'text' passes only this one.
  const onText = glow.target !== 'art';
  const onArt = glow.target !== 'text';
  return (
    <span className="look-sample" style={{ '--u': '1px' } as CSSProperties} aria-hidden="true">
      <b
        style={{
          color: textColor || '#ffffff',
          textShadow: onText ? glowTextShadow(drawn) : '0 1px 3px #000000cc',
        }}
      >
        Aa
      </b>
      <span style={{ boxShadow: onArt ? glowBoxShadow(drawn) : undefined }}>
        <i style={{ filter: onArt ? glowArtFilter(drawn) : undefined }} />
      </span>
    </span>
  );
}
