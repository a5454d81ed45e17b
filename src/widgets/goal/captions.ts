/** The words of goals, by what they count. */

import { type GoalMetric, goalGift, goalMetricOf } from '@/core/model/goals/goalValue';
import { captionText } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { goalSettings } from './settings';

type Words = Partial<Record<GoalMetric, string>>;

const goalCaptions = translatedOnce(
  (): Words => ({
    likes: translate('יעד לייקים'),
    coins: translate('יעד מתנות'),
    follows: translate('יעד עוקבים'),
    shares: translate('יעד שיתופים'),
    followersTotal: translate('יעד עוקבים לערוץ'),
    donations: translate('יעד תרומות החודש'),
    viewers: translate('יעד צופים'),
    comments: translate('יעד תגובות'),
    subs: translate('יעד מנויים'),
    giftsCount: translate('יעד מתנות'),
  }),
);

/** While counting down, where it makes another sentence. */
const countdownCaptions = translatedOnce(
  (): Words => ({
    likes: translate('עוד לייקים'),
    coins: translate('עוד מטבעות'),
    follows: translate('עוד עוקבים'),
    shares: translate('עוד שיתופים'),
    viewers: translate('עוד צופים'),
    comments: translate('עוד תגובות'),
    subs: translate('עוד מנויים'),
    giftsCount: translate('עוד מתנות'),
  }),
);

/** Beside the target of the upright meter. */
export const unitWords = translatedOnce(
  (): Words => ({
    likes: translate('לייקים¦unit'),
    viewers: translate('צופים¦unit'),
    comments: translate('תגובות¦unit'),
    subs: translate('מנויים¦unit'),
    giftsCount: translate('מתנות¦unit'),
    coins: translate('מטבעות¦unit'),
    follows: translate('עוקבים¦unit'),
    followersTotal: translate('עוקבים¦unit'),
    shares: translate('שיתופים¦unit'),
    gift: translate('פעמים'),
  }),
);

/** The heading of the pill, in capitals as in a game. */
const pillHeads: Words = {
  likes: 'LIKE GOAL',
  viewers: 'VIEWER GOAL',
  comments: 'COMMENT GOAL',
  subs: 'SUB GOAL',
  giftsCount: 'GIFT GOAL',
  coins: 'COIN GOAL',
  follows: 'FOLLOW GOAL',
  followersTotal: 'FOLLOWER GOAL',
  shares: 'SHARE GOAL',
  gift: 'GIFT GOAL',
  donations: 'DONATION GOAL',
};

/** Under the number of the upright meter. */
export const markLabels: Words = {
  likes: 'LIKES',
  viewers: 'VIEWERS',
  comments: 'COMMENTS',
  subs: 'SUBS',
  giftsCount: 'GIFTS',
  coins: 'COINS',
  follows: 'FOLLOWS',
  followersTotal: 'FOLLOWERS',
  shares: 'SHARES',
  gift: 'GIFTS',
};

function goalCaption(settings: WidgetSettings): string {
  const metric = goalMetricOf(settings);
  if (metric === 'gift') return translate('יעד {0}¦gift', goalGift(settings));
  const countdown = goalSettings.countdown.read(settings.countdown) ? countdownCaptions()[metric] : undefined;
  return countdown ?? goalCaptions()[metric] ?? translate('יעד');
}

/** The streamer's own title; empty where there is none, or only the word that every goal begins with. */
function ownTitle({ title }: WidgetSettings): string {
  const own = captionText(title, '').trim();
  return own === translate('יעד') ? '' : own;
}

export const goalTitle = (settings: WidgetSettings): string => ownTitle(settings) || goalCaption(settings);

export const pillTitle = (settings: WidgetSettings): string =>
  ownTitle(settings) || (pillHeads[goalMetricOf(settings)] ?? 'GOAL');

/** An emptied one shows no word. */
export const markLabel = ({ markLabel: own, ...settings }: WidgetSettings): string =>
  typeof own === 'string' ? own : (markLabels[goalMetricOf(settings)] ?? '');
