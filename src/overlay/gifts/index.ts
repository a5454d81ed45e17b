export { useGiftCatalog, useGifts } from './giftCatalog';
export { useGiftGlow } from './giftGlow';
export { useImageHue } from './imageHue';
export { type CatalogGift, dominantColor, type GiftActionItem, giftActionItems, rotateHue } from './rules';
