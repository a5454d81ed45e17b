/** The designs of the gift gallery. */
import { type GalleryLayout, galleryLayoutOf } from '@/core/model/gifts/galleryLayouts';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GlowStyle, LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/** How it shows how much of a gift's goal is reached. */
export type GalleryMeterKind = 'ring' | 'bar' | 'segments' | 'thermo' | 'blocks' | 'none';

/**
 * Every design has to name all four. In the settings only the accent serves as a fallback for the
 * streamer's own; the other three stay empty there when nothing usable was typed.
 */
interface Colors {
  /**
   * Also the colour of the glow, as the helper below copies it there.
   */
  accent: string;
  /** Of the figures. */
  counter: string;
  title: string;
  /** Of the gift's name. */
  nameColor: string;
}

/**
 * What the settings and the view read from a design: accent and font stand in where the streamer
 * has chosen none, while layout and meter decide what GalleryBody draws.
 */
export interface GalleryTheme extends LookTheme, Colors {
  /**
   * Follows from the id and isn't written in the table.
   */
  layout: GalleryLayout;
  /**
   * Drawn by GalleryBody in the card and ticker layouts; its pill layout places no meter, whatever
   * stands here.
   */
  meter: GalleryMeterKind;
  /** A font family. */
  font: string;
}

/**
 * Makes one row of the table. The id does two jobs, naming the design and choosing its layout
 * through galleryLayoutOf, so a changed id can change the layout too. The colours are spread onto
 * the theme itself, so they are read as theme.accent and not through a nested object.
 */
const theme = (
  id: string,
  name: string,
  description: string,
  meter: GalleryMeterKind,
  font: string,
  glow: GlowStyle,
  colors: Colors,
): GalleryTheme => ({
  id,
  name,
  description,
  layout: galleryLayoutOf(id),
  meter,
  font,
  glow: { style: glow, color: colors.accent },
  ...colors,
});

/**
 * Given as a function and not as a finished array, so the translate calls run when translatedOnce
 * asks for the table. A new design needs an id that galleryLayoutOf accepts.
 */
export const galleryThemes = translatedOnce(
  (): ThemeTable<GalleryTheme> => [
    theme(
      'spotlight',
      translate('זרקור'),
      translate('טבעת התקדמות סביב מתנה אחת בכל פעם'),
      'ring',
      'Rubik',
      'soft',
      { accent: '#fe2c55', counter: '#ffffff', title: '#ffffff', nameColor: '#ffffff' },
    ),
    theme(
      'strip',
      translate('פס מתנות'),
      translate('כל המתנות בשורה, לכל אחת הטבעת שלה'),
      'ring',
      'Rubik',
      'soft',
      { accent: '#fe2c55', counter: '#ffd34d', title: '#ffffff', nameColor: '#ffffff' },
    ),
    theme(
      'classic',
      translate('קלאסי'),
      translate('כרטיס כחול לילה עם פס התקדמות זהוב'),
      'bar',
      'Rubik',
      'soft',
      { accent: '#5b8cff', counter: '#ffd700', title: '#ffffff', nameColor: '#ffffff' },
    ),
    theme(
      'neon',
      translate('ניאון'),
      translate('טיקר ארקייד, תא לכל מתנה שחסרה'),
      'segments',
      'Arial Black',
      'neon',
      { accent: '#19e3ff', counter: '#ff3db0', title: '#19e3ff', nameColor: '#ffffff' },
    ),
    theme('galaxy', translate('גלקסיה'), translate('דיסק חלל עם טבעת מסלול'), 'ring', 'Rubik', 'neon', {
      accent: '#a06bff',
      counter: '#ffd36b',
      title: '#e6dcff',
      nameColor: '#ffffff',
    }),
    theme(
      'golden',
      translate('לוחית זהב'),
      translate('מדליון זהב על עץ כהה, כמו גביע'),
      'bar',
      'Georgia',
      'soft',
      { accent: '#ffcc33', counter: '#fff0b0', title: '#ffe9a8', nameColor: '#fff7dc' },
    ),
    theme('ice', translate('קרח'), translate('לוח זכוכית קפואה ותכלת'), 'bar', 'Assistant', 'soft', {
      accent: '#7fdbff',
      counter: '#e6f7ff',
      title: '#cfefff',
      nameColor: '#ffffff',
    }),
    theme(
      'fire',
      translate('מד חום'),
      translate('מדחום שמתמלא באש עד שהמתנה נדלקת'),
      'thermo',
      'Impact',
      'strong',
      { accent: '#ff6a00', counter: '#ffd24a', title: '#ffd24a', nameColor: '#ffffff' },
    ),
    theme(
      'retro',
      translate('רטרו'),
      translate('מכונת ארקייד בפיקסלים'),
      'blocks',
      'Courier New',
      'outline',
      { accent: '#ff5c8a', counter: '#ffd84a', title: '#ff5c8a', nameColor: '#ffffff' },
    ),
    theme(
      'minimal',
      translate('מינימלי'),
      translate('גלולה קטנה: המתנה והמונה בלבד'),
      'none',
      'Assistant',
      'shadow',
      { accent: '#aab8d8', counter: '#ffffff', title: '#ffffff', nameColor: '#ffffff' },
    ),
  ],
);

/**
 * Finds the design for a widget's settings; giftGallerySettings calls it first, since accent and
 * font fall back on the result.
 */
export const galleryTheme = registerThemes('giftGallery', galleryThemes);

/** The settings that go back to the design when another one is picked. */
export const galleryColorKeys = ['accent', 'counterColor', 'titleColor', 'nameColor', 'font'] as const;
