import { useMemo, useState } from 'react';
import type { WidgetRecord } from '@/core/model/widgets/widget';

interface Layer {
  widget: WidgetRecord;
  /** How many widgets lie below it. */
  below: number;
}

/**
 * The widgets in the order in which they have come to the page. An element that is moved there plays all its animations
 * once more: whoever puts one widget behind the others would have the audience see everything arrive again.
 */
export function useLayers(widgets: readonly WidgetRecord[]): Layer[] {
  const [places] = useState(() => new Map<string, number>());
  return useMemo(() => {
    for (const { id } of widgets) if (!places.has(id)) places.set(id, places.size);
    const placeOf = ({ widget }: Layer) => places.get(widget.id)!;
    return widgets
      .map((widget, below) => ({ widget, below }))
      .sort((one, other) => placeOf(one) - placeOf(other));
  }, [widgets, places]);
}
