import { useMemo, useState } from 'react';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { useRepeat } from '@/overlay/time/useRepeat';
import { leaderboardMetric, rotationPlan } from './rules';

/** What is ranked now: a combined board shows several rankings in turn, beginning with the first. */
export function useShownMetric(settings: WidgetSettings): string {
  const metric = leaderboardMetric(settings);
  const plan = useMemo(() => rotationPlan(settings), [settings]);
  const [turn, setTurn] = useState(0);
  const shown = plan[turn % plan.length]!;
  useRepeat(() => setTurn(turn + 1), shown.ms, { active: metric === 'combined' && plan.length > 1 });
  return metric === 'combined' ? shown.metric : metric;
}
