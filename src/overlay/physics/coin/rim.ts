/*
 * Paints the metal ring that tells a coin's tier, and the stars that can go on it. `drawRim` fills
 * the ring with a gradient chosen by tier, then draws a dark line along the face and a bright arc
 * along the outer edge. Like the face, it is drawn around the origin.
 */
import type { CoinTier } from '@/core/model/effects/reactionRules';
import { rainbowColors } from '@/overlay/looks';
import { rgbaOf } from '@/overlay/reactions';

type Context = CanvasRenderingContext2D;

/** The metal of each tier, from its brightest spot to its shadow. */
export const tierMetals: Readonly<Record<CoinTier, { light: string; middle: string; dark: string }>> = {
  bronze: { light: '#ffd2a6', middle: '#c87a3e', dark: '#6e3a14' },
  silver: { light: '#ffffff', middle: '#b9c3d1', dark: '#5b6474' },
  gold: { light: '#fff4b5', middle: '#f2b628', dark: '#8a5a06' },
  diamond: { light: '#f0feff', middle: '#5fdcff', dark: '#1170a8' },
  legend: { light: '#ffffff', middle: '#ff5fd2', dark: '#6a2bd9' },
};

/** The ring around a face, out to `r`. */
export function drawRim(context: Context, r: number, faceR: number, tier: CoinTier): void {
  context.fillStyle = metalOf(context, r, tier);
  context.beginPath();
  context.arc(0, 0, r, 0, 2 * Math.PI);
  // Without this move a straight line would join the two circles.
  context.moveTo(faceR, 0);
  context.arc(0, 0, faceR, 0, 2 * Math.PI);
  // Both circles run the same way round, so the usual nonzero rule would fill the face as well.
  context.fill('evenodd');

  const line = Math.max(0.6, 0.035 * r);
  context.lineWidth = line;
  context.strokeStyle = rgbaOf('#000000', 0.45);
  context.beginPath();
  context.arc(0, 0, faceR, 0, 2 * Math.PI);
  context.stroke();
  context.strokeStyle = rgbaOf('#ffffff', 0.55);
  context.beginPath();
  // Half a line further in, so that the stroke ends at `r`. The arc runs from the left over the
  // top to the upper right.
  context.arc(0, 0, r - line / 2, 1.05 * Math.PI, 1.7 * Math.PI);
  context.stroke();
}

function metalOf(context: Context, r: number, tier: CoinTier): CanvasGradient {
  // Older releases of OBS have none.
  if (tier === 'legend' && 'createConicGradient' in context) {
    const rainbow = context.createConicGradient(-Math.PI / 2, 0, 0);
    // Of n colours the last stands at (n - 1) / n; the rest of the turn leads back to the first,
    // so no seam shows.
    rainbowColors.forEach((color, index) => void rainbow.addColorStop(index / rainbowColors.length, color));
    rainbow.addColorStop(1, rainbowColors[0]);
    return rainbow;
  }
  const { light, middle, dark } = tierMetals[tier];
  const metal = context.createLinearGradient(-r, -r, r, r);
  metal.addColorStop(0, light);
  metal.addColorStop(0.35, middle);
  metal.addColorStop(0.55, dark);
  metal.addColorStop(0.78, middle);
  metal.addColorStop(1, light);
  return metal;
}

/** Two stars on what is most valuable. */
export function drawSparkles(context: Context, r: number): void {
  context.fillStyle = rgbaOf('#ffffff', 0.95);
  // This star is 0.96 r from the middle and the other 0.93 r, so both sit on the ring.
  drawStar(context, 0.66 * r, -0.7 * r, 0.17 * r);
  drawStar(context, -0.8 * r, 0.48 * r, 0.11 * r);
}

function drawStar(context: Context, x: number, y: number, half: number): void {
  context.beginPath();
  context.moveTo(x, y - half);
  // With the star's middle as control point, the sides bend inward and leave four thin points.
  context.quadraticCurveTo(x, y, x + half, y);
  context.quadraticCurveTo(x, y, x, y + half);
  context.quadraticCurveTo(x, y, x - half, y);
  context.quadraticCurveTo(x, y, x, y - half);
  context.fill();
}
