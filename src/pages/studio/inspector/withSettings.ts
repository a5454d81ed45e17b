import { isSameJson } from '@/core/model/data/mergeEdits';
import { reshaped } from '@/core/model/studio/reshape';
import type { WidgetRecord } from '@/core/model/widgets/widget';

/** Each widget as it was when the streamer had put it where it is. */
const placed = new Map<string, WidgetRecord>();

/** Also after steps were undone, which lead to places in between. */
const standsWhere = (widget: WidgetRecord, first: WidgetRecord): boolean =>
  widget.scale === first.scale && isSameJson(widget.rect, reshaped(first, widget).rect);

/**
 * The widget with these settings, in a place that suits them. Whoever clicks through the designs comes back to the
 * first one as it was, though another had no room at its size: each place is made from the one the streamer chose.
 */
export function withSettings(widget: WidgetRecord, settings: WidgetRecord['settings']): WidgetRecord {
  const known = placed.get(widget.id);
  const first = known && standsWhere(widget, known) ? known : widget;
  placed.set(widget.id, first);
  return reshaped(first, { ...widget, settings });
}
