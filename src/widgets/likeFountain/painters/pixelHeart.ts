/*
 * Paints a heart out of square cells, where each character of the grid picks a colour and a dot
 * leaves a gap. The grid is drawn twice: as a dark shadow one cell down and to the right, then in
 * colour on top.
 */
import { type Context, tint } from './glyphs';

/** Outline, highlight, body and shade. */
const pixelHeart = [
  '..ooo...ooo..',
  '.oHHbo.obbbo.',
  'oHHbbbobbbbbo',
  'oHbbbbbbbbbso',
  'obbbbbbbbbbso',
  '.obbbbbbbbso.',
  '..obbbbbbso..',
  '...obbbbso...',
  '....obbso....',
  '.....oso.....',
  '......o......',
];
/**
 * Must match the length of the rows, or the heart is off centre.
 */
const columns = 13;

export function paintPixelHeart(context: Context, side: number, color: string): void {
  // Whole cells at whole places keep edges sharp. A side of 100 gives cells of 6, with 11 free at
  // the left and 17 at the top.
  const cell = Math.max(1, Math.floor((0.86 * side) / columns));
  const left = Math.round((side - columns * cell) / 2);
  const top = Math.round((side - pixelHeart.length * cell) / 2);
  const colors: Record<string, string> = {
    o: '#1a0610',
    H: tint(color, 0.55),
    b: color,
    s: tint(color, -0.35),
  };
  const draw = (aside: number, colorOf: (cell: string) => string) => {
    pixelHeart.forEach((row, y) => {
      [...row].forEach((kind, x) => {
        if (kind === '.') return;
        context.fillStyle = colorOf(kind);
        context.fillRect(left + (x + aside) * cell, top + (y + aside) * cell, cell, cell);
      });
    });
  };
  context.imageSmoothingEnabled = false;
  draw(1, () => 'rgba(0,0,0,.55)');
  draw(0, kind => colors[kind]!);
}
