/*
 * Lists the designs of the gift feed, with their words and glow, and registers them under
 * 'giftFeed'. The settings panel offers the list, while the widget asks `giftFeedTheme` for the
 * chosen one.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export const giftFeedThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'holo',
      name: translate('הולוגרמה'),
      description: translate('כרטיסי נייר כסף, מונה רצף שקופץ על כל שליחה'),
      glow: { style: 'soft', color: '#c084fc' },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('שורות כהות עם פס צבע זוהר ומטבעות זהובים'),
      glow: { style: 'neon', color: '#ff2fa8' },
    },
    {
      id: 'ticket',
      name: translate('כרטיס כניסה'),
      description: translate('כל מתנה ככרטיס קרעים עם חותמת'),
      glow: { style: 'shadow', color: '#ffb547' },
    },
    {
      id: 'minimal',
      name: translate('מינימלי'),
      description: translate('טקסט נקי על השידור'),
      glow: { style: 'shadow' },
    },
  ],
);

/**
 * The widget uses the `id` of the result as `data-theme` and as the row's look, so ids are tied to
 * `GiftFeedRow`.
 */
export const giftFeedTheme = registerThemes('giftFeed', giftFeedThemes);
