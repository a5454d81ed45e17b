/*
 * Paints a small rocket once on a canvas and hands it out as a texture that all callers share. The
 * paint is flat shapes laid over one another, filled with plain colours or gradients that give
 * them a rounded look.
 */
import type { Texture } from 'three';
import { canvasTexture, drawnOnce, plainCanvas } from './textures';

type Context = CanvasRenderingContext2D;
type Stops = readonly (readonly [at: number, color: string])[];
type Line = readonly [x1: number, y1: number, x2: number, y2: number];

/** The little ship in whose window a viewer flies. Null when the browser has no memory left. */
export const riderShipTexture = (): Texture | null =>
  drawnOnce('rider', () => {
    const { canvas, context } = plainCanvas(128, 256);
    // The null is remembered by drawnOnce too, so later calls don't try again.
    if (!context) return null;
    paintShip(context);
    return canvasTexture(canvas);
  });

/**
 * The line is in canvas coordinates, not those of a shape, so all shapes filled with one gradient
 * share its light.
 */
function gradient(context: Context, [x1, y1, x2, y2]: Line, stops: Stops): CanvasGradient {
  const colors = context.createLinearGradient(x1, y1, x2, y2);
  for (const [at, color] of stops) colors.addColorStop(at, color);
  return colors;
}

function fill(context: Context, color: string | CanvasGradient, path: string): void {
  context.fillStyle = color;
  context.fill(new Path2D(path));
}

/**
 * Two half arcs, since a single arc that ends where it starts draws nothing. For (64, 108, 31) it
 * goes from x = 33 to 95 and back.
 */
const circle = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

function paintShip(context: Context): void {
  const red = gradient(
    context,
    [20, 0, 108, 0],
    [
      [0, '#8e0f1c'],
      [0.4, '#ff3d5a'],
      [1, '#8e0f1c'],
    ],
  );
  const steel = gradient(
    context,
    [30, 0, 98, 0],
    [
      [0, '#9aa6b8'],
      [0.35, '#ffffff'],
      [0.7, '#dfe5ee'],
      [1, '#7d8798'],
    ],
  );
  const gold = gradient(
    context,
    [30, 70, 98, 150],
    [
      [0, '#fff1a8'],
      [0.5, '#d99a1a'],
      [1, '#fff1a8'],
    ],
  );
  // The order matters: the fins come first so that the body covers their inner edges, and the nose
  // is laid over the body.
  fill(context, red, 'M34 160L8 226L34 214zM94 160L120 226L94 214z');
  fill(context, steel, 'M64 14C104 50 100 150 92 222L36 222C28 150 24 50 64 14z');
  fill(context, red, 'M64 14C84 30 92 46 94 60L34 60C36 46 44 30 64 14z');
  fill(context, red, 'M60 170h8v50h-8z');
  fill(context, '#3a3f4a', 'M42 220h44v14h-44z');
  fill(context, gold, circle(64, 108, 31));
  // Smaller than the gold disc by 6, which leaves a gold ring of that width around the window.
  fill(context, '#1b2433', circle(64, 108, 25));
}
