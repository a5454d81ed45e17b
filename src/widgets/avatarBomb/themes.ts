/*
 * Holds the three designs of the bomb widget as data: halo, colours, physics and default glow. The
 * engine takes gravity and bounce for its world and the colours for its coins and explosions.
 * Importing it registers the table, and `bombTheme` then finds the design for a widget's settings.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowDefaults, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { CoinHalo } from '@/overlay/physics/coin/coinHalo';

export interface BombLook extends LookTheme {
  /**
   * More than a name: the drawing code branches on it. Only `bomb` gets smoke and a fuse, `neon`
   * leaves the coin bare, and any other id would get the candy gloss.
   */
  id: 'bomb' | 'neon' | 'candy';
  halo: CoinHalo;
  /** The colour behind the letter of a viewer without a picture. */
  ball: string;
  bounce: number;
  /** In frame units per second, each second. */
  gravity: number;
  /** The colours of an explosion from its core to its smoke. */
  blast: readonly [core: string, middle: string, smoke: string];
  /** Those of its sparks. */
  bits: readonly string[];
}

const glowOf = (color: string): GlowDefaults => ({ on: true, intrinsic: true, target: 'art', color });

/**
 * The table is built inside a function, so that `translate` does not run as soon as the module
 * loads.
 */
export const bombThemes = translatedOnce(
  (): ThemeTable<BombLook> => [
    {
      id: 'bomb',
      name: translate('פצצה קלאסית'),
      description: translate('פצצת ברזל עם פתיל דולק, והשולח בפנים. בום אמיתי של אש ועשן'),
      halo: 'iron',
      ball: '#26232a',
      bounce: 0.42,
      gravity: 900,
      blast: ['#fff3c4', '#ff7a1a', '#4a4440'],
      bits: ['#ffd27a', '#ff7a1a', '#ff3b1a', '#3a3532'],
      glow: glowOf('#ff7a1a'),
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('טבעת אור זוהרת סביב כל תמונה ופיצוץ של ניצוצות צבעוניים'),
      halo: 'neon',
      ball: '#7c3aed',
      bounce: 0.62,
      gravity: 760,
      blast: ['#ffffff', '#e879f9', '#22d3ee'],
      bits: ['#f0abfc', '#22d3ee', '#a78bfa', '#ffffff'],
      glow: glowOf('#c084fc'),
    },
    {
      id: 'candy',
      name: translate('בועת ממתקים'),
      description: translate('בועות פסטל רכות שמתפוצצות לקונפטי'),
      halo: 'candy',
      ball: '#ff9bd2',
      bounce: 0.7,
      gravity: 700,
      blast: ['#ffffff', '#ff9bd2', '#ffe1f2'],
      bits: ['#ff9bd2', '#ffd36b', '#7dd3fc', '#a7f3d0', '#ffffff'],
      glow: glowOf('#ff9bd2'),
    },
  ],
);

export const bombTheme = registerThemes('avatarBomb', bombThemes);
