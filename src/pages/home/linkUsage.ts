import { type AppData, activeProfile } from '@/core/model/data/appData';
import type { Presence } from '@/core/model/live/live';
import type { WidgetKind } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { linkWidgetId, parseLinkKey } from '@/core/model/widgets/widgetLinks';

export interface LinkUsage {
  /** Names of the links that are open more than once. */
  twice: string[];
  /** Names of those whose widget is also on the full-screen overlay that is open. */
  alsoInLayout: string[];
}

/** What the streamer's program draws twice. */
export function linkUsage(presence: Presence, data: AppData): LinkUsage {
  const open = Object.keys(presence.links).filter(key => presence.links[key]! > 0);
  const onScreen = new Set<WidgetKind | null>();
  if (presence.portrait + presence.landscape > 0) {
    for (const widget of activeProfile(data)?.widgets ?? []) if (widget.visible) onScreen.add(widget.kind);
  }
  const nameOf = (key: string) => linkName(key, data);
  return {
    twice: open.filter(key => presence.links[key]! > 1).map(nameOf),
    alsoInLayout: open.filter(key => onScreen.has(singleWidgetKind(key))).map(nameOf),
  };
}

/** The kind that a link shows as it is; with settings of its own it isn't the same as on the overlay. */
export function singleWidgetKind(key: string): WidgetKind | null {
  const target = parseLinkKey(key);
  return target && Object.keys(target.fixed).length === 0 ? target.kind : null;
}

function linkName(key: string, data: AppData): string {
  const stored = data.links.find(({ id }) => id === linkWidgetId(key));
  const target = parseLinkKey(key);
  return stored?.name || (target && widgetKindInfo()[target.kind].name) || key;
}
