/*
 * Paints the heart of each design, found by its theme id in `heartPainters`. Most painters call
 * `glyphTransform` first and then draw in the 100 by 100 box of the outlines, while the bubble
 * measures in shares of the side. Several leave a transform, a clip or a shadow behind, so a
 * context must come fresh or be restored between two paintings. A painter that names fewer
 * parameters ignores the colour or the variant it is given.
 */
import type { LikeFountainThemeId } from '../themes';
import { paintGalaxyHeart } from './galaxy';
import {
  type Context,
  fillCircle,
  fillEllipse,
  glyphTransform,
  heartPath,
  linear,
  petalPath,
  radial,
  sparkleStar,
  strokeOutline,
  tint,
  white,
} from './glyphs';
import { paintPixelHeart } from './pixelHeart';
import { paintPlasmaHeart } from './plasma';

/** Paints the heart of a design on a square sprite of so many pixels. */
export type HeartPainter = (context: Context, side: number, color: string, variant: number) => void;

export const paintClassicHeart: HeartPainter = (context, side, color) => {
  glyphTransform(context, side);
  // The inner circle sits up and to the left of the outer one, which makes the heart look round
  // and lit from there.
  context.fillStyle = radial(
    context,
    [36, 30, 4, 50, 50, 62],
    [
      [0, tint(color, 0.45)],
      [0.45, color],
      [1, tint(color, -0.35)],
    ],
  );
  context.fill(heartPath());
  // Holds the shine within the heart. Nothing lifts this clip, so whatever is drawn later on this
  // context is cut as well.
  context.clip(heartPath());
  const shine = radial(
    context,
    [30, 22, 0, 30, 22, 22],
    [
      [0, white(0.75)],
      [1, white(0)],
    ],
  );
  // The ellipse reaches at most 18 from the middle of the light, whose radius is 22, so its rim
  // stays faintly visible.
  fillEllipse(context, [30, 24, 16, 11, -0.5], shine);
};

const paintSakuraPetal: HeartPainter = (context, side, color) => {
  glyphTransform(context, side);
  // Runs upwards, from the pointed end at 96 to the notched one at 5.
  context.fillStyle = linear(
    context,
    [50, 96, 50, 5],
    [
      [0, tint(color, 0.7)],
      [0.55, color],
      [1, tint(color, -0.12)],
    ],
  );
  context.fill(petalPath());
  const vein = new Path2D('M50 90Q48 55 50 26');
  strokeOutline(context, vein, white(0.55), 1.6);
  strokeOutline(context, petalPath(), tint(color, -0.25, 0.35), 1.2);
};

const paintNeonHeart: HeartPainter = (context, side, color) => {
  // The same share as this design's `fill` in `heartLooks`: change both together. The rest of the
  // sprite is room for the glow.
  glyphTransform(context, side, 0.5);
  context.lineJoin = 'round';
  context.lineCap = 'round';
  // The transform scales line widths but not shadow blur, so blur needs a measure of its own. At a
  // side of 200 both the box and this unit have a scale of 1.
  const unit = side / 200;
  const tube = (width: number, blur: number, line: string, light: string) => {
    context.shadowColor = light;
    context.shadowBlur = blur * unit;
    strokeOutline(context, heartPath(), line, width);
  };
  // From wide to narrow, as each line covers the middle of the one before while the glows pile up.
  // The thin white one must come last, or the colour would hide it.
  tube(11, 26, color, color);
  tube(8, 14, color, color);
  tube(6, 6, color, color);
  tube(2.6, 3, white(0.95), white(0.9));
};

/** The light that swells out of a neon heart. */
export const auraPaint: HeartPainter = (context, side, color) => {
  glyphTransform(context, side, 0.5);
  context.shadowColor = color;
  // Blur in the same measure as in the neon heart: 30 at a side of 200, 15 at 100.
  context.shadowBlur = (30 * side) / 200;
  context.lineJoin = 'round';
  strokeOutline(context, heartPath(), tint(color, 0.2, 0.85), 7);
};

