/*
 * Draws the sign beside a support link, plain or on a disc, and passes the colours of the service
 * on as CSS variables when the mark has a platform.
 */
import type { CSSProperties } from 'react';
import type { SupportMark } from './rules';

interface SupportGlyphProps {
  mark: SupportMark;
  /** Stands on a disc of its colour. */
  badge?: boolean;
}

export function SupportGlyph({ mark: { glyph, platform }, badge = false }: SupportGlyphProps) {
  // supportMark gives an empty glyph for the icon 'none'.
  if (!glyph) return null;
  const colors = platform && {
    '--su-mark': platform.color,
    '--su-letter': platform.dark ? '#14110a' : '#fff',
  };
  return (
    <span
      className={badge ? 'su-badge' : 'su-glyph'}
      data-glow-part="art"
      data-own-color=""
      data-noglow=""
      data-service={platform ? '' : undefined}
      style={(colors ?? undefined) as CSSProperties | undefined}
      aria-hidden="true"
    >
      <i>{glyph}</i>
    </span>
  );
}
