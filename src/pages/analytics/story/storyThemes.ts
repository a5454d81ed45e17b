/*
 * Works out the background, glow and accent colours of a story picture from a theme id, the
 * streamer's own colour and a hue. The base colours come from one of three sources: the own
 * colour, an art theme or the flat list. All four are then turned by the same angle, while the
 * buttons for other hues take the glow before it is turned.
 */
import { hexToRgb } from '@/core/model/text/format';
import { rotateHue } from '@/overlay/gifts/rules';
import { artThemeOf } from './art/artThemes';

export interface StoryColors {
  /** Of the background, from top to bottom. */
  top: string;
  bottom: string;
  glow: string;
  accent: string;
}

export interface FlatTheme extends StoryColors {
  id: string;
  name: string;
}

/**
 * The first entry is also the fallback for unknown ids. Settings store the id, so renaming one
 * sends those who chose it back to 'classic'.
 */
export const storyFlatThemes: readonly FlatTheme[] = [
  { id: 'classic', name: 'קלאסי', top: '#1a0606', bottom: '#050505', glow: '#ff3d2e', accent: '#ff5a46' },
  { id: 'rose', name: 'ורד מלכותי', top: '#4a0d24', bottom: '#14040b', glow: '#ff4f8b', accent: '#ff86ad' },
  { id: 'midnight', name: 'חצות', top: '#071a24', bottom: '#020608', glow: '#2ec9ff', accent: '#6fe0ff' },
  { id: 'mist', name: 'ערפל כחול', top: '#13233f', bottom: '#060a14', glow: '#5b8cff', accent: '#9cb8ff' },
  { id: 'lavender', name: 'לבנדר', top: '#2a1645', bottom: '#0b0614', glow: '#b37bff', accent: '#d2b3ff' },
  { id: 'gold', name: 'זהב', top: '#2b1e05', bottom: '#080602', glow: '#ffc233', accent: '#ffd978' },
];

/** The flat background in a colour of the streamer's own. */
export const customTheme = 'custom';

/**
 * Must accept every id that can be chosen, since reading the settings replaces any other with
 * 'classic'.
 */
export const isStoryTheme = (id: string): boolean =>
  id === customTheme || Boolean(artThemeOf(id) ?? storyFlatThemes.find(theme => theme.id === id));

/** The hues that a background can be turned to, in degrees. */
export const storyHues = [0, 40, 90, 150, 200, 250, 300] as const;

/** `amount` is how much of the light goes, from 0 to 1. */
export const darkenHex = (color: string, amount: number): string =>
  `#${hexToRgb(color)
    .map(channel =>
      Math.round(channel * (1 - amount))
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

function baseColors(theme: string, color: string): StoryColors {
  // The only case in which `color` matters. '#6496c8' gives '#1c2a38' at the top and '#06090c' at
  // the bottom.
  if (theme === customTheme)
    return { top: darkenHex(color, 0.72), bottom: darkenHex(color, 0.94), glow: color, accent: color };
  const art = artThemeOf(theme);
  // Art themes supply only glow and accent, so the background colours are plain black.
  if (art) return { top: '#000000', bottom: '#000000', glow: art.glow, accent: art.accent };
  return storyFlatThemes.find(({ id }) => id === theme) ?? storyFlatThemes[0]!;
}

export function storyColors({
  theme,
  color,
  hue,
}: {
  theme: string;
  color: string;
  hue: number;
}): StoryColors {
  const { top, bottom, glow, accent } = baseColors(theme, color);
  return {
    top: rotateHue(top, hue),
    bottom: rotateHue(bottom, hue),
    glow: rotateHue(glow, hue),
    accent: rotateHue(accent, hue),
  };
}

/** What the buttons for other hues are coloured after. */
export const storyBaseColor = (theme: string, color: string): string => baseColors(theme, color).glow;
