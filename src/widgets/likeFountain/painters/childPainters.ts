/*
 * Paints the small things that fly beside the hearts, in shares of `side`, so that a painter
 * serves any size. Two lay a round light under a star of four points, the other two are stroked
 * circles. They leave their styles, and the ring its shadow, set on the context they were given.
 */
import type { ChildKind } from '../particle';
import { type Context, fillCircle, radial, sparkleStar, tint, white } from './glyphs';

type ChildPainter = (context: Context, side: number, color: string) => void;

type Light = readonly [core: string, halo: string, haloAt: number, edge: string];

function paintLight(context: Context, side: number, [core, halo, haloAt, edge]: Light): void {
  const middle = side / 2;
  // The outer circle touches the sides of the square, and the last stop passed in has an alpha of
  // 0, so the light fades out before the sprite's edge could cut it.
  const light = radial(
    context,
    [middle, middle, 0, middle, middle, middle],
    [
      [0, core],
      [haloAt, halo],
      [1, edge],
    ],
  );
  fillCircle(context, middle, middle, middle, light);
}

/** Each on a square of so many pixels. Hearts of a burst are hearts of the design. */
export const childPainters: Record<Exclude<ChildKind, 'burst'>, ChildPainter> = {
  sparkle(context, side) {
    paintLight(context, side, ['rgba(255,240,180,.9)', 'rgba(255,200,80,.35)', 0.35, 'rgba(255,200,80,0)']);
    sparkleStar(context, side / 2, side / 2, 0.4 * side, '#fff7d6');
  },
  spark(context, side) {
    paintLight(context, side, [white(1), 'rgba(216,180,254,.6)', 0.3, 'rgba(168,85,247,0)']);
    sparkleStar(context, side / 2, side / 2, 0.475 * side, white(0.9));
  },
  drop(context, side) {
    context.beginPath();
    context.arc(side / 2, side / 2, 0.31 * side, 0, 2 * Math.PI);
    context.strokeStyle = 'rgba(200,235,255,.95)';
    // Below a side of about 8.3 the share would give a line thinner than 1.
    context.lineWidth = Math.max(1, 0.12 * side);
    context.stroke();
    fillCircle(context, 0.375 * side, 0.375 * side, 0.08 * side, white(0.9));
  },
  ring(context, side, color) {
    context.beginPath();
    context.arc(side / 2, side / 2, 0.43 * side, 0, 2 * Math.PI);
    context.shadowColor = color;
    // 0.43 for the radius, 0.011 for half the line and 0.05 for the blur make 0.491 of the side,
    // just within the half there is.
    context.shadowBlur = 0.05 * side;
    context.strokeStyle = tint(color, 0.35, 0.95);
    context.lineWidth = 0.022 * side;
    context.stroke();
  },
};
