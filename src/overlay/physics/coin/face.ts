/*
 * Paints what a ball shows: the gift when it is the face itself, else the avatar, else the first
 * letter of the name. Gloss and shade go on top, and a badge can be set at the lower right. All of
 * it lies around the origin, so the context must have been moved to the ball's middle beforehand.
 */
import { initialOf } from '@/core/model/text/format';
import { drawContain, drawCover, rgbaOf, type SpriteParts } from '@/overlay/reactions';
import { fillDisc, radialGradient } from './radial';

export interface CoinFace {
  /** Null while there is none; the name's first letter stands for it. */
  avatar: HTMLImageElement | null;
  name: string;
  /** On a badge beside the face. */
  gift: HTMLImageElement | null;
  /** The gift is the face itself. */
  giftFace?: boolean;
  /** Behind a letter. */
  ball: string;
}

type Context = CanvasRenderingContext2D;

/** Around the middle, behind glass. */
export function drawFace(context: Context, r: number, face: CoinFace, letters: SpriteParts['letters']): void {
  context.save();
  context.beginPath();
  context.arc(0, 0, r, 0, 2 * Math.PI);
  // From here to `restore` the disc cuts off whatever is painted, so the helpers can simply fill
  // squares.
  context.clip();
  if (face.giftFace) drawGiftFace(context, r, face.gift);
  else if (face.avatar) drawCover(context, face.avatar, -r, -r, 2 * r, 2 * r);
  else drawLetter(context, r, face, letters);

  const gloss = radialGradient(
    context,
    { x: -0.45 * r, y: -0.5 * r, r: 0 },
    { x: -0.45 * r, y: -0.5 * r, r: 1.1 * r },
    [
      [0, rgbaOf('#ffffff', 0.42)],
      [0.45, rgbaOf('#ffffff', 0.06)],
      [1, rgbaOf('#ffffff', 0)],
    ],
  );
  fillSquare(context, r, gloss);
  // Clear out to 0.62 of the radius and darker from there to the edge, which makes the flat
  // picture look round.
  const shade = radialGradient(context, { r: 0.62 * r }, { r }, [
    [0, rgbaOf('#000000', 0)],
    [1, rgbaOf('#000000', 0.42)],
  ]);
  fillSquare(context, r, shade);
  context.restore();
}

function fillSquare(context: Context, r: number, fill: string | CanvasGradient): void {
  context.fillStyle = fill;
  context.fillRect(-r, -r, 2 * r, 2 * r);
}

function drawGiftFace(context: Context, r: number, gift: HTMLImageElement | null): void {
  fillSquare(context, r, 'rgba(12, 10, 20, 0.92)');
  // The corners of this box lie 1.16 radiuses out, so the clip takes them off. Without a gift the
  // dark ground stays empty.
  const side = 1.64 * r;
  if (gift) drawContain(context, gift, -side / 2, -side / 2, side, side);
}

function drawLetter(
  context: Context,
  r: number,
  { name, ball }: CoinFace,
  letters: SpriteParts['letters'],
): void {
  const back = radialGradient(context, { x: -0.3 * r, y: -0.35 * r, r: 0.1 * r }, { r }, [
    [0, '#ffffff'],
    [0.18, ball],
    [1, '#0b0710'],
  ]);
  fillSquare(context, r, back);
  const letter = initialOf(name).toUpperCase();
  const font = `800 ${0.95 * r}px Rubik, Arial, sans-serif, emoji`;
  letters(font, letter);
  context.font = font;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = rgbaOf('#ffffff', 0.92);
  context.fillText(letter, 0, 0.06 * r);
}

/** The gift that a ball was sent with, at its lower edge. */
export function drawBadge(context: Context, r: number, gift: HTMLImageElement, edge: string): void {
  // It reaches 0.98 r to the right and down, so it stays within the ball's square although it
  // sticks out of its circle.
  const badge = { x: 0.56 * r, y: 0.56 * r, r: 0.42 * r };
  fillDisc(context, badge, 'rgba(14, 10, 24, 0.86)');
  context.strokeStyle = edge;
  context.lineWidth = Math.max(0.8, 0.06 * r);
  // Strokes the circle that `fillDisc` has left as the current path.
  context.stroke();
  const side = 1.6 * badge.r;
  drawContain(context, gift, badge.x - side / 2, badge.y - side / 2, side, side);
}
