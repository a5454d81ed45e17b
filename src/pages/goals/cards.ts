/*
 * Builds the list of goal cards, each pairing a link key with a title, an icon and sometimes a
 * test event. The titles are translated inside a function given to translatedOnce, and the goals
 * page reads the list by calling goalCards(). There the link key also serves as the React key, so
 * it has to be unique.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { testEvents } from '@/overlay/editing/linkCard/testEvents';

interface GoalCard {
  linkKey: string;
  title: string;
  icon: IconName;
  /**
   * Which test event the card offers; goal-coins and goal-gifts share 'gift'. Without it, as for
   * goal-viewers, the card gets no test event.
   */
  test?: keyof ReturnType<typeof testEvents>;
}

/** A link for each thing that a stream can count. */
export const goalCards = translatedOnce((): GoalCard[] => [
  { linkKey: 'goal-likes', title: translate('יעד לייקים'), icon: 'heart', test: 'like' },
  { linkKey: 'goal-follows', title: translate('יעד עוקבים'), icon: 'user', test: 'follow' },
  { linkKey: 'goal-coins', title: translate('יעד מתנות (מטבעות)'), icon: 'coin', test: 'gift' },
  { linkKey: 'goal-heartme', title: translate('יעד מתנת Heart Me'), icon: 'gift' },
  { linkKey: 'goal-followers', title: translate('יעד עוקבים לערוץ'), icon: 'users', test: 'follow' },
  { linkKey: 'goal-shares', title: translate('יעד שיתופים'), icon: 'share', test: 'share' },
  { linkKey: 'goal-viewers', title: translate('יעד צופים'), icon: 'eye' },
  { linkKey: 'goal-comments', title: translate('יעד תגובות'), icon: 'chat', test: 'chat' },
  { linkKey: 'goal-gifts', title: translate('יעד מתנות (כמות)'), icon: 'gift', test: 'gift' },
  { linkKey: 'goal-subs', title: translate('יעד מנויים'), icon: 'star', test: 'subscribe' },
  { linkKey: 'goal-custom', title: translate('יעד ידני'), icon: 'edit' },
]);
