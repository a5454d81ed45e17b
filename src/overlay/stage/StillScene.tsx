import { type ReactNode, useState } from 'react';
import { StillAtContext } from '@/core/time/motion';

/** Where `still`, no time passes for the views inside: all their clocks stand at the moment of the picture. */
export function StillScene({ still, children }: { still: boolean; children: ReactNode }) {
  const [stillAt, setStillAt] = useState(() => (still ? Date.now() : null));
  if (still !== (stillAt !== null)) setStillAt(still ? Date.now() : null);
  return <StillAtContext value={stillAt}>{children}</StillAtContext>;
}
