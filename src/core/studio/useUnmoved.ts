import { useMemo, useRef } from 'react';
import type { WidgetRecord } from '../model/widgets/widget';

/** Whether nothing but its place and size differs. */
const isUnchanged = (a: WidgetRecord | undefined, b: WidgetRecord): boolean =>
  a !== undefined &&
  a.id === b.id &&
  a.kind === b.kind &&
  a.name === b.name &&
  a.visible === b.visible &&
  a.settings === b.settings;

/**
 * The same records as before while widgets are only moved and resized, for what says nothing of where they stand: a
 * drag then draws none of it.
 */
export function useUnmoved(widgets: WidgetRecord[]): WidgetRecord[] {
  const last = useRef(widgets);
  return useMemo(() => {
    const before = last.current;
    const beforeOf = new Map(before.map(widget => [widget.id, widget]));
    const kept = widgets.map(widget => {
      const old = beforeOf.get(widget.id);
      return isUnchanged(old, widget) ? old! : widget;
    });
    const isSame = kept.length === before.length && kept.every((widget, place) => widget === before[place]);
    if (!isSame) last.current = kept;
    return last.current;
  }, [widgets]);
}
