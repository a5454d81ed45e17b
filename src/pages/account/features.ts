/*
 * Lists the nine features that the account page presents below its cards. Titles and texts are
 * translated, so the list is built in a function under `translatedOnce`, and the page calls
 * `accountFeatures()` while it draws. The page turns each entry into a link, in the order of the
 * array.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { Route } from '@/core/routes';

interface Feature {
  /**
   * Serves as the target of the link, so `studio` leads to `#/studio`, and also as the React key:
   * no two entries may share a route.
   */
  route: Route;
  icon: IconName;
  /**
   * Drawn in bold above `text`, within the same link, so neither can hold a link of its own.
   */
  title: string;
  text: string;
}

/** What the program is for, each with the page where it begins. */
export const accountFeatures = translatedOnce((): Feature[] => [
  {
    route: 'studio',
    icon: 'layers',
    title: translate('אוברליים בלינק אחד'),
    text: translate('מסדרים את כל הווידג׳טים על הבמה ומדביקים לינק אחד ב-LIVE Studio או ב-OBS.'),
  },
  {
    route: 'automations',
    icon: 'zap',
    title: translate('אקשנים'),
    text: translate('מתנה, עוקב, לייקים או פקודה מפעילים סרטון, צליל, הקראה או מקש במשחק.'),
  },
  {
    route: 'vip',
    icon: 'star',
    title: translate('כניסות VIP'),
    text: translate('סרטון אישי לכל צופה קבוע ברגע שהוא נכנס או כותב פקודה.'),
  },
  {
    route: 'tts',
    icon: 'mic',
    title: translate('הקראת צ׳אט'),
    text: translate('קול שמקריא תגובות, עם סינון לפי פקודה, תפקיד ותבנית.'),
  },
  {
    route: 'games',
    icon: 'game',
    title: translate('משחקים ואתגרים'),
    text: translate('גלגל מזל, סאבאתון, מכירה פומבית וקבוצה נגד קבוצה.'),
  },
  {
    route: 'analytics',
    icon: 'chart',
    title: translate('תודות ונתונים'),
    text: translate('גרף חי של השידור, היסטוריית שידורים ותמונת תודה לסטורי.'),
  },
  {
    route: 'giveaways',
    icon: 'gift',
    title: translate('הגרלות'),
    text: translate('הצופים נרשמים במילת מפתח והזוכה מוכרז על המסך.'),
  },
  {
    route: 'points',
    icon: 'trophy',
    title: translate('נקודות לצופים'),
    text: translate('כל לייק, מתנה והודעה צוברים נקודות שנשמרות בין שידורים.'),
  },
  {
    route: 'connections',
    icon: 'plug',
    title: translate('חיבורים'),
    text: translate('OBS, Webhook ל-FiveM ו-GameTik, ו-API תואם TikFinity.'),
  },
]);
