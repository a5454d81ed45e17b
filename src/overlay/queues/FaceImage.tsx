import { type CSSProperties, useState } from 'react';
import { initialOf } from '@/core/model/format';
import './queues.css';

interface FaceImageProps {
  user: { name: string; avatar?: string };
  className?: string;
  style?: CSSProperties;
}

/** A viewer's picture, or the initial on a coloured disc: also when the picture has gone from TikTok's servers. */
export function FaceImage({ user, className = '', style }: FaceImageProps) {
  const [broken, setBroken] = useState('');
  if (user.avatar && user.avatar !== broken)
    return (
      <img
        className={`mo-face ${className}`}
        src={user.avatar}
        alt=""
        referrerPolicy="no-referrer"
        draggable={false}
        data-glow-part="ring"
        style={style}
        onError={() => setBroken(user.avatar ?? '')}
      />
    );
  return (
    <span className={`mo-face mo-face-initial ${className}`} data-glow-part="ring" style={style}>
      {initialOf(user.name)}
    </span>
  );
}
