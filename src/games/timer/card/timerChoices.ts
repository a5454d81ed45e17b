/*
 * Holds the fixed choices of the rule form: the triggers with their labels, the units of those
 * that have an amount, and the ready-made rule sets. All three are functions, so the texts are
 * translated when the form asks for them and not while the module loads.
 */
import type { TimerRule, TimerTrigger } from '@/core/model/data/appData';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { newTimerRule } from '../rules';

/** What can move the clock, in the order of the form. */
export const timerTriggerChoices = translatedOnce(
  (): readonly (readonly [trigger: TimerTrigger, label: string])[] => [
    ['coins', translate('כל מתנה (לפי מטבעות)')],
    ['gift', translate('מתנה מסוימת')],
    ['follow', translate('עוקב חדש')],
    ['share', translate('שיתוף')],
    ['subscribe', translate('מנוי / סופר פאן')],
    ['likes', translate('לייקים')],
    ['chat', translate('פקודה בצ׳אט')],
    ['donation', translate('תרומה (Streamlabs)')],
    ['treasure', translate('תיבת אוצר')],
  ],
);

/** What the triggers that have an amount are counted in. */
export const timerTriggerUnits = translatedOnce(
  (): Partial<Record<TimerTrigger, string>> => ({
    coins: translate('מטבעות¦unit'),
    likes: translate('לייקים¦unit'),
    donation: '$',
  }),
);

interface TimerTemplate {
  /**
   * Also the React key of the template's button, so no two may be equal.
   */
  name: string;
  /** Made anew each time, as every rule has an id of its own. */
  rules: () => TimerRule[];
}

export const timerTemplates = translatedOnce((): readonly TimerTemplate[] => [
  {
    name: translate('סאבאתון קלאסי'),
    // Likes are paid by the hundred here: 300 likes bring 6 seconds.
    rules: () => [
      newTimerRule('coins', { seconds: 1 }),
      newTimerRule('follow', { seconds: 10 }),
      newTimerRule('share', { seconds: 5 }),
      newTimerRule('subscribe', { seconds: 120 }),
      newTimerRule('likes', { seconds: 2, every: 100 }),
    ],
  },
  { name: translate('רק מתנות'), rules: () => [newTimerRule('coins', { seconds: 2 })] },
  {
    name: translate('מתנות מוסיפות, ורד מוריד'),
    // A Rose meets both rules. One worth 1 coin brings 1 second and takes 10, so the clock loses
    // 9.
    rules: () => [
      newTimerRule('coins', { seconds: 1 }),
      newTimerRule('gift', { seconds: 10, action: 'remove', gifts: ['Rose'] }),
    ],
  },
  {
    name: translate('הצ׳אט מחליט'),
    // The cooldown of 60 seconds keeps one viewer from moving the clock by repeating the command.
    rules: () => [
      newTimerRule('chat', { text: '!plus', seconds: 10, cooldown: 60 }),
      newTimerRule('chat', { text: '!minus', seconds: 10, cooldown: 60, action: 'remove' }),
    ],
  },
]);
