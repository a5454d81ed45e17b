import type { WidgetSettings } from '@/core/model/widgets/widget';
import { defaultWidgetSettings } from '@/core/model/widgets/widgetDefaults';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

type Setters = Pick<SettingsPanelProps, 'setSetting' | 'setSettings'>;

/** Writes several settings: in one step where the panel's host can, else one after another. */
export const settingsSetter = ({ setSetting, setSettings }: Setters) =>
  setSettings ??
  ((change: WidgetSettings, dragged?: string) => {
    for (const [key, value] of Object.entries(change)) setSetting(key, value, dragged !== undefined);
  });

/** What a reset button puts back. */
export interface SettingsReset {
  keys: readonly string[];
  settings: Readonly<WidgetSettings>;
  /** The design's values. */
  defaults: Readonly<WidgetSettings>;
  apply: (change: WidgetSettings) => void;
  /** Empties the settings instead, so that the widget reads its own defaults. */
  blank?: boolean;
}

/** The reset of some of a panel's settings, as a rule to what a new widget of the kind has. */
export const resetOf = (
  panel: Setters & Pick<SettingsPanelProps, 'widget'>,
  keys: readonly string[],
  defaults = defaultWidgetSettings(panel.widget.kind),
): SettingsReset => ({ keys, settings: panel.widget.settings, defaults, apply: settingsSetter(panel) });

/** What the reset would write: the default of each setting that differs from it. */
export function changesOf({ keys, settings, defaults, blank }: SettingsReset): [string, unknown][] {
  return keys
    .filter(key => (settings[key] ?? '') !== '' && settings[key] !== defaults[key])
    .map(key => [key, blank ? '' : (defaults[key] ?? '')]);
}
