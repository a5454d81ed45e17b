/*
 * Keeps the floor's lines moving at 24 frames a second. Each measuring fits the canvas and draws a
 * still picture for time 0, and the loop then redraws with the latest size from the ref. Where
 * reduced motion is preferred, the still picture remains.
 */
import { useEffect, useRef } from 'react';
import { type FrameClock, startFrameLoop } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';
import { type CanvasSize, fitCanvas, useCanvasSize } from '@/overlay/reactions';
import { drawRollingLines } from './drawRollingLines';

/** As often as an overlay's endless animations move. */
const clock: FrameClock = {
  request: frame => window.setTimeout(() => frame(performance.now()), 1000 / 24),
  cancel: request => clearTimeout(request),
};

export function RollingLines() {
  const canvas = useRef<HTMLCanvasElement>(null);
  const size = useRef<CanvasSize>(null);
  useCanvasSize(canvas, measured => {
    size.current = measured;
    // Dividing by the ratio leaves one real pixel of width: at ratio 2, 0.5 × 2 = 1.
    fitCanvas(canvas.current!, { ...measured, w: 1 / measured.ratio });
    drawRollingLines(canvas.current!, measured, 0);
  });
  useEffect(() => {
    if (prefersReducedMotion()) return;
    const move = (now: number) => {
      if (size.current) drawRollingLines(canvas.current!, size.current, now);
      return 'decoration' as const;
    };
    return startFrameLoop(canvas.current!, move, clock).stop;
  }, []);
  return <canvas ref={canvas} className="rx-ew-lines" />;
}
