/*
 * Lists the showcase's looks with their default transitions and glow, and names the colour each
 * shines in. ShowcaseTurn tests for these ids by their text.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * The colours of halo and spot stand again in showcaseColor, so they change together. Polaroid has
 * none here and gets that of halo there.
 */
export const showcaseThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'halo',
      name: translate('הילת ניאון'),
      description: translate('טבעת ניאון, קווי מהירות וקו שנמתח מתחת לשם'),
      glow: { style: 'neon', color: '#2ef2ff', intrinsic: true },
      in: 'fadeScale',
      out: 'fadeScaleOut',
    },
    {
      id: 'spot',
      name: translate('זרקור'),
      description: translate('אלומת אור מלמעלה על הצופה'),
      glow: { style: 'soft', color: '#ffe08a' },
      in: 'dropBounce',
      out: 'floatUp',
    },
    {
      id: 'polaroid',
      name: translate('פולארויד'),
      description: translate('תמונה מודפסת עם מסקנטייפ'),
      glow: { style: 'shadow' },
      in: 'tiltDrop',
      out: 'tiltOut',
    },
  ],
);

/**
 * Finds the look for a widget's settings, for view and panel alike.
 */
export const showcaseTheme = registerThemes('viewerShowcase', showcaseThemes);

/** What the look shines in while the streamer chose no colour. */
export const showcaseColor = (look: string): string => (look === 'spot' ? '#ffe08a' : '#2ef2ff');
