/*
 * Paints a small canvas with a radial gradient that fades from near-white through `inner` and
 * `outer` to full transparency at half the side, or answers null when there is no context.
 */
import { makeCanvas, rgbaOf } from '@/overlay/reactions';
import { radialGradient } from './radial';

/** A soft point of light for flashes and sparks, `side` pixels wide. */
export function coinGlowDot(inner: string, outer: string, side: number): HTMLCanvasElement | null {
  const { canvas, context } = makeCanvas(side, side);
  if (!context) return null;
  context.translate(side / 2, side / 2);
  context.fillStyle = radialGradient(context, { r: 0 }, { r: side / 2 }, [
    [0, rgbaOf('#ffffff', 0.95)],
    [0.22, rgbaOf(inner, 0.85)],
    [0.6, rgbaOf(outer, 0.35)],
    [1, rgbaOf(outer, 0)],
  ]);
  context.fillRect(-side / 2, -side / 2, side, side);
  return canvas;
}
