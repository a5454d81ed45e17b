/*
 * Lists the looks of the stats widget, each with its font and glow, and registers them under the
 * widget's name. The panel's picker takes the whole list, while the view asks `statsTheme` for the
 * one that fits the settings.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

interface StatsTheme extends LookTheme {
  /** The catalogue's font for the numbers. */
  font: string;
}

/**
 * The ids are more than names: `Stats` compares them with `glass`, `neon` and `aurora` and writes
 * them to `data-theme`, so one can't be renamed here alone.
 */
export const statsThemes = translatedOnce(
  (): ThemeTable<StatsTheme> => [
    {
      id: 'neon',
      name: translate('ניאון סייבר'),
      description: translate('פאנל כהה, צבע לכל נתון, הבהוב כשמספר משתנה'),
      font: 'orbitron',
      glow: { style: 'neon', target: 'text', amt: 45 },
    },
    {
      id: 'aurora',
      name: translate('אריחי זוהר צפוני'),
      description: translate('אריחים רכים בצבעי זוהר צפוני וקו מגמה'),
      font: 'rubik',
      glow: { style: 'soft', target: 'art', amt: 40 },
    },
    {
      id: 'flap',
      name: translate('לוח מתהפך'),
      description: translate('ספרות שמתהפכות כמו בלוח של שדה תעופה'),
      font: 'bebas',
      glow: { style: 'shadow', target: 'art', amt: 50 },
    },
    {
      id: 'glass',
      name: translate('זכוכית'),
      description: translate('כרטיסי זכוכית נקיים וקריאים'),
      font: 'rubik',
      glow: { style: 'soft', target: 'art', amt: 35 },
    },
  ],
);

/**
 * Takes a widget's settings and gives its theme, `font` included.
 */
export const statsTheme = registerThemes('stats', statsThemes);
