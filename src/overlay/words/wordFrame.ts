import type { WordLang } from '@/core/model/games/words/letters';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { wordAccent, wordTheme } from './themes';

export interface WordFrame {
  theme: string;
  accent: string;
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
  return {
    theme: wordTheme(kind, settings.theme).id,
    accent: wordAccent(kind, settings),
    title: typed || name[lang === 'he' ? 0 : 1],
    settings,
  };
}

export const boolSetting = (settings: WidgetSettings, key: string, fallback: boolean): boolean => {
  const stored = settings[key];
  return typeof stored === 'boolean' ? stored : fallback;
};
