import { useState } from 'react';
import { initialOf } from '@/core/model/text/format';
import './Avatar.css';

interface AvatarProps {
  src?: string;
  name: string;
  /** In pixels. */
  size?: number;
}

/** A viewer's picture, or the first letter of the name when there is none or it doesn't load. */
export function Avatar({ src, name, size = 32 }: AvatarProps) {
  const [failed, setFailed] = useState(false);
  const box = { width: size, height: size };
  if (src && !failed) {
    return (
      <img
        className="avatar"
        style={box}
        src={src}
        alt=""
        referrerPolicy="no-referrer"
        onError={() => setFailed(true)}
      />
    );
  }
  return (
    // A picture and no text: nobody reads "NNoa" or copies it.
    <span
      className="avatar avatar-letter"
      style={{ ...box, fontSize: size * 0.44 }}
      data-letter={initialOf(name)}
      aria-hidden="true"
    />
  );
}
