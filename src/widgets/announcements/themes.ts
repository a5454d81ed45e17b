/*
 * Defines the looks of the announcements and what goes with each: glow, transitions, text colours,
 * font and caption. The id of a look ties these together, since `announceTheme` picks the look for
 * a widget's settings and the other lookups take its id. A look left out of one of them gets that
 * lookup's fallback or nothing.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * A function rather than a plain list, so that the names are translated when it is called and not
 * while the module loads.
 */
export const announceThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'splitflap',
      name: translate('לוח טיסות'),
      description: translate('כל אות מתהפכת למקומה, כמו לוח יציאות בשדה תעופה'),
      glow: { style: 'shadow', color: '#ffb547' },
      in: 'fadeScale',
      out: 'fadeScaleOut',
    },
    {
      id: 'cyber',
      name: translate('סייבר HUD'),
      description: translate('כרטיס עם פינות חתוכות, קווי סריקה וכניסת גליץ׳'),
      glow: { style: 'neon', color: '#2ef2ff' },
      in: 'glitchIn',
      out: 'glitchOut',
    },
    {
      id: 'led',
      name: translate('שלט לדים'),
      description: translate('אותיות של נורות דולקות, נדלקות אחת אחרי השנייה'),
      glow: { style: 'neon', color: '#ffb000', intrinsic: true },
      in: 'flickerIn',
      out: 'flickerOut',
    },
    {
      id: 'glass',
      name: translate('זכוכית'),
      description: translate('לוח זכוכית כהה עם פינות מוארות'),
      glow: { style: 'soft', color: '#8fd3ff' },
      in: 'slideUp',
      out: 'slideDown',
    },
    {
      id: 'retro',
      name: translate('רטרו 90'),
      description: translate('צורות ממפיס, צבעים חזקים וצל קשיח'),
      glow: { style: 'outline', color: '#ff4fa3' },
      in: 'dropBounce',
      out: 'floatUp',
    },
  ],
);

export const announceTheme = registerThemes('announcements', announceThemes);

interface AnnounceColors {
  text: string;
  accent: string;
}

/**
 * Keyed by the ids above but kept apart from them: changing a look's glow colour doesn't change
 * its accent here.
 */
const colors: Record<string, AnnounceColors> = {
  splitflap: { text: '#f5f1e6', accent: '#ffb547' },
  cyber: { text: '#e9fdff', accent: '#2ef2ff' },
  led: { text: '#ffcf59', accent: '#ffb019' },
  glass: { text: '#ffffff', accent: '#8fd3ff' },
  retro: { text: '#1b1030', accent: '#ff4fa3' },
};

/**
 * An id without an entry still gets a readable pair, white text with a blue accent.
 */
export const announceColors = (look: string): AnnounceColors =>
  colors[look] ?? { text: '#ffffff', accent: '#47b8ff' };

/** The fonts of the catalogue that the looks write in. */
export const announceFonts: Readonly<Record<string, string>> = {
  splitflap: 'bebas',
  cyber: 'orbitron',
  led: 'rubikmono',
  retro: 'luckiest',
};

/** What stands above the message. */
export function announceCaption(look: string): string {
  if (look === 'splitflap') return translate('הודעה');
  if (look === 'cyber') return '▸ SYS.MSG //';
  // 'led', 'glass' and unknown ids have no caption and get an empty string.
  return look === 'retro' ? translate('חדש!') : '';
}
