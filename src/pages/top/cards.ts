/*
 * Lists the link cards of the rankings page in the order in which they are drawn. The list is
 * built by a function handed to `translatedOnce`, so the page calls `topCards()` instead of
 * reading an array. An entry's optional fields decide what its card offers besides the link: a
 * test event, or a control that starts the ranking anew.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { testEvents } from '@/overlay/editing/linkCard/testEvents';

/** The rankings that the streamer can start anew. */
export type Ranking = 'likes' | 'gifts' | 'shares';

/**
 * The page takes `linkKey`, `test` and `ranking` out by name and spreads the rest into the link
 * card, so a field added here reaches that card as a prop.
 */
interface TopCard {
  linkKey: string;
  title: string;
  icon: IconName;
  /**
   * Must be a key of what `testEvents()` returns, so a misspelt name fails to compile.
   */
  test?: keyof ReturnType<typeof testEvents>;
  /** Of the preview, in pixels. */
  height: number;
  ranking?: Ranking;
}

export const topCards = translatedOnce((): TopCard[] => [
  {
    linkKey: 'top-likes',
    title: translate('טופ לייקים'),
    icon: 'heart',
    test: 'like',
    height: 260,
    ranking: 'likes',
  },
  {
    linkKey: 'top-gifts',
    title: translate('טופ תומכים'),
    icon: 'coin',
    test: 'gift',
    height: 260,
    ranking: 'gifts',
  },
  {
    linkKey: 'top-shares',
    title: translate('טופ משתפים'),
    icon: 'share',
    test: 'share',
    height: 260,
    ranking: 'shares',
  },
  {
    linkKey: 'top-combined',
    title: translate('משולב: לייקים + מתנות + שיתופים (לינק אחד)'),
    icon: 'replay',
    height: 260,
  },
  {
    linkKey: 'top-supporters',
    title: translate('טופ 20 תומכים (כל הזמנים)'),
    icon: 'trophy',
    height: 260,
  },
  { linkKey: 'podium', title: translate('טופ 3 בשידור'), icon: 'crown', test: 'gift', height: 260 },
  {
    linkKey: 'top-engagers',
    title: translate('המעורבים ביותר (לייקים, צ׳אט, שיתופים, עוקבים)'),
    icon: 'heart',
    test: 'like',
    height: 260,
  },
  { linkKey: 'gift-streak', title: translate('רצף מתנות: קומבו C עד SSS'), icon: 'gift', height: 220 },
  { linkKey: 'stats', title: translate('נתוני השידור'), icon: 'chart', height: 200 },
]);
