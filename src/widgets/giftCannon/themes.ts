import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowDefaults, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { CoinHalo } from '@/overlay/physics/coin/coinHalo';

export interface CannonLook extends LookTheme {
  id: 'dragon' | 'neon' | 'pirate';
  /** In frame units per second, each second. */
  gravity: number;
  bounce: number;
  friction: number;
  /** How far the barrel turns to either side, in degrees. */
  swing: number;
  /** Seconds for a turn to both sides. */
  period: number;
  /** The colour behind the letter of a viewer without a picture. */
  ball: string;
  halo: CoinHalo;
  /** From the middle outwards. */
  flash: readonly [string, string];
  /** What a fast ball leaves behind, or the barrel. */
  trail: 'embers' | 'sparks' | 'smoke';
  /** The edge of the names. */
  accent: string;
}

const glowOf = (color: string): GlowDefaults => ({ on: true, intrinsic: true, target: 'art', color });

export const cannonThemes = translatedOnce(
  (): ThemeTable<CannonLook> => [
    {
      id: 'dragon',
      name: translate('נשיפת דרקון'),
      description: translate('דרקון חי מניע את הראש ויורק כדורי אש עם התמונה של השולח'),
      gravity: 820,
      bounce: 0.5,
      friction: 0.3,
      swing: 32,
      period: 3.8,
      ball: '#ea580c',
      halo: 'fire',
      flash: ['#ffb02e', '#ff3b1a'],
      trail: 'embers',
      accent: '#ff7a1a',
      glow: glowOf('#ff7a1a'),
    },
    {
      id: 'neon',
      name: translate('ארקייד ניאון'),
      description: translate('תותח קווי אור סגול-תכלת וכדורים קופצניים שזוהרים'),
      gravity: 760,
      bounce: 0.68,
      friction: 0.15,
      swing: 30,
      period: 3.4,
      ball: '#a855f7',
      halo: 'neon',
      flash: ['#e879f9', '#22d3ee'],
      trail: 'sparks',
      accent: '#c084fc',
      glow: glowOf('#b45cff'),
    },
    {
      id: 'pirate',
      name: translate('ספינת פיראטים'),
      description: translate('תותח ברזל על עגלת עץ עם טבעות פליז וכדורי ברזל כבדים'),
      gravity: 900,
      bounce: 0.38,
      friction: 0.42,
      swing: 22,
      period: 4.6,
      ball: '#3a3532',
      halo: 'iron',
      flash: ['#ffd27a', '#ff8a3d'],
      trail: 'smoke',
      accent: '#f2b628',
      glow: glowOf('#f2b628'),
    },
  ],
);

export const cannonTheme = registerThemes('giftCannon', cannonThemes);
