import list from './builtInGifts.json';
import type { CatalogueGift } from './giftAnims';

/** The gifts as we know them, cheapest first: what stands in while the live room hasn't sent its own list. */
export const builtInGifts: readonly CatalogueGift[] = list.map(gift => ({ image: '', ...gift }));
