import type { LapState } from '@/core/model/goals/meters';

/** What each look draws. */
export interface BalloonLookProps {
  /** For the names of gradients. */
  id: string;
  lap: LapState;
  /** A balloon has just been filled, and bursts. */
  pops: boolean;
  /** The colour of the balloon, as `#rrggbb`. */
  fill: string;
  /** The light that the drawing gives itself, from 0 to 1. */
  glow: number;
  glowColor: string;
  showNumber: boolean;
  popText: string;
}
