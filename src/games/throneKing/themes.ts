/*
 * Holds the looks of the throne and registers them for its widget. ThroneKingView asks
 * throneThemes for the one that fits the settings, passes its colours on as CSS variables and its
 * id as data-theme.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export interface ThroneTheme extends LookTheme {
  /** Of the font catalogue. */
  font: string;
  /** The throne's colours from above and below. */
  back: string;
  back2: string;
  /** Its frame. */
  trim: string;
  /** The cushion. */
  velvet: string;
  /**
   * The default for the accent setting, which wins over it when it holds a colour.
   */
  accent: string;
  crown: string;
  /** Of the text. */
  ink: string;
}

/**
 * The looks differ in the colour and the amount of their glow alone. The const assertion keeps
 * 'soft' and 'both' as literal types; as plain strings they would not fit a union of allowed
 * values.
 */
const glowIn = (color: string, amt: number) =>
  ({ on: true, style: 'soft', target: 'both', color, amt }) as const;

/**
 * The texts are translated inside a function and handed over as such, not as finished strings.
 * Each id is also what the stylesheet sees in data-theme, so a renamed id loses any styling bound
 * to the old one.
 */
export const throneThemeList = translatedOnce(
  (): ThemeTable<ThroneTheme> => [
    {
      id: 'galaxy',
      name: translate('כס גלקטי'),
      description: translate('כס בין הכוכבים: ערפילית סגולה, טבעת צבעונית סביב המלך וכתר שמקיף אותו במסלול.'),
      font: 'orbitron',
      back: '#2a1060',
      back2: '#0b0526',
      trim: '#c084fc',
      velvet: '#5b21b6',
      accent: '#e879f9',
      crown: '#ffd76a',
      ink: '#f5ecff',
      glow: glowIn('#c084fc', 45),
    },
    {
      id: 'royal',
      name: translate('כס מלכותי'),
      description: translate('זהב וקטיפה אדומה, אור שרץ על המסגרת וכתר זהב כבד.'),
      font: 'cinzel',
      back: '#7a1022',
      back2: '#2a040b',
      trim: '#f0c33a',
      velvet: '#9f1239',
      accent: '#ffd700',
      crown: '#ffd24a',
      ink: '#fff8dc',
      glow: glowIn('#ffd700', 40),
    },
    {
      id: 'neon',
      name: translate('כס ניאון'),
      description: translate('כס סייבר בקווי ניאון תכלת וורוד, עם קו סריקה שעובר עליו.'),
      font: 'russo',
      back: '#06222e',
      back2: '#02080d',
      trim: '#22e3ff',
      velvet: '#0e3a4a',
      accent: '#ff3fd1',
      crown: '#22e3ff',
      ink: '#e9fdff',
      glow: glowIn('#22e3ff', 45),
    },
  ],
);

export const throneThemes = registerThemes('throneKing', throneThemeList);
