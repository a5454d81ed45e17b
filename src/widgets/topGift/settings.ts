import { giftKey } from '@/core/model/gifts/giftKey';
/** What the streamer sets up for the top gift, and how it is read. */
import { choiceOr, clampNumber, colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import {
  type TopGiftEffectSpeed,
  type TopGiftPreset,
  type TopGiftTextEffect,
  topGiftPreset,
  topGiftRoundPresets,
} from './themes';

export type TopGiftLine = 'title' | 'username';

/** How one line of text is drawn. Sizes and offsets are in frame units. */
export interface LineLook {
  color: string;
  size: number;
  offset: number;
  /** The streamer's own colour comes before the gold that a design gives its letters. */
  ownColor: boolean;
  effect: TopGiftTextEffect;
  /** The speed of the wave that runs through the letters; null for none. */
  wave: TopGiftEffectSpeed | null;
  /** The colour of the light behind the letters; null for none. */
  glow: string | null;
}

/** Sizes are stored in thirds of a frame unit, as the sliders show them. */
const third = (value: unknown, fallback: number, min: number, max: number): number =>
  clampNumber(value, fallback, min, max) / 3;

const offset = (value: unknown): number => third(value, 0, -300, 400);

function lineLook(
  settings: WidgetSettings,
  line: TopGiftLine,
  { color, size, largest }: LineDefaults,
): LineLook {
  const read = (key: string) => settings[line + key];
  const chosen = colorOr(read('Color'), color);
  return {
    color: chosen,
    size: third(read('Size'), size, 10, largest),
    offset: offset(read('YOffset')),
    ownColor: chosen.toLowerCase() !== color,
    effect: choiceOr(read('Effect'), ['none', 'rainbow', 'aurora', 'neon-glow'], 'none'),
    wave: read('Wave') === true ? choiceOr(read('WaveSpeed'), ['slow', 'normal', 'fast'], 'normal') : null,
    glow: read('Glow') === true ? colorOr(read('GlowColor'), '#ffffff') : null,
  };
}

interface LineDefaults {
  color: string;
  size: number;
  largest: number;
}

export interface TopGiftSettings {
  preset: TopGiftPreset;
  accent: string;
  /** A font family. */
  font: string;
  /** The colour of the border around the card; null for none. */
  border: string | null;
  period: 'stream' | 'week';
  titleText: string;
  title: LineLook;
  username: LineLook;
  showGiftValue: boolean;
  counter: LineLook;
  coinsWord: string;
  giftEnabled: boolean;
  /** In frame units, as its offset. */
  giftSize: number;
  giftOffset: number;
  /** From 0 to 1. */
  giftOpacity: number;
  round: boolean;
  still: boolean;
  restless: boolean;
  flips: boolean;
  bursts: boolean;
  /** A new gift first plays its whole animation, as TikTok shows it. */
  fullFirst: boolean;
  /** From 0 to 1; 0 also without sound. */
  fullVolume: number;
  anims: TopGiftAnims;
  showWaiting: boolean;
  waitingImage: string;
  /** How long the gift and the streak are shown in turn; null while only the gift is. */
  streakMs: number | null;
  streakTitle: string;
}

export function topGiftSettings(settings: WidgetSettings): TopGiftSettings {
  const preset = topGiftPreset(settings);
  const { accent } = preset;
  const counterColor = colorOr(settings.counterColor, preset.counterColor);
  const titleText = nonEmptyOr(settings.titleText, nonEmptyOr(settings.title, 'Top Gift'));
  return {
    preset,
    accent: settings.accentAuto === false ? colorOr(settings.accentColor, accent) : accent,
    font: nonEmptyOr(settings.font, preset.font),
    border: settings.enableBorder === true ? colorOr(settings.borderColor, accent) : null,
    period: settings.period === 'stream' ? 'stream' : 'week',
    titleText: translate(titleText),
    title: lineLook(settings, 'title', { color: preset.titleColor, size: 40, largest: 120 }),
    username: lineLook(settings, 'username', { color: preset.usernameColor, size: 60, largest: 200 }),
    showGiftValue: settings.showGiftValue !== false,
    counter: {
      color: counterColor,
      size: third(settings.fontSize, 50, 10, 120),
      offset: offset(settings.counterYOffset),
      ownColor: counterColor.toLowerCase() !== preset.counterColor,
      effect: 'none',
      wave: null,
      glow: null,
    },
    coinsWord: translate(nonEmptyOr(settings.coinsAlias, 'מטבעות¦unit')),
    giftEnabled: settings.giftEnabled !== false,
    giftSize: third(settings.giftSize, 220, 60, 600),
    giftOffset: offset(settings.giftYOffset),
    giftOpacity: clampNumber(settings.giftOpacity, 90, 0, 100) / 100,
    round: settings.roundGift === true || topGiftRoundPresets.includes(preset.id),
    still: settings.staticGiftImages === true,
    restless: settings.giftMotion === 'always',
    flips: settings.avatarFlipEnabled !== false,
    bursts: settings.burstEnabled !== false,
    fullFirst: settings.giftDisplay === 'tiktok',
    fullVolume: settings.tiktokSound === false ? 0 : clampNumber(settings.tiktokVolume100, 80, 0, 100) / 100,
    anims: parseTopGiftAnims(settings.giftAnims),
    showWaiting: settings.showDefaultState !== false,
    waitingImage: nonEmptyOr(settings.defaultGiftImage, ''),
    streakMs:
      settings.streakRotateEnabled === true ? clampNumber(settings.streakRotateMs, 6000, 2000, 60_000) : null,
    streakTitle: nonEmptyOr(settings.streakTitleText, 'Top Streak'),
  };
}

/**
 * What the streamer shows in place of a gift's own art, by the gift's name in lower case: `tt:` and the id of an
 * animation, the address of a picture or video, or nothing yet.
 */
export type TopGiftAnims = ReadonlyMap<string, string>;

/** They are stored as the text of an object; whatever else is there counts as none. */
export function parseTopGiftAnims(stored: unknown): TopGiftAnims {
  let parsed: unknown;
  try {
    parsed = typeof stored === 'string' && stored ? JSON.parse(stored) : null;
  } catch {
    parsed = null;
  }
  const entries =
    parsed && typeof parsed === 'object' && !Array.isArray(parsed) ? Object.entries(parsed) : [];
  return new Map(
    entries.flatMap(([gift, value]) => (typeof value === 'string' ? [[giftKey(gift), value] as const] : [])),
  );
}
