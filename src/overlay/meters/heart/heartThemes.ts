/*
 * Holds the fixed colour sets, derives one from a single colour, and turns loosely typed settings
 * into a usable theme or look. `heartThemeOf` and `heartLook` accept anything and fall back to the
 * first theme and to 'tiktok', so a caller needs no check of its own. Mixing is meant for
 * `#rrggbb`: `heartThemeOf` and `darkenHex` test for that first, while `customHeartTheme` leaves
 * it to its caller.
 */
import { hexColor, luminance, mixColors } from '@/core/model/text/format';

/** The colours of a heart meter. */
export interface HeartTheme {
  /**
   * Must be unique in `heartThemes`, since the first match wins; 'custom' is kept for
   * `customHeartTheme`.
   */
  id: string;
  name: string;
  /** The light liquid behind, and the tint of the glass. */
  back: string;
  /**
   * `HeartMeter` darkens it for the liquid's gradient and the arms, which takes effect only when
   * it is written as `#rrggbb`.
   */
  front: string;
  glow: string;
  outline: string;
  pill: string;
  /**
   * Goes straight into a custom property, so other CSS colours work too, such as the `rgba()` of
   * 'mono'.
   */
  pillBorder: string;
  pillText: string;
}

/** An unknown id gives the first. */
export const heartThemes: readonly [HeartTheme, ...HeartTheme[]] = [
  {
    id: 'tiktok',
    name: 'TikTok',
    back: '#ffb0a6',
    front: '#ff3b47',
    glow: '#ff4d5a',
    outline: '#fff1e0',
    pill: '#e8303d',
    pillBorder: '#ffd0a8',
    pillText: '#ffffff',
  },
  {
    id: 'classic',
    name: 'Classic',
    back: '#ffd3e6',
    front: '#ff4867',
    glow: '#ff3d6e',
    outline: '#fff4d8',
    pill: '#e23d5c',
    pillBorder: '#ffe2a8',
    pillText: '#ffffff',
  },
  {
    id: 'ocean',
    name: 'Ocean',
    back: '#aeefff',
    front: '#0b72d4',
    glow: '#2aa8ff',
    outline: '#e9fbff',
    pill: '#0a6fb0',
    pillBorder: '#9ae6f5',
    pillText: '#ffffff',
  },
  {
    id: 'neon',
    name: 'Neon',
    back: '#ff83ea',
    front: '#9b00ff',
    glow: '#ff2bf0',
    outline: '#ffe8fc',
    pill: '#8200e0',
    pillBorder: '#ff8df1',
    pillText: '#ffffff',
  },
  {
    id: 'galaxy',
    name: 'Galaxy',
    back: '#ab9dff',
    front: '#4b1aa8',
    glow: '#8b5cf6',
    outline: '#eee8ff',
    pill: '#4c1d95',
    pillBorder: '#c9bbff',
    pillText: '#ffffff',
  },
  {
    id: 'emerald',
    name: 'Emerald',
    back: '#bdffcf',
    front: '#12a352',
    glow: '#22c55e',
    outline: '#ecfff2',
    pill: '#15803d',
    pillBorder: '#bbf7d0',
    pillText: '#ffffff',
  },
  {
    id: 'golden',
    name: 'Golden',
    back: '#ffe9a6',
    front: '#e39b10',
    glow: '#f5a20b',
    outline: '#fff7da',
    pill: '#b45309',
    pillBorder: '#fde68a',
    pillText: '#ffffff',
  },
  {
    id: 'ice',
    name: 'Ice',
    back: '#e4f5ff',
    front: '#5cb4ff',
    glow: '#7dd3fc',
    outline: '#ffffff',
    pill: '#0284c7',
    pillBorder: '#e0f2fe',
    pillText: '#ffffff',
  },
  {
    id: 'fire',
    name: 'Fire',
    back: '#ffc46e',
    front: '#e3321a',
    glow: '#ff5a1f',
    outline: '#fff1d8',
    pill: '#b91c1c',
    pillBorder: '#fecaca',
    pillText: '#ffffff',
  },
  {
    id: 'sakura',
    name: 'Sakura',
    back: '#ffe2ef',
    front: '#ee7db4',
    glow: '#f472b6',
    outline: '#fff3f8',
    pill: '#be185d',
    pillBorder: '#fbcfe8',
    pillText: '#ffffff',
  },
  {
    id: 'midnight',
    name: 'Midnight',
    back: '#7a3290',
    front: '#2b0f40',
    glow: '#a855f7',
    outline: '#ecdcff',
    pill: '#3b0764',
    pillBorder: '#b57cff',
    pillText: '#ffffff',
  },
  {
    id: 'mono',
    name: 'Mono',
    back: '#ffffff',
    front: '#16161c',
    glow: '#ffffff',
    outline: '#ffffff',
    pill: '#ffffff',
    pillBorder: 'rgba(0,0,0,0.25)',
    pillText: '#111111',
  },
];

/** Leaves a colour that isn't written as `#rrggbb` as it is. */
export const darkenHex = (color: string, share: number): string =>
  hexColor.test(color) ? mixColors(color, '#000000', share) : color;

/**
 * `color` must already be `#rrggbb`. The light parts are the same colour mixed toward white, the
 * outline furthest. Above a luminance of 0.62 the pill's text turns dark: '#ffe27a' gets
 * '#141018', while '#0b72d4' keeps white.
 */
export const customHeartTheme = (color: string): HeartTheme => ({
  id: 'custom',
  name: 'Custom',
  back: mixColors(color, '#ffffff', 0.62),
  front: color,
  glow: color,
  outline: mixColors(color, '#ffffff', 0.85),
  pill: color,
  pillBorder: mixColors(color, '#ffffff', 0.62),
  pillText: luminance(color) > 0.62 ? '#141018' : '#ffffff',
});

/** `custom` is the theme of the goal's own colour. */
export function heartThemeOf(id: unknown, color: unknown): HeartTheme {
  // 'custom' with a colour such as 'red' fails the test, matches no listed id below and ends as
  // 'tiktok'.
  if (id === 'custom' && typeof color === 'string' && hexColor.test(color)) return customHeartTheme(color);
  // The tuple type promises at least one theme, so the fallback is never undefined.
  return heartThemes.find(theme => theme.id === id) ?? heartThemes[0];
}

/**
 * `HeartLook` is derived from this list, so a look added here is known to the type and accepted by
 * `heartLook` at once.
 */
export const heartLooks = ['tiktok', 'gold', 'glass'] as const;
export type HeartLook = (typeof heartLooks)[number];

/**
 * Returns the list's own element rather than `value`, which gives the narrow type without a cast.
 * The match is exact: 'Gold' or undefined gives 'tiktok'.
 */
export const heartLook = (value: unknown): HeartLook => heartLooks.find(look => look === value) ?? 'tiktok';
