/*
 * Fires on gifts of all kinds, adding no condition to what the gift triggers share.
 */
import { translate } from '../../text/translate';
import { gift, sampleGift } from './gift';
import type { TriggerKind } from './triggerKind';

export const giftAny: TriggerKind<'gift'> = {
  ...gift,
  info: () => ({ icon: 'gift', name: translate('כל מתנה'), hint: translate('כל מתנה שנשלחת') }),
  sample: (user, _, gifts) => sampleGift(user, gifts),
};
