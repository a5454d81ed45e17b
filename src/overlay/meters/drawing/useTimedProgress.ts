import { useTicker } from '@/core/time/useTicker';
import type { WidgetViewProps } from '@/overlay/widgetContract';

/** How far a demo of this length is, from 0 to 1, drawn twenty times a second; null while none runs. */
export function useTimedProgress(
  { demoAt = 0, stopAt = 0 }: Pick<WidgetViewProps, 'demoAt' | 'stopAt'>,
  ms: number,
): number | null {
  const wanted = demoAt > stopAt;
  const now = useTicker(wanted, demoAt + ms, () => 50);
  const progress = (now - demoAt) / ms;
  return wanted && progress >= 0 && progress < 1 ? progress : null;
}
