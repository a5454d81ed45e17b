/*
 * Ranks viewers by coins or likes and draws them in the chosen design. The stats are calmed first,
 * then cut to three rows and kept stable, and only that result reaches the design. With nobody
 * ranked, a preview shows faded sample rows and a live overlay shows nothing.
 */
import { type ComponentType, useMemo } from 'react';
import type { DesignBox } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useStable } from '@/overlay/stage/useStable';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { PodiumCircles } from './PodiumCircles';
import { PodiumSpotlight } from './PodiumSpotlight';
import { PodiumSteps } from './PodiumSteps';
import { PodiumStrip } from './PodiumStrip';
import { type PodiumDesign, type PodiumRow, podiumDesign, podiumRows, samplePodiumRows } from './rules';
import './podium.css';

export interface PodiumDesignProps {
  /**
   * At most three, in rank order; circles and steps rearrange them through standingRows.
   */
  rows: readonly PodiumRow[];
  showScore: boolean;
}

/** Each is drawn for a size of its own, whoever stands on it: names that come and go make nothing jump. */
const designs: Record<PodiumDesign, [Design: ComponentType<PodiumDesignProps>, size: DesignBox]> = {
  circles: [PodiumCircles, { w: 250, h: 132 }],
  steps: [PodiumSteps, { w: 214, h: 126 }],
  strip: [PodiumStrip, { w: 330, h: 38 }],
  spotlight: [PodiumSpotlight, { w: 220, h: 150 }],
};

/** As long as rows slide to another place. */
const changeEveryMs = 600;

export default function PodiumWidget({ widget: { settings }, stats, preview }: WidgetViewProps) {
  const calmStats = useCalm(stats, changeEveryMs);
  // podiumRows builds new objects on each run, so equal results are not identical. The memo skips
  // the run while stats and metric stay the same.
  const live = useStable(useMemo(() => podiumRows(calmStats, settings.metric), [calmStats, settings.metric]));
  const standIn = live.length === 0;
  // Has to come after the hooks, which React needs to run on each render.
  if (standIn && !preview) return null;
  const design = podiumDesign(settings);
  const [Design, size] = designs[design];
  return (
    <FitBox size={size}>
      <div className="pd" data-theme={design} data-panel="" style={{ opacity: standIn ? 0.7 : 1 }}>
        <Design rows={standIn ? samplePodiumRows() : live} showScore={settings.showScore !== false} />
      </div>
    </FitBox>
  );
}
