import { matchCommand } from '@/core/model/chat/chatRules';
import type { TimerRule } from '@/core/model/data/appData';
import type { Turn } from '@/core/model/games/gameEngine';
import { type GameEvent, giftCoins } from '@/core/model/games/gameEvent';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';

/** What has been earned and isn't on the clock yet. */
export interface Earnings {
  /** Less than a second: viewers see only whole ones. */
  rest: number;
  /** Likes that don't fill their rule's number yet, by the rule's id. */
  likes: Map<string, number>;
  /** What gifts that are still growing have moved by rules with a limit; a combo is one event to the streamer. */
  combos: Map<string, number>;
}

export interface Earned {
  rule: TimerRule;
  /** Negative when it takes time. */
  seconds: number;
}

const mostCombos = 500;

/** Null for an event that the rule has nothing to do with. */
export function earnedBy(
  event: GameEvent,
  rule: TimerRule,
  { likes, combos }: Earnings,
  factor: number,
  turn: Pick<Turn, 'limits'>,
): Earned | null {
  const units = unitsOf(event, rule);
  if (!rule.enabled || units === 0 || event.type === 'join') return null;
  const streak = event.type === 'gift' ? event.streak : undefined;
  const pause = { [`${rule.id} ${event.user.id}`]: rule.cooldown * 1000 };
  if (rule.cooldown > 0 && !turn.limits.pass(pause, { streak })) return null;

  const every = rule.every > 0 ? rule.every : 1;
  let times = units / every;
  if (rule.trigger === 'likes') {
    const gathered = (likes.get(rule.id) ?? 0) + units;
    times = Math.floor(gathered / every);
    likes.set(rule.id, gathered - times * every);
  }
  const seconds = times * rule.seconds * (rule.action === 'add' ? factor : 1);
  return { rule, seconds: (rule.action === 'add' ? 1 : -1) * within(rule, seconds, combos, streak) };
}

function within(
  { id, maxPerEvent }: TimerRule,
  seconds: number,
  combos: Earnings['combos'],
  streak?: string,
): number {
  if (maxPerEvent <= 0) return seconds;
  if (!streak) return Math.min(maxPerEvent, seconds);
  const key = `${streak} ${id}`;
  const before = combos.get(key) ?? 0;
  const after = Math.min(maxPerEvent, before + seconds);
  combos.set(key, after);
  if (combos.size > mostCombos) combos.delete(combos.keys().next().value!);
  return after - before;
}

/** How often the event counts for the rule, in what its trigger is counted by; 0 for not at all. */
function unitsOf(event: GameEvent, { trigger, gifts, text, minCoins }: TimerRule): number {
  switch (event.type) {
    case 'gift':
      if (trigger === 'coins') return event.coins >= minCoins ? giftCoins(event) : 0;
      return trigger === 'gift' && gifts.some(gift => isSameGift(gift, event.gift)) ? event.count : 0;
    case 'like':
      return trigger === 'likes' ? event.count : 0;
    case 'donation':
      return trigger === 'donation' ? event.amount : 0;
    case 'chat':
      return trigger === 'chat' && matchCommand(event.text, text) ? 1 : 0;
    default:
      return trigger === event.type ? 1 : 0;
  }
}

const isSameGift = (one: string, other: string): boolean =>
  normalizeGiftName(one) === normalizeGiftName(other);
