import { shadeColor } from '@/overlay/meters/shadeColor';
import { rgbaOf } from '@/overlay/reactions';

export type Context = CanvasRenderingContext2D;

/** Made once: a path is long to read. */
const outline = (path: string): (() => Path2D) => {
  let made: Path2D | undefined;
  return () => {
    made ??= new Path2D(path);
    return made;
  };
};

/** Both in a box of 100 by 100. */
export const heartPath = outline(
  'M50 88C47 85 8 60 5 33C2 14 16 4 29 4C38 4 46 9 50 17C54 9 62 4 71 4C84 4 98 14 95 33C92 60 53 85 50 88Z',
);
export const petalPath = outline(
  'M50 16L43 5C27 17 17 41 23 63C27 81 41 93 50 96C59 93 73 81 77 63C83 41 73 17 57 5Z',
);

/** Has the box of the outlines fill this share of a square sprite, with the middle of the heart in its middle. */
export function glyphTransform(context: Context, side: number, share = 1): void {
  context.translate(side / 2, side / 2);
  context.scale((side * share) / 100, (side * share) / 100);
  context.translate(-50, -47);
}

/** The colour nearer to white (above 0) or black (below 0) by this share. */
export const tint = (color: string, amount: number, alpha = 1): string =>
  rgbaOf(shadeColor(color, amount), alpha);

export const white = (alpha: number): string => rgbaOf('#ffffff', alpha);

type Stops = readonly (readonly [at: number, color: string])[];

function withStops(gradient: CanvasGradient, stops: Stops): CanvasGradient {
  for (const [at, color] of stops) gradient.addColorStop(at, color);
  return gradient;
}

/** From the one circle to the other. */
export const radial = (
  context: Context,
  [x0, y0, r0, x1, y1, r1]: readonly [number, number, number, number, number, number],
  stops: Stops,
): CanvasGradient => withStops(context.createRadialGradient(x0, y0, r0, x1, y1, r1), stops);

export const linear = (
  context: Context,
  [x0, y0, x1, y1]: readonly [number, number, number, number],
  stops: Stops,
): CanvasGradient => withStops(context.createLinearGradient(x0, y0, x1, y1), stops);

export function fillCircle(context: Context, x: number, y: number, radius: number, fill: Fill): void {
  context.beginPath();
  context.arc(x, y, radius, 0, 2 * Math.PI);
  context.fillStyle = fill;
  context.fill();
}

type Fill = string | CanvasGradient;

export function fillEllipse(
  context: Context,
  [x, y, rx, ry, angle]: readonly [number, number, number, number, number],
  fill: Fill,
): void {
  context.beginPath();
  context.ellipse(x, y, rx, ry, angle, 0, 2 * Math.PI);
  context.fillStyle = fill;
  context.fill();
}

export function strokeOutline(context: Context, path: Path2D, color: string, width: number): void {
  context.strokeStyle = color;
  context.lineWidth = width;
  context.stroke(path);
}

/** A star of four points whose sides bend in to its middle. */
export function sparkleStar(context: Context, x: number, y: number, radius: number, color: string): void {
  context.beginPath();
  context.moveTo(x, y - radius);
  context.quadraticCurveTo(x, y, x + radius, y);
  context.quadraticCurveTo(x, y, x, y + radius);
  context.quadraticCurveTo(x, y, x - radius, y);
  context.quadraticCurveTo(x, y, x, y - radius);
  context.fillStyle = color;
  context.fill();
}
