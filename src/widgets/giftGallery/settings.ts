/** What the streamer sets up for the gift gallery, and how it is read. */
import type { GiftGoal } from '@/core/model/gifts/gallery';
import { type PricePickMode, parseGiftGoals, pricePickMode } from '@/core/model/gifts/giftGoals';
import { clampNumber, colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type GalleryTheme, galleryTheme } from './themes';

export type GallerySourceMode = 'auto' | 'manual';

/** Read from TikTok, or the streamer's own list. */
export const gallerySourceMode = (source: unknown): GallerySourceMode =>
  source === 'manual' ? 'manual' : 'auto';

/** The colours of the streamer's own; an empty one is the design's, which gives way to a panel of another tone. */
export interface GalleryColors {
  counter: string;
  title: string;
  name: string;
}

export interface GallerySettings {
  theme: GalleryTheme;
  source: GallerySourceMode;
  /** The typed list, or the usual one where nothing was typed. */
  goals: GiftGoal[];
  typed: boolean;
  title: string;
  ownerTitle: boolean;
  order: PricePickMode;
  cycleMs: number;
  focusOnSend: boolean;
  showLit: boolean;
  showTakeover: boolean;
  showCounter: boolean;
  showProgress: boolean;
  showLeader: boolean;
  showCta: boolean;
  showCoins: boolean;
  showCountdown: boolean;
  league: string;
  celebrates: boolean;
  celebrateMs: number;
  /** What viewers are asked to do, with `{gift}`, `{count}`, `{coins}` and `{name}`. */
  ctas: { many: string; one: string; takeover: string };
  accent: string;
  colors: GalleryColors;
  /** A font family. */
  font: string;
  /** From 0 to 1. */
  giftOpacity: number;
  border: boolean;
}

const longestLeague = 8;

export function giftGallerySettings(settings: WidgetSettings): GallerySettings {
  const theme = galleryTheme(settings);
  const on = (key: string) => settings[key] !== false;
  const off = (key: string) => settings[key] === true;
  const seconds = (key: string, usual: number, most: number) =>
    1000 * clampNumber(settings[key], usual, 2, most);
  return {
    theme,
    source: gallerySourceMode(settings.source),
    goals: parseGiftGoals(settings.gallery),
    typed: nonEmptyOr(settings.gallery, '') !== '',
    title: nonEmptyOr(settings.title, ''),
    ownerTitle: on('ownerTitle'),
    order: pricePickMode(settings.order),
    cycleMs: seconds('cycleSec', 5, 30),
    focusOnSend: on('focusOnSend'),
    showLit: off('showLit'),
    showTakeover: on('showTakeover'),
    showCounter: on('showCounter'),
    showProgress: on('showProgress'),
    showLeader: on('showLeader'),
    showCta: on('showCta'),
    showCoins: off('showCoins'),
    showCountdown: on('showCountdown'),
    league: Array.from(nonEmptyOr(settings.league, '').trim()).slice(0, longestLeague).join(''),
    celebrates: on('celebrate'),
    celebrateMs: seconds('celebrateSec', 6, 20),
    ctas: {
      many: nonEmptyOr(settings.ctaMany, translate('עוד {count} × {gift} ומדליקים!')),
      one: nonEmptyOr(settings.ctaOne, translate('רק עוד {gift} ומדליקים!')),
      takeover: nonEmptyOr(settings.ctaTakeover, translate('{count} × {gift} ולוקחים אותה!')),
    },
    accent: colorOr(settings.accent, theme.accent),
    colors: {
      counter: colorOr(settings.counterColor, ''),
      title: colorOr(settings.titleColor, ''),
      name: colorOr(settings.nameColor, ''),
    },
    font: nonEmptyOr(settings.font, theme.font),
    giftOpacity: clampNumber(settings.giftOpacity, 100, 10, 100) / 100,
    border: off('border'),
  };
}
