/*
 * Holds the guessing game's three looks, each with its accent and glow, and registers them under
 * the widget's kind.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

/**
 * Names are translated inside the function, so the table is passed around as a function and not as
 * a finished list.
 */
export const guessThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
    {
      id: 'glass',
      name: translate('ספרות זכוכית'),
      description: translate('ספרות זכוכית ומד חם-קר'),
      accent: '#7cc8ff',
      glow: { style: 'soft', color: '#7cc8ff', target: 'art' },
    },
    {
      id: 'vault',
      name: translate('כספת'),
      description: translate('חוגה של כספת שמסתובבת לכל ניחוש'),
      accent: '#e9b949',
      glow: { style: 'soft', color: '#e9b949', target: 'art' },
    },
    {
      id: 'led',
      name: translate('לוח לד'),
      description: translate('ספרות לד ופס נורות'),
      accent: '#ff3b30',
      glow: { style: 'neon', color: '#ff3b30', target: 'text' },
    },
  ],
);

// Runs on import, so the looks are registered only once something loads this module, as the game's
// `party` module does.
registerThemes('guessNumber', guessThemes);
