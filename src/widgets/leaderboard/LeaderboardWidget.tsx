import { useCallback, useMemo } from 'react';
import { useStable } from '@/overlay/stage/useStable';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { DesignedLeaderboard } from './board/DesignedLeaderboard';
import { OlderLeaderboard } from './older/OlderLeaderboard';
import {
  engagerRows,
  leaderboardMetric,
  leaderboardTitle,
  metricRows,
  sampleEngagers,
  sampleLeaderRows,
  shownPlaces,
} from './rules';
import { leaderboardDesign, leaderboardDesignId } from './themes';
import { useShownMetric } from './useShownMetric';

/** As long as rows slide: two who pass each other again and again are seen to do so, and names can be read. */
const changeEveryMs = 600;

export default function LeaderboardWidget({
  widget: { settings },
  stats,
  games,
  glow,
  preview,
  sample,
}: WidgetViewProps) {
  // Only boards that show engagement are drawn again for it.
  const countsAll = ['engagers', 'combined'].includes(leaderboardMetric(settings));
  const calmStats = useCalm(stats, changeEveryMs);
  const engagers = useCalm(countsAll ? games.stats?.engagers : undefined, changeEveryMs);
  const rowsOf = useCallback(
    (metric: string) =>
      metric === 'engagers' ? engagerRows(engagers ?? [], settings) : metricRows(calmStats, metric),
    [calmStats, engagers, settings],
  );
  // In editors samples stand in.
  const metric = useShownMetric(settings, each => !preview && rowsOf(each).length === 0);
  const live = useStable(
    useMemo(() => rowsOf(metric).slice(0, shownPlaces(settings, metric)), [rowsOf, metric, settings]),
  );

  const standIn = live.length === 0;
  const samples = metric === 'engagers' ? sampleEngagers(settings) : sampleLeaderRows();
  const rows = useStable(standIn && preview ? samples.slice(0, shownPlaces(settings, metric)) : live);
  if (rows.length === 0) return null;

  const { title, unit } = leaderboardTitle(settings, metric, calmStats.pointsName);
  const board = { rows, title, settings, standIn };
  const design = leaderboardDesign(leaderboardDesignId(settings));
  // Another ranking is another board: it comes on with its entrance, and nobody has gained or lost.
  return design ? (
    <DesignedLeaderboard key={metric} {...board} {...{ design, metric, glow }} demo={standIn || sample} />
  ) : (
    <OlderLeaderboard key={metric} {...board} unit={unit} />
  );
}
