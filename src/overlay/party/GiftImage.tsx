import { giftImageByName } from '@/core/games/giftByName';
import { unitSize } from '@/core/model/text/format';
import { useGiftCatalog } from '@/overlay/gifts';
import { GiftPicture } from '@/overlay/moments/GiftPicture';
import './party.css';

interface GiftImageProps {
  name: string;
  /** Its address, where it is known. */
  image?: string;
  /** In frame units. */
  size: number;
}

/** A gift's picture; nothing when there is none to be had. */
export function GiftImage({ name, image, size }: GiftImageProps) {
  const gifts = useGiftCatalog();
  return (
    <GiftPicture
      image={image || giftImageByName(gifts, name)}
      className="pk-gift"
      style={{ width: unitSize(size), height: unitSize(size) }}
    />
  );
}
