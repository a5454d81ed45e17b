/*
 * Turns settings and live data into the strip of lanes. It works out which lanes are on and their
 * latest entries, decides between real events, samples and nothing, and then draws all lanes at
 * once or one at a time. Samples appear during a demo, as a sample, or in a preview where nothing
 * has happened yet. A slow clock keeps the ages moving, and a timer ends the demo.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useNow } from '@/core/time/useNow';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { useInTurn } from '@/overlay/time/useInTurn';
import { lookTransition } from '@/overlay/transitions/rules';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { Arriving } from './Arriving';
import { EventBarLane } from './EventBarLane';
import { activeLanes, eventBarLook, type LaneId, laneEntry } from './rules';
import { sampleLaneEntry } from './samples';
import { eventBarTheme } from './themes';
import './eventBar.css';

const demoMs = 8000;
/** How long ago something happened is told in steps that are longer than this. */
const clockMs = 15_000;
/** How long ago the first sample of a preview is. */
const sampleAgeMs = 95_000;

/** The latest event of each kind in one strip. */
export default function EventBarWidget({ widget, stats, games, preview, sample, demoAt }: WidgetViewProps) {
  const { settings } = widget;
  const look = eventBarLook(settings);
  const theme = eventBarTheme(settings);
  const lanes = activeLanes(settings);
  // Runs parallel to lanes: entries[place] belongs to lanes[place], which the drawing below relies
  // on.
  const entries = lanes.map(lane => laneEntry(lane, games.moments?.eventBar?.lanes, stats.topGiftStream));
  const demo = useDemo(demoAt);
  const isEmpty = entries.every(entry => entry === null);
  const isSample = demo !== null || sample || (preview && isEmpty);
  // Without lanes even a demo shows nothing. With lanes, an empty bar is hidden only if hideEmpty
  // is on and no samples are due.
  const isShown = lanes.length > 0 && (isSample || !isEmpty || !look.hideEmpty);
  const now = useNow(look.ago && isShown, clockMs);
  // Five lanes or more go into two rows; the column count is rounded up, so 5 lanes take 3 columns
  // and 7 take 4.
  const isCrowded = !look.carousel && lanes.length > 4;
  // A count of 0 stands for having nothing to turn: the bar layout or a hidden carousel.
  const turn = useInTurn(look.carousel && isShown ? lanes.length : 0, look.intervalMs);
  // Must stay below the hooks, which React needs in the same order at each rendering.
  if (!isShown) return null;

  // The first demo sample happens as the demo starts, that of a preview 95 seconds ago, and each
  // further place is 40 seconds older. The clock moves in steps and may lag behind the start of
  // the demo, so the later of the two counts as now.
  const draw = (lane: LaneId, place: number) => (
    <EventBarLane
      key={lane}
      {...{ lane, look, isSample }}
      isLow={isCrowded}
      entry={isSample ? sampleLaneEntry(lane, place, demo ?? now - sampleAgeMs) : entries[place]!}
      now={Math.max(now, demo ?? 0)}
    />
  );
  const choice = lookTransition(settings, theme);
  return (
    <FitBox size={designSizeOf(widget)}>
      <div
        className="eb"
        data-theme={theme.id}
        data-glow-part="bar"
        data-carousel={look.carousel ? '' : undefined}
        data-crowded={isCrowded ? '' : undefined}
        style={{ '--columns': Math.ceil(lanes.length / 2) } as CSSProperties}
      >
        {look.carousel ? (
          <Arriving key={lanes[turn]} choice={choice}>
            {draw(lanes[turn]!, turn)}
          </Arriving>
        ) : (
          <Arriving choice={choice}>{lanes.map(draw)}</Arriving>
        )}
      </div>
    </FitBox>
  );
}

/** When the demo that runs was begun, or null. */
function useDemo(demoAt: number | undefined): number | null {
  // Holds the time of the start and not just a flag: a demo begun while another runs changes it,
  // the cleanup drops the old timer, and the new demo gets its full 8 seconds.
  const [startedAt, setStartedAt] = useState<number | null>(null);
  useOnChange(demoAt, () => setStartedAt(Date.now()));
  useEffect(() => {
    if (startedAt === null) return;
    const timer = setTimeout(() => setStartedAt(null), demoMs);
    return () => clearTimeout(timer);
  }, [startedAt]);
  return startedAt;
}
