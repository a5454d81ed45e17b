import { type RefObject, useEffect } from 'react';
import { isResting, watchResting } from './motion';
import { isPageHidden, watchPageHidden } from './pageHidden';

/**
 * The frame loop of everything that draws on an overlay. OBS keeps overlays open for hours, so a loop costs nothing
 * while it has no work, while OBS hides the source and while the stage is a still.
 */

/** Marks of the stage that stop everything on it: the page is hidden, or the stage is a still picture. */
const stillMarks = ['data-paused', 'data-freeze'];

const stageOf = (element: Element): Element | null => element.closest('.stage');

export function isPaused(element: Element): boolean {
  const stage = stageOf(element);
  return isPageHidden() || stillMarks.some(mark => stage?.hasAttribute(mark));
}

/** Tells each change of `isPaused`; the answer ends the watch. */
export function watchPaused(element: Element, onChange: (paused: boolean) => void): () => void {
  let known = isPaused(element);
  const check = () => {
    const paused = isPaused(element);
    if (paused === known) return;
    known = paused;
    onChange(paused);
  };
  const stage = stageOf(element);
  const marks = new MutationObserver(check);
  if (stage) marks.observe(stage, { attributes: true, attributeFilter: stillMarks });
  const unwatch = watchPageHidden(check);
  return () => {
    marks.disconnect();
    unwatch();
  };
}

/** Marks the element, as a rule the stage, while the page is hidden; styles stop their animations by it. */
export function usePauseWhenHidden(element: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const mark = () => element.current?.toggleAttribute('data-paused', isPageHidden());
    mark();
    return watchPageHidden(mark);
  }, [element]);
}

/**
 * Draws one frame and answers whether anything still moves; `decoration` when all that moves may stand while the
 * stream is quiet. Both times are in milliseconds.
 */
export type FrameStep = (time: number, sinceLast: number) => boolean | 'decoration';

export interface FrameClock {
  request: (frame: (time: number) => void) => number;
  cancel: (request: number) => void;
}

export interface FrameLoop {
  /** Call it when there is new work: the loop may be resting. */
  wake: () => void;
  /** Ends the loop for good. */
  stop: () => void;
  running: () => boolean;
}

const displayClock: FrameClock = {
  request: frame => requestAnimationFrame(frame),
  cancel: request => cancelAnimationFrame(request),
};

const firstStepMs = 16;
/** A longer gap is a pause, not movement to catch up with. */
const longestStepMs = 100;
const restAfterMs = 2000;

export function startFrameLoop(
  element: Element,
  step: FrameStep,
  clock: FrameClock = displayClock,
  paused: () => boolean = () => isPaused(element),
): FrameLoop {
  let request: number | null = null;
  let lastFrame: number | null = null;
  let idleSince: number | null = null;
  let stopped = false;

  const wake = () => {
    if (stopped || request !== null || paused()) return;
    lastFrame = null;
    idleSince = null;
    request = clock.request(frame);
  };

  const frame = (time: number) => {
    request = null;
    // React stops the loop of a component that has gone only after the next frame.
    if (stopped || !element.isConnected || paused()) return;
    const sinceLast = lastFrame === null ? firstStepMs : Math.min(longestStepMs, time - lastFrame);
    lastFrame = time;
    const moves = step(time, sinceLast);
    idleSince = moves === true || (moves && !isResting()) ? null : (idleSince ?? time);
    // The step itself may have ended the loop, or woken it.
    if (stopped || request !== null) return;
    if (idleSince === null || time - idleSince < restAfterMs) request = clock.request(frame);
  };

  const unwatch = [
    watchPaused(element, nowPaused => {
      if (!nowPaused) wake();
    }),
    watchResting(wake),
  ];
  wake();

  return {
    wake,
    stop: () => {
      stopped = true;
      if (request !== null) clock.cancel(request);
      request = null;
      for (const end of unwatch) end();
    },
    running: () => request !== null,
  };
}
