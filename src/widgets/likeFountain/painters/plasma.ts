/*
 * Fills a heart with a rainbow that turns around one point, brightens its middle and outlines it.
 * A conic gradient blends the colours; where there is none, wedges give six plain bands.
 */
import { type Context, fillCircle, glyphTransform, heartPath, radial, strokeOutline, white } from './glyphs';

/**
 * The last colour repeats the first, so the gradient closes without a seam at the top.
 */
const rainbow = ['#ff3b6f', '#ff9500', '#ffeb3b', '#22c55e', '#22d3ee', '#a855f7', '#ff3b6f'];
const wedges = 72;
/**
 * Angle 0 points to the right, so a quarter turn back starts at the top.
 */
const top = -Math.PI / 2;

export function paintPlasmaHeart(context: Context, side: number): void {
  glyphTransform(context, side);
  context.save();
  context.clip(heartPath());
  // OBS brings a browser of its own, and older ones have no such gradient.
  if ('createConicGradient' in context) {
    const gradient = context.createConicGradient(top, 50, 44);
    for (const [index, color] of rainbow.entries())
      gradient.addColorStop(index / (rainbow.length - 1), color);
    context.fillStyle = gradient;
    context.fillRect(0, 0, 100, 100);
  } else fillWedges(context);
  context.globalCompositeOperation = 'lighter';
  const core = radial(
    context,
    [50, 40, 0, 50, 40, 34],
    [
      [0, white(0.8)],
      [0.45, white(0.18)],
      [1, white(0)],
    ],
  );
  fillCircle(context, 50, 40, 34, core);
  // Ends the clip and the adding of light before the outline.
  context.restore();
  strokeOutline(context, heartPath(), white(0.5), 3);
}

function fillWedges(context: Context): void {
  const step = (2 * Math.PI) / wedges;
  for (let wedge = 0; wedge < wedges; wedge++) {
    context.beginPath();
    context.moveTo(50, 44);
    // Each reaches under the next one, so that no seam shows.
    context.arc(50, 44, 80, top + wedge * step, top + (wedge + 1.2) * step);
    // Twelve wedges share a colour: 0 to 11 the first, 60 to 71 the sixth. The repeated seventh
    // isn't reached.
    context.fillStyle = rainbow[Math.floor((wedge / wedges) * 6)]!;
    context.fill();
  }
}
