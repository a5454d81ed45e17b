/*
 * Defines the looks of the level-up widget and registers them under `levelUp`. Each entry has the
 * entrance, exit and glow that a look begins with, and its id also selects the scene in `Rise`.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * Shared by the table below and the scenes in `Rise`; a new id won't compile there until it has a
 * scene.
 */
export type LevelUpThemeId = 'elevator' | 'rocket' | 'gem' | 'confetti';

/**
 * Called anew wherever the list is needed, since its texts are translated.
 */
export const levelUpThemes = translatedOnce(
  (): ThemeTable<LookTheme<LevelUpThemeId>> => [
    {
      id: 'elevator',
      name: translate('מעלית'),
      description: translate('מונה הקומות עולה עד הרמה החדשה, צלצול, והדלתות נפתחות'),
      in: 'fadeScale',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#ffc24a', target: 'both' },
    },
    {
      id: 'rocket',
      name: translate('שיגור טיל'),
      description: translate('טיל עם הצופה בחלון ממריא, והרמה נכתבת בשובל'),
      in: 'slideUp',
      out: 'floatUp',
      glow: { style: 'soft', color: '#ff8a3d', target: 'art' },
    },
    {
      id: 'gem',
      name: translate('יהלום נוחת'),
      description: translate('יהלום עם המספר נוחת בחבטה ורסיסי אור מתפזרים'),
      in: 'dropBounce',
      out: 'fadeScaleOut',
      glow: { style: 'neon', color: '#7a6bff', target: 'art' },
    },
    {
      id: 'confetti',
      name: translate('מספר וקונפטי'),
      description: translate('מספר ענק נספר כלפי מעלה ומתפוצץ בקונפטי'),
      in: 'fadeScale',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#ff4f8b', target: 'text' },
    },
  ],
);

/**
 * Takes a widget's settings and gives its look. The widget, `Rise` and the panel all go through
 * it, so they agree on the theme.
 */
export const levelUpTheme = registerThemes('levelUp', levelUpThemes);
