import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowLayer, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export const likeFountainThemeIds = [
  'classic',
  'sakura',
  'neon',
  'gold',
  'bubble',
  'galaxy',
  'ghost',
  'plasma',
  'origami',
  'pixel',
] as const;
export type LikeFountainThemeId = (typeof likeFountainThemeIds)[number];

/** What a heart of a design is, besides its drawing (`painters/`) and its way up (`motion/`). */
export interface HeartLook {
  /** The colour that stands for the design. */
  swatch: string;
  /** Painted in colours of its own, whatever colour the heart would have. */
  ownColors?: boolean;
  /** How much of its sprite the heart takes up; the rest is room for a glow that is part of the drawing. */
  fill?: number;
  /** How many differently painted hearts there are. */
  variants?: number;
  glows: readonly GlowLayer[];
  /** A ring of light swells out of the heart again and again. */
  aura?: boolean;
  /** Sheds sparkles on its way. */
  trail?: boolean;
  /** Floats in a soap bubble, which bursts at the end. */
  bubble?: boolean;
  /** Sparks rise beside it. */
  sparks?: boolean;
  /** Keeps its edges hard. */
  pixel?: boolean;
}

const glow = (color: string, alpha: number, blur: number, drop = 0): GlowLayer => ({
  color,
  alpha,
  blur,
  drop,
});

export const heartLooks: Record<LikeFountainThemeId, HeartLook> = {
  classic: { swatch: '#ff3b6f', glows: [glow('self', 0.55, 0.16), glow('#000000', 0.25, 0.08, 0.05)] },
  sakura: { swatch: '#ffb3d1', glows: [glow('#ff96c8', 0.5, 0.1, 0.02), glow('#be5a8c', 0.25, 0.05, 0.02)] },
  neon: { swatch: '#22d3ee', fill: 0.5, glows: [], aura: true },
  gold: {
    swatch: '#f3c556',
    ownColors: true,
    glows: [glow('#ffc846', 0.7, 0.14), glow('#a06400', 0.4, 0.12, 0.05)],
    trail: true,
  },
  bubble: { swatch: '#60a5fa', glows: [glow('#78c8ff', 0.55, 0.12)], bubble: true },
  galaxy: {
    swatch: '#7c4dff',
    ownColors: true,
    variants: 3,
    glows: [glow('#a855f7', 0.75, 0.2)],
    sparks: true,
  },
  ghost: {
    swatch: '#f1f5f9',
    fill: 0.72,
    // The dark one lets it be seen before a bright picture.
    glows: [glow('#ffffff', 0.7, 0.1), glow('#ffffff', 0.35, 0.2), glow('#1e293b', 0.7, 0.03)],
  },
  plasma: { swatch: '#ec4899', ownColors: true, glows: [glow('#ec4899', 0.65, 0.18)] },
  origami: { swatch: '#fb7185', glows: [glow('#000000', 0.35, 0.1, 0.07)] },
  pixel: { swatch: '#ff3355', glows: [], pixel: true },
};

const look = (id: LikeFountainThemeId, name: string): LookTheme => ({
  id,
  name,
  description: '',
  glow: { intrinsic: true, target: 'art', color: heartLooks[id].swatch },
});

export const likeFountainThemes = translatedOnce(
  (): ThemeTable => [
    look('classic', translate('קלאסי')),
    look('sakura', translate('פריחת הדובדבן')),
    look('neon', translate('ניאון פועם')),
    look('gold', translate('בהלת הזהב')),
    look('bubble', translate('בועות סבון')),
    look('galaxy', translate('גלקסיה')),
    look('ghost', translate('לבבות רפאים')),
    look('plasma', translate('ליבת פלזמה')),
    look('origami', translate('אוריגמי')),
    look('pixel', translate('פיקסל ארקייד')),
  ],
);

registerThemes('likeFountain', likeFountainThemes);
