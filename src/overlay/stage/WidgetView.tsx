import { memo, Suspense, useMemo } from 'react';
import { captionText } from '@/core/model/text/format';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { useFromTheStart } from './useFromTheStart';
import { useWidgetComponent } from './useWidgetComponent';
import { sameWidgetProps } from './widgetDeps';

/** Draws a widget with the view of its kind, and again only when something that the kind reads has changed. */
export const WidgetView = memo(function WidgetView(props: WidgetViewProps) {
  const View = useWidgetComponent(props.widget.kind);
  const live = useFromTheStart(props, View !== undefined);
  const widget = useMemo(() => withCaption(props.widget), [props.widget]);
  if (!View) return null;
  return (
    <Suspense fallback={null}>
      <View {...live} widget={widget} />
    </Suspense>
  );
}, sameWidgetProps);

/** The timer takes its title as it is to be shown. */
function withCaption(widget: WidgetViewProps['widget']): WidgetViewProps['widget'] {
  if (widget.kind !== 'timer') return widget;
  const title = captionText(widget.settings.title, 'סאבאתון');
  return { ...widget, settings: { ...widget.settings, title } };
}
