/** What each look draws. */
export interface HealthLookProps {
  /** For the names of gradients. */
  id: string;
  /** How much is left, from 0 to 1. */
  share: number;
  /** As `#rrggbb`. */
  color: string;
  /** The light that the drawing gives itself, from 0 to 1. */
  glow: number;
  glowColor: string;
}
