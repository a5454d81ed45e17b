/*
 * Holds the three looks of the boss battle, each with its texts, font and colours, and registers
 * them under the widget's kind. The ids are a closed union in BossTheme, so a new look needs its
 * id there as well as an entry in the table.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export interface BossTheme extends LookTheme {
  id: 'starforge' | 'bonemonarch' | 'mecha';
  /** What the boss is called where the streamer gives it no name. */
  bossName: string;
  /** Of the font catalogue. */
  font: string;
  /**
   * In all three themes the glow repeats this colour as a value of its own, so a change here has
   * to be made there too if they are to stay alike.
   */
  accent: string;
  life: string;
  lifeDeep: string;
  track: string;
  /** Of critical hits. */
  crit: string;
  ink: string;
}

/**
 * The themes' glows differ in colour alone. The const assertion keeps words such as 'soft' as
 * literal types instead of plain strings.
 */
const glowIn = (color: string) => ({ on: true, style: 'soft', target: 'both', color, amt: 40 }) as const;

/**
 * The table comes from a function, so its translate calls run when that is called and not while
 * the argument is being built.
 */
export const bossThemes = translatedOnce(
  (): ThemeTable<BossTheme> => [
    {
      id: 'starforge',
      name: translate('כוכב שבור'),
      description: translate(
        'כוכב לכת סדוק עם ליבה בוערת ושברים שמסתובבים מהר יותר ככל שהוא נחלש. במוות: מתפרק לארבעה ומתפוצץ לסופרנובה.',
      ),
      bossName: translate('כוכב הלבה'),
      font: 'orbitron',
      accent: '#f5b301',
      life: '#ffd36b',
      lifeDeep: '#a86f00',
      track: '#12142e',
      crit: '#ffffff',
      ink: '#fff6dd',
      glow: glowIn('#f5b301'),
    },
    {
      id: 'bonemonarch',
      name: translate('מלך העצמות'),
      description: translate('מלך שלד על כס מרחף. במוות הכתר נופל קודם, ורק אז המלך קורס.'),
      bossName: translate('מלך העצמות'),
      font: 'cinzel',
      accent: '#8b5cf6',
      life: '#c4b5fd',
      lifeDeep: '#5b21b6',
      track: '#1a1226',
      crit: '#ffd700',
      ink: '#f6f1e7',
      glow: glowIn('#8b5cf6'),
    },
    {
      id: 'mecha',
      name: translate('רובוט קרב'),
      description: translate(
        'ראש של רובוט ענק: לוחות שריון נופלים ככל שהוא נפגע, והעין מאדימה. במוות: פיצוץ מתכת.',
      ),
      bossName: translate('טיטאן 9'),
      font: 'russo',
      accent: '#39e1ff',
      life: '#7af0ff',
      lifeDeep: '#0b7ea3',
      track: '#0d1620',
      crit: '#ffd447',
      ink: '#e9fbff',
      glow: glowIn('#39e1ff'),
    },
  ],
);

export const bossTheme = registerThemes('bossBattle', bossThemes);
