import { useRef } from 'react';
import { widgetLook } from '@/overlay/looks';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { StageFrame } from './frame';
import { GlowHalo } from './GlowHalo';
import { textLookOf, textModeOf } from './textLook';
import { useEmojiColors } from './useEmojiColors';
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
  const box = useRef<HTMLDivElement>(null);
  useEmojiColors(box, textModeOf(widget.settings) !== 'solid');
  // Fireworks fill the whole frame whatever their size is set to.
  const scaled = widget.kind !== 'fireworks' && widget.scale !== 1;
  return (
    <div
      ref={box}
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
