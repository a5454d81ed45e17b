/*
 * Holds the designs of the auction card and registers them under the auction's name. The view
 * picks one by the widget's settings, writes its id to the card as data-theme and loads its font.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export interface AuctionThemeRow extends LookTheme {
  /** Of the font catalogue. */
  font: string;
}

/**
 * Given as a function, since the names and descriptions go through the translation. An id is also
 * what styles can match by data-theme, so renaming one takes more than this table.
 */
export const auctionThemeList = translatedOnce(
  (): ThemeTable<AuctionThemeRow> => [
    {
      id: 'aurora',
      name: translate('זוהר צפוני'),
      description: translate(
        'כרטיס של שמי לילה עם מסגרת של זוהר צפוני שזזה לאט. השעון מאדים בהגנת צליפה ומצהיב בהארכה.',
      ),
      font: 'righteous',
      glow: { style: 'soft', target: 'both', color: '#5ef0b0', amt: 40 },
    },
    {
      id: 'gold',
      name: translate('זהב'),
      description: translate('כרטיס שחור-זהב בסגנון קזינו, מדליות זהב כסף וארד.'),
      font: 'cinzel',
      glow: { style: 'soft', target: 'both', color: '#ffcf4a', amt: 40 },
    },
    {
      id: 'classic',
      name: translate('קלאסי'),
      description: translate('הכרטיס הפשוט, בצבע הראשי של השכבה.'),
      font: 'rubik',
      glow: { target: 'both' },
    },
  ],
);

export const auctionTheme = registerThemes('auction', auctionThemeList);
