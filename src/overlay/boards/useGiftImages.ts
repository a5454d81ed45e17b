import { useMemo } from 'react';
import { useGiftCatalog } from '@/overlay/gifts';

/** The pictures of all gifts, by their names in small letters. */
export function useGiftImages(): ReadonlyMap<string, string> {
  const gifts = useGiftCatalog();
  return useMemo(() => new Map(gifts.map(({ name, image }) => [name.toLowerCase(), image])), [gifts]);
}
