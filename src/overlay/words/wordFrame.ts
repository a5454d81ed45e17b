import type { WordLang } from '@/core/model/games/words/letters';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { colorOr, inkOnChosen } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { wordTheme } from './themes';

export interface WordFrame {
  theme: string;
  accent: string;
  /** Of letters on it, where the streamer has chosen it. */
  accentInk: string | undefined;
  title: string;
  settings: WidgetSettings;
}

/** What the card around a game is drawn with. `name` is the game's own, in both languages. */
export function wordFrame(
  kind: WordGameKind,
  { settings }: WidgetViewProps['widget'],
  name: readonly [he: string, en: string],
  lang: WordLang,
): WordFrame {
  const typed = typeof settings.title === 'string' ? settings.title.trim() : '';
  const theme = wordTheme(kind, settings.theme);
  const accent = colorOr(settings.accent, theme.accent);
  return {
    theme: theme.id,
    accent,
    accentInk: inkOnChosen(accent, theme.accent),
    title: typed || name[lang === 'he' ? 0 : 1],
    settings,
  };
}

export const boolSetting = (settings: WidgetSettings, key: string, fallback: boolean): boolean => {
  const stored = settings[key];
  return typeof stored === 'boolean' ? stored : fallback;
};
