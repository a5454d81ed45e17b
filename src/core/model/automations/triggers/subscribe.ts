/*
 * Fires once on each subscribe event, with no condition; its sample needs nothing but the viewer.
 */
import { translate } from '../../text/translate';
import type { TriggerKind } from './triggerKind';

export const subscribe: TriggerKind<'subscribe'> = {
  info: () => ({ icon: 'star', name: translate('מנוי'), hint: translate('מנוי חדש (Super Fan)') }),
  summary: () => translate('מנוי חדש'),
  events: ['subscribe'],
  sample: user => ({ type: 'subscribe', user }),
};
