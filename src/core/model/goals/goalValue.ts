/** How far a goal has come: the same figure on the overlay, on the dashboard and for the host's automations. */

import { giftKey } from '../gifts/giftKey';
import type { GamesState } from '../live/live';
import type { StatsRecord } from '../live/stats';
import { nonEmptyOr, numberOr } from '../text/format';
import { cutText } from '../text/textDirection';
import type { WidgetRecord, WidgetSettings } from '../widgets/widget';
import { type StreamOffset, streamOffsetValue } from './meters';

/** What the host counts for goals alone. */
export interface GoalCounters {
  /** When viewers subscribed. */
  subs: number[];
  /** When the streamer last began to count subscribers anew. */
  subsResetAt: number;
  /** Counters that only the streamer moves, kept between streams, by the name that `counterName` gives them. */
  custom: Record<string, number>;
}

/** Where the streamer last let the meters that count likes begin anew. */
export interface LikeMeters {
  tapGoal?: StreamOffset | null;
  likeBalloon?: StreamOffset | null;
}

/** The state of all goals and meters; each other meter adds its own part from its own folder. */
export interface GoalsState extends LikeMeters {
  counters?: GoalCounters;
}

declare module '../live/live' {
  interface GamesState {
    goals?: GoalsState;
  }
}

const longestName = 24;

/**
 * Two goals whose counters have the same name count together. What is counted already lies under names of Latin and
 * Hebrew letters alone; a name that has none of them keeps those of its own script.
 */
export function counterName(value: unknown): string {
  const typed = typeof value === 'string' ? value.toLowerCase() : '';
  const name = typed.replace(/[^a-z0-9א-ת_-]/g, ''); // untranslated: what names may hold
  const isNamed = /[a-zא-ת]/.test(name); // untranslated: letters
  return cutText(isNamed ? name : typed.replace(/[^\p{L}\p{M}\p{N}_-]/gu, ''), longestName) || 'main';
}

export const goalGift = ({ gift }: WidgetSettings): string => nonEmptyOr(gift, 'Heart Me');

/** Gifts and counters may have any name, "constructor" and "__proto__" too. */
const entryOf = (map: Readonly<Record<string, number>> | undefined, name: string): number =>
  map && Object.hasOwn(map, name) ? numberOr(map[name], 0) : 0;

interface Source {
  settings: WidgetSettings;
  stats: StatsRecord;
  counters: GoalCounters | undefined;
}

const readers = {
  likes: ({ stats }) => stats.likes,
  coins: ({ stats }) => stats.coins,
  follows: ({ stats }) => stats.follows,
  shares: ({ stats }) => stats.shares,
  gift: ({ settings, stats }) => entryOf(stats.giftCounts, giftKey(goalGift(settings))),
  followersTotal: ({ stats }) => stats.streamer?.followers ?? 0,
  donations({ settings, stats }) {
    const currency = nonEmptyOr(settings.currency, 'USD').trim().toUpperCase();
    return entryOf(stats.donationsMonth, currency) / 100 + numberOr(settings.start, 0);
  },
  viewers: ({ stats }) => stats.viewers,
  comments: ({ stats }) => stats.messages,
  giftsCount: ({ stats }) => stats.gifts,
  subs({ stats, counters }) {
    const since = Math.max(stats.startedAt, counters?.subsResetAt ?? 0);
    return counters?.subs?.filter(at => at >= since).length ?? 0;
  },
  custom: ({ settings, counters }) => entryOf(counters?.custom, counterName(settings.counter)),
} satisfies Record<string, (source: Source) => number>;

export type GoalMetric = keyof typeof readers;

export const goalMetricOf = ({ metric }: WidgetSettings): GoalMetric =>
  typeof metric === 'string' && Object.hasOwn(readers, metric) ? (metric as GoalMetric) : 'likes';

/** What a goal widget has counted, since its last reset if that was in this stream. */
export function goalValue(
  { settings }: Pick<WidgetRecord, 'settings'>,
  stats: StatsRecord,
  games?: Pick<GamesState, 'goals'> | null,
): number {
  const counted = readers[goalMetricOf(settings)]({ settings, stats, counters: games?.goals?.counters });
  return streamOffsetValue(counted, stats.startedAt, {
    offset: numberOr(settings.offset, 0),
    offsetStream: numberOr(settings.offsetStream, Number.NaN),
  });
}
