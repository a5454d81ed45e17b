import { type RefObject, useState } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';
import type { LeaderboardDesign } from '../themes';
import type { BoardOptions } from './options';

type Sizes = Pick<BoardOptions, 'fontSize' | 'avatarSize' | 'spacing'>;
type Design = Pick<LeaderboardDesign, 'id' | 'layout'>;

/** All in frame units. */
interface Box {
  width: number;
  height: number;
}

const usualFontSize = 11;

/** Beside letters of that size. */
export const usualFaceSize = (fontSize: number): number => 1.9 * fontSize;

/** What stands around a face, as a share of it. */
const frames: Record<string, number> = { inferno: 1.3, 'royal-wreath': 1.6 };

const isStand = ({ layout }: Design): boolean => layout === 'podium' || layout === 'grandstand';

/**
 * How large letters and pictures are. Larger than usual they take no more than the room that the box leaves them, or all
 * of a full board would get smaller for them, down to crowns that nobody sees and letters that nobody can read.
 * `leastWidth` is what the board takes with the chosen ones.
 */
export function boardSizes(
  design: Design,
  chosen: Sizes,
  places: number,
  leastWidth: number,
  box: Box,
): Pick<Sizes, 'fontSize' | 'avatarSize'> {
  const { fontSize, avatarSize, spacing } = chosen;
  if (!box.width) return chosen;
  const leastHeight = isStand(design) ? 0 : 3.3 * fontSize + places * (avatarSize + spacing + 0.4 * fontSize);
  const room = Math.min(box.width / leastWidth, box.height / leastHeight);
  const share = Math.min(1, Math.max(room, usualFontSize / fontSize));
  const sizes = { fontSize: share * fontSize, avatarSize: share * avatarSize, spacing };
  return { fontSize: sizes.fontSize, avatarSize: faceSize(design, sizes, places, box) };
}

function faceSize(
  design: Design,
  { fontSize, avatarSize, spacing }: Sizes,
  places: number,
  box: Box,
): number {
  const room = () => {
    const height = box.height - 3.3 * fontSize;
    const around = spacing + 0.4 * fontSize;
    if (isStand(design)) {
      const [inRow, onStand] = design.layout === 'podium' ? [7.5, 3] : [10.5, 5];
      const below = Math.max(0, places - onStand);
      // The leader's is the largest, with a crown above it and two lines below.
      const high = (height - 18 - 4.5 * fontSize - below * around) / (2.1 + 0.85 * below);
      return Math.min(box.width / inRow, high);
    }
    return Math.min(box.width / 5, height / places - around) / (frames[design.id] ?? 1);
  };
  const usual = usualFaceSize(fontSize);
  return avatarSize <= usual ? avatarSize : Math.min(avatarSize, Math.max(usual, room()));
}

/** The room that an element has, whatever size its widget is pulled to; none before it is laid out. */
export function useRoom(element: RefObject<HTMLElement | null>): Box {
  const [width, setWidth] = useState(0);
  const [height, setHeight] = useState(0);
  useAttached(
    element,
    box => {
      const measure = (size: Box) => {
        const unit = Number.parseFloat(getComputedStyle(box).getPropertyValue('--u'));
        if (!unit) return;
        setWidth(Math.round(size.width / unit));
        setHeight(Math.round(size.height / unit));
      };
      measure({ width: box.clientWidth, height: box.clientHeight });
      return watchSize(box, measure);
    },
    [],
  );
  return { width, height };
}
