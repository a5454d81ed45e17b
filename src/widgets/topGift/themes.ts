/** The designs of the top gift, and what else its panel offers. */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowStyle, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * The design's colours double as defaults: `topGiftSettings` falls back to them when the streamer
 * has set none, and takes `accent` for the border too. Title, username and counter colours have to
 * be written in lower case. `ownColor` is found by putting only the chosen colour in lower case
 * before comparing, so a design with `#FFD700` would count as the streamer's own colour even when
 * untouched.
 */
export interface TopGiftPreset extends LookTheme {
  accent: string;
  titleColor: string;
  usernameColor: string;
  counterColor: string;
  /** A font family. */
  font: string;
}

interface Colors {
  accent: string;
  title: string;
  username: string;
  counter: string;
}

/**
 * Spreads the short colour names over the longer fields of a preset and derives the glow from the
 * accent, so the two can't drift apart. For `neon` the glow becomes `{ style: 'neon', color:
 * '#00ffff' }`, the same cyan as its accent.
 */
const preset = (
  id: string,
  name: string,
  description: string,
  font: string,
  glow: GlowStyle,
  { accent, title, username, counter }: Colors,
): TopGiftPreset => ({
  id,
  name,
  description,
  accent,
  titleColor: title,
  usernameColor: username,
  counterColor: counter,
  font,
  glow: { style: glow, color: accent },
});

/**
 * The ids are more than labels: `golden` and `round` are looked up again in `topGiftGoldLines`,
 * and `round` in `topGiftRoundPresets`, so a renamed id has to be renamed there as well. In the
 * same way a font that comes from the catalogue needs its exact family name as a key of
 * `topGiftWebFonts`, as `Cinzel`, `Russo One` and `Bebas Neue` have. The list sits in a function
 * because its names and descriptions go through `translate`.
 */
export const topGiftPresets = translatedOnce(
  (): ThemeTable<TopGiftPreset> => [
    preset('classic', translate('קלאסי'), translate('זוהר זהב, מתנה מרחפת ותמונת השולח'), 'Rubik', 'soft', {
      accent: '#f59e0b',
      title: '#ffffff',
      username: '#ffffff',
      counter: '#ffd700',
    }),
    preset('og', 'OG', translate('טקסט צף עם קו מתאר, בלי כרטיס'), 'Impact', 'outline', {
      accent: '#a3a3a3',
      title: '#c9c9c9',
      username: '#ffffff',
      counter: '#ebc94d',
    }),
    preset('neon', translate('ניאון'), translate('זוהר ניאון בסגנון סייברפאנק'), 'Rubik', 'neon', {
      accent: '#00ffff',
      title: '#00ffff',
      username: '#ff00ff',
      counter: '#00ff88',
    }),
    preset('galaxy', translate('גלקסיה'), translate('חלל עם כוכבים מנצנצים'), 'Rubik', 'neon', {
      accent: '#a855f7',
      title: '#c084fc',
      username: '#e0aaff',
      counter: '#f0abfc',
    }),
    preset('fire', translate('אש'), translate('להבות אדומות וכתומות'), 'Rubik', 'strong', {
      accent: '#ef4444',
      title: '#ff6b35',
      username: '#ffdd00',
      counter: '#ff4444',
    }),
    preset('ice', translate('קרח'), translate('גבישי קרח כחולים'), 'Rubik', 'soft', {
      accent: '#38bdf8',
      title: '#7dd3fc',
      username: '#e0f2fe',
      counter: '#38bdf8',
    }),
    preset('golden', translate('זהב'), translate('גימור זהב יוקרתי של VIP'), 'Rubik', 'soft', {
      accent: '#ffd700',
      title: '#ffd700',
      username: '#fffbe6',
      counter: '#f59e0b',
    }),
    preset('emerald', translate('אמרלד'), translate('ירוק בהשראת הטבע'), 'Rubik', 'soft', {
      accent: '#10b981',
      title: '#34d399',
      username: '#d1fae5',
      counter: '#10b981',
    }),
    preset('retro', translate('רטרו'), translate('פיקסלים בסגנון ארקייד 8-ביט'), 'Courier New', 'outline', {
      accent: '#22c55e',
      title: '#22c55e',
      username: '#fbbf24',
      counter: '#ef4444',
    }),
    preset('anime', translate('אנימה'), translate('סגנון מנגה עם קווי מהירות'), 'Rubik', 'neon', {
      accent: '#ec4899',
      title: '#f472b6',
      username: '#fce7f3',
      counter: '#ec4899',
    }),
    preset('minimal', translate('מינימלי'), translate('נקי ופשוט'), 'Assistant', 'shadow', {
      accent: '#6b7280',
      title: '#9ca3af',
      username: '#e5e7eb',
      counter: '#9ca3af',
    }),
    preset(
      'round',
      translate('עיגול'),
      translate('המתנה תמיד בעיגול מושלם, טבעת מקווקוות ושם בזהב'),
      'Cinzel',
      'soft',
      {
        accent: '#e8b84a',
        title: '#f3d68a',
        username: '#f5cf6b',
        counter: '#ffd700',
      },
    ),
    preset(
      'holo',
      translate('קלף הולוגרפי'),
      translate('קלף אספנים נוטה עם ברק הולוגרפי'),
      'Russo One',
      'soft',
      {
        accent: '#7dd3fc',
        title: '#ffffff',
        username: '#ffffff',
        counter: '#fde68a',
      },
    ),
    preset(
      'stage',
      translate('במה וזרקורים'),
      translate('המתנה על במה, זרקורים סורקים את הבמה'),
      'Bebas Neue',
      'soft',
      {
        accent: '#fbbf24',
        title: '#fff7d6',
        username: '#ffffff',
        counter: '#fbbf24',
      },
    ),
  ],
);

