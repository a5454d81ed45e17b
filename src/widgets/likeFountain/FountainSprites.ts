import { LruMap } from '@/core/LruMap';
import type { GlowLayer } from '@/overlay/looks';
import { drawWithGlow, makeCanvas, makeSprite, type Sprite } from '@/overlay/reactions';
import { paintAvatar } from './painters/avatarToken';
import { childPainters } from './painters/childPainters';
import { auraPaint, type HeartPainter, heartPainters, paintClassicHeart } from './painters/paintHeart';
import type { Particle } from './particle';
import { heartLooks, type LikeFountainThemeId } from './themes';

const spriteCacheSize = 160;
const avatarCacheSize = 200;
/** Many new colours and faces at once must not hold up a frame. */
const bakesPerFrame = 2;
/** Hearts differ in size: sprites are painted for the largest. */
const reserve = 1.25;
/** Of a blur nothing is seen farther out, and all that is copied costs time. */
const seenBlur = 1.3;
/** A larger ring is thin and soft enough to be stretched. */
const largestRing = 320;

export interface SpriteStyle {
  theme: LikeFountainThemeId;
  /** What the streamer lets all hearts glow with, besides the design's own. */
  glow: readonly GlowLayer[];
  /** The size of an average heart. */
  heartPx: number;
  /** Pixels in a length of the scene. */
  ratio: number;
}

interface Glyph {
  paint: HeartPainter;
  color: string;
  variant?: number;
  fill?: number;
  glows?: readonly GlowLayer[];
}

/**
 * Paints what flies, each sort once for each colour. The `size` of a sprite is told for a particle of size 1. A fountain
 * in another style gets new ones, and shows the old ones until they are there.
 */
export class FountainSprites {
  private readonly sprites = new LruMap<string, Sprite>(spriteCacheSize);
  private readonly tokens = new LruMap<string, Sprite>(avatarCacheSize);
  /** No limit before the first frame: a still has no second one. */
  private bakesLeft = Number.POSITIVE_INFINITY;

  constructor(private readonly style: SpriteStyle) {}

  beginFrame(): void {
    this.bakesLeft = bakesPerFrame;
  }

  /** Gives a particle what it is drawn with, as far as there is time for it in this frame. */
  refreshSprite(particle: Particle): void {
    if (particle.dressed) return;
    if (particle.kind === 'avatar') this.dressAvatar(particle);
    else if (particle.kind === 'heart' || particle.kind === 'burst') this.dressHeart(particle);
    else {
      const sprite = this.childSprite(particle.kind, particle.color, particle.size);
      particle.sprite = sprite ?? particle.sprite;
      particle.dressed = sprite !== null;
    }
  }

  private dressHeart(particle: Particle): void {
    const { color, seed } = particle;
    const { theme, glow } = this.style;
    const { ownColors, fill, variants = 1, glows, bubble, aura } = heartLooks[theme];
    const heart = this.paintSprite('heart', {
      paint: heartPainters[theme],
      color: ownColors || bubble ? '' : color,
      variant: Math.floor(seed * variants),
      fill,
      glows: [...glows, ...glow],
    });
    const inner = bubble ? this.paintSprite('inner', { paint: paintClassicHeart, color }) : null;
    const light = aura ? this.paintSprite('aura', { paint: auraPaint, color, fill: 0.5 }) : null;
    particle.sprite = heart ?? particle.sprite;
    particle.inner = inner;
    particle.aura = light;
    particle.dressed = Boolean(heart && (inner || !bubble) && (light || !aura));
  }

  private dressAvatar(particle: Particle): void {
    const { face, color } = particle;
    if (!face || face.failed) {
      particle.kind = 'heart';
      particle.sprite = null;
      this.dressHeart(particle);
      return;
    }
    const { picture, address } = face;
    const key = picture ? `${address}|${color}` : `wait|${color}`;
    const { heartPx, ratio } = this.style;
    const token = this.once(this.tokens, key, () => {
      const painted = paintAvatar(picture, color, heartPx * reserve, ratio);
      return painted && { ...painted, size: painted.size / (reserve * heartPx) };
    });
    particle.sprite = token ?? particle.sprite;
    particle.dressed = Boolean(token && picture);
  }

  private paintSprite(
    key: string,
    { paint, color, variant = 0, fill = 1, glows = [] }: Glyph,
  ): Sprite | null {
    const { theme, heartPx, ratio } = this.style;
    return this.once(this.sprites, `${key}|${color}|${variant}`, () => {
      const side = (heartPx * reserve) / fill;
      const reach = Math.max(0, ...glows.map(({ blur, drop = 0 }) => seenBlur * blur + drop));
      const margin = side * reach;
      const width = side + 2 * margin;
      const ownColor = color || '#ff3b6f';
      const { canvas, context } = makeCanvas(side * ratio, side * ratio);
      if (!context) return null;
      paint(context, canvas.width, ownColor, variant);
      const sprite = makeSprite(width, width, ratio, target => {
        target.imageSmoothingEnabled = !heartLooks[theme].pixel;
        drawWithGlow(target, glows, side * ratio, ownColor, () =>
          target.drawImage(canvas, margin, margin, side, side),
        );
      });
      return sprite && { ...sprite, size: width / (reserve * heartPx) };
    });
  }

  private childSprite(kind: keyof typeof childPainters, color: string, size: number): Sprite | null {
    const { heartPx, ratio } = this.style;
    const side = kind === 'ring' ? Math.min(largestRing, size) : 0.65 * heartPx;
    return this.once(this.sprites, `${kind}|${color}`, () => {
      const { canvas, context } = makeCanvas(side * ratio, side * ratio);
      if (!context) return null;
      childPainters[kind](context, canvas.width, color);
      return { canvas, size: 1 };
    });
  }

  /** The sprite by its name, painted now if this frame has time for it. */
  private once(cache: LruMap<string, Sprite>, name: string, paint: () => Sprite | null): Sprite | null {
    const known = cache.get(name);
    if (known || this.bakesLeft <= 0) return known ?? null;
    this.bakesLeft -= 1;
    const sprite = paint();
    return sprite && cache.set(name, sprite);
  }
}
