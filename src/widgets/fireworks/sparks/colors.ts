/*
 * Turns a hue into the red, green and blue of a spark, and holds the colours of flash and rings
 * for each style.
 */
import type { FireworksStyle } from '../rules';
import type { Rgb } from './SparkField';

/** The hue in degrees, the rest from 0 to 1. */
export function hslToRgb(hue: number, saturation: number, lightness: number): Rgb {
  const amplitude = saturation * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    // For hue 0, saturation 1 and lightness 0.6 the amplitude is 0.4: red has k = 0 and comes to
    // 1, green and blue to 0.2.
    const k = (offset + hue / 30) % 12;
    return lightness - amplitude * Math.max(-1, Math.min(k - 3, 9 - k, 1));
  };
  return [channel(0), channel(8), channel(4)];
}

export const burstColors: Record<FireworksStyle, { flash: Rgb; rings: Rgb }> = {
  classic: { flash: [1, 0.95, 0.8], rings: [1, 0.8, 0.4] },
  heart: { flash: [1, 0.78, 0.88], rings: [1, 0.32, 0.58] },
  galaxy: { flash: [0.86, 0.82, 1], rings: [0.56, 0.5, 1] },
  rider: { flash: [0.9, 0.97, 1], rings: [0.4, 0.75, 1] },
};
