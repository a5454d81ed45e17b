import { initialLiveState } from '@/core/live/liveState';
import type { AppData } from '@/core/model/data/appData';
import { overlayData } from '@/core/model/data/overlayData';
import { isRecord } from '@/core/model/data/parseRecord';
import type { GamesState, HostMessage } from '@/core/model/live/live';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { isWidgetKind, type WidgetRecord } from '@/core/model/widgets/widget';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { readsEngagers, widgetDepsOf } from '@/core/model/widgets/widgetReads';
import type { LiveRecordName } from '../contract';

/** What an overlay page shows, and with it what it has to be told several times a second. */
export interface OverlayPart {
  stats: ReadonlySet<string>;
  kinds: ReadonlySet<string>;
  games: boolean;
  engagers: boolean;
  /** What plays on the stream, and never on this page: a single widget may have no use for it. */
  deafTo?: ReadonlySet<HostMessage['t']>;
}

/** `link` as the page tells it in its greeting. */
export function overlayPart(data: AppData, link: string): OverlayPart {
  if (link === 'dock')
    return { stats: new Set(['chat', 'topGifters']), kinds: new Set(), games: false, engagers: false };
  const shown = overlayData(data, link);
  const alone = linkWidget(shown, link);
  const widgets = [...(alone ? [alone] : []), ...shown.profiles.flatMap(profile => profile.widgets)].filter(
    widget => widget.visible,
  );
  const reads = widgets.map(widgetDepsOf);
  return {
    stats: new Set(reads.flatMap(({ stats }) => stats)),
    kinds: new Set(widgets.map(({ kind }) => kind)),
    games: reads.some(({ inputs }) => inputs.includes('games')),
    engagers: widgets.some(readsEngagers),
    ...(alone && { deafTo: new Set(neverPlayedBy(alone)) }),
  };
}

function neverPlayedBy(widget: WidgetRecord): HostMessage['t'][] {
  const { kind, settings } = widget;
  // A glow may flare up at each of them.
  const hearsAlerts = widgetDepsOf(widget).inputs.includes('feed') || settings['lk.glowAnim'] === 'flare';
  return [
    ...(hearsAlerts ? [] : ['alert' as const]),
    ...(kind === 'screen' ? [] : ['action' as const]),
    ...(kind === 'vip' ? [] : ['vip' as const]),
  ];
}

export const isCut = (name: LiveRecordName): boolean => name === 'stats' || name === 'games';

/** The same for all overlays that are told the same of a record. */
export function partName(name: LiveRecordName, { stats, kinds, games, engagers }: OverlayPart): string {
  if (name === 'stats') return [...stats].sort().join();
  return games ? [...kinds, `engagers ${engagers}`].sort().join() : '';
}

/** The record with the lists emptied that the page doesn't show; the plain figures are always there. */
export const cutRecord = (name: LiveRecordName, record: unknown, part: OverlayPart): unknown =>
  name === 'stats' ? cutStats(record as StatsRecord, part) : cutGames(record as GamesState, part);

const forAll = new Set(['last', 'streamer']);

function cutStats(stats: StatsRecord, part: OverlayPart): StatsRecord {
  const isShort = ([field, value]: [string, unknown]) =>
    typeof value !== 'object' || forAll.has(field) || part.stats.has(field);
  return { ...emptyLiveStats, ...Object.fromEntries(Object.entries(stats).filter(isShort)) };
}

/** What stands in these groups bears the names of widgets, and no widget reads what belongs to another. */
const groups = ['play', 'words', 'arena', 'moments', 'feeds'] as const;

/** What is open in an editor, such as the questions of a quiz: it is large, and has the answers in it. */
const withoutEdited = (record: unknown): unknown =>
  isRecord(record) && record.editing ? { ...record, editing: null } : record;

function cutGames(games: GamesState, part: OverlayPart): GamesState {
  if (!part.games) return initialLiveState.games;
  const result: Record<string, unknown> = { ...games };
  for (const group of groups) {
    const own = Object.entries(games[group] ?? {})
      .filter(([name]) => !isWidgetKind(name) || part.kinds.has(name))
      .map(([name, record]) => [name, withoutEdited(record)]);
    if (games[group]) result[group] = Object.fromEntries(own);
  }
  const { stats } = result;
  if (isRecord(stats) && !part.engagers) result.stats = { ...stats, engagers: [] };
  return result as unknown as GamesState;
}
