/*
 * Compares props by identity: those that concern every view, then the inputs and single stats that
 * the widget's kind and settings call for.
 */
import { widgetDepsOf } from '@/core/model/widgets/widgetReads';
import type { WidgetViewProps } from '@/overlay/widgetContract';

const readByAll = [
  'widget',
  'preview',
  'sample',
  'accent',
  'glow',
  'alert',
  'vip',
  'action',
  'demoAt',
  'stopAt',
  'onVipDone',
  'onActionDone',
] as const satisfies (keyof WidgetViewProps)[];

/** Whether a view need not be drawn again: what each kind reads, `widgetReads` tells. */
export function sameWidgetProps(previous: WidgetViewProps, next: WidgetViewProps): boolean {
  // The next widget is enough to ask: if the previous one was another object, `readByAll` already
  // tells them apart.
  const { stats, inputs } = widgetDepsOf(next.widget);
  return (
    readByAll.every(name => previous[name] === next[name]) &&
    inputs.every(name => previous[name] === next[name]) &&
    stats.every(field => previous.stats[field] === next.stats[field])
  );
}
