import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';
import { Face } from './Face';

interface ArenaFaceProps {
  name: string;
  avatar?: string;
  /** In stage units. */
  size: number;
  className?: string;
  style?: CSSProperties;
}

/** A player's face. Who has no picture is known by a colour, the same in every game. */
export function ArenaFace({ name, avatar, size, className, style }: ArenaFaceProps) {
  return (
    <Face
      kind="ar-face"
      name={name}
      picture={avatar}
      className={className}
      style={{
        width: unitSize(size),
        height: unitSize(size),
        fontSize: unitSize(0.46 * size),
        backgroundColor: `hsl(${hueOf(name)}, 55%, 42%)`,
        ...style,
      }}
    />
  );
}

function hueOf(name: string): number {
  let hue = 0;
  for (let i = 0; i < name.length; i++) hue = (hue * 31 + name.charCodeAt(i)) % 360;
  return hue;
}
