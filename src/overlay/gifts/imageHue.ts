import { useEffect, useReducer } from 'react';
import { askAgainMs, imageFailed, loadImage } from '@/overlay/reactions';
import { dominantColor } from './rules';

const sampleSize = 16;

/** By the picture's address, as long as the page lives; null for a picture without a colour, or that can't be read. */
const colors = new Map<string, string | null>();

/** The prominent colour of a picture; null while it isn't known, and for a picture that has none. */
export function useImageHue(address: string | undefined): string | null {
  const color = (address && colors.get(address)) || null;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!address) return;
    let wanted = true;
    let retry: ReturnType<typeof setTimeout> | undefined;
    const look = () => {
      if (!wanted) return;
      if (!colors.has(address)) {
        const picture = loadImage(address, look);
        if (imageFailed(address)) retry = setTimeout(look, askAgainMs);
        if (!picture) return;
        colors.set(address, colorOf(picture));
      }
      // Another widget may have found it since this one was drawn.
      if (colors.get(address) !== color) redraw();
    };
    look();
    return () => {
      wanted = false;
      clearTimeout(retry);
    };
  }, [address, color]);
  return color;
}

function colorOf(picture: HTMLImageElement): string | null {
  const canvas = document.createElement('canvas');
  canvas.width = sampleSize;
  canvas.height = sampleSize;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return null;
  context.drawImage(picture, 0, 0, sampleSize, sampleSize);
  try {
    return dominantColor(context.getImageData(0, 0, sampleSize, sampleSize).data);
  } catch {
    // Browsers let nobody read a picture of another server.
    return null;
  }
}
