import { clampNumber, colorOr, inkOnChosen, numberOr } from '@/core/model/text/format';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { defaultWidgetSettings } from '@/core/model/widgets/widgetDefaults';
import type { LookTheme } from '@/overlay/looks';
import { momentTheme, type ThemeTable } from '@/overlay/looks/registerThemes';

export interface PlayThemeRow extends LookTheme {
  accent: string;
}

/** How a party game is to look, from the settings of its widget. */
export interface PlayLook<Theme extends PlayThemeRow = PlayThemeRow> {
  theme: Theme;
  accent: string;
  /** Of letters on it, where the streamer has chosen it. */
  accentInk: string | undefined;
  /** Seconds that a finished game stays; 0 until the next round. */
  hideAfter: number;
  /** Whether it stays between rounds. */
  showIdle: boolean;
  /** Whether viewers are told what to write. */
  showHint: boolean;
  confetti: boolean;
  /** Of the texts. */
  scale: number;
}

export function playLook<Theme extends PlayThemeRow>(
  { kind, settings }: Pick<WidgetRecord, 'kind' | 'settings'>,
  themes: ThemeTable<Theme>,
): PlayLook<Theme> {
  const usual = defaultWidgetSettings(kind);
  const theme = momentTheme(themes, settings.theme);
  const accent = colorOr(settings.accent, theme.accent);
  return {
    theme,
    accent,
    accentInk: inkOnChosen(accent, theme.accent),
    hideAfter: clampNumber(settings.hideAfter, numberOr(usual.hideAfter, 0), 0, 600),
    showIdle: settings.showIdle === true,
    showHint: settings.showHint !== false,
    confetti: settings.confetti !== false,
    scale: clampNumber(settings.textScale, 100, 70, 150) / 100,
  };
}
