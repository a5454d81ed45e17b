/*
 * Draws a gift's picture in a square box, and gives Picture an emoji in a box of the same size to
 * stand in for it.
 */
import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art/Picture';

interface SliderPictureProps {
  image: string;
  /** In frame units. */
  size: number;
}

export function SliderPicture({ image, size }: SliderPictureProps) {
  const box: CSSProperties = { width: unitSize(size), height: unitSize(size) };
  // At size 58 the emoji is set at 34.8 units, which leaves it a margin in the box.
  const standIn = (
    <span className="as-picture" style={{ ...box, fontSize: unitSize(0.6 * size) }} data-glow-part="art">
      🎁
    </span>
  );
  return <Picture src={image} className="as-picture" style={box} standIn={standIn} />;
}
