import type { ReactNode } from 'react';
import { useNow } from '../time/useNow';

interface ClockProps {
  /** Whether time goes on. */
  runs: boolean;
  /** In milliseconds. */
  every?: number;
  children: (now: number) => ReactNode;
}

/** What moves by the clock in a card: it alone is drawn again, and not the form beside it. */
export function Clock({ runs, every = 500, children }: ClockProps) {
  return children(useNow(runs, every));
}
