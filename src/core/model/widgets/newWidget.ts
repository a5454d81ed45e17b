/*
 * Builds complete widget records, either plain ones from a kind's defaults or ones adjusted by a
 * catalogue preset.
 */
import { newId } from '../data/ids';
import type { WidgetKind, WidgetRecord } from './widget';
import type { WidgetPreset } from './widgetCatalogue';
import { defaultWidgetSettings } from './widgetDefaults';
import { defaultWidgetRect, widgetKindInfo } from './widgetKinds';

/**
 * The settings are spread because `defaultWidgetSettings` hands out one shared record a kind.
 */
export const newWidget = (kind: WidgetKind): WidgetRecord => ({
  id: newId('w'),
  kind,
  name: widgetKindInfo()[kind].name,
  visible: true,
  scale: 1,
  rect: defaultWidgetRect(kind),
  settings: { ...defaultWidgetSettings(kind) },
});

export function widgetFromPreset(preset: WidgetPreset): WidgetRecord {
  const widget = newWidget(preset.kind);
  // Preset settings come last so that they win, while defaults they don't mention stay.
  return { ...widget, name: preset.name, settings: { ...widget.settings, ...preset.settings } };
}
