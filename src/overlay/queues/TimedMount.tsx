import { type HTMLAttributes, useEffect, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { type TransitionChoice, transitionMs } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';

interface TimedMountProps extends HTMLAttributes<HTMLDivElement> {
  /** From the entrance to the end of the exit. */
  ms: number;
  choice: TransitionChoice;
}

const shortestShow = 400;

/** Shows its children for a time, entrance and exit included, and then takes them away; in a still they stay. */
export function TimedMount({ ms, choice, style, children, ...attributes }: TimedMountProps) {
  const [shown, setShown] = useState(true);
  const { out, speed } = choice;
  const isStill = useStillAt() !== null;
  useEffect(() => {
    if (isStill) return;
    const timer = setTimeout(() => setShown(false), Math.max(shortestShow, ms - transitionMs(out, speed)));
    return () => clearTimeout(timer);
  }, [ms, out, speed, isStill]);

  const { mounted, props } = useTransition(shown, choice);
  if (!mounted) return null;
  return (
    <div {...attributes} {...props} style={{ ...style, ...props.style }}>
      {children}
    </div>
  );
}
