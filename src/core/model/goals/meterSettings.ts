import { type AppData, activeProfile } from '../data/appData';
import type { WidgetKind, WidgetSettings } from '../widgets/widget';
import { defaultWidgetSettings } from '../widgets/widgetDefaults';
import { linkWidgetId } from '../widgets/widgetLinks';

/**
 * The rules of a meter that the host counts once for all overlays: those of the widget's own link, else of its first
 * copy in the studio.
 */
export function meterSettings(data: AppData, kind: WidgetKind): WidgetSettings {
  const copies = [activeProfile(data), ...data.profiles].flatMap(profile => profile?.widgets ?? []);
  const widget =
    data.links.find(({ id }) => id === linkWidgetId(kind)) ?? copies.find(copy => copy.kind === kind);
  return widget?.settings ?? defaultWidgetSettings(kind);
}

/** Whether a change of these parts of the data can be one of those rules. */
export const holdsMeterSettings = (changed: ReadonlySet<keyof AppData>): boolean =>
  changed.has('links') || changed.has('profiles') || changed.has('activeProfileId');
