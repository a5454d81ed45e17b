/*
 * Holds the looks of the loot drop and registers them under the widget's kind. The result,
 * `lootTheme`, turns a widget's settings into one look, from which the drawing code takes its
 * colours.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowDefaults, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * A new look needs its id in this union and an entry in the table below.
 */
export interface LootLook extends LookTheme {
  id: 'gold' | 'neon' | 'royal';
  metal: readonly [light: string, middle: string, dark: string];
  /** The star or the stone on a coin. */
  mark: string;
  /**
   * floorArt gives these two their opacity itself, while `lines` is used as it stands and must
   * carry its own, or the grid would cover the floor.
   */
  floor: readonly [near: string, far: string];
  /** The lines on the floor. */
  lines: string;
  /** Of the cards, the names and the light around the coins. */
  accent: string;
}

/**
 * Each look passes its accent here, so glow and cards match; change both together.
 */
const glowOf = (color: string): GlowDefaults => ({ on: true, intrinsic: true, target: 'art', color });

/**
 * The table is given as a function, so translatedOnce decides when the names are translated.
 */
export const lootThemes = translatedOnce(
  (): ThemeTable<LootLook> => [
    {
      id: 'gold',
      name: translate('כספת זהב'),
      description: translate('מטבעות זהב מסתובבים על רצפת אבן חמה'),
      metal: ['#fff4b5', '#f2b628', '#8a5a06'],
      mark: '#a86b05',
      floor: ['#3a2a1a', '#120c06'],
      lines: 'rgba(255,200,120,0.18)',
      accent: '#ffcf4a',
      glow: glowOf('#ffcf4a'),
    },
    {
      id: 'neon',
      name: translate('רשת ניאון'),
      description: translate('אסימוני תכלת זוהרים על רשת אור סגולה'),
      metal: ['#e6fdff', '#22d3ee', '#0e5c78'],
      mark: '#0b4a60',
      floor: ['#1a0b2e', '#05020c'],
      lines: 'rgba(255,61,242,0.45)',
      accent: '#22d3ee',
      glow: glowOf('#22d3ee'),
    },
    {
      id: 'royal',
      name: translate('אוצר מלכותי'),
      description: translate('מטבעות זהב עם אבן אודם על קטיפה סגולה'),
      metal: ['#fff1c2', '#e7a925', '#7a4a06'],
      mark: '#c0123c',
      floor: ['#3b1250', '#12041c'],
      lines: 'rgba(231,169,37,0.22)',
      accent: '#e7a925',
      glow: glowOf('#e7a925'),
    },
  ],
);

export const lootTheme = registerThemes('lootDrop', lootThemes);
