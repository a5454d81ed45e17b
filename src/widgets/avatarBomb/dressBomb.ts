/*
 * Paints a design's trimmings over a finished coin sprite and returns a new sprite. The classic
 * bomb gets a cap and a burning fuse, candy gets highlights, and neon keeps its coin as it is.
 * Lengths are multiples of the radius, measured from the coin's centre.
 */
import { radialGradient } from '@/overlay/physics/coin/radial';
import { drawSprite, makeSprite, rgbaOf, type Sprite } from '@/overlay/reactions';
import type { BombLook } from './themes';

type Context = CanvasRenderingContext2D;

/** Makes a coin into what explodes in this design. */
export function dressBomb(coin: Sprite, r: number, ratio: number, theme: BombLook['id']): Sprite | null {
  if (theme === 'neon') return coin;
  // The spark reaches 1.52 + 0.3 = 1.82 radii up, and half of 3.7 is 1.85, so it is not cut off. A
  // coin with a wider halo keeps its own size.
  const side = Math.max(coin.size, 3.7 * r);
  return makeSprite(side, side, ratio, context => {
    context.translate(side / 2, side / 2);
    drawSprite(context, coin, 0, 0);
    context.lineCap = 'round';
    if (theme === 'bomb') drawFuse(context, r);
    else drawCandyGloss(context, r);
  });
}

function drawFuse(context: Context, r: number): void {
  const brass = context.createLinearGradient(-0.3 * r, 0, 0.3 * r, 0);
  brass.addColorStop(0, '#7a4a06');
  brass.addColorStop(0.5, '#ffe08a');
  brass.addColorStop(1, '#7a4a06');
  context.fillStyle = brass;
  // The cap reaches from 1.18 down to 0.88 radii, so it overlaps the ball's edge without a gap.
  context.fillRect(-0.28 * r, -1.18 * r, 0.56 * r, 0.3 * r);

  context.strokeStyle = '#6b5a44';
  context.lineWidth = 0.09 * r;
  context.beginPath();
  context.moveTo(0, -1.18 * r);
  context.quadraticCurveTo(0.1 * r, -1.5 * r, 0.38 * r, -1.52 * r);
  context.stroke();

  const spark = { x: 0.4 * r, y: -1.52 * r };
  // Fades to nothing at the same 0.3 radii where the circle below ends, so no edge shows.
  context.fillStyle = radialGradient(context, { ...spark, r: 0 }, { ...spark, r: 0.3 * r }, [
    [0, 'rgba(255,255,255,1)'],
    [0.3, 'rgba(255,214,102,0.95)'],
    [1, 'rgba(255,90,20,0)'],
  ]);
  context.beginPath();
  context.arc(spark.x, spark.y, 0.3 * r, 0, 2 * Math.PI);
  context.fill();
}

function drawCandyGloss(context: Context, r: number): void {
  context.strokeStyle = rgbaOf('#ffffff', 0.85);
  context.lineWidth = 0.08 * r;
  context.beginPath();
  // Canvas angles run clockwise from the right, so this arc lies at the upper left.
  context.arc(0, 0, 0.86 * r, 1.1 * Math.PI, 1.45 * Math.PI);
  context.stroke();
  context.fillStyle = rgbaOf('#ffffff', 0.9);
  context.beginPath();
  context.arc(0.5 * r, 0.5 * r, 0.07 * r, 0, 2 * Math.PI);
  context.fill();
}
