/*
 * Declares the catalogue rows of two kinds that show figures of the running stream. Their keys
 * become widget kinds when `widget.ts` merges the packages, and their `links` become further
 * addresses in `widgetLinks.ts`. Size is worked out from the current settings through the box
 * functions, so a changed layout or theme changes the natural size too.
 */
import { reads } from './reads';
import type { RegistryKindRow } from './row';
import { statsBox, topStreakBox } from './sizes';

/**
 * `satisfies` checks the rows but keeps their literal keys, from which the union of kinds is
 * derived.
 */
export const statsKinds = {
  topStreak: {
    category: 'gifts',
    name: 'רצף מתנות',
    description: 'הקומבו שרץ עכשיו, מדורג מ־C עד SSS, ושיא הרצף של השידור',
    portrait: [25, 30, 50, 12],
    landscape: [3, 40, 22, 18],
    icon: 'trophy',
    cardHeight: 220,
    design: topStreakBox,
    reads: reads(['topStreak'], ['games']),
    links: { 'gift-streak': {} },
    settings: () => ({ theme: 'combo', tierBy: 'count', idle: 'best', minCount: 2, showUser: true }),
  },
  stats: {
    category: 'basic',
    name: 'נתוני השידור',
    description: 'צופים, לייקים, מתנות וקצב, עם שינוי בדקה האחרונה וקו מגמה',
    portrait: [4, 9, 92, 6],
    landscape: [20, 3, 60, 8],
    icon: 'chart',
    cardHeight: 200,
    design: statsBox,
    reads: reads(
      ['viewers', 'likes', 'coins', 'follows', 'shares', 'messages', 'gifts', 'startedAt'],
      ['games'],
    ),
    links: {
      'stats-bar': { layout: 'bar' },
      'stats-tiles': { layout: 'tiles' },
      'stats-carousel': { layout: 'carousel' },
    },
    // `layout` is only a starting value: a link such as `stats-tiles` lays its own layout over it.
    settings: () => ({
      layout: 'bar',
      theme: 'neon',
      showDelta: true,
      deltaWindow: 'm1',
      spark: true,
      compact: true,
    }),
  },
} satisfies Record<string, RegistryKindRow>;
