import type { CSSProperties } from 'react';
import { Face } from '@/overlay/art/Face';
import './queues.css';

interface FaceImageProps {
  user: { name: string; avatar?: string };
  className?: string;
  style?: CSSProperties;
}

/** The face of a viewer who did something; as large as the class or the style makes it. */
export function FaceImage({ user, className, style }: FaceImageProps) {
  return (
    <Face
      kind="mo-face"
      name={user.name}
      picture={user.avatar}
      data-glow-part="ring"
      className={className}
      style={style}
    />
  );
}