/**
 * Finds the design for a widget's settings, with `preset` named as the setting to look under.
 * `topGiftSettings` calls it first, since the fallback colours, the font and the round shape all
 * depend on the design it returns.
 */
export const topGiftPreset = registerThemes('topGift', topGiftPresets, { setting: 'preset' });

/** They show every gift in a circle, whatever its shape is. */
export const topGiftRoundPresets: readonly string[] = ['round'];

/** Lines whose letters are of gold in a design, unless the streamer gives them a colour. */
export const topGiftGoldLines: Readonly<Record<string, readonly string[]>> = {
  golden: ['title', 'counter'],
  round: ['username', 'counter'],
};

/** The settings that go back to the design when another one is picked. */
export const topGiftColorKeys = ['titleColor', 'usernameColor', 'counterColor', 'font'] as const;

/** Families that come from the font catalogue, with their names there; all others are on the computer. */
export const topGiftWebFonts: ReadonlyMap<string, string> = new Map([
  ['Cinzel', 'cinzel'],
  ['Russo One', 'russo'],
  ['Bebas Neue', 'bebas'],
]);

/**
 * The same four values are listed again in `lineLook`, which reads the stored effect with `none`
 * as its fallback. A new effect has to be added here, there and in `topGiftTextEffects`.
 */
export type TopGiftTextEffect = 'none' | 'rainbow' | 'aurora' | 'neon-glow';
/**
 * Matters only while a line's wave is on: `lineLook` turns a wave that is off into null and
 * otherwise falls back to `normal`.
 */
export type TopGiftEffectSpeed = 'slow' | 'normal' | 'fast';
/**
 * `topGiftSettings` compares the stored mode with `always` alone, so an unset or unknown value
 * behaves like `saver`.
 */
export type GiftMotionMode = 'saver' | 'always';

/**
 * Pairs of the stored value and its translated label. The type catches a misspelt value but not a
 * missing one: an effect left out here still compiles.
 */
export const topGiftTextEffects = translatedOnce((): [TopGiftTextEffect, string][] => [
  ['none', translate('בלי')],
  ['rainbow', translate('קשת')],
  ['aurora', translate('זוהר צפוני')],
  ['neon-glow', translate('ניאון מהבהב')],
]);

export const topGiftEffectSpeeds = translatedOnce((): [TopGiftEffectSpeed, string][] => [
  ['slow', translate('איטי')],
  ['normal', translate('רגיל')],
  ['fast', translate('מהיר')],
]);

/**
 * `restless` is set by comparing with the literal `always`, which isn't tied to this type;
 * renaming the value here alone would leave `restless` false.
 */
export const giftMotionModes = translatedOnce((): [GiftMotionMode, string][] => [
  ['saver', translate('חסכוני')],
  ['always', translate('תמיד מונפש')],
]);
