/*
 * Describes the looks of the bubbles and registers them under the widget's kind.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * The ids are also keys in untilRoomMs: chip takes 0.2 of the way, arcade 0.5, and float, which
 * has no entry there, 0.4. A renamed id would silently get 0.4.
 */
export const pointsChangeThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'float',
      name: translate('ריחוף'),
      description: translate('התמונה עולה למעלה והמספר נספר'),
      glow: { style: 'shadow', intrinsic: true },
    },
    {
      id: 'chip',
      name: translate('שבב'),
      description: translate('גלולה קטנה עם שם ומספר'),
      glow: { style: 'soft', color: '#4ade80' },
    },
    {
      id: 'arcade',
      name: translate('ארקייד'),
      description: translate('ניקוד של משחק מחשב, ספרות פיקסל'),
      glow: { style: 'outline', color: '#ffe14d' },
    },
  ],
);

export const pointsChangeTheme = registerThemes('pointsChange', pointsChangeThemes);
