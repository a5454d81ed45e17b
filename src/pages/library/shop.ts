import { useEffect, useRef, useState } from 'react';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import type { MediaFile, ShopItem } from '@/core/model/media/media';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';

export interface OwnShop {
  /** Null until the host has told it. */
  items: readonly ShopItem[] | null;
  /**
   * Shown at once; what the host has comes back when it can't be saved. `done` is told when it went well, and the answer
   * tells whether it did.
   */
  change: (change: (items: readonly ShopItem[]) => ShopItem[], done?: string) => Promise<boolean>;
}

/** The streamer's own files that stand in the store. */
export function useOwnShop(): OwnShop {
  const [items, setItems] = useState<readonly ShopItem[] | null>(null);
  /** As the host has it; null while it hasn't told. */
  const stored = useRef<readonly ShopItem[] | null>(null);
  const latest = useRef<readonly ShopItem[]>([]);

  useEffect(() => {
    let left = false;
    void api.shop().then(found => {
      if (left) return;
      stored.current = found;
      latest.current = found ?? [];
      setItems(latest.current);
    });
    return () => {
      left = true;
    };
  }, []);

  return {
    items,
    async change(change, done) {
      const show = (next: readonly ShopItem[]) => {
        latest.current = next;
        setItems(next);
      };
      if (!stored.current) {
        stored.current = await api.shop();
        if (stored.current) latest.current = stored.current;
      }
      const next = change(latest.current);
      show(next);
      const saved = stored.current !== null && (await api.saveShop(next)).ok;
      if (saved) {
        stored.current = next;
        if (done) toast(done);
        return true;
      }
      if (latest.current === next) show(stored.current ?? []);
      toast.error(translate('שמירת החנות נכשלה. נסה שוב.'));
      return false;
    },
  };
}

export const newShopItem = ({ file, name, folder }: MediaFile): ShopItem => ({
  id: `i-${Date.now().toString(36)}`,
  file,
  name: cutText(name, 80),
  category: cutText(folder, 30),
  priceAgorot: 0,
  description: '',
});
