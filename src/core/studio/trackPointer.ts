import { addKeyLayer } from '../kit/windows/keyLayers';

/** A hand trembles: the press becomes a drag from so many pixels on. */
const threshold = 3;

interface PressEnd {
  /** It went past the threshold. */
  moved: boolean;
  /** Given up by Escape, or taken away by the system: put everything back. */
  cancelled: boolean;
}

type Press = Pick<PointerEvent, 'clientX' | 'clientY' | 'pointerId'>;

/**
 * Follows one press until it ends. `onMove` gets the way from the press in pixels, at most once a frame, and the event
 * for its keys. While it goes on, Escape gives it up and does nothing else.
 */
export function trackPointer(
  press: Press,
  onMove: (dx: number, dy: number, event: PointerEvent) => void,
  onEnd: (end: PressEnd) => void = () => {},
): void {
  let moved = false;
  let begun = false;
  let withAlt = false;
  let waiting: PointerEvent | undefined;
  let frame = 0;

  const step = () => {
    const event = waiting;
    waiting = undefined;
    if (event) onMove(event.clientX - press.clientX, event.clientY - press.clientY, event);
  };
  /** What the press itself has changed, such as the panel of what it selects, takes the first frame. */
  const begin = () => {
    begun = true;
    frame = requestAnimationFrame(step);
  };
  const follow = (event: PointerEvent) => {
    if (event.pointerId !== press.pointerId) return;
    moved ||= Math.hypot(event.clientX - press.clientX, event.clientY - press.clientY) >= threshold;
    if (!moved) return;
    if (event.altKey && !withAlt) {
      withAlt = true;
      keepMenuShut();
    }
    if (!waiting) frame = requestAnimationFrame(begun ? step : begin);
    waiting = event;
  };
  const finish = (cancelled: boolean) => {
    listening.abort();
    stopKeys();
    cancelAnimationFrame(frame);
    if (!cancelled) step();
    onEnd({ moved, cancelled });
  };

  const listening = new AbortController();
  const { signal } = listening;
  const ofThisPress = (cancelled: boolean) => (event: PointerEvent) => {
    if (event.pointerId === press.pointerId) finish(cancelled);
  };
  window.addEventListener('pointermove', follow, { signal });
  window.addEventListener('pointerup', ofThisPress(false), { signal });
  window.addEventListener('pointercancel', ofThisPress(true), { signal });
  // Another window came in front, and the release is lost with it.
  window.addEventListener('blur', () => finish(true), { signal });
  const stopKeys = addKeyLayer({
    onKey: ({ key }) => {
      if (key !== 'Escape') return false;
      finish(true);
      return true;
    },
    covers: false,
  });
}

/** Firefox opens its menu bar when Alt is let go, which may be after the drag that it was held for. */
function keepMenuShut(): void {
  const listening = new AbortController();
  const { signal } = listening;
  const onKeyUp = (event: KeyboardEvent) => {
    if (event.key !== 'Alt') return;
    event.preventDefault();
    listening.abort();
  };
  window.addEventListener('keyup', onKeyUp, { signal });
  window.addEventListener('blur', () => listening.abort(), { signal });
}
