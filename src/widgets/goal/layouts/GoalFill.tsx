import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { prefersReducedMotion } from '@/overlay/art/prefersReducedMotion';

interface GoalFillProps {
  pct: number;
  upright?: boolean;
  children?: ReactNode;
}

interface Run {
  from: number;
  to: number;
  animation: Animation | undefined;
}

const settling = { duration: 600, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' };
/** Round ends that are stretched by less look round. */
const leastStretched = 0.85;
/** In percent; a shorter fill is little more than its round ends. */
const leastLong = 10;

/** What it seems to be filled to at this moment. */
const shownOf = ({ from, to, animation }: Run): number =>
  from + (to - from) * (animation?.effect?.getComputedTiming().progress ?? 1);

/**
 * The fill of a straight meter. It moves to each new length; as likes come all the time, it is stretched there, for to
 * change its length would have the page laid out in every frame.
 */
export function GoalFill({ pct, upright = false, children }: GoalFillProps) {
  const fill = useRef<HTMLDivElement>(null);
  const last = useRef<Run>({ from: pct, to: pct, animation: undefined });

  useLayoutEffect(() => {
    const element = fill.current;
    if (!element || pct === last.current.to) return;
    const from = shownOf(last.current);
    last.current.animation?.finish();
    // After a passed target it is empty at once, and a demo moves it in every frame.
    const jumps = element.closest('.x-goal-snap, .x-goal-demo') !== null || prefersReducedMotion();
    const stretch = from / pct;
    const isShort = pct < leastLong || stretch < leastStretched || stretch > 1 / leastStretched;
    const [length, scale] = upright ? ['height', 'scaleY'] : ['minWidth', 'scaleX'];
    const frames = isShort
      ? { [length]: [`${from}%`, `${pct}%`] }
      : { transform: [`${scale}(${stretch})`, `${scale}(1)`] };
    last.current = { from, to: pct, animation: jumps ? undefined : element.animate?.(frames, settling) };
  }, [pct, upright]);

  return (
    <div ref={fill} className="x-goal-fill">
      {children}
    </div>
  );
}
