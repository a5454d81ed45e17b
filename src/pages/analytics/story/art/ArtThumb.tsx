/*
 * Paints a theme with the full-size painter onto a small canvas, and again when the theme changes.
 */
import { useEffect, useRef } from 'react';
import { storySize } from '../storySize';
import { paintArt } from './paintArt';

const scale = 0.1;

/** A background as it is, at a tenth of its size. */
export function ArtThumb({ theme }: { theme: string }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const context = canvas.current?.getContext('2d');
    if (!context) return;
    // Replaces the transform instead of multiplying it, so a second run still paints at 0.1 and
    // not at 0.01.
    context.setTransform(scale, 0, 0, scale, 0, 0);
    paintArt(context, theme, storySize.width, storySize.height);
  }, [theme]);
  return (
    <canvas
      ref={canvas}
      className="art-thumb"
      width={storySize.width * scale}
      height={storySize.height * scale}
    />
  );
}
