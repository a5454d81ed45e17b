/*
 * Paints a flat preview of a firework on a 2D canvas: the sample gift first, then 96 soft dots
 * whose light adds up over it. The chosen style turns each dot's number into a place and a colour,
 * in lengths where 1 is the edge of the burst, and these are scaled to the canvas only when drawn.
 * If the picture isn't there yet, the dots appear alone and the whole still is drawn again once it
 * has loaded.
 */
import type { CanvasSize } from '@/overlay/reactions';
import { drawContain, fitCanvas, loadImage, rgbaOf } from '@/overlay/reactions';
import { sampleGift } from '@/overlay/reactions/samples';
import type { FireworksStyle } from './rules';
import type { FireworksOptions } from './settings';
import { hslToRgb } from './sparks/colors';
import { heartPoint } from './sparks/heartPoint';
import type { Rgb } from './sparks/SparkField';

const sparkCount = 96;
/**
 * In radians, about 137.5 degrees. Turning by it from dot to dot keeps them from lining up in
 * spokes.
 */
const goldenAngle = 2.399963;

interface Dot {
  /** From the middle, where 1 is the edge of the burst. */
  at: readonly [x: number, y: number];
  color: Rgb;
}

const polar = (angle: number, radius: number) =>
  [Math.cos(angle) * radius, Math.sin(angle) * radius] as const;

/** The figure that a style's sparks make; `t` runs from 0 to 1. */
const figures: Record<FireworksStyle, (t: number, index: number) => Dot> = {
  // Dot 48 has t = 0.5, so it lies at radius 0.775 with the colour [1, 0.8, 0.3].
  classic: (t, index) => ({
    at: polar(index * goldenAngle, 0.55 + 0.45 * t),
    color: [1, 0.6 + 0.4 * t, 0.3],
  }),
  // Neighbours take turns on three rings, at 1, 0.88 and 0.76, while the hue goes round once.
  rider: (t, index) => ({
    at: polar(2 * Math.PI * t, 1 - 0.12 * (index % 3)),
    color: hslToRgb(360 * t, 1, 0.6),
  }),
  heart: (t, index) => {
    const [x, y] = heartPoint(2 * Math.PI * t);
    const size = 1.1 - 0.1 * (index % 3);
    return { at: [x * size, y * size], color: [1, 0.35, 0.6] };
  },
  // Even and odd dots form two arms half a turn apart, each winding 1.6 times outwards.
  galaxy: (t, index) => ({
    at: polar((index % 2) * Math.PI + 3.2 * Math.PI * t, 0.5 + 0.5 * t),
    color: hslToRgb((300 * t + 170 * (index % 2)) % 360, 1, 0.62),
  }),
};

/** A burst with a gift in it as pickers show it, without anything that draws in three dimensions. */
export function drawStill(canvas: HTMLCanvasElement, size: CanvasSize, settings: FireworksOptions): void {
  const context = canvas.getContext('2d');
  if (!context) return;
  const { w, h, ratio } = size;
  const gift = loadImage(sampleGift('Lion')?.image ?? '', () => drawStill(canvas, size, settings));
  fitCanvas(canvas, size);
  // Replaces the old transform instead of adding to it, so that the translation below doesn't pile
  // up when the still is drawn again.
  context.setTransform(ratio, 0, 0, ratio, 0, 0);
  context.clearRect(0, 0, w, h);
  context.translate(w / 2, 0.44 * h);
  const reach = 0.38 * Math.min(w, h);
  if (gift) drawContain(context, gift, -0.45 * reach, -0.45 * reach, 0.9 * reach, 0.9 * reach);
  context.globalCompositeOperation = 'lighter';
  for (let index = 0; index < sparkCount; index++) {
    const { at, color } = figures[settings.style](index / sparkCount, index);
    // The figures count y upwards, the canvas downwards, hence the minus. Radii go through 0.05,
    // 0.08, 0.11 and 0.14 of the reach.
    drawDot(context, [at[0] * reach, -at[1] * reach], (0.05 + 0.03 * (index % 4)) * reach, color);
  }
  // The context may keep its mode until the next call, where the gift has to be drawn normally.
  context.globalCompositeOperation = 'source-over';
}

function drawDot(
  context: CanvasRenderingContext2D,
  [x, y]: readonly [x: number, y: number],
  radius: number,
  color: Rgb,
): void {
  // Channels must lie between 0 and 1. The padding keeps two digits for each: 0.02 gives 5,
  // written as 05.
  const hex = color
    .map(channel =>
      Math.round(255 * channel)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('');
  const light = context.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, '#ffffff');
  light.addColorStop(0.3, rgbaOf(hex, 0.9));
  // The same colour without opacity also fills the corners of the square beyond the radius, so no
  // edge shows.
  light.addColorStop(1, rgbaOf(hex, 0));
  context.fillStyle = light;
  context.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}
