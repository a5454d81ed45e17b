import { useEffect, useState } from 'react';
import { api } from '@/core/api';
import { toast } from '@/core/kit/toast';
import type { MediaFile, ShopItem } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';

export interface OwnShop {
  /** Null until the host has told it. */
  items: readonly ShopItem[] | null;
  /** Shown at once; the earlier list comes back when it can't be saved. */
  save: (items: ShopItem[]) => void;
}

/** The streamer's own files that stand in the store. */
export function useOwnShop(): OwnShop {
  const [items, setItems] = useState<readonly ShopItem[] | null>(null);
  useEffect(() => {
    let left = false;
    void api.shop().then(stored => left || setItems(stored));
    return () => {
      left = true;
    };
  }, []);
  return {
    items,
    save(next) {
      const before = items;
      setItems(next);
      void api.saveShop(next).then(({ ok }) => {
        if (ok) return;
        setItems(current => (current === next ? before : current));
        toast.error(translate('שמירת החנות נכשלה. נסה שוב.'));
      });
    },
  };
}

export const newShopItem = ({ file, name, folder }: MediaFile): ShopItem => ({
  id: `i-${Date.now().toString(36)}`,
  file,
  name: name.slice(0, 80),
  category: folder.slice(0, 30),
  priceAgorot: 0,
  description: '',
});
