import { useMemo, useState } from 'react';
import { screenNumberOf, type WidgetRecord } from '@/core/model/widgets/widget';

interface Layer {
  key: string;
  widget: WidgetRecord;
  /** How many widgets lie below it. */
  below: number;
}

/** What the widget plays one thing after another from, if it does. */
function queueOf(widget: WidgetRecord): string | null {
  const { kind } = widget;
  if (kind === 'screen') return `the screen ${screenNumberOf(widget)}`;
  return kind === 'alerts' || kind === 'vip' ? `the ${kind}` : null;
}

/**
 * The widgets in the order in which they have come to the page. An element that is moved there plays all its animations
 * once more: whoever puts one widget behind the others would have the audience see everything arrive again.
 *
 * Whoever plays from a queue goes on where another profile has a widget for the same: its clip would begin anew, with
 * its sound, and alerts that wait would be lost.
 */
export function useLayers(widgets: readonly WidgetRecord[]): Layer[] {
  const [places] = useState(() => new Map<string, number>());
  const [players] = useState(() => new Map<string, string>());
  return useMemo(() => {
    const keyOf = (widget: WidgetRecord): string => {
      const queue = queueOf(widget);
      if (!queue) return widget.id;
      // Nobody takes over from a widget that is still there, whatever lies above it.
      const isFree = !widgets.some(({ id }) => id === players.get(queue));
      if (isFree && widget.visible) players.set(queue, widget.id);
      return players.get(queue) === widget.id ? queue : widget.id;
    };
    const layers = widgets.map((widget, below) => ({ key: keyOf(widget), widget, below }));
    for (const { key } of layers) if (!places.has(key)) places.set(key, places.size);
    return layers.sort((one, other) => places.get(one.key)! - places.get(other.key)!);
  }, [widgets, places, players]);
}
