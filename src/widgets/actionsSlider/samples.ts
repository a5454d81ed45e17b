import { translate, translatedOnce } from '@/core/model/text/translate';
import type { GiftActionItem } from '@/overlay/gifts';
import { sampleGift } from '@/overlay/reactions/samples';

/** What editors show while no gift does anything yet. */
export const sampleSliderItems = translatedOnce((): GiftActionItem[] =>
  [
    ['Rose', translate('ריקוד'), 1] as const,
    ['Finger Heart', translate('שאלה אישית'), 5] as const,
    ['Perfume', translate('שיר לבחירה'), 20] as const,
    ['Money Gun', translate('אנימציה מיוחדת'), 500] as const,
    ['Lion', translate('הפתעה גדולה'), 29_999] as const,
  ].map(([gift, what, coins]) => ({ id: gift, gift, what, coins, image: sampleGift(gift)?.image ?? '' })),
);
