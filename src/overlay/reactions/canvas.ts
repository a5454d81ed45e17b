import { hexToRgbList } from '@/core/model/text/format';
import type { GlowLayer } from '@/overlay/looks';
import type { Sprite } from './SpriteCache';
import { turned } from './turned';

type Context = CanvasRenderingContext2D;

/** A canvas of whole pixels for a sprite. The context can be missing when the browser has run out of memory. */
export function makeCanvas(
  width: number,
  height: number,
): { canvas: HTMLCanvasElement; context: Context | null } {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  return { canvas, context: canvas.getContext('2d') };
}

/**
 * A sprite of this size on the scene, drawn in the scene's lengths; `ratio` is that of the scene's size. Null when the
 * browser has run out of memory.
 */
export function makeSprite(
  width: number,
  height: number,
  ratio: number,
  draw: (context: Context) => void,
): Sprite | null {
  const { canvas, context } = makeCanvas(width * ratio, height * ratio);
  if (!context) return null;
  context.scale(canvas.width / width, canvas.height / height);
  draw(context);
  return { canvas, size: width };
}

type Drawable = HTMLImageElement | HTMLCanvasElement;

const sizeOf = (picture: Drawable): [width: number, height: number] =>
  picture instanceof HTMLImageElement
    ? [picture.naturalWidth, picture.naturalHeight]
    : [picture.width, picture.height];

/** Fills the box and lets the overflow go, as much on one side as on the other. */
export function drawCover(
  context: Context,
  picture: Drawable,
  x: number,
  y: number,
  w: number,
  h: number,
): void {
  // Cut out on the canvas: a part of a drawing that names no size of its own comes out too small.
  const box = new Path2D();
  box.rect(x, y, w, h);
  context.save();
  context.clip(box);
  drawScaled(context, picture, [x, y, w, h], Math.max);
  context.restore();
}

/** Shows all of the picture in the middle of the box. */
export function drawContain(
  context: Context,
  picture: Drawable,
  x: number,
  y: number,
  w: number,
  h: number,
): void {
  drawScaled(context, picture, [x, y, w, h], Math.min);
}

function drawScaled(
  context: Context,
  picture: Drawable,
  [x, y, w, h]: [number, number, number, number],
  choose: (across: number, down: number) => number,
): void {
  const [width, height] = sizeOf(picture);
  const scale = choose(w / width, h / height);
  if (!Number.isFinite(scale) || scale <= 0) return;
  const [drawnWidth, drawnHeight] = [width * scale, height * scale];
  context.drawImage(picture, x + (w - drawnWidth) / 2, y + (h - drawnHeight) / 2, drawnWidth, drawnHeight);
}

interface Place {
  /** In radians. */
  angle?: number;
  scale?: number;
  /**
   * The scene's `ratio`, for what stands or flies by: on whole pixels it is copied three times as fast and looks sharper,
   * but what moves slowly would jerk.
   */
  onPixels?: number | false;
}

/** Draws a sprite around a point. */
export function drawSprite(
  context: Context,
  { canvas, size }: Sprite,
  x: number,
  y: number,
  { angle = 0, scale = 1, onPixels }: Place = {},
): void {
  const pixel = (size * scale) / canvas.width;
  const picture = turned(canvas, angle);
  if (!picture) {
    context.save();
    context.translate(x, y);
    context.rotate(angle);
    const [width, height] = [pixel * canvas.width, pixel * canvas.height];
    context.drawImage(canvas, -width / 2, -height / 2, width, height);
    context.restore();
    return;
  }
  let [width, height] = [pixel * picture.width, pixel * picture.height];
  let [left, top] = [x - width / 2, y - height / 2];
  // Sprites are made of whole pixels, so that a part of one may be too much.
  if (onPixels && Math.abs(pixel * onPixels - 1) * Math.max(picture.width, picture.height) < 1.5) {
    [width, height] = [picture.width / onPixels, picture.height / onPixels];
    left = Math.round((x - width / 2) * onPixels) / onPixels;
    top = Math.round((y - height / 2) * onPixels) / onPixels;
  }
  context.drawImage(picture, left, top, width, height);
}

/** Makes a rounded rectangle the current path, for the caller to fill or stroke. */
export function roundRectPath(
  context: Context,
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
): void {
  context.beginPath();
  context.roundRect(x, y, w, h, Math.max(0, radius));
}

/** A colour of six hexadecimal digits, with or without "#"; anything else is white. */
export function rgbaOf(color: string, alpha: number): string {
  const digits = /^#?([0-9a-f]{6})$/i.exec(color)?.[1] ?? 'ffffff';
  return `rgba(${hexToRgbList(`#${digits}`)}, ${Math.min(1, Math.max(0, alpha))})`;
}

/** Farther than any canvas is wide. */
const outside = 8192;

/**
 * Draws a shape with its glow behind it. `unit` is the length that the layers are fractions of, in pixels of the canvas
 * (a length of the scene times its `ratio`), and `ownColor` stands for the layers in the shape's own colour.
 */
export function drawWithGlow(
  context: Context,
  layers: readonly GlowLayer[],
  unit: number,
  ownColor: string,
  draw: () => void,
): void {
  for (const { color, alpha, blur, drop = 0 } of layers) {
    context.save();
    context.shadowColor = rgbaOf(color === 'self' ? ownColor : color, alpha);
    context.shadowBlur = blur * unit;
    // The shape itself is drawn beside the canvas and only its shadow falls on it, or soft edges would add up.
    // Shadows ignore the scale of the drawing, so the move must too.
    context.shadowOffsetX = outside;
    context.shadowOffsetY = drop * unit;
    const { a, b, c, d, e, f } = context.getTransform();
    context.setTransform(a, b, c, d, e - outside, f);
    draw();
    context.restore();
  }
  draw();
}
