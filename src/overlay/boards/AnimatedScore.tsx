/*
 * Shows a score that runs to its new value through `useAnimatedNumber`, while `useBump` gets the
 * same element by its ref. Both hooks run on every render, the first one from inside the JSX.
 */
import { useRef } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { useAnimatedNumber } from '@/core/time/useAnimatedNumber';
import { TextLine } from '@/overlay/text/TextLine';
import { useBump } from './useBump';

interface AnimatedScoreProps {
  value: number;
  /** The score pops with each new one. */
  bumpId: number | null;
  className?: string;
}

export function AnimatedScore({ value, bumpId, className = '' }: AnimatedScoreProps) {
  const number = useRef<HTMLElement>(null);
  useBump(number, bumpId);
  return (
    <b ref={number} className={`bd-score ${className}`} dir="ltr">
      <TextLine whole text={formatNumber(useAnimatedNumber(value))} />
    </b>
  );
}
