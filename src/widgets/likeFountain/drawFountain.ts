import { roughCopy, type Sprite, turned } from '@/overlay/reactions';
import type { FountainSprites, SpriteStyle } from './FountainSprites';
import type { Particle } from './particle';
import { heartLooks } from './themes';

const leastAlpha = 0.004;
/** Half a pixel at the rim of a heart. */
const leastSqueeze = 0.03;
const pulseSeconds = 0.9;
/** Among so many nobody follows a single one. */
const crowd = 40;

interface Scene extends Pick<SpriteStyle, 'theme' | 'ratio'> {
  sprites: FountainSprites;
  /** The fountain's clock. */
  clock: number;
}

/** Hearts, over them all that gives light, and in front of everything the hearts of a burst. */
export function drawFountain(
  context: CanvasRenderingContext2D,
  particles: readonly Particle[],
  { theme, ratio, sprites, clock }: Scene,
): void {
  const { pixel = false, aura: hasAura } = heartLooks[theme];
  const isCrowd = particles.length >= crowd && !pixel;
  /** Whether lengths are pixels at the moment: to say so anew for each heart would take as long as to draw it. */
  let isInPixels = false;

  const put = (sprite: Sprite | null, p: Particle, scale = 1, rot = p.rot, alpha = p.alpha) => {
    if (!sprite || alpha <= leastAlpha) return;
    const [across, down] = [p.sx * p.size * scale * ratio, p.sy * p.size * scale * ratio];
    const [x, y] = [(p.x0 + p.x) * ratio, (p.y0 + p.y) * ratio];
    context.globalAlpha = Math.min(1, alpha);
    // What is squeezed first and turned then looks another way than the other way round.
    const isSqueezed = Math.abs((p.sx - p.sy) * rot) > leastSqueeze;
    if (isCrowd && p.sx === p.sy) {
      const copy = roughCopy(sprite.canvas, rot, (across * sprite.size) / sprite.canvas.width);
      if (copy) {
        if (!isInPixels) context.resetTransform();
        isInPixels = true;
        context.drawImage(copy, Math.round(x - copy.width / 2), Math.round(y - copy.height / 2));
        return;
      }
    }
    isInPixels = false;
    const picture = isSqueezed ? null : turned(sprite.canvas, rot);
    if (picture) {
      const pixel = sprite.size / sprite.canvas.width;
      const [width, height] = [pixel * picture.width, pixel * picture.height];
      context.setTransform(across, 0, 0, down, x, y);
      context.drawImage(picture, -width / 2, -height / 2, width, height);
    } else {
      const [cos, sin] = [Math.cos(rot), Math.sin(rot)];
      context.setTransform(cos * across, sin * across, -sin * down, cos * down, x, y);
      context.drawImage(sprite.canvas, -sprite.size / 2, -sprite.size / 2, sprite.size, sprite.size);
    }
  };
  const putHeart = (p: Particle) => {
    context.imageSmoothingEnabled = p.kind === 'avatar' || !pixel;
    put(p.sprite, p);
    if (p.inner) put(p.inner, p, 0.5, 0.2 * Math.sin(p.phase + 4 * p.seed), 0.92 * p.alpha);
  };

  let hasLights = hasAura;
  let hasBurst = false;
  for (const p of particles) {
    if (p.alpha > leastAlpha) sprites.refreshSprite(p);
    if (p.kind === 'heart' || p.kind === 'avatar') putHeart(p);
    else if (p.kind === 'burst') hasBurst = true;
    else hasLights = true;
  }

  context.imageSmoothingEnabled = true;
  if (hasLights) {
    context.globalCompositeOperation = 'lighter';
    for (const p of particles) {
      if (p.kind === 'heart') {
        if (!p.aura) continue;
        const pulse = ((clock - p.born) / pulseSeconds + p.seed) % 1;
        put(p.aura, p, 1 + 0.7 * pulse, 0, p.alpha * (1 - pulse) * 0.7);
      } else if (p.kind !== 'avatar' && p.kind !== 'burst') put(p.sprite, p);
    }
    context.globalCompositeOperation = 'source-over';
  }
  if (hasBurst) for (const p of particles) if (p.kind === 'burst') putHeart(p);
}
