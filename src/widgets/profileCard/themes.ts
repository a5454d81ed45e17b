/*
 * Describes the looks of the profile card and registers them under its kind.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * ProfileCard and ProfileFooter compare these ids: holo adds foil, a ribbon and a larger code,
 * halo a ring, and banner a strip but no code. Rename them there too.
 */
export const profileCardThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'holo',
      name: translate('קלף הולוגרפי'),
      description: translate('קלף אספנים עם נייר כסף מבריק שנע עליו'),
      glow: { style: 'soft', color: '#b07cff' },
    },
    {
      id: 'halo',
      name: translate('הילת ניאון'),
      description: translate('טבעת ניאון מסתובבת סביב התמונה'),
      glow: { style: 'neon', color: '#ff2e92', intrinsic: true },
    },
    {
      id: 'banner',
      name: translate('באנר'),
      description: translate('פס צבע מעל, התמונה על הקצה'),
      glow: { style: 'shadow', color: '#ec4899' },
    },
  ],
);

export const profileCardTheme = registerThemes('profileCard', profileCardThemes);
