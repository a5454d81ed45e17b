import { useState } from 'react';
import { Icon } from '../kit/drawings/Icon';

interface GiftThumbProps {
  image: string;
  /** In pixels. */
  size: number;
}

/** A gift's picture in a form; the drawing of a gift stands in when there is none or it doesn't load. */
export function GiftThumb({ image, size }: GiftThumbProps) {
  const [broken, setBroken] = useState('');
  if (!image || image === broken) return <Icon name="gift" size={size} />;
  return (
    <img
      src={image}
      width={size}
      height={size}
      alt=""
      loading="lazy"
      referrerPolicy="no-referrer"
      onError={() => setBroken(image)}
    />
  );
}
