/** How the list of what gifts do is laid out, and how fast it moves. */
import { captionText, colorOr } from '@/core/model/text/format';
import { choice, nonZero, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { firstGlowColor, type GlowSpec } from '@/overlay/looks';

/** Seconds that the ticker takes for an item. */
const tickerSpeeds = { slow: 7, medium: 4.5, fast: 2.8 };
const leastTickerSeconds = 8;

export const sliderLayouts = ['cards', 'list', 'grid', 'ticker', 'line'] as const;

export const sliderTable = {
  layout: choice(...sliderLayouts),
  /** For a page, or for a row that scrolls by. */
  seconds: nonZero(number(4, 2, 30)),
  /** Of the ticker. */
  speed: choice('slow', 'medium', 'fast'),
  /** In sight at once in a list. */
  rows: nonZero(whole(5, 2, 10)),
};

export const usualTextColor = '#ffffff';

export const sliderSettings = (settings: WidgetSettings) => ({
  ...readSettings(sliderTable, settings),
  title: captionText(settings.title, 'מה כל מתנה עושה'),
  textColor: colorOr(settings.textColor, usualTextColor),
});
export type SliderSettings = ReturnType<typeof sliderSettings>;
type SliderLayout = SliderSettings['layout'];

export const tickerSeconds = (items: number, speed: SliderSettings['speed']): number =>
  Math.max(leastTickerSeconds, items * tickerSpeeds[speed]);

const itemsOnPage: Partial<Record<SliderLayout, number>> = { cards: 1, line: 1, grid: 6 };

/** The items page by page; a list and a ticker have only one. */
export function sliderPages<Item>(items: readonly Item[], layout: SliderLayout): Item[][] {
  const size = itemsOnPage[layout] ?? items.length;
  return Array.from({ length: Math.ceil(items.length / size) || 0 }, (_, page) =>
    items.slice(page * size, (page + 1) * size),
  );
}

/** How strongly the design's own light shines: none as soon as the streamer has chosen a glow of another sort. */
export const ownGlow = ({ on, style, target, amt }: GlowSpec): number =>
  on && style === 'theme' && target !== 'text' ? amt / 60 : 0;

export const sliderAccent = (glow: GlowSpec): string => colorOr(firstGlowColor(glow), '#ff3d2e');