const paintGoldHeart: HeartPainter = (context, side) => {
  glyphTransform(context, side);
  context.fillStyle = linear(
    context,
    [12, 6, 88, 88],
    [
      [0, '#fff1c4'],
      [0.3, '#f6cf5f'],
      [0.62, '#d79d1f'],
      [1, '#9c6505'],
    ],
  );
  context.fill(heartPath());
  context.save();
  context.clip(heartPath());
  context.fillStyle = linear(
    context,
    [10, 6, 52, 50],
    [
      [0, white(0.7)],
      [1, white(0)],
    ],
  );
  context.fillRect(0, 0, 56, 50);
  // Without the clip the rim keeps the half of its line that lies outside the outline.
  context.restore();
  strokeOutline(context, heartPath(), 'rgba(255,246,205,.9)', 2.6);
  sparkleStar(context, 72, 22, 9, white(0.95));
};

export const paintBubbleShell: HeartPainter = (context, side) => {
  const middle = side / 2;
  const radius = 0.46 * side;
  // From a share of the radius to a place on the sprite: with a side of 100 the radius is 46, and
  // -0.42 gives 50 - 19.32 = 30.68.
  const at = (share: number) => middle + share * radius;
  const film = radial(
    context,
    [at(-0.35), at(-0.4), 0.05 * radius, middle, middle, radius],
    [
      [0, white(0.42)],
      [0.55, 'rgba(190,225,255,.1)'],
      [0.86, 'rgba(140,205,255,.22)'],
      [1, 'rgba(120,195,255,.5)'],
    ],
  );
  fillCircle(context, middle, middle, radius, film);
  context.strokeStyle = linear(
    context,
    [0, 0, side, side],
    [
      [0, white(0.95)],
      [0.4, 'rgba(255,170,230,.55)'],
      [0.7, 'rgba(140,230,255,.75)'],
      [1, white(0.6)],
    ],
  );
  context.lineWidth = Math.max(1, 0.035 * side);
  // Strokes the circle that `fillCircle` left as the current path, so no other path may be begun
  // in between.
  context.stroke();
  fillEllipse(context, [at(-0.42), at(-0.45), 0.22 * radius, 0.11 * radius, -0.7], white(0.9));
  fillCircle(context, at(0.42), at(0.38), 0.06 * radius, white(0.6));
};

const ghostPaint: HeartPainter = (context, side, color) => {
  // The same share as this design's `fill` in `heartLooks`.
  glyphTransform(context, side, 0.72);
  context.fillStyle = tint(color, 0.6, 0.14);
  context.fill(heartPath());
  context.lineJoin = 'round';
  strokeOutline(context, heartPath(), tint(color, 0.75, 0.95), 6);
};

/** How light falls on each of the six folds. */
const facets = [0.22, -0.04, -0.22, -0.32, -0.12, 0.12];

const paintOrigamiHeart: HeartPainter = (context, side, color) => {
  glyphTransform(context, side);
  context.save();
  context.clip(heartPath());
  context.fillStyle = color;
  context.fillRect(0, 0, 100, 100);
  // Corners lie 90 from the fold's middle, a sixth of a turn apart, and 0 is straight up. Corner 6
  // falls on corner 0, which closes the round. Even halfway between corners a fold reaches about
  // 78, beyond the heart's farthest point, so the clip alone shapes the edge.
  const edge = (index: number): [number, number] => {
    const angle = (index / 3 - 0.5) * Math.PI;
    return [50 + 90 * Math.cos(angle), 34 + 90 * Math.sin(angle)];
  };
  facets.forEach((light, index) => {
    context.beginPath();
    context.moveTo(50, 34);
    context.lineTo(...edge(index));
    context.lineTo(...edge(index + 1));
    context.closePath();
    context.fillStyle = tint(color, light);
    context.fill();
    // Only the crease where a fold starts is drawn: the next fold would paint over half of a line
    // at its end.
    context.beginPath();
    context.moveTo(50, 34);
    context.lineTo(...edge(index));
    context.strokeStyle = white(0.35);
    context.lineWidth = 0.8;
    context.stroke();
  });
  context.restore();
  strokeOutline(context, heartPath(), tint(color, -0.45, 0.9), 1.6);
};

/**
 * The type asks for a painter for each theme id, so a new design without one doesn't compile.
 */
export const heartPainters: Record<LikeFountainThemeId, HeartPainter> = {
  classic: paintClassicHeart,
  sakura: paintSakuraPetal,
  neon: paintNeonHeart,
  gold: paintGoldHeart,
  bubble: paintBubbleShell,
  galaxy: paintGalaxyHeart,
  ghost: ghostPaint,
  plasma: paintPlasmaHeart,
  origami: paintOrigamiHeart,
  pixel: paintPixelHeart,
};
