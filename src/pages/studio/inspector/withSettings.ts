import { isSameJson } from '@/core/model/data/mergeEdits';
import { reshaped } from '@/core/model/studio/reshape';
import type { WidgetRecord } from '@/core/model/widgets/widget';

interface Placing {
  /** The widget as it was when the streamer had put it there. */
  first: WidgetRecord;
  /** As its last change here has left it. */
  latest: WidgetRecord;
}
const placings = new Map<string, Placing>();

const isInPlaceOf = (one: WidgetRecord, other: WidgetRecord): boolean =>
  one.scale === other.scale && isSameJson(one.rect, other.rect);

/**
 * The widget with these settings, in a place that suits them. Whoever clicks through the designs comes back to the
 * first one as it was, though another had no room at its size: each place is made from the one the streamer chose.
 */
export function withSettings(widget: WidgetRecord, settings: WidgetRecord['settings']): WidgetRecord {
  const placing = placings.get(widget.id);
  const first = placing && isInPlaceOf(widget, placing.latest) ? placing.first : widget;
  const latest = reshaped(first, { ...widget, settings });
  placings.set(widget.id, { first, latest });
  return latest;
}
