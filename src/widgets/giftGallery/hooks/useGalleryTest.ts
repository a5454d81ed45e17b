import { useEffect, useEffectEvent, useState } from 'react';
import type { GoalProgress } from '@/core/model/gifts/giftGoals';
import { useOnChange } from '@/overlay/queues/useOnChange';
import {
  emptyGalleryWeek,
  type GalleryWeek,
  galleryTestRestMs,
  galleryTestStepMs,
  galleryTestWeeks,
} from '../rules';
import { onGalleryTest } from '../testBurst';

/** A week in which a test viewer sends a gift until it is lit, in place of the real one for as long as it plays. */
export function useGalleryTest(celebrateMs: number, stopAt: number | undefined) {
  const [week, setWeek] = useState<GalleryWeek | null>(null);
  const [timers] = useState<ReturnType<typeof setTimeout>[]>(() => []);
  useEffect(() => () => stop(timers), [timers]);
  useOnChange(stopAt, () => {
    stop(timers);
    setWeek(null);
  });

  const play = (target: GoalProgress, shown: GalleryWeek | null) => {
    stop(timers);
    const now = Date.now();
    const base = shown && now < shown.periodEnd ? shown : emptyGalleryWeek(now);
    const weeks = galleryTestWeeks(target, base, now);
    timers.push(...weeks.map((each, i) => setTimeout(() => setWeek(each), galleryTestStepMs * (i + 1))));
    const length = galleryTestStepMs * weeks.length + celebrateMs + galleryTestRestMs;
    timers.push(setTimeout(() => setWeek(null), length));
  };
  return { week, play };
}

const stop = (timers: ReturnType<typeof setTimeout>[]) => timers.splice(0).forEach(clearTimeout);

const newestDemoMs = 5000;

/** Calls back when the streamer asks for a test: beside the panel for this widget alone, or on all overlays. */
export function useGalleryTestRequest(
  widgetId: string,
  demoAt: number | undefined,
  onTest: () => void,
): void {
  const tell = useEffectEvent(onTest);
  useEffect(() => onGalleryTest(id => id === widgetId && tell()), [widgetId]);
  useEffect(() => {
    if (demoAt && Date.now() - demoAt < newestDemoMs) tell();
  }, [demoAt]);
}
