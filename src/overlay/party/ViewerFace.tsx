/*
 * Fits the shared `Face` to a square: width and height both come from `size` and the letters take
 * 0.45 of it, so a face of 40 has letters of 18.
 */
import { unitSize } from '@/core/model/text/format';
import { Face } from '@/overlay/art/Face';
import './party.css';

interface ViewerFaceProps {
  user: { name: string; avatar: string };
  /** In frame units. */
  size: number;
  className?: string;
}

/** A player, by picture or initial. */
export function ViewerFace({ user, size, className }: ViewerFaceProps) {
  return (
    <Face
      kind="pk-face"
      name={user.name}
      picture={user.avatar}
      className={className}
      data-glow-part="ring"
      style={{ width: unitSize(size), height: unitSize(size), fontSize: unitSize(0.45 * size) }}
    />
  );
}
