import { type CSSProperties, type RefObject, useRef } from 'react';
import { useUnit } from '@/overlay/stage/useUnit';
import './besideMeter.css';

/** For the drawing of an upright meter: its styles know how much room there is beside it. */
export function useRoomBeside(): RefObject<HTMLDivElement | null> {
  const drawing = useRef<HTMLDivElement>(null);
  useUnit(drawing, { width: 2 }, '--half');
  return drawing;
}

/** Longer titles end early; numbers never do. */
export const titleLetters = 16;

/** For a text of the class `x-beside`, which is written smaller where there is no room for it. */
export const lettersOf = (text: string, most = Number.POSITIVE_INFINITY): CSSProperties =>
  ({ '--letters': Math.min(text.length, most) }) as CSSProperties;
