import { widgetLook } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { StageFrame } from './frame';
import { GlowHalo } from './GlowHalo';
import { textLookOf } from './textLook';
import { WidgetView } from './WidgetView';

interface StageWidgetProps extends WidgetViewProps {
  boxOf: StageFrame['boxOf'];
  accent: string | undefined;
  /** A new text is a new event for the widget's halo. */
  eventKey: string;
}

/** A widget in its place, in the look that the streamer gave it. */
export function StageWidget({ boxOf, accent, eventKey, ...view }: StageWidgetProps) {
  const { widget } = view;
  const look = widgetLook(widget, accent);
  const textLook = textLookOf(widget);
  // Fireworks fill the whole frame whatever their size is set to.
  const scaled = widget.kind !== 'fireworks' && widget.scale !== 1;
  return (
    <div
      className="stage-widget"
      {...look.attrs}
      {...textLook.attrs}
      style={{
        ...look.style,
        ...textLook.style,
        ...boxOf(widget),
        transform: scaled ? `scale(${widget.scale})` : undefined,
        overflow: widget.settings.clip === true ? 'hidden' : undefined,
      }}
    >
      <GlowHalo glow={look.glow} eventKey={eventKey} />
      <WidgetView {...view} />
    </div>
  );
}
