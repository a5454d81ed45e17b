import { useMemo, useState } from 'react';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { useRepeat } from '@/overlay/time/useRepeat';
import { leaderboardMetric, rotationPlan } from './rules';

/**
 * What is ranked now: a combined board shows several rankings in turn, beginning with the first. Those for which
 * `isEmpty` holds wait until somebody stands there, or the board would be gone for as long as their turn lasts.
 */
export function useShownMetric(settings: WidgetSettings, isEmpty: (metric: string) => boolean): string {
  const metric = leaderboardMetric(settings);
  const isCombined = metric === 'combined';
  const all = useMemo(() => rotationPlan(settings), [settings]);
  const filled = isCombined ? all.filter(entry => !isEmpty(entry.metric)) : [];
  const plan = filled.length > 0 ? filled : all;
  const [turn, setTurn] = useState('');
  const at = Math.max(
    0,
    plan.findIndex(entry => entry.metric === turn),
  );
  const shown = plan[at]!;
  useRepeat(() => setTurn(plan[(at + 1) % plan.length]!.metric), shown.ms, {
    active: isCombined && plan.length > 1,
  });
  return isCombined ? shown.metric : metric;
}
