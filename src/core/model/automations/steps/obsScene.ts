import { translate } from '../../text/translate';
import type { StepKind } from './stepKind';
import { isolateNoWrap } from './words';

export const obsScene: StepKind = {
  info: () => ({
    icon: 'monitor',
    name: translate('סצנה ב-OBS'),
    hint: translate('מעבר לסצנה אחרת'),
    plural: translate('סצנות'),
  }),
  problem: ({ scene }) => (scene.trim() ? null : ['scene', translate('בחר סצנה')]),
  summary: ({ scene }) =>
    scene ? translate("סצנה '{0}' ב-OBS", isolateNoWrap(scene)) : translate('סצנה ב-OBS (עוד לא נבחרה)'),
  play: ({ scene }) => ({ what: 'scene', scene }),
};
