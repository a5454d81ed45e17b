/*
 * Spins the wheel of fortune for the viewer of the occasion; with nothing to set, it can always be
 * saved.
 */
import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';

export const wheel: StepKind = {
  info: () => ({
    icon: 'wheel',
    name: translate('גלגל המזל'),
    hint: translate('מסובב את הגלגל מהמשחקים'),
    plural: translate('סיבובים¦spins'),
  }),
  problem: () => null,
  summary: () => translate('סיבוב גלגל המזל'),
  play: (_, { viewer }) => ({ what: 'spin', viewer }),
};
