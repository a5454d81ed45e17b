/*
 * Supplies the bar's looks, the colour and title of each lane, and the wording of ages. The widget
 * finds its theme through the registered table, the panel lists the same table in its picker, and
 * the lanes take colours, titles and ages from here. The words are built in functions, so callers
 * call the tables to get them.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { LaneId } from './rules';

export const eventBarThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'aurora',
      name: translate('זוהר צפוני'),
      description: translate('נתיבים כהים עם זוהר צבעוני מתחת וזמן מאז כל אירוע'),
      in: 'slideUp',
      out: 'slideDown',
      glow: { style: 'soft', color: '#5cf2c6', target: 'art' },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('מסגרות ניאון דקות בצבע של כל אירוע'),
      in: 'flickerIn',
      out: 'flickerOut',
      glow: { style: 'neon', color: '#00f0ff', target: 'text' },
    },
    {
      id: 'gold',
      name: translate('זהב'),
      description: translate('לוחות שחורים עם פס זהב, כמו בטקס פרסים'),
      in: 'wipeIn',
      out: 'wipeOut',
      glow: { style: 'soft', color: '#e8b75a', target: 'text' },
    },
    {
      id: 'minimal',
      name: translate('מינימלי'),
      description: translate('רק אייקון, שם וזמן, בלי מסגרת'),
      in: 'fadeScale',
      out: 'fadeScaleOut',
      glow: { style: 'shadow', color: '#ffffff', target: 'text' },
    },
  ],
);

/**
 * The widget calls this with its settings to get the theme whose id and transitions it uses.
 */
export const eventBarTheme = registerThemes('eventBar', eventBarThemes);

/**
 * Each lane passes its colour on to its own element as style variables.
 */
export const laneColors: Record<LaneId, string> = {
  follow: '#2ee6c8',
  gift: '#ff4fa3',
  top: '#ffc24a',
  share: '#6ea8ff',
  like: '#ff5a6e',
  subscribe: '#b48cff',
  join: '#9be15d',
};

/** In as few letters as a language allows: four of them stand side by side. */
export const laneLabels = translatedOnce(
  (): Record<LaneId, string> => ({
    follow: translate('עוקב אחרון¦lane'),
    gift: translate('מתנה אחרונה¦lane'),
    top: translate('המתנה הגדולה¦lane'),
    share: translate('שיתוף אחרון¦lane'),
    like: translate('לייק אחרון¦lane'),
    subscribe: translate('מנוי אחרון¦lane'),
    join: translate('נכנס/ה אחרון¦lane'),
  }),
);

/** How long ago something happened, in as few letters as a language allows: it stands beside a number or the title. */
export function agoText(ms: number): string {
  // Times ahead of the clock count as 0 seconds. Each unit is rounded down from the one before:
  // 75,000 ms are 75 seconds and 1 minute.
  const seconds = Math.max(0, Math.floor(ms / 1000));
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  if (seconds < 10) return translate('עכשיו');
  // The part from ¦ on belongs to the key and isn't shown; the tests expect the text without it.
  if (seconds < 60) return translate('לפני {0} שנ׳¦lane', seconds);
  if (minutes < 60) return translate('לפני {0} ד׳¦lane', minutes);
  // Hours go on to 47, so the line for days starts at 2 and never has to say "1 days".
  if (hours < 48) return translate('לפני {0} שע׳¦lane', hours);
  return translate('לפני {0} ימים¦lane', Math.floor(hours / 24));
}
