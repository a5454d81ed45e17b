/** Records as they begin. Their texts follow the language (`defaultTexts.ts`). */

import type { AutomationAction, AutomationRule } from '../automations/automations';
import type { ActionType } from '../automations/steps';
import { translate } from '../text/translate';
import { defaultLook } from '../widgets/lookStyles';
import { newWidget } from '../widgets/newWidget';
import type { WidgetKind } from '../widgets/widget';
import type { DonationRule, Profile, VipEntry } from './appData';
import { newId } from './ids';

/** The later ones lie above: an alert that reaches into the chat is there for seconds alone. */
const firstWidgets: WidgetKind[] = ['goal', 'gifters', 'vip', 'chat', 'alerts', 'screen'];

/**
 * `theme` is a copy, so that profiles don't share the one `defaultLook` object.
 */
export const newProfile = (name: string): Profile => ({
  id: newId('p'),
  name,
  widgets: firstWidgets.map(newWidget),
  theme: { ...defaultLook },
});

/**
 * A function rather than a constant: each call needs a fresh `id` and the message in the language
 * of that moment. `completeSection` also takes its defaults from here, so a field added here is
 * filled into stored entries too.
 */
export const newVip = (): VipEntry => ({
  id: newId('v'),
  handle: '',
  name: '',
  trigger: 'join',
  command: '!',
  media: '',
  message: translate('ברוכים הבאים, {שם}'),
  frequency: 'stream',
  enabled: true,
  volume: 1,
  screen: 0,
  uid: '',
});

export const newDonationRule = (): DonationRule => ({
  id: newId('d'),
  name: '',
  enabled: true,
  match: 'min',
  amount: 5,
  currency: '',
  media: '',
  text: translate('{שם} תרם/ה {סכום}! {הודעה}'),
  sound: '',
  volume: 0.8,
  screen: 1,
  duration: 8,
});

/**
 * Types other than `tts` and `alert` begin with an empty text.
 */
function firstTextOf(type: ActionType): string {
  if (type === 'tts') return translate('תודה {שם} על {מתנה}!');
  return type === 'alert' ? translate('{שם} שלח/ה {מתנה}!') : '';
}

/**
 * Each action has the fields of all types, whatever its own. A stored `tts` action without
 * `volume` and `text` would be given 0.8 and the spoken thanks by `completeSection`.
 */
export const defaultActionOf = (type: ActionType): AutomationAction => ({
  type,
  url: '',
  text: firstTextOf(type),
  volume: 0.8,
  duration: 6,
  keys: '',
  scene: '',
  seconds: 30,
  screen: 1,
  delay: 0,
  method: 'POST',
  points: 10,
});

/**
 * The default group is translated anew at each call. Because of this parameter, don't pass the
 * function itself to `record`, which calls it with the stored rule: that would land in `group`.
 * `overlay` begins without a `look`, and `completeSection` fills one only where it exists.
 */
export const newAutomation = (group = translate('כללי')): AutomationRule => ({
  id: newId('a'),
  name: '',
  enabled: true,
  group,
  trigger: 'gift_any',
  value: '',
  audience: 'all',
  users: '',
  uids: '',
  minTeamLevel: 0,
  cooldown: 0,
  userCooldown: 0,
  mode: 'all',
  perGift: false,
  perViewer: false,
  valueMax: '',
  once: false,
  burst: 0,
  overlay: { avatar: false, name: false, gift: false, delay: 0 },
  actions: [defaultActionOf('alert')],
});
