import { type RefObject, useRef } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { setUnit, watchSize } from '@/overlay/stage/watchSize';
import './besideMeter.css';

/** For the drawing of an upright meter: its styles know how much room there is beside it. */
export function useRoomBeside(): RefObject<HTMLDivElement | null> {
  const drawing = useRef<HTMLDivElement>(null);
  useAttached(
    drawing,
    box =>
      watchSize(box, ({ width, height }) => {
        if (!width) return;
        setUnit(box, '--half', width / 2);
        setUnit(box, '--high', height);
      }),
    [],
  );
  return drawing;
}
