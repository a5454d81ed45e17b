import { type CanvasRect, scaleRect } from '@/core/model/studio/canvasRect';
import type { Orientation, WidgetRecord } from '@/core/model/widgets/widget';

/** Where a widget is seen, in percent of the canvas. */
export const boxOf = ({ rect, scale }: WidgetRecord, orientation: Orientation): CanvasRect =>
  scaleRect(rect[orientation], scale);
