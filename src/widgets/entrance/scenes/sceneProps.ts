import type { ReactNode } from 'react';

/** Where a greeting takes place, one for each look. */
export interface SceneProps {
  /** Null for the sample, of which nothing moves. */
  serial: number | null;
  face: ReactNode;
  /** Who it is. */
  children: ReactNode;
}
