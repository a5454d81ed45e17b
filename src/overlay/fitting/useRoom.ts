import { type RefObject, useState } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';

/** All in frame units. */
export interface Room {
  width: number;
  height: number;
}

/** The room that an element has, whatever size its widget is pulled to; none before it is laid out. */
export function useRoom(element: RefObject<HTMLElement | null>): Room {
  const [width, setWidth] = useState(0);
  const [height, setHeight] = useState(0);
  useAttached(
    element,
    box => {
      const measure = (size: Room) => {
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
