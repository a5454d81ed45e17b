import { useMemo, useState } from 'react';
import { screenNumberOf, type WidgetRecord } from '@/core/model/widgets/widget';

interface Layer {
  /** Counts up, in the order in which they have come to the page. */
  key: number;
  widget: WidgetRecord;
  /** How many widgets lie below it. */
  below: number;
}

/** What the widget plays one thing after another from, if it does. */
function queueOf(widget: WidgetRecord): string | null {
  const { kind } = widget;
  if (!widget.visible) return null;
  if (kind === 'screen') return `the screen ${screenNumberOf(widget)}`;
  return kind === 'alerts' || kind === 'vip' ? `the ${kind}` : null;
}

/**
 * The widgets in the order in which they have come to the page. An element that is moved there plays all its animations
 * once more: whoever puts one widget behind the others would have the audience see everything arrive again.
 *
 * Whoever plays from a queue goes on where another profile has a widget for the same: its clip would begin anew, with
 * its sound, and alerts that wait would be lost. Only one that is new there takes over: the others play their own.
 */
export function useLayers(widgets: readonly WidgetRecord[]): Layer[] {
  const [page] = useState(() => ({ layers: [] as Layer[], count: 0 }));
  return useMemo(() => {
    const left = page.layers.filter(({ widget }) => !widgets.some(({ id }) => id === widget.id));
    const keyOf = (widget: WidgetRecord): number => {
      const known = page.layers.find(layer => layer.widget.id === widget.id);
      if (known) return known.key;
      const queue = queueOf(widget);
      const heritage = queue === null ? -1 : left.findIndex(layer => queueOf(layer.widget) === queue);
      return heritage < 0 ? page.count++ : left.splice(heritage, 1)[0]!.key;
    };
    page.layers = widgets
      .map((widget, below) => ({ key: keyOf(widget), widget, below }))
      .sort((one, other) => one.key - other.key);
    return page.layers;
  }, [widgets, page]);
}
