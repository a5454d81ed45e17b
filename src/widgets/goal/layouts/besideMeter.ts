import { type RefObject, useRef } from 'react';
import { useUnit } from '@/overlay/stage/useUnit';
import './besideMeter.css';

/** For the drawing of an upright meter: its styles know how much room there is beside it. */
export function useRoomBeside(): RefObject<HTMLDivElement | null> {
  const drawing = useRef<HTMLDivElement>(null);
  useUnit(drawing, { width: 2 }, '--half');
  return drawing;
}
