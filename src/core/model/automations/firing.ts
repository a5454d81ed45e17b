/**
 * Whether an event sets off a rule. The host runs the rules by this, and the dashboard explains by it why one didn't run:
 * the two must never differ.
 */

import { matchCommand } from '../chat/chatRules';
import type { GiftEvent, LiveEvent, LiveEventType, LiveUser } from '../events/events';
import { giftKey } from '../gifts/giftKey';
import type { AutomationRule, TriggerType } from './automations';
import { isSoundAlert } from './rule';
import { countOf, stepOf } from './ruleTexts';

/** `goal` and `interval` belong to no event, and coming in is no activity. */
const triggersByEvent: Readonly<Record<LiveEventType, readonly TriggerType[]>> = {
  gift: ['gift_any', 'gift_named', 'gift_min', 'first_activity'],
  follow: ['follow', 'first_activity'],
  share: ['share', 'first_activity'],
  subscribe: ['subscribe', 'first_activity'],
  like: ['like', 'first_activity'],
  chat: ['chat', 'command', 'first_activity'],
  join: ['join'],
  treasure: ['treasure', 'first_activity'],
  donation: [],
  viewers: [],
};
export const triggersOf = (type: LiveEventType): readonly TriggerType[] => triggersByEvent[type];

type Valued = Pick<AutomationRule, 'value'>;

export const isNamedGift = ({ value }: Valued, gift: string): boolean => giftKey(gift) === giftKey(value);

/** What a gift must be worth, with all gifts of its combo. */
export function coinRange({ value, valueMax }: Pick<AutomationRule, 'value' | 'valueMax'>): {
  least: number;
  most: number;
} {
  const most = countOf(valueMax, 0);
  return { least: countOf(value, 1), most: most > 0 ? most : Number.POSITIVE_INFINITY };
}

function isWorth(rule: AutomationRule, coins: number): boolean {
  const { least, most } = coinRange(rule);
  return coins >= least && coins <= most;
}

export const likeStep = ({ value }: Valued): number => stepOf('like', value);
export const shareStep = ({ value }: Valued): number => stepOf('share', value);

/** The words after the command, or null when the message isn't it. */
export const parametersOf = ({ value }: Valued, message: string): string | null =>
  matchCommand(message, value)?.params ?? null;

export const holdsText = ({ value }: Valued, message: string): boolean =>
  message.toLowerCase().includes(value.trim().toLowerCase());

/** How the viewer and all others have taken part in the stream, the event included. */
export interface TakenPart {
  first: boolean;
  allLikes: number;
  likes: number;
  shares: number;
}

/** Many likes come at once, and more firings than this nobody could follow. */
const mostAtOnce = 10;

/** How often a step is reached on the way to `now`. */
function stepsReached(step: number, now: number, added: number, once = false): number {
  const before = Math.max(0, now - added);
  if (once) return before < step && now >= step ? 1 : 0;
  return Math.min(mostAtOnce, Math.floor(now / step) - Math.floor(before / step));
}

/** How often an event sets off a rule, whoever it comes from. Gifts come here with all of their combo. */
export function countFirings(rule: AutomationRule, event: LiveEvent, part: TakenPart): number {
  if (!triggersOf(event.type).includes(rule.trigger)) return 0;
  if (rule.trigger === 'first_activity') return part.first ? 1 : 0;
  switch (event.type) {
    case 'gift':
      if (rule.trigger === 'gift_named') return isNamedGift(rule, event.gift) ? 1 : 0;
      return rule.trigger === 'gift_any' || isWorth(rule, event.coins * event.count) ? 1 : 0;
    case 'like': {
      const isOwn = rule.perViewer || rule.once;
      return stepsReached(likeStep(rule), isOwn ? part.likes : part.allLikes, event.count, rule.once);
    }
    case 'share':
      return stepsReached(shareStep(rule), part.shares, 1, rule.once && shareStep(rule) > 1);
    case 'chat':
      if (rule.trigger === 'chat') return holdsText(rule, event.text) ? 1 : 0;
      return parametersOf(rule, event.text) === null ? 0 : 1;
    default:
      return 1;
  }
}

/**
 * Whether each gift of a combo sets off the rule by itself. A combo that only as a whole is worth enough sets it off
 * once.
 */
export const firesPerGift = (rule: AutomationRule, gift: Pick<GiftEvent, 'coins'>): boolean =>
  rule.perGift &&
  rule.burst <= 0 &&
  (rule.trigger === 'gift_any' ||
    rule.trigger === 'gift_named' ||
    (rule.trigger === 'gift_min' && isWorth(rule, gift.coins)));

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
