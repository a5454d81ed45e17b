/*
 * Fires once on each follow event, as it has no condition of its own.
 */
import { translate } from '../../text/translate';
import type { TriggerKind } from './triggerKind';

export const follow: TriggerKind<'follow'> = {
  info: () => ({ icon: 'user', name: translate('עוקב חדש'), hint: translate('מישהו התחיל לעקוב') }),
  events: ['follow'],
  sample: user => ({ type: 'follow', user }),
};
