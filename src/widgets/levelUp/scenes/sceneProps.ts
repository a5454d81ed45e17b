import type { ReactNode } from 'react';

/** Where a rise is celebrated, one for each look. */
export interface SceneProps {
  from: number;
  to: number;
  /** Null for the sample, of which nothing moves. */
  serial: number | null;
  /** What the levels belong to. */
  ladder: string;
  face: ReactNode;
  /** Who has risen. */
  children: ReactNode;
}
