/** What a leaderboard ranks, who stands on it, and what it is called. */
import type { ChatUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import type { Engager } from '@/core/model/live/streamTracker';
import { captionText, clampNumber, numberOr, stringOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { flag, nonZero, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { breakdownOf, engagementWeights, rankEngagers } from './engagement';

/** One place of the board. */
export interface LeaderRow {
  /** The viewer's: several may bear one name, or none. */
  id: string;
  name: string;
  avatar: string;
  value: number;
  /** Icons of what the viewer has done, where that is what counts. */
  parts?: string;
}

export interface MetricTitle {
  title: string;
  /** What is counted, as it stands above the figures. */
  unit: string;
}

export const leaderboardMetricTitles = translatedOnce(
  (): Record<string, MetricTitle> => ({
    likes: { title: translate('טופ לייקים'), unit: translate('לייקים') },
    coins: { title: translate('טופ מתנות'), unit: translate('מטבעות') },
    shares: { title: translate('טופ שיתופים'), unit: translate('שיתופים') },
    chat: { title: translate('טופ צ׳אט'), unit: translate('הודעות') },
    points: { title: translate('טופ נקודות'), unit: translate('נקודות') },
    supporters: { title: translate('טופ 20 תומכים'), unit: translate('מטבעות') },
    donors: { title: translate('טופ תורמים'), unit: translate('תרומות') },
    engagers: { title: translate('המעורבים ביותר'), unit: translate('נקודות') },
  }),
);

/** Whether the title is one that a board gets by itself, and not the streamer's own. */
export const isMetricTitle = (title: string): boolean =>
  Object.values(leaderboardMetricTitles()).some(known => known.title === title);

const metricTitle = (metric: string, pointsName: string): MetricTitle =>
  metric === 'points' && pointsName
    ? { title: translate('טופ {0}', pointsName), unit: pointsName }
    : (leaderboardMetricTitles()[metric] ?? { title: translate('מובילים'), unit: '' });

/**
 * A title that was left as it came follows what is ranked, what the streamer calls the points, and how many places there
 * are.
 */
export function leaderboardTitle(
  settings: WidgetSettings,
  shownMetric: string,
  pointsName = '',
): MetricTitle {
  const { title, unit } = metricTitle(shownMetric, pointsName);
  const own = captionText(settings.title, '');
  const follows = settings.metric === 'combined' || !own || isMetricTitle(own);
  if (!follows) return { title: own, unit };
  const isCounted = shownMetric === 'supporters';
  return {
    title: isCounted ? translate('טופ {0} תומכים', shownPlaces(settings, shownMetric)) : title,
    unit,
  };
}

// ---- Rows ---------------------------------------------------------------------------------------------------

const rowOf = ({ id, name, avatar }: ChatUser, value: number): LeaderRow => ({ id, name, avatar, value });

/** Everyone whom the host ranks by the metric, in its order. */
export function metricRows(stats: StatsRecord, metric: string): LeaderRow[] {
  switch (metric) {
    case 'coins':
      return stats.topGifters.map(({ user, coins }) => rowOf(user, coins));
    case 'donors':
      return (stats.topDonors ?? []).map(({ user, value }) => rowOf(user, value / 100));
    case 'points':
      // A like may be worth a hundredth of a point, which would flicker behind every number.
      return stats.topPoints.map(({ user, value }) => rowOf(user, Math.round(value)));
    default:
      return rankedUsers(stats, metric).map(({ user, value }) => rowOf(user, value));
  }
}

function rankedUsers(stats: StatsRecord, metric: string) {
  switch (metric) {
    case 'shares':
      return stats.topSharers;
    case 'chat':
      return stats.topChatters;
    case 'supporters':
      return stats.topSupporters ?? [];
    default:
      return stats.topLikers;
  }
}

const mostEngagers = 10;

export const engagerRows = (engagers: readonly Engager[], settings: WidgetSettings): LeaderRow[] =>
  rankEngagers(engagers, engagementWeights(settings), mostEngagers).map(
    ({ engager: { user, counts }, score }) => ({
      ...rowOf(user, score),
      ...(settings.showBreakdown !== false && { parts: breakdownOf(counts) }),
    }),
  );

const sampleNames = translatedOnce(() => [
  translate('נועה'),
  translate('איתי'),
  translate('דנה'),
  translate('עומר'),
  translate('מאיה'),
]);

const sampleRows = (values: readonly number[], parts: readonly string[] = []): LeaderRow[] =>
  sampleNames().map((name, place) => ({
    id: name,
    name,
    avatar: '',
    value: values[place]!,
    ...(parts[place] && { parts: parts[place] }),
  }));

/** What editors show of a board that nobody stands on yet. */
export const sampleLeaderRows = translatedOnce(() => sampleRows([2300, 1800, 950, 610, 300]));
export const sampleEngagers = ({ showBreakdown }: WidgetSettings): LeaderRow[] =>
  sampleRows([486, 352, 219, 140, 75], showBreakdown === false ? [] : ['❤💬↗➕', '❤💬➕', '❤↗', '❤💬', '❤']);

export const shownPlaces = ({ count }: WidgetSettings, metric: string): number =>
  clampNumber(numberOr(count, 0) || 5, 5, 1, metric === 'supporters' ? 20 : 10);

// ---- Boards that take turns -----------------------------------------------------------------------------------

export interface RotationEntry {
  metric: string;
  on: boolean;
  ms: number;
}

/** In seconds, until the next board. */
const turnSeconds = nonZero(number(7, 3, 120));

/** Which boards a combined one shows in turn, and for how long each. */
export const rotationSettings = {
  showLikes: flag(),
  likesSec: turnSeconds,
  showGifts: flag(),
  giftsSec: turnSeconds,
  showShares: flag(false),
  sharesSec: turnSeconds,
  'rot.engagers': flag(false),
  'rot.engagersSec': turnSeconds,
  'rot.points': flag(false),
  'rot.pointsSec': turnSeconds,
  'rot.chat': flag(false),
  'rot.chatSec': turnSeconds,
};

/** With nothing chosen, likes and coins. */
export function rotationPlan(settings: WidgetSettings): RotationEntry[] {
  const read = readSettings(rotationSettings, settings);
  const entry = (metric: string, on: boolean, seconds: number): RotationEntry => ({
    metric,
    on,
    ms: 1000 * seconds,
  });
  const all = [
    entry('likes', read.showLikes, read.likesSec),
    entry('coins', read.showGifts, read.giftsSec),
    entry('shares', read.showShares, read.sharesSec),
    entry('engagers', read['rot.engagers'], read['rot.engagersSec']),
    entry('points', read['rot.points'], read['rot.pointsSec']),
    entry('chat', read['rot.chat'], read['rot.chatSec']),
  ];
  const shown = all.filter(({ on }) => on);
  return shown.length > 0 ? shown : all.slice(0, 2);
}

export const leaderboardMetric = ({ metric }: WidgetSettings): string => stringOr(metric, 'likes');
