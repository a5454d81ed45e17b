/*
 * Lists the looks of the music player and registers them under its name. The panel's picker reads
 * the list, while the widget asks musicPlayerTheme which look its settings mean.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * Each id is also a key of looks in the widget, so renaming one only here would turn it into the
 * Classic look.
 */
export const musicPlayerThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'ambient',
      name: translate('אווירה'),
      description: translate('עטיפת השיר הופכת לתפאורה, כרטיס זכוכית מעליה'),
      glow: { style: 'soft', color: '#ffd9a8' },
    },
    {
      id: 'classic',
      name: translate('קלאסי עם תור'),
      description: translate('מה מתנגן עכשיו ומי ביקש, והשירים הבאים'),
      glow: { style: 'soft' },
    },
    {
      id: 'waves',
      name: translate('גלי קול'),
      description: translate('תקליט מסתובב וגלי קול'),
      glow: { style: 'soft' },
    },
  ],
);

/** Widgets from before there were looks have none stored. */
export const musicPlayerTheme = registerThemes('musicPlayer', musicPlayerThemes, { unset: 'classic' });
