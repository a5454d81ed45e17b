/*
 * Turns the settings into the gifts to show. They come either from the streamer's own list, with
 * picture and worth looked up in the catalog, or from the automations that a gift sets off. An own
 * gift that the catalog lacks is kept without a picture, while an action without one is dropped.
 */
import { useMemo } from 'react';
import type { ShownRule } from '@/core/model/data/overlayData';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type CatalogGift, giftActionItems, useGiftCatalog } from '@/overlay/gifts';
import { sampleGift } from '@/overlay/reactions/samples';
import { type Hint, hintList } from './rules';

/** The gifts to show in turn, with their pictures. */
export function useHints(settings: WidgetSettings, automations: ShownRule[], preview: boolean): Hint[] {
  const catalog = useGiftCatalog();
  const { source, gifts } = settings;
  // Of the settings only source and gifts count here, so changing the size, say, keeps the same
  // array.
  return useMemo(() => {
    // Keyed in lower case, as known looks names up, so 'rose' finds 'Rose'.
    const byName = new Map(catalog.map(gift => [gift.name.toLowerCase(), gift]));
    const hints =
      source === 'list'
        ? hintList(stringOr(gifts, '')).map(hint => ({ ...hint, ...known(byName, hint.gift) }))
        : // Without a picture nobody would find the gift.
          giftActionItems(automations, byName).filter(({ image }) => image !== '');
    // Samples fill an empty preview only; on a stream the empty list stays empty.
    return hints.length === 0 && preview ? samples() : hints;
  }, [catalog, source, gifts, automations, preview]);
}

type Catalog = ReadonlyMap<string, CatalogGift>;

function known(catalog: Catalog, gift: string): Pick<Hint, 'image' | 'coins'> {
  // An unknown gift gets an empty picture and a worth of 0.
  const { image = '', coins = 0 } = catalog.get(gift.toLowerCase()) ?? {};
  return { image, coins };
}

/**
 * A function, so the words are translated when needed and sampleGiftHint, defined below, already
 * exists by then.
 */
const samples = (): Hint[] => [
  { ...sampleGiftHint('Rose'), what: translate('ריקוד') },
  { ...sampleGiftHint('Finger Heart'), what: translate('שאלה אישית') },
  { ...sampleGiftHint('Lion'), what: translate('הפתעה גדולה') },
];

const sampleGiftHint = (gift: string): Omit<Hint, 'what'> => {
  const { image = '', coins = 0 } = sampleGift(gift) ?? {};
  return { gift, image, coins };
};
