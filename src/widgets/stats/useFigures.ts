import { useMemo, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { useOnChange } from '@/overlay/queues/useOnChange';
import { useCalm } from '@/overlay/time/useCalm';
import { useRepeat } from '@/overlay/time/useRepeat';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { statsDemoData } from './demo';
import { areEmpty } from './rules';

const tickMs = 2400;
const demoTicks = 3;
const demoHoldsMs = 5000;
/** Likes come several times a second, and numbers that never rest can't be read. */
const changeEveryMs = 900;

type Props = Pick<WidgetViewProps, 'stats' | 'games' | 'preview' | 'sample' | 'demoAt'>;

/** The stream's figures, or in an editor those of a made-up stream while there are none; null for nothing to show. */
export function useFigures({ stats, games, preview, sample: isSample, demoAt }: Props, carry: boolean) {
  const sample = games.stats?.stats;
  const live = useCalm(
    useMemo(() => ({ stats, sample }), [stats, sample]),
    changeEveryMs,
  );
  const hasNone = areEmpty(stats) && !carry;
  const isDemo = preview && (isSample || hasNone);
  const [tick, setTick] = useState(0);
  useRepeat(() => setTick(count => count + 1), tickMs, { active: isDemo, firstMs: 1500, againMs: 800 });
  useOnChange(demoAt, () => {
    if (isDemo && Date.now() - demoAt! < demoHoldsMs) setTick(count => count + demoTicks);
  });
  const stillAt = useStillAt();
  const demo = useMemo(
    () => (isDemo ? statsDemoData(tick, stillAt ?? Date.now()) : null),
    [isDemo, tick, stillAt],
  );
  if (demo) return demo;
  return sample || !hasNone ? live : null;
}
