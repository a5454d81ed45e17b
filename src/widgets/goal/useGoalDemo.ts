import { useLayoutEffect, useState } from 'react';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { goalDemo } from './rules';

/** The filled share while a demo runs: the goal fills, stays full for a moment and empties; null without one. */
export function useGoalDemo({
  demoAt,
  stopAt = 0,
}: Pick<WidgetViewProps, 'demoAt' | 'stopAt'>): number | null {
  const [fraction, setFraction] = useState<number | null>(null);
  useLayoutEffect(() => {
    if (demoAt === undefined || demoAt <= stopAt) return;
    let frame = 0;
    const draw = () => {
      const now = goalDemo(Date.now() - demoAt);
      setFraction(now);
      if (now !== null) frame = requestAnimationFrame(draw);
    };
    draw();
    return () => {
      cancelAnimationFrame(frame);
      setFraction(null);
    };
  }, [demoAt, stopAt]);
  return fraction;
}
