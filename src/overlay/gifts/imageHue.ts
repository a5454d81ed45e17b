import { useEffect, useState } from 'react';
import { imageFailed, loadImage } from '@/overlay/reactions';
import { dominantColor } from './rules';

const sampleSize = 16;

/** By the picture's address, as long as the page lives; null for a picture without a colour, or that can't be read. */
const colors = new Map<string, string | null>();

/** The prominent colour of a picture; null while it isn't known, and for a picture that has none. */
export function useImageHue(address: string | undefined): string | null {
  const [, setKnown] = useState('');
  useEffect(() => {
    if (!address || colors.has(address)) return;
    let wanted = true;
    const look = () => {
      const picture = loadImage(address, look);
      if (!picture && !imageFailed(address)) return;
      colors.set(address, picture && colorOf(picture));
      if (wanted) setKnown(address);
    };
    look();
    return () => {
      wanted = false;
    };
  }, [address]);
  return (address && colors.get(address)) || null;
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
