import { type CSSProperties, useState } from 'react';

interface GiftPictureProps {
  /** The picture's address; nothing is drawn without one, or when it can't be had. */
  image: string | undefined;
  className?: string;
  style?: CSSProperties;
}

export function GiftPicture({ image, className, style }: GiftPictureProps) {
  const [broken, setBroken] = useState('');
  if (!image || image === broken) return null;
  return (
    <img
      className={className}
      style={style}
      src={image}
      alt=""
      referrerPolicy="no-referrer"
      draggable={false}
      data-glow-part="art"
      onError={() => setBroken(image)}
    />
  );
}
