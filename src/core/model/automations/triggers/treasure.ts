import { translate } from '../../text/translate';
import type { TriggerKind } from './triggerKind';

export const treasure: TriggerKind<'treasure'> = {
  info: () => ({ icon: 'gift', name: translate('תיבת אוצר'), hint: translate('צופה הפיל תיבת אוצר') }),
  // It has neither a name nor a count, as gifts have: their places would stay empty on the stream.
  placeholders: () => ({ coins: translate('שווי במטבעות') }),
  events: ['treasure'],
  isGift: true,
  sample: user => ({ type: 'treasure', user, coins: 100 }),
};
