import { type CSSProperties, useEffect, useMemo, useRef, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { type TransitionChoice, type TransitionName, transitionMs } from './rules';
import './transitions.css';

export interface TransitionProps {
  'data-tr'?: TransitionName;
  style?: CSSProperties;
}

export interface TransitionState {
  /** Whether to render the view at all. */
  mounted: boolean;
  phase: 'in' | 'shown' | 'out';
  /** To be spread on the view's root element. */
  props: TransitionProps;
}

/**
 * Plays an entrance when `visible` turns on, holds the view while it stays, and plays the exit before the
 * view goes. The view keeps drawing what it last showed while the exit plays.
 */
export function useTransition(visible: boolean, choice: TransitionChoice): TransitionState {
  const { in: enter, out: exit, speed } = choice;
  const [mounted, setMounted] = useState(visible);
  const [phase, setPhase] = useState<TransitionState['phase']>(visible ? 'in' : 'out');
  const wasShown = useRef(visible);

  useEffect(() => {
    if (visible) {
      wasShown.current = true;
      setMounted(true);
      setPhase('in');
      const timer = setTimeout(() => setPhase('shown'), transitionMs(enter, speed));
      return () => clearTimeout(timer);
    }
    // A view that starts hidden has nothing to take leave of.
    if (!wasShown.current) return;
    setPhase('out');
    const timer = setTimeout(() => setMounted(false), transitionMs(exit, speed));
    return () => clearTimeout(timer);
  }, [visible, enter, exit, speed]);

  // A still shows what is there when everybody has come.
  const isStill = useStillAt() !== null;
  const running = phase === 'shown' || isStill ? null : phase === 'in' ? enter : exit;
  const props = useMemo<TransitionProps>(() => transitionProps(running, speed), [running, speed]);
  return { mounted, phase, props };
}

/** The attribute that plays a transition and the variable that times it. */
export function transitionProps(name: TransitionName | null, speed: number): TransitionProps {
  if (!name) return {};
  return { 'data-tr': name, style: { '--tr-ms': `${transitionMs(name, speed)}ms` } as CSSProperties };
}
