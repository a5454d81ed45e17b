import type { CSSProperties, ReactNode } from 'react';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';

/** What may run behind a widget: `&video=snow` takes another one. */
const videos: Record<string, string> = {
  room: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
  night: 'linear-gradient(160deg, #050608, #1a1d2b)',
  snow: 'linear-gradient(160deg, #fff, #d9e8f5)',
};
export const video = videos[new URLSearchParams(location.search).get('video') ?? 'room'];

/** In frame units. */
export const frames = { portrait: [360, 640], landscape: [640, 360] } as const;
/** What is seen of the frame around a widget. */
export const border = 30;

export interface WidgetWindowProps {
  widget: WidgetRecord;
  orientation: Orientation;
  /** Pixels in a frame unit. */
  px: number;
  /** Of the frame, for widgets that are taller than it. */
  height?: number;
  /** What its box has of the widget's usual width or height, whichever is less: its letters may be so much smaller. */
  shrunk?: number;
  /** Widgets may show nothing on air. */
  onAir?: boolean;
  /** A stage with the widget on it. */
  children: ReactNode;
}

/** A widget in its place, with as much of the frame as there is around it. */
export function WidgetWindow({
  widget,
  orientation,
  px,
  height = frames[orientation][1],
  shrunk = 1,
  onAir = false,
  children,
}: WidgetWindowProps) {
  const [width] = frames[orientation];
  const { x, y, w, h } = widget.rect[orientation];
  const opening: CSSProperties = {
    position: 'relative',
    overflow: 'hidden',
    // Widgets measure their words; without this the browser looks at all of the page each time.
    contain: 'strict',
    flex: 'none',
    width: ((w * width) / 100 + 2 * border) * px,
    height: ((h * height) / 100 + 2 * border) * px,
    background: video,
  };
  const frame: CSSProperties = {
    position: 'absolute',
    width: width * px,
    height: height * px,
    left: (border - (x * width) / 100) * px,
    top: (border - (y * height) / 100) * px,
  };
  return (
    <div style={opening} data-on-air={onAir || undefined} data-shrunk={shrunk}>
      <div style={frame}>{children}</div>
    </div>
  );
}
