import { useEffect, useReducer, useRef, useState } from 'react';
import type { WidgetViewProps } from '@/overlay/widgetContract';

/**
 * Views play what changes while they are there. A view whose code comes a moment late is first drawn with what there
 * was when its widget appeared, and at once again with what there is now: so it plays what has happened meanwhile.
 */
export function useFromTheStart(props: WidgetViewProps, ready: boolean): WidgetViewProps {
  const [first] = useState(props);
  const begun = useRef(ready);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!ready || begun.current) return;
    begun.current = true;
    if (props !== first) redraw();
  }, [ready, props, first]);
  if (begun.current) return props;
  const { widget, preview, sample, accent, glow } = props;
  return { ...first, widget, preview, sample, accent, glow };
}
