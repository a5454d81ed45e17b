import type { HypeView } from './rules';

/** What the scene of each look draws. */
export interface HypeLookProps {
  /** For the names of gradients. */
  id: string;
  hype: HypeView;
  idle: boolean;
  /** On the last level. */
  atTop: boolean;
  /** The light that the drawing gives itself, from 0 to 1. */
  glow: number;
  glowColor: string;
}
