/** What the streamer sets up for the gift gallery, and how it is read. */
import { parseGiftGoals, pricePickMode } from '@/core/model/gifts/giftGoals';
import { colorOr, nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { galleryTheme } from './themes';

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

export const galleryTable = {
  /** The channel's name stands in the title while that is empty. */
  ownerTitle: flag(),
  /** Seconds for each gift. */
  cycleSec: number(5, 2, 30),
  focusOnSend: flag(),
  showLit: flag(false),
  showTakeover: flag(),
  showCounter: flag(),
  showProgress: flag(),
  showLeader: flag(),
  showCta: flag(),
  showCoins: flag(false),
  showCountdown: flag(),
  celebrate: flag(),
  celebrateSec: number(6, 2, 20),
  /** In percent. */
  giftOpacity: number(100, 10, 100),
  border: flag(false),
};

export type GallerySettings = ReturnType<typeof giftGallerySettings>;

const longestLeague = 8;

export function giftGallerySettings(settings: WidgetSettings) {
  const theme = galleryTheme(settings);
  const { cycleSec, celebrate, celebrateSec, giftOpacity, ...shown } = readSettings(galleryTable, settings);
  const colors: GalleryColors = {
    counter: colorOr(settings.counterColor, ''),
    title: colorOr(settings.titleColor, ''),
    name: colorOr(settings.nameColor, ''),
  };
  return {
    ...shown,
    theme,
    source: gallerySourceMode(settings.source),
    /** The typed list, or the usual one where nothing was typed. */
    goals: parseGiftGoals(settings.gallery),
    typed: nonEmptyOr(settings.gallery, '') !== '',
    title: nonEmptyOr(settings.title, ''),
    order: pricePickMode(settings.order),
    cycleMs: 1000 * cycleSec,
    league: Array.from(nonEmptyOr(settings.league, '').trim()).slice(0, longestLeague).join(''),
    celebrates: celebrate,
    celebrateMs: 1000 * celebrateSec,
    /** What viewers are asked to do, with `{gift}`, `{count}`, `{coins}` and `{name}`. */
    ctas: {
      many: nonEmptyOr(settings.ctaMany, translate('עוד {count} × {gift} ומדליקים!')),
      one: nonEmptyOr(settings.ctaOne, translate('רק עוד {gift} ומדליקים!')),
      takeover: nonEmptyOr(settings.ctaTakeover, translate('{count} × {gift} ולוקחים אותה!')),
    },
    accent: colorOr(settings.accent, theme.accent),
    colors,
    /** A font family. */
    font: nonEmptyOr(settings.font, theme.font),
    /** From 0 to 1. */
    giftOpacity: giftOpacity / 100,
  };
}
