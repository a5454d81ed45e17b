import type { ReactNode } from 'react';

/** Draws one side of a cannon on both. */
export const Mirrored = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <g transform="matrix(-1 0 0 1 160 0)">{children}</g>
  </>
);
