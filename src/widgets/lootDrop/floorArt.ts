/*
 * Draws the floor once into a sprite: a trapezoid that narrows towards the horizon, with a grid in
 * perspective over it. Colours come from the look, sizes from the box, so a change of either needs
 * a new picture.
 */
import { makeSprite, rgbaOf, type Sprite } from '@/overlay/reactions';
import { horizon } from './layout';
import type { LootLook } from './themes';

const linesAway = 12;
const linesAcross = 7;

/** The floor that the coins lie on, as a picture of the box from the horizon down. */
export function floorArt(
  { w, h, ratio, unit }: { w: number; h: number; ratio: number; unit: number },
  { floor: [near, far], lines }: Pick<LootLook, 'floor' | 'lines'>,
): Sprite | null {
  const top = horizon * h;
  const inset = 0.12 * w;
  return makeSprite(w, h - top, ratio, context => {
    // The sprite holds only the part below the horizon; after this shift, drawing can use the
    // coordinates of the whole box.
    context.translate(0, -top);
    const fill = context.createLinearGradient(0, top, 0, h);
    // Opacity 0 at the horizon lets the floor fade in without a hard edge.
    fill.addColorStop(0, rgbaOf(far, 0));
    fill.addColorStop(0.25, rgbaOf(far, 0.75));
    fill.addColorStop(1, rgbaOf(near, 0.92));
    context.fillStyle = fill;
    context.beginPath();
    context.moveTo(inset, top);
    context.lineTo(w - inset, top);
    context.lineTo(w, h);
    context.lineTo(0, h);
    context.fill();

    context.strokeStyle = lines;
    context.lineWidth = Math.max(1, 0.6 * unit);
    const line = (fromX: number, fromY: number, toX: number, toY: number) => {
      context.beginPath();
      context.moveTo(fromX, fromY);
      context.lineTo(toX, toY);
      context.stroke();
    };
    for (let index = 0; index <= linesAway; index++) {
      const at = index / linesAway;
      line(inset + at * (w - 2 * inset), top, at * w, h);
    }
    for (let index = 1; index <= linesAcross; index++) {
      // The power crowds the lines near the horizon, as distance would: the first of seven lies at
      // about 3% of the depth, the sixth at 76%, the last at the bottom edge.
      const near = (index / linesAcross) ** 1.8;
      const y = top + (h - top) * near;
      context.globalAlpha = 0.4 + (0.6 * index) / linesAcross;
      line(inset * (1 - near), y, w - inset * (1 - near), y);
    }
  });
}
