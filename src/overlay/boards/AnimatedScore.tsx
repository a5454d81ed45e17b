import { useRef } from 'react';
import { CountUpNumber } from '@/overlay/text/CountUpNumber';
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
      <CountUpNumber value={value} />
    </b>
  );
}
