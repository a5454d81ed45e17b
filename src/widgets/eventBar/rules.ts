import type { ChatUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import { stringOr } from '@/core/model/text/format';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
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

export const eventBarSettings = {
  layout: choice('bar', 'carousel'),
  /** Seconds for each lane of the carousel. */
  interval: number(5, 2, 30),
  avatars: flag(),
  labels: flag(),
  /** How long ago each event was. */
  ago: flag(),
  hideEmpty: flag(),
};

export type EventBarTheme = ReturnType<typeof eventBarLook>;

export function eventBarLook(settings: WidgetSettings) {
  const { layout, interval, ...shown } = readSettings(eventBarSettings, settings);
  return {
    ...shown,
    carousel: layout === 'carousel',
    intervalMs: 1000 * interval,
    /** Stands for the name where nothing has happened yet. */
    empty: stringOr(settings.empty, '—'),
  };
}
