import type { ChatUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import { clampNumber, stringOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** In the order in which they usually stand, and whether a new widget shows them. */
const lanesOn = {
  follow: true,
  gift: true,
  top: true,
  share: true,
  like: false,
  subscribe: false,
  join: false,
};

export type LaneId = keyof typeof lanesOn;
/** What the host keeps a lane of; the greatest gift stands in the statistics. */
export type EventLane = Exclude<LaneId, 'top'>;

export const laneOrder = Object.keys(lanesOn) as LaneId[];

/** The latest event of a kind, with the fields that such an event has. */
export interface LaneEntry {
  user: ChatUser;
  at: number;
  gift?: string;
  image?: string;
  count?: number;
  /** Of the whole gift. */
  coins?: number;
}

export type LaneEntries = Partial<Record<EventLane, LaneEntry>>;

declare module '@/core/model/live/live' {
  interface Moments {
    eventBar?: { lanes: LaneEntries };
  }
}

export const laneKeyOf = (lane: LaneId): string => `lane.${lane}`;

export function laneEnabled(settings: WidgetSettings, lane: LaneId): boolean {
  const stored = settings[laneKeyOf(lane)];
  return typeof stored === 'boolean' ? stored : lanesOn[lane];
}

/** All lanes in the streamer's order; those that it doesn't name follow in the usual one. */
export function fullLaneOrder({ order }: WidgetSettings): LaneId[] {
  const named = stringOr(order, '')
    .split(',')
    .map(name => name.trim())
    .filter((name): name is LaneId => laneOrder.includes(name as LaneId));
  return [...new Set([...named, ...laneOrder])];
}

/** The lanes to draw. */
export const activeLanes = (settings: WidgetSettings): LaneId[] =>
  fullLaneOrder(settings).filter(lane => laneEnabled(settings, lane));

export function laneEntry(
  lane: LaneId,
  lanes: LaneEntries | undefined,
  top: StatsRecord['topGiftStream'],
): LaneEntry | null {
  return (lane === 'top' ? top : lanes?.[lane]) ?? null;
}

export interface EventBarTheme {
  carousel: boolean;
  /** Between two lanes of the carousel. */
  intervalMs: number;
  avatars: boolean;
  labels: boolean;
  ago: boolean;
  /** Stands for the name where nothing has happened yet. */
  empty: string;
  hideEmpty: boolean;
}

export const eventBarLook = (settings: WidgetSettings): EventBarTheme => ({
  carousel: settings.layout === 'carousel',
  intervalMs: clampNumber(settings.interval, 5, 2, 30) * 1000,
  avatars: settings.avatars !== false,
  labels: settings.labels !== false,
  ago: settings.ago !== false,
  empty: stringOr(settings.empty, '—'),
  hideEmpty: settings.hideEmpty !== false,
});
