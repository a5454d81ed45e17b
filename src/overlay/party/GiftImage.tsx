import type { ReactNode } from 'react';
import { giftImageByName } from '@/core/games/giftByName';
import { unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art/Picture';
import { useGiftCatalog } from '@/overlay/gifts';
import './party.css';

interface GiftImageProps {
  name: string;
  /** Its address, where it is known. */
  image?: string;
  /** In frame units. */
  size: number;
  /** In place of a picture that can't be had. */
  standIn?: ReactNode;
}

/** A gift's picture; nothing when there is none to be had. */
export function GiftImage({ name, image, size, standIn }: GiftImageProps) {
  const gifts = useGiftCatalog();
  return (
    <Picture
      src={image || giftImageByName(gifts, name)}
      standIn={standIn}
      className="pk-gift"
      style={{ width: unitSize(size), height: unitSize(size) }}
    />
  );
}
