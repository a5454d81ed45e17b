/*
 * Gives the emote wall its looks, each with two bloom colours and a default glow, and registers
 * them under the widget's kind. The table is handed over inside a function, so no `translate` call
 * stands at module level. `emoteConfig` then passes the widget's settings to `emoteTheme` to get
 * the chosen look.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowDefaults, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * A new look needs its id here as well as a row in the table, or the table no longer type-checks.
 */
export interface EmoteLook extends LookTheme {
  id: 'neon' | 'magnet' | 'mosaic';
  /** The colours of the light around what flies. */
  bloom: readonly [inner: string, outer: string];
}

/**
 * Each look passes its inner bloom colour, so glow and bloom agree: neon gives #22d3ee to both.
 */
const glowOf = (color: string): GlowDefaults => ({ on: true, intrinsic: true, target: 'art', color });

export const emoteThemes = translatedOnce(
  (): ThemeTable<EmoteLook> => [
    {
      id: 'neon',
      name: translate('ניאון זוהר'),
      description: translate('כל אימוג׳י פורח באור תכלת-ורוד מעל רצפת סינת׳ווייב'),
      bloom: ['#22d3ee', '#ff3df2'],
      glow: glowOf('#22d3ee'),
    },
    {
      id: 'magnet',
      name: translate('מגנט'),
      description: translate('האימוג׳ים נמשכים דרך מרכז המסך בקשת, עם הילה סגולה'),
      bloom: ['#a78bfa', '#7c3aed'],
      glow: glowOf('#a78bfa'),
    },
    {
      id: 'mosaic',
      name: translate('פסיפס'),
      description: translate('כל אימוג׳י תופס משבצת בקיר; קיר מלא חוגג ומתחיל מחדש'),
      bloom: ['#ffd36b', '#ff8a3d'],
      glow: glowOf('#ffd36b'),
    },
  ],
);

export const emoteTheme = registerThemes('emoteWall', emoteThemes);
