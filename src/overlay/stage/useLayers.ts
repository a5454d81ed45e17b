import { useMemo, useState } from 'react';
import { screenNumberOf, type WidgetRecord } from '@/core/model/widgets/widget';
import { screenOwner } from './stageState';

interface Layer {
  key: string;
  widget: WidgetRecord;
  /** How many widgets lie below it. */
  below: number;
}

/**
 * Whoever plays one thing after another goes on where another profile has a widget for the same: its clip would begin
 * anew, with its sound, and alerts that wait would be lost.
 */
function keyOf(widget: WidgetRecord, widgets: readonly WidgetRecord[]): string {
  const { kind, id } = widget;
  if (kind === 'screen') {
    const screen = screenNumberOf(widget);
    return widget === screenOwner(widgets, screen) ? `the screen ${screen}` : id;
  }
  const plays = kind === 'alerts' || kind === 'vip';
  return plays && widget === widgets.find(each => each.kind === kind && each.visible) ? `the ${kind}` : id;
}

/**
 * The widgets in the order in which they have come to the page. An element that is moved there plays all its animations
 * once more: whoever puts one widget behind the others would have the audience see everything arrive again.
 */
export function useLayers(widgets: readonly WidgetRecord[]): Layer[] {
  const [places] = useState(() => new Map<string, number>());
  return useMemo(() => {
    const layers = widgets.map((widget, below) => ({ key: keyOf(widget, widgets), widget, below }));
    for (const { key } of layers) if (!places.has(key)) places.set(key, places.size);
    return layers.sort((one, other) => places.get(one.key)! - places.get(other.key)!);
  }, [widgets, places]);
}
