import { useMemo } from 'react';
import { normalizeGiftName } from '@/core/model/gifts/giftGoals';
import { useStillAt } from '@/core/time/motion';
import { useGiftCatalog } from '@/overlay/gifts';
import { sampleGift } from '@/overlay/reactions/samples';

const drawings = import.meta.glob<string>('../samples/*.svg', {
  query: '?inline',
  import: 'default',
  eager: true,
});

/** Of the gifts that stand in a new gallery: a preview waits for no server. */
const drawnGift = (name: string): string | undefined =>
  sampleGift(name)?.image ?? drawings[`../samples/${normalizeGiftName(name).replaceAll(' ', '-')}.svg`];

/** Picture and value of each gift, by its key. */
export function useGalleryGiftInfo(sample: boolean): ReadonlyMap<string, { image: string; coins: number }> {
  const catalogue = useGiftCatalog();
  const drawn = useStillAt() !== null || sample;
  return useMemo(() => {
    const info = catalogue.map(({ name, image, coins }) => {
      const picture = (drawn && drawnGift(name)) || image;
      return [normalizeGiftName(name), { image: picture, coins }] as const;
    });
    return new Map(info);
  }, [catalogue, drawn]);
}
