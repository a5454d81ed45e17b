/*
 * Lists three looks for the social widget and finds the one that a widget's settings ask for. An
 * empty `theme` is read as 'classic' before the lookup. Importing the module also registers the
 * glow for 'social', which is taken from the look found in this way.
 */
import { nonEmptyOr } from '@/core/model/format';
import { translate, translatedOnce } from '@/core/model/translate';
import type { WidgetSettings } from '@/core/model/widget';
import { registerGlow } from '@/overlay/looks';
import { type LookTable, momentTheme } from '@/overlay/moments/lookTheme';

export const socialThemes = translatedOnce(
  (): LookTable => [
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
export const socialTheme = ({ theme }: WidgetSettings) =>
  momentTheme(socialThemes(), nonEmptyOr(theme, 'classic'));

// Passes a function and not a fixed glow, because the result depends on the settings: 'neon' for
// the iris, 'soft' for the other two.
registerGlow('social', settings => socialTheme(settings).glow);
