import type { ReactNode } from 'react';

/** Where a chest lands, one for each look. */
export interface SceneProps {
  /** It has just opened before the viewers' eyes. */
  bursts: boolean;
  /** Who dropped it, and the clock. */
  children: ReactNode;
}
