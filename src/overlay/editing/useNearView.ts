import { type RefObject, startTransition, useCallback, useEffect, useState } from 'react';

interface NearViewOptions {
  /** How far away is still near. */
  margin?: string;
  /** It is far again when it has been scrolled away; otherwise once near is near for good. */
  leaves?: boolean;
  /**
   * For previews that somebody has just asked for: one a frame. Drawn between the frames, they would wait for seconds
   * while a crowd on the stream has the page drawn anew all the time.
   */
  atOnce?: boolean;
  /** Fetches what such a preview needs before it takes its turn; else all that wait for it would be drawn together. */
  fetch?: () => Promise<void>;
}

/** Whether the element is near what can be seen. Without an observer to tell, it counts as near. */
export function useNearView(
  element: RefObject<Element | null>,
  { margin = '120px', leaves = false, atOnce = false, fetch }: NearViewOptions = {},
): boolean {
  const [near, setNear] = useState(() => !('IntersectionObserver' in window));
  const [turn, setTurn] = useState(0);
  const draw = useCallback(() => {
    setNear(true);
    setTurn(turn => turn + 1);
  }, []);
  useEffect(() => {
    if (turn > 0) endTurn(draw);
  }, [turn, draw]);
  useEffect(() => {
    if (!element.current || !('IntersectionObserver' in window)) return;
    // The second margin is for panels that scroll by themselves.
    const options = { rootMargin: margin, scrollMargin: margin };
    let isWanted = false;
    const observer = new IntersectionObserver(entries => {
      const isNear = entries.at(-1)!.isIntersecting;
      if (isNear && !leaves) observer.disconnect();
      if (!isNear && !leaves) return;
      isWanted = isNear;
      // A whole row of previews comes near together: they are drawn between the frames, or one after another.
      if (!atOnce) startTransition(() => setNear(isNear));
      else if (isNear && fetch) void fetch().then(() => isWanted && drawInTurn(draw));
      else if (isNear) drawInTurn(draw);
      else {
        waiting.delete(draw);
        setNear(false);
      }
    }, options);
    observer.observe(element.current);
    return () => {
      observer.disconnect();
      isWanted = false;
      waiting.delete(draw);
      endTurn(draw);
    };
  }, [element, margin, leaves, atOnce, fetch, draw]);
  return near;
}

const waiting = new Set<() => void>();
let isAsked = false;
/** React may take longer than a frame to get to it. All that had their turn until then would be drawn in one go. */
let beingDrawn: (() => void) | null = null;

function drawInTurn(draw: () => void): void {
  waiting.add(draw);
  askForFrame();
}

/** One frame at a time, also when all that waited are gone before it comes: a second one would draw a second preview. */
function askForFrame(): void {
  if (isAsked || beingDrawn || waiting.size === 0) return;
  isAsked = true;
  requestAnimationFrame(drawNext);
}

function drawNext(): void {
  isAsked = false;
  const [draw] = waiting;
  if (!draw) return;
  waiting.delete(draw);
  beingDrawn = draw;
  draw();
}

/** It is drawn, or has gone. One that has left and come back meanwhile goes on waiting for its next turn. */
function endTurn(draw: () => void): void {
  if (beingDrawn === draw) beingDrawn = null;
  askForFrame();
}
