/**
 * Whether an event sets off a rule. The host runs the rules by this, and the dashboard explains by it why one didn't run:
 * the two must never differ.
 */

import type { GiftEvent, LiveEvent, LiveEventType, LiveUser } from '../events/events';
import type { AutomationRule } from './automations';
import { isSoundAlert } from './rule';
import { type TriggerType, triggerKinds, triggerTypes } from './triggers';
import { mostAtOnce } from './triggers/counts';
import { coinRange, isWorth } from './triggers/giftMin';
import type { TakenPart } from './triggers/triggerKind';

export const triggersOf = (type: LiveEventType): readonly TriggerType[] =>
  triggerTypes.filter(trigger => triggerKinds[trigger].events.includes(type));

/** How often an event sets off a rule, whoever it comes from. Gifts come here with all of their combo. */
export function countFirings(rule: AutomationRule, event: LiveEvent, part: TakenPart): number {
  const kind = triggerKinds[rule.trigger];
  return kind.events.includes(event.type) ? Number(kind.firings?.(rule, event, part) ?? 1) : 0;
}

/** The same for an event by itself, whatever has come before it. */
export const isMetBy = (rule: AutomationRule, event: LiveEvent): boolean => {
  const likes = event.type === 'like' ? event.count : 0;
  return countFirings(rule, event, { first: true, likes, allLikes: likes, shares: 1 }) > 0;
};

/**
 * Whether each gift of a combo sets off the rule by itself. A combo that only as a whole is worth enough sets it off
 * once.
 */
export const firesPerGift = (rule: AutomationRule, gift: GiftEvent): boolean =>
  rule.perGift &&
  rule.burst <= 0 &&
  triggerKinds[rule.trigger].hasCombos === true &&
  isMetBy(rule, { ...gift, count: 1 });

const isSoundStep = (rule: AutomationRule): boolean => rule.trigger === 'gift_min' && isSoundAlert(rule);

/**
 * Sound alerts for gifts of some worth are the steps of one stair: a gift sounds only the highest that it reaches, also
 * while that one waits. `rules` are those in force, of which only those that are for the viewer count.
 */
export function isOutdone(
  rule: AutomationRule,
  { coins, count }: Pick<GiftEvent, 'coins' | 'count'>,
  rules: readonly AutomationRule[],
  isForViewer: (rule: AutomationRule) => boolean,
): boolean {
  if (!isSoundStep(rule)) return false;
  const { least } = coinRange(rule);
  return rules.some(
    other =>
      isSoundStep(other) &&
      coinRange(other).least > least &&
      isWorth(other, coins * count) &&
      isForViewer(other),
  );
}

/** How many of the newest gifts of a combo still count; `total` are all gifts so far. */
export const countNewGifts = (added: number, total: number): number =>
  Math.min(mostAtOnce, total) - Math.min(mostAtOnce, total - added);

/** What only the host knows of a viewer. */
export interface Standing {
  isTopGifter(): boolean;
  /** Whether the viewer is meant by a list of user names. */
  isListed(rule: Pick<AutomationRule, 'users' | 'uids'>): boolean;
}

/** What keeps a viewer from setting off a rule; null when nothing does. */
export function barOf(
  rule: Pick<AutomationRule, 'audience' | 'minTeamLevel' | 'users' | 'uids'>,
  viewer: LiveUser,
  standing: Standing,
): 'level' | 'audience' | null {
  if (rule.minTeamLevel > 0 && (viewer.teamLevel ?? 0) < rule.minTeamLevel) return 'level';
  return isInAudience(rule, viewer, standing) ? null : 'audience';
}

function isInAudience(
  rule: Pick<AutomationRule, 'audience' | 'users' | 'uids'>,
  { follower, subscriber, moderator }: LiveUser,
  standing: Standing,
): boolean {
  switch (rule.audience) {
    case 'followers':
      return follower === true;
    case 'subscribers':
      return subscriber === true;
    case 'moderators':
      return moderator === true;
    case 'top_gifter':
      return standing.isTopGifter();
    case 'users':
      return standing.isListed(rule);
    default:
      return true;
  }
}
