/** How the numbers that a streamer chose for an action screen become styles and filters of the page. */

import type { MediaFx, ScreenCardLook } from '@/core/model/automations/screenLooks';
import { colorOr, hexColor, hexToRgb, mixColors } from '@/core/model/text/format';

/** The outlines of the viewer's picture, in percent of its box. */
export const screenCardClipPaths: Record<ScreenCardLook['shape'], string> = {
  circle: 'circle(50% at 50% 50%)',
  hexagon: 'polygon(50% 0%, 93% 25%, 93% 75%, 50% 100%, 7% 75%, 7% 25%)',
  diamond: 'polygon(50% 0%, 100% 50%, 50% 100%, 0% 50%)',
  rounded: 'inset(0% round 22%)',
  shield: 'polygon(50% 0%, 100% 14%, 100% 52%, 50% 100%, 0% 52%, 0% 14%)',
};

const usualFrame = 7;
const thinnestFrame = 2;

/** In frame units; 0 for a picture without a frame. */
export function frameThickness({
  frameWidth = usualFrame,
  avatarSize,
}: Pick<ScreenCardLook, 'frameWidth' | 'avatarSize'>): number {
  return frameWidth <= 0 ? 0 : Math.max(thinnestFrame, (avatarSize * frameWidth) / 100);
}

/** The frame's colour for its style sheet, with the lighter and darker ones that go with it. */
export function cardColors(frameColor: string): Record<`--uc-${string}`, string> {
  const color = colorOr(frameColor, '#ff3d2e');
  return {
    '--uc-color': color,
    '--uc-w40': mixColors(color, '#ffffff', 0.4),
    '--uc-k30': mixColors(color, '#000000', 0.3),
    '--uc-k20': mixColors(color, '#000000', 0.2),
    '--uc-dark': mixColors(color, '#08060c', 0.78),
  };
}

const rounded = (number: number): number => Number(number.toFixed(3));

/** Four rows, for red, green, blue and alpha; in each what it takes of the four, and a constant. */
const matrix = (rows: readonly (readonly number[])[]): string =>
  rows.map(row => row.map(rounded).join(' ')).join('  ');

const sameColors = [
  [1, 0, 0, 0, 0],
  [0, 1, 0, 0, 0],
  [0, 0, 1, 0, 0],
];

/** Makes the background transparent; null where it stays. */
export function chromaKeyMatrix({ key, keyStrength }: Pick<MediaFx, 'key' | 'keyStrength'>): string | null {
  if (key === 'none') return null;
  const strength = keyStrength / 100;
  return matrix([...sameColors, key === 'black' || key === 'white' ? byLight() : byColor()]);

  function byLight(): number[] {
    const steepness = (key === 'white' ? -1 : 1) * (1 + 9 * strength);
    const light = [0.299, 0.587, 0.114].map(share => rounded(share * steepness));
    // White, where all three are full, comes out as exactly nothing.
    const constant = key === 'white' ? -light.reduce((sum, share) => sum + share, 0) : 0;
    return [...light, 0, constant];
  }
  function byColor(): number[] {
    const steepness = 2 + 10 * strength;
    const half = steepness / 2;
    return key === 'green' ? [half, -steepness, half, 0, 1] : [half, half, -steepness, 0, 1];
  }
}

/** Keeps what is red, the more the redder it is. */
export function focusMaskMatrix({ focusTolerance }: Pick<MediaFx, 'focusTolerance'>): string {
  const steepness = 2 + ((100 - focusTolerance) / 100) * 10;
  const white = [0, 0, 0, 0, 1];
  return matrix([white, white, white, [steepness, -steepness / 2, -steepness / 2, 0, 0]]);
}

/** Where a colour stands on the colour wheel, in whole degrees from red; greys and what is no colour answer 0. */
export function hueOfColor(color: string): number {
  if (!hexColor.test(color)) return 0;
  const [red, green, blue] = hexToRgb(color).map(channel => channel / 255) as [number, number, number];
  const most = Math.max(red, green, blue);
  const span = most - Math.min(red, green, blue);
  if (span === 0) return 0;
  const sixths =
    most === red
      ? (green - blue) / span
      : most === green
        ? (blue - red) / span + 2
        : (red - green) / span + 4;
  return Math.round((sixths * 60 + 360) % 360) % 360;
}

/** What the standard filters do; empty where nothing differs from the file. */
export function mediaCssFilters({
  brightness,
  contrast,
  saturation,
  hue,
  glow,
  glowColor,
}: Omit<MediaFx, 'focus'>): string {
  return [
    brightness !== 100 && `brightness(${brightness}%)`,
    contrast !== 100 && `contrast(${contrast}%)`,
    saturation !== 100 && `saturate(${saturation}%)`,
    hue !== 0 && `hue-rotate(${hue}deg)`,
    glow > 0 && `drop-shadow(0 0 ${glow}px ${glowColor})`,
  ]
    .filter(Boolean)
    .join(' ');
}

export interface MediaFxStyle {
  opacity?: number;
  filter?: string;
  transform?: string;
}

/** The style of the media itself. Its filter refers to the `MediaFxFilter` with the same id. */
export function mediaFxStyle(id: string, fx: MediaFx): MediaFxStyle {
  const ownFilter = chromaKeyMatrix(fx) !== null || fx.focus;
  const filter = [ownFilter && `url("#${id}")`, mediaCssFilters(fx)].filter(Boolean).join(' ');
  return {
    ...(fx.opacity < 100 && { opacity: fx.opacity / 100 }),
    ...(filter && { filter }),
    ...(fx.scale !== 100 && { transform: `scale(${fx.scale / 100})` }),
  };
}
