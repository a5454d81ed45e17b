import type { ComponentProps } from 'react';
import { useDelayPassed } from '@/overlay/time/useDelayPassed';
import { Confetti } from './Confetti';

interface LateConfettiProps extends ComponentProps<typeof Confetti> {
  afterMs: number;
}

/** A burst that waits for its moment, such as the landing of what it celebrates. */
export const LateConfetti = ({ afterMs, ...burst }: LateConfettiProps) =>
  useDelayPassed(afterMs) ? <Confetti {...burst} /> : null;
