import { translate, translatedOnce } from '../../text/translate';
import { isolateNoWrap } from '../steps/words';
import type { TriggerKind } from './triggerKind';

/** The goals that a rule can wait for, by the keys of their links, in the order in which they are offered. */
export const goalNames = translatedOnce(
  (): ReadonlyMap<string, string> =>
    new Map([
      ['goal-likes', translate('יעד לייקים')],
      ['goal-follows', translate('יעד עוקבים')],
      ['goal-coins', translate('יעד מתנות')],
      ['goal-heartme', translate('יעד Heart Me')],
      ['goal-followers', translate('יעד עוקבים לערוץ')],
      ['goal-shares', translate('יעד שיתופים')],
    ]),
);

export const goal: TriggerKind = {
  info: () => ({
    icon: 'target',
    name: translate('יעד הושג'),
    hint: translate('יעד מעמוד היעדים הגיע למטרה'),
  }),
  summary: ({ value }) =>
    value
      ? translate('היעד "{0}" הושג', isolateNoWrap(goalNames().get(value) ?? value))
      : translate('יעד הושג (עוד לא נבחר)'),
  problem: ({ value }) => (value ? null : translate('בחר איזה יעד')),
  events: [],
};
