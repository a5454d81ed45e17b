/*
 * Offers the designs as tiles, each marked with a small drawing of its layout in its own accent
 * and counter colours. A pick goes straight out through setSetting, and the chosen id comes back
 * as theme, so nothing is held here.
 */
import type { GalleryLayout } from '@/core/model/gifts/galleryLayouts';
import { DesignTiles } from '@/overlay/editing/DesignTiles';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type GalleryTheme, galleryColorKeys, galleryThemes } from '../themes';

interface GalleryThemePickerProps {
  /** The id of the chosen one. */
  theme: string;
  setSetting: SettingsPanelProps['setSetting'];
}

export function GalleryThemePicker({ theme, setSetting }: GalleryThemePickerProps) {
  // One pick makes several writes: first the theme, then one to clear each key of
  // galleryColorKeys. The font is among those keys, so a font picked by hand goes along with the
  // colours.
  const pick = (id: string) => {
    setSetting('theme', id);
    // Else the colours of the design before would stay.
    for (const key of galleryColorKeys) setSetting(key, '');
  };
  return (
    <DesignTiles
      designs={galleryThemes()}
      value={theme}
      onPick={pick}
      mark={design => <Swatch {...design} />}
    />
  );
}

/** The layout in a few strokes. */
const Swatch = ({ layout, accent, counter }: GalleryTheme) => (
  <svg viewBox="0 0 44 44" width="44" height="44" fill="none" aria-hidden="true">
    {drawings[layout](accent, counter)}
  </svg>
);

/**
 * Typed by layout, so a new layout without a drawing fails the type check. All are drawn on the 44
 * × 44 field of Swatch.
 */
const drawings: Record<GalleryLayout, (accent: string, counter: string) => React.ReactNode> = {
  // The circle is about 82 long (2π × 13), so the dash of 58 fills some 71% of it. The gap of 90
  // is longer than the rest, which keeps a second dash from starting.
  ring: (accent, counter) => (
    <>
      <circle cx="22" cy="18" r="13" stroke={accent} strokeWidth="4" strokeDasharray="58 90" />
      <circle cx="22" cy="18" r="6" fill={counter} />
      <path d="M12 39h20" stroke={counter} strokeWidth="3" strokeLinecap="round" />
    </>
  ),
  card: (accent, counter) => (
    <>
      <rect x="8" y="2" width="28" height="40" rx="5" stroke={accent} strokeWidth="2.5" />
      <circle cx="22" cy="16" r="7" fill={accent} />
      <path d="M14 34h10" stroke={counter} strokeWidth="4" strokeLinecap="round" />
      <path d="M27 34h3" stroke={accent} strokeWidth="4" strokeLinecap="round" />
    </>
  ),
  ticker: (accent, counter) => (
    <>
      <rect x="1.5" y="12" width="41" height="20" rx="4" stroke={accent} strokeWidth="2.5" />
      <circle cx="11" cy="22" r="5" fill={accent} />
      <path d="M20 22h4m3 0h4m3 0h3" stroke={counter} strokeWidth="5" />
    </>
  ),
  // A corner radius of 9 is half the height of 18, which makes the ends fully round.
  pill: (accent, counter) => (
    <>
      <rect x="1.5" y="13" width="41" height="18" rx="9" stroke={accent} strokeWidth="2.5" />
      <circle cx="11" cy="22" r="5" fill={accent} />
      <path d="M21 22h13" stroke={counter} strokeWidth="4" strokeLinecap="round" />
    </>
  ),
  // The centres are 15 apart. With half the stroke a ring reaches 6.75 from its centre, so the
  // three span 0.25 to 43.75 and just fit.
  strip: (accent, counter) => (
    <>
      {[7, 22, 37].map(x => (
        <g key={x}>
          <circle cx={x} cy="22" r="5.5" stroke={accent} strokeWidth="2.5" />
          <circle cx={x} cy="22" r="2" fill={counter} />
        </g>
      ))}
    </>
  ),
};
