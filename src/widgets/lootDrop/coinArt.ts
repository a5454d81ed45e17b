/*
 * Paints the pictures of a coin into sprites: one for each step of its spin, one with a viewer's
 * face, and its shadow. Sizes derive from the coin's radius, first widened to the face and then to
 * the side of the whole picture, which leaves room for the light. The face picture is built on
 * frame 0 of the spin, so both look alike.
 */
import { radialGradient } from '@/overlay/physics/coin/radial';
import {
  drawCover,
  drawSprite,
  makeSprite,
  type ReactionGlow,
  rgbaOf,
  type Sprite,
} from '@/overlay/reactions';
import type { LootLook } from './themes';

type Context = CanvasRenderingContext2D;

/** The pictures of one spin. */
export const coinFrameCount = 24;
const { abs, cos, max, min, PI, sin } = Math;

interface Coin {
  radius: number;
  /** That of the scene's size. */
  ratio: number;
  theme: LootLook;
  glow: ReactionGlow;
}

/** A coin's face is a little larger than the coin is reckoned to be. */
const faceRadius = (radius: number): number => 1.1 * radius;

/** How large its pictures are, with the light around it. */
export const coinSide = (radius: number): number => 3.4 * faceRadius(radius);

/** The coin in the middle of its spin, or at another moment of it. */
export function coinFrame({ radius, ratio, theme, glow }: Coin, frame: number): Sprite | null {
  const r = faceRadius(radius);
  const side = coinSide(radius);
  // Frame 0 faces the viewer, frame 6 is a quarter turn and shows the edge, and frame 12 looks
  // like frame 0 again, as the absolute values below make both sides the same.
  const angle = (2 * PI * frame) / coinFrameCount;
  // Seen from the side the cosine is 0 and the coin would vanish, so 6 percent of its width always
  // stay.
  const width = max(0.06, abs(cos(angle)));
  // The thickness that shows: nothing from the front, 0.16 of the face's radius from the side.
  const edge = 0.16 * r * abs(sin(angle));
  const [light, middle, dark] = theme.metal;
  return makeSprite(side, side, ratio, context => {
    context.translate(side / 2, side / 2);
    // The strength is capped: an own glow of 0.5 gives an opacity of 0.225, and from 1 upwards it
    // stays at 0.45. The light ends at 1.7 r, exactly half the side of the picture, so it is not
    // cut off at the border.
    if (glow.own > 0) {
      const color = glow.tint ?? theme.accent;
      context.fillStyle = radialGradient(context, { r: 0.5 * r }, { r: 1.7 * r }, [
        [0, rgbaOf(color, 0.45 * min(1, glow.own))],
        [1, rgbaOf(color, 0)],
      ]);
      context.fillRect(-side / 2, -side / 2, side, side);
    }
    context.fillStyle = dark;
    // The dark back goes first and half the edge to the right; the face is then laid over it half
    // the edge to the left, so the coin as a whole stays in the middle.
    fillEllipse(context, edge / 2, r * width, r);
    context.fillRect(0, -r, edge / 2, 2 * r);

    context.translate(-edge / 2, 0);
    context.fillStyle = diagonal(context, r * width, r, [
      [0, light],
      [0.45, middle],
      [1, dark],
    ]);
    fillEllipse(context, 0, r * width, r);

    context.save();
    // Squeezes the ring and the mark, the thickness of the line included, as much as the face. It
    // is undone before the shine, which has the narrowed width in its ellipse already.
    context.scale(width, 1);
    context.strokeStyle = rgbaOf(light, 0.85);
    context.lineWidth = 0.07 * r;
    context.beginPath();
    context.arc(0, 0, 0.78 * r, 0, 2 * PI);
    context.stroke();
    drawMark(context, r, theme);
    context.restore();

    // Runs over the full radius and not the narrowed one, so the strip of light keeps its slope
    // while the coin turns beneath it.
    context.fillStyle = diagonal(context, r, r, [
      [0.3, 'rgba(255,255,255,0)'],
      [0.42, 'rgba(255,255,255,0.5)'],
      [0.5, 'rgba(255,255,255,0)'],
    ]);
    fillEllipse(context, 0, r * width, r);
  });
}

function fillEllipse(context: Context, x: number, rx: number, ry: number): void {
  context.beginPath();
  context.ellipse(x, 0, rx, ry, 0, 0, 2 * PI);
  context.fill();
}

function diagonal(
  context: Context,
  x: number,
  y: number,
  stops: readonly (readonly [at: number, color: string])[],
): CanvasGradient {
  // Runs through the middle from the upper left to the lower right, so a stop at 0.5 lies at the
  // centre.
  const gradient = context.createLinearGradient(-x, -y, x, y);
  for (const [at, color] of stops) gradient.addColorStop(at, color);
  return gradient;
}

function drawMark(context: Context, r: number, { id, mark }: LootLook): void {
  const corners: [number, number][] =
    id === 'royal'
      ? [
          [0, -0.42 * r],
          [0.34 * r, 0],
          [0, 0.42 * r],
          [-0.34 * r, 0],
        ]
      : Array.from({ length: 10 }, (_, corner) => {
          // Ten corners that are far and near by turns make a star with five points.
          const reach = (corner % 2 === 0 ? 0.46 : 0.2) * r;
          // Steps of 36 degrees, beginning at -90, so the first point is at the top.
          const angle = (corner / 5 - 0.5) * PI;
          return [reach * cos(angle), reach * sin(angle)];
        });
  context.fillStyle = mark;
  context.beginPath();
  // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
  for (const [x, y] of corners) context.lineTo(x, y);
  context.closePath();
  context.fill();
  if (id !== 'royal') return;
  context.fillStyle = 'rgba(255,255,255,0.55)';
  context.fillRect(-0.08 * r, -0.3 * r, 0.1 * r, 0.2 * r);
}

/** The coin with the face of whoever has grabbed it. */
export function faceCoin(coin: Coin, picture: HTMLImageElement | null): Sprite | null {
  const plain = coinFrame(coin, 0);
  // Without a picture of the viewer the plain coin does, and null is passed on if even that could
  // not be made.
  if (!plain || !picture) return plain;
  // The ring is at 0.78 of the face and its inner side at 0.745, so a picture of 0.7 leaves it
  // visible and covers the mark.
  const r = 0.7 * faceRadius(coin.radius);
  return makeSprite(plain.size, plain.size, coin.ratio, context => {
    context.translate(plain.size / 2, plain.size / 2);
    drawSprite(context, plain, 0, 0);
    context.beginPath();
    context.arc(0, 0, r, 0, 2 * PI);
    // Cuts everything drawn from here on to the circle, so the coin has to be painted before it.
    context.clip();
    drawCover(context, picture, -r, -r, 2 * r, 2 * r);
  });
}

export const coinShadow = (): Sprite | null =>
  makeSprite(64, 24, 1, context => {
    context.translate(32, 12);
    // One unit is now half the width across and half the height down, which flattens the round
    // gradient into an ellipse of 64 by 24.
    context.scale(32, 12);
    context.fillStyle = radialGradient(context, { r: 0 }, { r: 1 }, [
      [0, 'rgba(0,0,0,0.55)'],
      [1, 'rgba(0,0,0,0)'],
    ]);
    context.fillRect(-1, -1, 2, 2);
  });
