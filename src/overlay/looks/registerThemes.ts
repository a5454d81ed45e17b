import { nonEmptyOr } from '@/core/model/text/format';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import { type LookTheme, registerGlow } from '@/overlay/looks';

/** In the order in which pickers show the looks; the first one is what an unknown id gives. */
export type ThemeTable<Look extends LookTheme = LookTheme> = readonly [Look, ...Look[]];

export const momentTheme = <Look extends LookTheme>(table: ThemeTable<Look>, id: unknown): Look =>
  table.find(look => look.id === id) ?? table[0];

interface ThemesOptions {
  /** Where widgets of the kind store their look. */
  setting?: string;
  /** The look of widgets that have none stored, where it isn't the first. */
  unset?: string;
}

/**
 * Tells the stage how a kind's looks glow, and gives back what finds a widget's look by its settings. Call it where
 * the table stands, so that both arrive together.
 */
export function registerThemes<Look extends LookTheme>(
  kind: WidgetKind,
  table: () => ThemeTable<Look>,
  { setting = 'theme', unset = '' }: ThemesOptions = {},
): (settings: WidgetSettings) => Look {
  const lookOf = (settings: WidgetSettings) => momentTheme(table(), nonEmptyOr(settings[setting], unset));
  registerGlow(kind, settings => lookOf(settings).glow);
  return lookOf;
}
