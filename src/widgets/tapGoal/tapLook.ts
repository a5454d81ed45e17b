import type { LapState } from '@/core/model/goals/meters';

/** What each look draws. */
export interface TapLookProps {
  /** For the names of gradients. */
  id: string;
  lap: LapState;
  /** The lap has just been reached, or it was the last one. */
  cheer: boolean;
  /** The light that the drawing gives itself, from 0 to 1. */
  glow: number;
  glowColor: string;
  label: string;
  doneText: string;
  showLap: boolean;
}

/** How many of so many parts a share of the lap has reached; an exact one must not be lost to the arithmetic. */
export const partsReached = (fraction: number, parts: number): number => Math.floor(fraction * parts + 1e-9);
