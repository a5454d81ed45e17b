import { translate } from '../../text/translate';
import { formatKeys } from '../keySequence';
import type { StepKind } from './stepKind';
import { isolateNoWrap } from './words';

export const keys: StepKind = {
  info: () => ({
    icon: 'keyboard',
    name: translate('הקשת מקלדת'),
    hint: translate('מקש במשחק או בתוכנה'),
    plural: translate('הקשות'),
  }),
  problem: ({ keys }) => {
    // One blank is the space bar, which the editor offers among the common keys.
    return keys === ' ' || keys.trim() ? null : ['keys', translate('בחר מקש או כתוב רצף מקשים')];
  },
  summary: ({ keys }) =>
    keys ? translate('הקשה על {0}', isolateNoWrap(formatKeys(keys))) : translate('הקשה (עוד לא נבחר מקש)'),
  play: ({ keys }) => ({ what: 'keys', keys }),
};
