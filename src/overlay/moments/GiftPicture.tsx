import { useState } from 'react';

interface GiftPictureProps {
  /** The picture's address; nothing is drawn without one, or when it can't be had. */
  image: string | undefined;
  className?: string;
}

export function GiftPicture({ image, className }: GiftPictureProps) {
  const [broken, setBroken] = useState('');
  if (!image || image === broken) return null;
  return (
    <img
      className={className}
      src={image}
      alt=""
      referrerPolicy="no-referrer"
      draggable={false}
      data-glow-part="art"
      onError={() => setBroken(image)}
    />
  );
}
