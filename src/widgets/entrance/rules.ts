import type { ChatUser } from '@/core/model/events/events';
import { viewerKey } from '@/core/model/gifts/giftGoals';
import { stringOr } from '@/core/model/text/format';
import { flag, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** Somebody who came into the live room, with all that may earn a greeting. */
export interface EntranceJoin {
  id: number;
  user: ChatUser;
  at: number;
  /** Place among the stream's gifters by coins; 0 for none. */
  rank: number;
  coins: number;
  /** Level in the fan club; 0 for none. */
  fanLevel: number;
  /** On the streamer's VIP list. */
  vip: boolean;
  moderator: boolean;
  subscriber: boolean;
  /** The streamer tries it out: greeted whatever the rules say. */
  test: boolean;
}

export interface EntranceMoments {
  joins: readonly EntranceJoin[];
  /** Another one says that the host has begun the list anew. */
  epoch: number;
}

declare module '@/core/model/live/live' {
  interface Moments {
    entrance?: EntranceMoments;
  }
}

/** Whom the streamer wants to greet, and how often. */
export interface EntranceRules {
  /** So many of the stream's top gifters; 0 for none. */
  top: number;
  vip: boolean;
  /** Fan club members from this level on; 0 for none. */
  fanMin: number;
  subscribers: boolean;
  moderators: boolean;
  /** Minutes before the same viewer is greeted again. */
  cooldownMin: number;
}

export const ruleSettings = {
  top: whole(3, 0, 10),
  vip: flag(),
  fanMin: whole(1, 0, 50),
  subscribers: flag(),
  moderators: flag(false),
  /** In minutes. */
  cooldown: whole(30, 0, 600),
};

export function entranceRules(settings: WidgetSettings): EntranceRules {
  const { cooldown, ...rules } = readSettings(ruleSettings, settings);
  return { ...rules, cooldownMin: cooldown };
}

export type EntranceReason = 'top' | 'vip' | 'fan' | 'subscriber' | 'moderator' | 'test';

/** Why a viewer is greeted: the first reason that holds, or null when none does. */
export function entranceReason(
  join: Omit<EntranceJoin, 'id' | 'user' | 'at' | 'coins'>,
  rules: EntranceRules,
): EntranceReason | null {
  if (join.test) return 'test';
  if (join.rank > 0 && join.rank <= rules.top) return 'top';
  if (rules.vip && join.vip) return 'vip';
  if (rules.fanMin > 0 && join.fanLevel >= rules.fanMin) return 'fan';
  if (rules.subscribers && join.subscriber) return 'subscriber';
  if (rules.moderators && join.moderator) return 'moderator';
  return null;
}

/** When each viewer was last greeted, by their keys. */
export type GreetedViewers = Map<string, number>;

/** Those of the new joins that are greeted now; they are noted in `greeted`. */
export function selectGreetings(
  joins: readonly EntranceJoin[],
  rules: EntranceRules,
  greeted: GreetedViewers,
  now: number,
): EntranceJoin[] {
  const pauseMs = rules.cooldownMin * 60_000;
  return joins.filter(join => {
    const reason = entranceReason(join, rules);
    if (!reason) return false;
    const key = viewerKey(join.user);
    const last = greeted.get(key);
    if (reason !== 'test' && last !== undefined && now - last < pauseMs) return false;
    greeted.set(key, now);
    return true;
  });
}

export const greetingSettings = {
  /** How long a greeting stays on screen. */
  seconds: number(6, 3, 20),
  /** Whether it says why the viewer is greeted. */
  badge: flag(),
};

/** What the streamer wrote for the line under the name; empty for the reason's own. */
export const entranceText = ({ text }: WidgetSettings): string => {
  const written = stringOr(text, '');
  return written.trim() ? written : '';
};
