import { giftImageByName } from '@/core/games/giftByName';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import type { BingoCard } from '../rules';

/** The card as it is sent: with the pictures of its gifts, which the overlays needn't look for then. */
export const withGiftPictures = (card: BingoCard, gifts: readonly CatalogueGift[]): BingoCard => ({
  ...card,
  cells: card.cells.map(cell => ({
    ...cell,
    image: cell.kind === 'gift' && cell.gift ? giftImageByName(gifts, cell.gift) || cell.image : '',
  })),
});
