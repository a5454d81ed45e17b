import { useRef, useState } from 'react';
import { useTicker } from '@/core/time/useTicker';
import { useOnChange } from '@/overlay/queues/useOnChange';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { boxEnd, lastBoxEnd, liveBoxes, type TreasureBox } from './rules';
import { sampleBox } from './samples';

type Input = Pick<WidgetViewProps, 'widget' | 'games' | 'demoAt' | 'stopAt'>;

/** The chests that are on now, the newest last, and the time at which they were looked at. */
export function useBoxes({ widget: { settings }, games, demoAt, stopAt = 0 }: Input) {
  const [demo, setDemo] = useState<TreasureBox | null>(null);
  const demos = useRef(0);
  useOnChange(demoAt, () => setDemo(sampleBox(--demos.current, Date.now())));

  const told = games.moments?.treasureBox?.boxes ?? [];
  // A stop ends a demo; viewers can still open the others.
  const boxes = demo && demo.at > stopAt ? [...told, demo] : told;
  const clock = useTicker(boxes.length > 0, lastBoxEnd(boxes, settings));
  // The clock stands while nobody can see the page, and chests come all the same.
  const now = Math.max(clock, ...boxes.map(({ at }) => at));
  if (demo && now >= boxEnd(demo, settings)) setDemo(null);
  return { boxes: liveBoxes(boxes, settings, now), now };
}
