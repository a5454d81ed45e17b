/*
 * Fires once on each join event, without looking at rule or viewer.
 */
import { translate } from '../../text/translate';
import type { TriggerKind } from './triggerKind';

export const join: TriggerKind<'join'> = {
  info: () => ({ icon: 'eye', name: translate('כניסה לשידור'), hint: translate('צופה נכנס לשידור') }),
  events: ['join'],
  hidesRole: true,
  sample: user => ({ type: 'join', user }),
};
