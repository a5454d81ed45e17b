/*
 * Lists the cards of the latest events page in the order they are shown, each tying a widget's
 * `linkKey` to its title and icon.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { ListedCard } from '@/overlay/editing/linkCard/listedCard';

/**
 * The list is given as a function, so its `translate` calls wait until it is run. The subscriber
 * card is the only one without a `test`.
 */
export const latestEventCards = translatedOnce((): ListedCard[] => [
  { linkKey: 'last-follow', title: translate('העוקב האחרון'), icon: 'user', test: 'follow' },
  { linkKey: 'last-like', title: translate('הלייק האחרון'), icon: 'heart', test: 'like' },
  { linkKey: 'last-share', title: translate('השיתוף האחרון'), icon: 'share', test: 'share' },
  { linkKey: 'last-join', title: translate('הכניסה האחרונה'), icon: 'eye', test: 'join' },
  { linkKey: 'last-gift', title: translate('המתנה האחרונה'), icon: 'gift', test: 'gift' },
  { linkKey: 'last-subscribe', title: translate('המנוי האחרון'), icon: 'crown' },
  { linkKey: 'last-topgifter', title: translate('התומך הגדול'), icon: 'trophy', test: 'bigGift' },
]);
