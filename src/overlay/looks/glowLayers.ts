import { firstGlowColor, type GlowSpec, type GlowStyle, lastGlowColor, rainbowColors } from './glowTypes';
import { glowParts } from './rules';

/** One shadow drawn behind a sprite on a canvas. */
export interface GlowLayer {
  /** A hex colour, or `self` for the sprite's own colour. */
  color: string;
  alpha: number;
  /** Fractions of the drawn item's size. */
  blur: number;
  drop?: number;
}

/** The glow for widgets that draw sprites on a canvas, where style texts don't reach. */
export function glowLayers(glow: GlowSpec): GlowLayer[] {
  if (!glowParts(glow).art) return [];
  const strength = Math.min(1, glow.amt / 60);
  const own = glow.mode === 'theme';
  const inner = own ? 'self' : firstGlowColor(glow);
  const outer = own ? 'self' : glow.mode === 'rainbow' ? rainbowColors[4] : lastGlowColor(glow);
  const layer = (color: string, alpha: number, blur: number): GlowLayer => ({
    color,
    alpha: alpha * strength,
    blur: blur * glow.size,
  });
  const layers: Record<Exclude<GlowStyle, 'theme'>, GlowLayer[]> = {
    soft: [layer(inner, 0.8, 0.12), layer(outer, 0.45, 0.24)],
    neon: [layer(inner, 0.95, 0.06), layer(outer, 0.7, 0.2)],
    strong: [layer(inner, 1, 0.12), layer(outer, 0.85, 0.3)],
    outline: [layer(inner, 1, 0.025), layer(outer, 1, 0.025)],
    shadow: [{ ...layer('#000000', 0.85, 0.1), drop: 0.05 * glow.size }],
  };
  return glow.style === 'theme' ? [] : layers[glow.style];
}

/** Sprites are drawn anew only when this changes. */
export function glowLayersKey(layers: readonly GlowLayer[]): string {
  return layers
    .map(({ color, alpha, blur, drop = 0 }) =>
      [color, alpha.toFixed(2), blur.toFixed(3), drop.toFixed(3)].join(':'),
    )
    .join(';');
}
