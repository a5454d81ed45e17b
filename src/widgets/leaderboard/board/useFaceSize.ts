import { type RefObject, useState } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';
import type { LeaderboardDesign } from '../themes';
import type { BoardOptions } from './options';

type Sizes = Pick<BoardOptions, 'fontSize' | 'avatarSize' | 'spacing'>;

/** Beside letters of that size. */
export const usualFaceSize = (fontSize: number): number => 1.9 * fontSize;

/** What stands around a face, as a share of it. */
const frames: Record<string, number> = { inferno: 1.3, 'royal-wreath': 1.6 };

/**
 * How large the pictures are. Larger than usual they take no more than the room that a box of that size leaves them, or
 * all of a full board would get smaller for them, down to letters that nobody can read. All in frame units.
 */
export function faceSize(
  { id, layout }: Pick<LeaderboardDesign, 'id' | 'layout'>,
  { fontSize, avatarSize, spacing }: Sizes,
  places: number,
  box: { width: number; height: number },
): number {
  const room = () => {
    const height = box.height - 3.3 * fontSize;
    const around = spacing + 0.4 * fontSize;
    if (layout === 'podium' || layout === 'grandstand') {
      const [inRow, onStand] = layout === 'podium' ? [7.5, 3] : [10.5, 5];
      const below = Math.max(0, places - onStand);
      // The leader's is the largest, with a crown above it and two lines below.
      const high = (height - 18 - 4.5 * fontSize - below * around) / (2.1 + 0.85 * below);
      return Math.min(box.width / inRow, high);
    }
    return Math.min(box.width / 5, height / places - around) / (frames[id] ?? 1);
  };
  const usual = usualFaceSize(fontSize);
  return avatarSize <= usual ? avatarSize : Math.min(avatarSize, Math.max(usual, room()));
}

/** The same in the box of the board, whatever size it is pulled to. */
export function useFaceSize(
  box: RefObject<HTMLElement | null>,
  design: LeaderboardDesign,
  sizes: Sizes,
  places: number,
): number {
  const [size, setSize] = useState(sizes.avatarSize);
  const { fontSize, avatarSize, spacing } = sizes;
  useAttached(
    box,
    element => {
      const fit = ({ width, height }: { width: number; height: number }) => {
        const unit = Number.parseFloat(getComputedStyle(element).getPropertyValue('--u'));
        if (unit && width)
          setSize(faceSize(design, sizes, places, { width: width / unit, height: height / unit }));
      };
      fit({ width: element.clientWidth, height: element.clientHeight });
      return watchSize(element, fit);
    },
    [design, fontSize, avatarSize, spacing, places],
  );
  return size;
}
