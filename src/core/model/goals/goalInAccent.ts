import { defaultLook } from '../widgets/lookStyles';
import type { WidgetKind, WidgetSettings } from '../widgets/widget';
import { defaultWidgetSettings } from '../widgets/widgetDefaults';

/**
 * The settings with which a widget is drawn: a goal takes the accent that the streamer has chosen for the profile, as
 * long as its own colour is the one that it came with.
 */
export function goalInAccent(kind: WidgetKind, settings: WidgetSettings, accent?: string): WidgetSettings {
  if (kind !== 'goal' && kind !== 'goalRotator') return settings;
  const isChosen = accent !== undefined && accent.toLowerCase() !== defaultLook.accent;
  const { color } = defaultWidgetSettings(kind);
  return isChosen && (settings.color ?? color) === color ? { ...settings, color: accent } : settings;
}
