/*
 * Holds the looks that the settings panel offers and registers them for 'social', with 'classic'
 * where none is set. The resolver that comes back is what the view and the panel use to learn a
 * widget's look.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * The ids are compared as text elsewhere: with 'pill' renamed here, `SocialWidget` would draw the
 * classic row instead.
 */
export const socialThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'iris',
      name: translate('עין כור'),
      description: translate('קשתית של חלקיקים בצבע הרשת, יציאת גליץ׳ ופיצוץ ניצוצות'),
      glow: { style: 'neon', intrinsic: true, target: 'text' },
    },
    {
      id: 'pill',
      name: translate('גלולה'),
      description: translate('גלולה נקייה עם כפתור קריאה לפעולה'),
      glow: { style: 'soft' },
    },
    {
      id: 'classic',
      name: translate('קלאסי'),
      description: translate('תג עגול ושם החשבון'),
      glow: { style: 'soft' },
    },
  ],
);

/** Widgets from before there were looks have none stored. */
export const socialTheme = registerThemes('social', socialThemes, { unset: 'classic' });
