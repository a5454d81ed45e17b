/** What the streamer sets up for the top gift, and how it is read. */
import { giftKey } from '@/core/model/gifts/giftKey';
import { choiceOr, colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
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

const offset = number(0, -300, 400);

/** In thirds of a frame unit, as the sliders show them. */
export const sizeSettings = {
  titleSize: number(40, 10, 120),
  titleYOffset: offset,
  usernameSize: number(60, 10, 200),
  usernameYOffset: offset,
  /** Of the counter. */
  fontSize: number(50, 10, 120),
  counterYOffset: offset,
  giftSize: number(220, 60, 600),
  giftYOffset: offset,
};

export const giftSettings = {
  period: choice('week', 'stream'),
  showGiftValue: flag(),
  giftEnabled: flag(),
  /** In percent. */
  giftOpacity: number(90, 0, 100),
  roundGift: flag(false),
  giftDisplay: choice('card', 'tiktok'),
  tiktokSound: flag(),
  tiktokVolume100: number(80, 0, 100),
  avatarFlipEnabled: flag(),
  burstEnabled: flag(),
  showDefaultState: flag(),
  streakRotateEnabled: flag(false),
  streakRotateMs: number(6000, 2000, 60_000),
  enableBorder: flag(false),
  accentAuto: flag(),
};

function lineLook(settings: WidgetSettings, line: TopGiftLine, color: string): LineLook {
  const read = (key: string) => settings[line + key];
  const chosen = colorOr(read('Color'), color);
  const sizes = readSettings(sizeSettings, settings);
  return {
    color: chosen,
    size: sizes[`${line}Size`] / 3,
    offset: sizes[`${line}YOffset`] / 3,
    ownColor: chosen.toLowerCase() !== color,
    effect: choiceOr(read('Effect'), ['none', 'rainbow', 'aurora', 'neon-glow'], 'none'),
    wave: read('Wave') === true ? choiceOr(read('WaveSpeed'), ['slow', 'normal', 'fast'], 'normal') : null,
    glow: read('Glow') === true ? colorOr(read('GlowColor'), '#ffffff') : null,
  };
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
  const sizes = readSettings(sizeSettings, settings);
  const read = readSettings(giftSettings, settings);
  const counterColor = colorOr(settings.counterColor, preset.counterColor);
  const titleText = nonEmptyOr(settings.titleText, nonEmptyOr(settings.title, 'Top Gift'));
  return {
    preset,
    accent: read.accentAuto ? accent : colorOr(settings.accentColor, accent),
    font: nonEmptyOr(settings.font, preset.font),
    border: read.enableBorder ? colorOr(settings.borderColor, accent) : null,
    period: read.period,
    titleText: translate(titleText),
    title: lineLook(settings, 'title', preset.titleColor),
    username: lineLook(settings, 'username', preset.usernameColor),
    showGiftValue: read.showGiftValue,
    counter: {
      color: counterColor,
      size: sizes.fontSize / 3,
      offset: sizes.counterYOffset / 3,
      ownColor: counterColor.toLowerCase() !== preset.counterColor,
      effect: 'none',
      wave: null,
      glow: null,
    },
    coinsWord: translate(nonEmptyOr(settings.coinsAlias, 'מטבעות¦unit')),
    giftEnabled: read.giftEnabled,
    giftSize: sizes.giftSize / 3,
    giftOffset: sizes.giftYOffset / 3,
    giftOpacity: read.giftOpacity / 100,
    round: read.roundGift || topGiftRoundPresets.includes(preset.id),
    still: settings.staticGiftImages === true,
    restless: settings.giftMotion === 'always',
    flips: read.avatarFlipEnabled,
    bursts: read.burstEnabled,
    fullFirst: read.giftDisplay === 'tiktok',
    fullVolume: read.tiktokSound ? read.tiktokVolume100 / 100 : 0,
    anims: parseTopGiftAnims(settings.giftAnims),
    showWaiting: read.showDefaultState,
    waitingImage: nonEmptyOr(settings.defaultGiftImage, ''),
    streakMs: read.streakRotateEnabled ? read.streakRotateMs : null,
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
