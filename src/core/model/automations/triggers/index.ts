/*
 * Gathers the triggers in one table, from which the type, the ordered list and the lookup are all
 * derived. A trigger added to the table is thereby in all three.
 */
import { chat } from './chat';
import { command } from './command';
import { firstActivity } from './firstActivity';
import { follow } from './follow';
import { giftAny } from './giftAny';
import { giftMin } from './giftMin';
import { giftNamed } from './giftNamed';
import { goal } from './goal';
import { interval } from './interval';
import { join } from './join';
import { like } from './like';
import { share } from './share';
import { subscribe } from './subscribe';
import { treasure } from './treasure';
import type { TriggerKind } from './triggerKind';

/** In the order in which the editor offers them. */
const kinds = {
  gift_min: giftMin,
  gift_named: giftNamed,
  gift_any: giftAny,
  like,
  share,
  follow,
  subscribe,
  treasure,
  command,
  chat,
  join,
  first_activity: firstActivity,
  goal,
  interval,
};

export type TriggerType = keyof typeof kinds;
export const triggerTypes = Object.keys(kinds) as [TriggerType, ...TriggerType[]];
/**
 * Here a trigger no longer shows which events it takes, so check its `events` before handing it
 * one.
 */
export const triggerKinds: Readonly<Record<TriggerType, TriggerKind>> = kinds;
