import type { CanvasSize } from '@/overlay/reactions';

/** The floor lies at this angle; `sight` is how far away the viewer's eye is, in heights of the floor. */
const tilt = (50 * Math.PI) / 180;
const sight = 62 / 38;
const rollMs = 1600;
/** Farther away they fade. */
const clearFrom = 0.55;

/**
 * Lines across a floor that rolls towards the viewer, from the horizon down. The drawing is one pixel wide and stretched
 * to the floor's width: turned in space by styles, the floor would take a processor longer than all that flies over it.
 */
export function drawRollingLines(
  canvas: HTMLCanvasElement,
  { h, unit, ratio }: CanvasSize,
  now: number,
): void {
  const context = canvas.getContext('2d');
  if (!context) return;
  const gap = 8 * unit;
  // On a small picture of it the gaps would close.
  const thickness = Math.min(Math.max(1, unit / 3), gap / 8);
  const rolled = ((now % rollMs) / rollMs) * gap;
  /** Where what lies so far from the floor's edge is seen. */
  const seenAt = (way: number) =>
    ((way * Math.cos(tilt) - gap) * sight * h) / (sight * h - way * Math.sin(tilt));

  context.setTransform(1, 0, 0, ratio, 0, 0);
  context.clearRect(0, 0, 1, h);
  context.fillStyle = '#22d3ee';
  for (let way = rolled; way < h + gap; way += gap) {
    const [top, bottom] = [seenAt(way), seenAt(way + thickness)];
    if (bottom <= 0) continue;
    context.globalAlpha = 0.75 * Math.min(1, bottom / (clearFrom * h));
    context.fillRect(0, top, 1, bottom - top);
  }
}
