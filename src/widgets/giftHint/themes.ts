/*
 * Lists the three looks of the gift hint and registers them under the widget's name. GiftHintSlide
 * compares the ids as plain text, and the id also becomes the data-theme of the widget, so a
 * renamed id has to change there too.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

export const giftHintThemes = translatedOnce(
  (): ThemeTable => [
    {
      id: 'opus',
      name: translate('אופוס'),
      description: translate('זוהר בצבע המתנה, ניצוצות במסלול ומונה חי'),
      glow: { style: 'soft', intrinsic: true, target: 'text' },
    },
    {
      id: 'card',
      name: translate('קלף'),
      description: translate('קלף עם מסגרת זוהרת ותווית'),
      glow: { style: 'soft', color: '#ff3d6e' },
    },
    {
      id: 'float',
      name: translate('מרחפת'),
      description: translate('המתנה לבד, מרחפת, עם הכיתוב מתחת'),
      glow: { style: 'shadow' },
    },
  ],
);

export const giftHintTheme = registerThemes('giftHint', giftHintThemes);
