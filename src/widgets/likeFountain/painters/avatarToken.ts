import { drawCover, makeSprite, type Sprite } from '@/overlay/reactions';
import { fillCircle, heartPath, radial, strokeOutline, tint, white } from './glyphs';

/**
 * A heart that shows its viewer: the picture in a disc of the heart's colour, with a small heart at its edge. Without a
 * picture the disc holds a light of that colour. `side` is the disc's on the scene.
 */
export function paintAvatar(
  picture: HTMLImageElement | null,
  color: string,
  side: number,
  ratio: number,
): Sprite | null {
  const width = 1.36 * side;
  const [middle, radius] = [width / 2, side / 2];
  return makeSprite(width, width, ratio, context => {
    context.save();
    context.shadowColor = 'rgba(0,0,0,.45)';
    // Shadows are measured in pixels.
    context.shadowBlur = 0.25 * radius * ratio;
    context.shadowOffsetY = 0.08 * radius * ratio;
    fillCircle(context, middle, middle, radius, color);
    context.restore();

    const inner = 0.88 * radius;
    if (picture) {
      context.save();
      context.beginPath();
      context.arc(middle, middle, inner, 0, 2 * Math.PI);
      context.clip();
      drawCover(context, picture, middle - radius, middle - radius, side, side);
      context.restore();
    } else {
      const from = middle - 0.3 * radius;
      const light = radial(
        context,
        [from, from, 0.1 * radius, middle, middle, radius],
        [
          [0, tint(color, 0.5)],
          [1, tint(color, -0.3)],
        ],
      );
      fillCircle(context, middle, middle, inner, light);
    }
    context.beginPath();
    context.arc(middle, middle, inner, 0, 2 * Math.PI);
    context.strokeStyle = white(0.55);
    context.lineWidth = 0.05 * radius;
    context.stroke();

    const badge = middle + 0.62 * radius;
    context.translate(badge, badge);
    context.scale((0.42 * radius) / 50, (0.42 * radius) / 50);
    context.translate(-50, -47);
    context.lineJoin = 'round';
    strokeOutline(context, heartPath(), '#ffffff', 9);
    context.fillStyle = tint(color, 0.1);
    context.fill(heartPath());
  });
}
