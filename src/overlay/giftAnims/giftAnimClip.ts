import type { CSSProperties } from 'react';
import { type CropBox, cropPlaces, defaultCropBox } from './rules';

const fade = (side: string) => `linear-gradient(to ${side}, transparent, #000 6%, #000 94%, transparent)`;

/**
 * Styles that show only the card's part of an animation, with soft edges: `clip` for the frame that cuts it out and
 * `video` for the video inside. `aspect` is the width of the container divided by its height.
 */
export function giftAnimClip(
  box: CropBox | null | undefined,
  aspect = 1,
): { clip: CSSProperties; video: CSSProperties } {
  const { frame, video } = cropPlaces(box ?? defaultCropBox, aspect);
  const mask = `${fade('right')}, ${fade('bottom')}`;
  return {
    clip: {
      position: 'absolute',
      ...frame,
      overflow: 'hidden',
      pointerEvents: 'none',
      // The first pair is for the browser inside older broadcasting programs.
      WebkitMaskImage: mask,
      WebkitMaskComposite: 'source-in',
      maskImage: mask,
      maskComposite: 'intersect',
    },
    video: { position: 'absolute', ...video, maxWidth: 'none', maxHeight: 'none', objectFit: 'fill' },
  };
}
