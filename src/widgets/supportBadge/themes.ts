/*
 * Lists the looks of the badge, each with a glow and the names of its transitions in and out. The
 * view passes the chosen one to `lookTransition` together with the settings.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * `BadgeCard` looks for the id `crest` to add the crown, so that id has to match there.
 */
export const supportBadgeThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'slab',
      name: translate('לוח תלת־ממד'),
      description: translate('לוח משופע עם אור מבפנים'),
      glow: { style: 'shadow', color: '#7c3aed' },
      in: 'swingIn',
      out: 'swingOut',
    },
    {
      id: 'crest',
      name: translate('סמל זהב'),
      description: translate('מגן זהב, כתר וזוהר חם'),
      glow: { style: 'soft', color: '#ffcf4a' },
      in: 'spellIn',
      out: 'spellOut',
    },
    {
      id: 'glass',
      name: translate('זכוכית'),
      description: translate('תג שקוף עם מסגרת לבנה'),
      glow: { style: 'soft', color: '#ffffff' },
      in: 'wipeIn',
      out: 'wipeOut',
    },
  ],
);

/**
 * Picks the theme from a widget's settings, for the view and panel alike.
 */
export const supportBadgeTheme = registerThemes('supportBadge', supportBadgeThemes);
