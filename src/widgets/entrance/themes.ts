/*
 * Holds what an entrance greeting looks like and says: the themes to choose from, a colour and a
 * default line for each reason, and the text of the badge. The tables with words are built inside
 * functions passed to translatedOnce, while the colours are a plain constant. The reason is the
 * key that ties colour, line and badge together.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { EntranceReason } from './rules';

/**
 * The theme table is typed with these ids, so an entry with another id doesn't compile.
 */
export type EntranceThemeId = 'spotlight' | 'aurora' | 'locket' | 'marquee';

export const entranceThemes = translatedOnce(
  (): ThemeTable<LookTheme<EntranceThemeId>> => [
    {
      id: 'spotlight',
      name: translate('במת זרקורים'),
      description: translate('וילון נפתח, זרקור מתנדנד ומוצא את הצופה, וקונפטי'),
      in: 'fadeScale',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#ffd27a', target: 'both' },
    },
    {
      id: 'aurora',
      name: translate('זוהר צפוני'),
      description: translate('וילון אור צבעוני נפרש מאחורי השם'),
      in: 'fadeScale',
      out: 'floatUp',
      glow: { style: 'soft', color: '#5cf2c6', target: 'text' },
    },
    {
      id: 'locket',
      name: translate('תליון לב'),
      description: translate('תליון זהב בצורת לב נפתח ומגלה את הצופה'),
      in: 'heartBounce',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#ff6fa8', target: 'art' },
    },
    {
      id: 'marquee',
      name: translate('שלט נורות'),
      description: translate('שלט תיאטרון עם נורות רצות ושם בניאון'),
      in: 'flickerIn',
      out: 'flickerOut',
      glow: { style: 'neon', color: '#ffcf4a', target: 'text' },
    },
  ],
);

/**
 * The table is passed as a function, not as its result. The event bar registers its themes in the
 * same way and calls what it gets back with the widget's settings to find the theme.
 */
export const entranceTheme = registerThemes('entrance', entranceThemes);

/**
 * As a Record it must name every reason, so a new one doesn't compile until it has a colour here
 * and a line below.
 */
export const entranceColors: Record<EntranceReason, string> = {
  top: '#ffc24a',
  vip: '#ff5fa2',
  fan: '#ff6f91',
  subscriber: '#b48cff',
  moderator: '#5cc8ff',
  test: '#ffc24a',
};

/** What stands under the name where the streamer wrote nothing. */
export const entranceDefaultLines = translatedOnce(
  (): Record<EntranceReason, string> => ({
    top: translate('הגיע/ה לשידור, כל הכבוד על התמיכה!'),
    vip: translate('אורח/ת כבוד בשידור'),
    fan: translate('חבר/ת המועדון הגיע/ה לשידור'),
    subscriber: translate('המנוי/ה שלנו כאן!'),
    moderator: translate('המנהל/ת בשידור'),
    test: translate('ברוכים הבאים לשידור!'),
  }),
);

/**
 * The rank counts only for 'top' and the fan level only for 'fan': with rank 2 and level 7, 'top'
 * shows #2 and 'fan' shows 7. The other reasons ignore both.
 */
export function entranceBadge(
  reason: EntranceReason,
  { rank, fanLevel }: { rank: number; fanLevel: number },
): string {
  // There is no default, so under strict checks a reason without a case is a compile error and not
  // an empty badge.
  switch (reason) {
    case 'top':
      return translate('מלך המתנות #{0}', rank);
    case 'vip':
      return 'VIP';
    case 'fan':
      return translate('מועדון · רמה {0}', fanLevel);
    case 'subscriber':
      return translate('מנוי');
    case 'moderator':
      return translate('מנהל/ת');
    case 'test':
      return translate('בדיקה');
  }
}
