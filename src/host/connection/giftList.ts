import type { GiftEvent } from '@/core/model/events/events';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import type { CatalogueGift, GiftCatalogue } from '@/core/model/gifts/giftAnims';
import { giftKey } from '@/core/model/gifts/giftKey';
import type { HostContext } from '../contract';
import type { JoinedRoom } from './room';

interface KeptGifts {
  /** TikTok's own list, as it was at that time. */
  listed: CatalogueGift[];
  at: number;
  /** Gifts that came in a live room and that no list tells as much about. */
  seen: CatalogueGift[];
}

/** New gifts come out every few weeks. */
const refreshMs = 12 * 60 * 60 * 1000;

const keyOf = ({ name }: Pick<CatalogueGift, 'name'>): string => giftKey(name);

/** The gifts that can be sent: TikTok's own list since the first live room, ours before. */
export function keepGiftList({ store, routes, clock, translate }: HostContext) {
  const section = store.section<KeptGifts>('gifts', {
    version: 1,
    initial: () => ({ listed: [], at: 0, seen: [] }),
  });
  let gifts = gather();

  function gather(): ReadonlyMap<string, CatalogueGift[]> {
    const { listed, seen } = section.get();
    const named = new Map<string, CatalogueGift[]>();
    // TikTok has gifts that share a name.
    for (const gift of listed.length > 0 ? listed : builtInGifts)
      named.set(keyOf(gift), [...(named.get(keyOf(gift)) ?? []), gift]);
    for (const gift of seen) named.set(keyOf(gift), [gift]);
    return named;
  }

  function keep(change: Partial<KeptGifts>): void {
    section.set({ ...section.get(), ...change });
    gifts = gather();
  }

  const catalogue = (): GiftCatalogue => ({
    gifts: [...gifts.values()].flat().sort((one, other) => one.coins - other.coins),
    fromTikTok: section.get().listed.length > 0,
  });
  routes.get('/api/gifts', catalogue);

  function learn({ gift: name, giftId: id, coins, image = '' }: GiftEvent): void {
    const known = gifts.get(keyOf({ name }));
    if (!id || known?.some(gift => gift.id && (gift.image || !image))) return;
    const gift = { id, name, coins, image };
    keep({ seen: [...section.get().seen.filter(other => keyOf(other) !== keyOf(gift)), gift] });
  }

  return {
    catalogue,

    /** The room names some gifts by their number alone. Those that it tells more of than the list are noted there. */
    complete(event: GiftEvent): GiftEvent {
      if (event.gift) {
        learn(event);
        return event;
      }
      const known = [...[...gifts.values()].flat(), ...builtInGifts].find(
        ({ id }) => id && id === event.giftId,
      );
      const { name = translate('מתנה'), coins = 0, image = '' } = known ?? {};
      return { ...event, gift: name, coins: event.coins || coins, image: event.image || image };
    },

    async refresh(room: JoinedRoom): Promise<void> {
      // A clock that was ahead once must not keep the list old for years.
      if (Math.abs(clock.now() - section.get().at) < refreshMs) return;
      const listed = await room.gifts();
      if (listed.length > 0) keep({ listed, at: clock.now(), seen: [] });
    },
  };
}
