import { type PointerEvent, useRef, useState } from 'react';
import { hasMoved, pageTurn } from './rules';

interface Touch {
  /** The id of the button that it began on. */
  button: string | undefined;
  x: number;
  y: number;
  moved: boolean;
}

interface TouchesOptions {
  /** The id of the button at a point of the screen. */
  buttonAt: (x: number, y: number) => string | undefined;
  onPress: (id: string) => void;
  onTurn: (step: -1 | 1) => void;
}

/** Follows every finger by itself: several buttons can be held at once, and a movement turns the page. */
export function useTouches({ buttonAt, onPress, onTurn }: TouchesOptions) {
  const touches = useRef(new Map<number, Touch>());
  const [pressed, setPressed] = useState<ReadonlySet<string>>(new Set());
  const showPressed = () => {
    const held = [...touches.current.values()].filter(({ moved }) => !moved);
    setPressed(new Set(held.flatMap(({ button }) => button ?? [])));
  };
  const forget = (event: PointerEvent): Touch | undefined => {
    const touch = touches.current.get(event.pointerId);
    touches.current.delete(event.pointerId);
    if (touch) showPressed();
    return touch;
  };

  const handlers = {
    onPointerDown(event: PointerEvent) {
      if (event.pointerType === 'mouse' && event.button !== 0) return;
      const { clientX: x, clientY: y, pointerId, currentTarget } = event;
      // No finger was down before the first. One whose end the browser has not told would hold its button for ever.
      if (event.isPrimary) touches.current.clear();
      touches.current.set(pointerId, { button: buttonAt(x, y), x, y, moved: false });
      showPressed();
      try {
        currentTarget.setPointerCapture(pointerId);
      } catch {
        // Inside the grid its events come all the same.
      }
    },
    onPointerMove(event: PointerEvent) {
      const touch = touches.current.get(event.pointerId);
      if (!touch || touch.moved || !hasMoved(event.clientX - touch.x, event.clientY - touch.y)) return;
      touch.moved = true;
      showPressed();
    },
    onPointerUp(event: PointerEvent) {
      const touch = forget(event);
      if (!touch) return;
      const { clientX: x, clientY: y } = event;
      if (touch.moved || hasMoved(x - touch.x, y - touch.y)) {
        const step = pageTurn(x - touch.x, y - touch.y, document.documentElement.dir);
        if (step) onTurn(step);
        return;
      }
      // Two fingertips on one button are one press, which comes with the last of them.
      const isHeld = [...touches.current.values()].some(
        ({ button, moved }) => button === touch.button && !moved,
      );
      if (touch.button !== undefined && !isHeld && buttonAt(x, y) === touch.button) onPress(touch.button);
    },
    onPointerCancel: forget,
  };
  return { pressed, handlers };
}
