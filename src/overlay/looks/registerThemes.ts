import { nonEmptyOr } from '@/core/model/text/format';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { type LookTheme, registerGlow } from '@/overlay/looks';

/** In the order in which pickers show the themes; the first one is what an unknown id gives. */
export type ThemeTable<Theme extends LookTheme = LookTheme> = readonly [Theme, ...Theme[]];

export const momentTheme = <Theme extends LookTheme>(table: ThemeTable<Theme>, id: unknown): Theme =>
  table.find(theme => theme.id === id) ?? table[0];

interface ThemesOptions {
  /** Where widgets of the kind store their theme. */
  setting?: string;
  /** The theme of widgets that have none stored, where it isn't the first. */
  unset?: string;
}

/**
 * Tells the stage how a kind's themes glow, and gives back what finds a widget's theme by its settings. Call it where
 * the table stands, so that both arrive together.
 */
export function registerThemes<Theme extends LookTheme>(
  kind: WidgetKind,
  table: () => ThemeTable<Theme>,
  { setting = 'theme', unset = '' }: ThemesOptions = {},
): (settings: WidgetSettings) => Theme {
  const themeOf = (settings: WidgetSettings) => momentTheme(table(), nonEmptyOr(settings[setting], unset));
  registerGlow(kind, settings => themeOf(settings).glow);
  return themeOf;
}
