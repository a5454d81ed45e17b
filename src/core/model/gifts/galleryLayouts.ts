/** How the gift gallery lies, by its theme. */
const layoutByTheme = {
  spotlight: 'ring',
  galaxy: 'ring',
  classic: 'card',
  fire: 'card',
  retro: 'card',
  neon: 'ticker',
  golden: 'ticker',
  ice: 'ticker',
  minimal: 'pill',
  strip: 'strip',
} as const;

/**
 * Derived from the table, so a new layout there won't compile until `galleryLayoutSizes` has its
 * size.
 */
export type GalleryLayout = (typeof layoutByTheme)[keyof typeof layoutByTheme];

/**
 * Takes any value and falls back to `ring`. `Object.hasOwn` keeps inherited names such as
 * `toString` from passing as themes.
 */
export const galleryLayoutOf = (theme: unknown): GalleryLayout =>
  typeof theme === 'string' && Object.hasOwn(layoutByTheme, theme)
    ? layoutByTheme[theme as keyof typeof layoutByTheme]
    : 'ring';

/** In frame units. */
export const galleryLayoutSizes: Record<GalleryLayout, { w: number; h: number }> = {
  ring: { w: 170, h: 225 },
  card: { w: 170, h: 250 },
  ticker: { w: 300, h: 112 },
  pill: { w: 240, h: 60 },
  strip: { w: 340, h: 130 },
};
