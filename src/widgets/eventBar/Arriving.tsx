import type { ReactNode } from 'react';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';

/** Brings lanes onto the screen; mount it anew to see others come. */
export function Arriving({ choice, children }: { choice: TransitionChoice; children: ReactNode }) {
  const { props } = useTransition(true, choice);
  return (
    <div {...props} className="eb-lanes">
      {children}
    </div>
  );
}
