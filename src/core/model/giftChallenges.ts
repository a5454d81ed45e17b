/**
 * Types for gift challenges: the settings, the running figures kept beside them, and a view that
 * joins both for display. Settings and figures both use the names `target` and `rival`, so mind
 * which shape is at hand.
 */
export const challengeMechanics = ['count', 'race', 'tug', 'ladder'] as const;
export type ChallengeMechanic = (typeof challengeMechanics)[number];

export interface GiftChallengeConfig {
  id: string;
  name: string;
  gift: string;
  giftId: number;
  image: string;
  countBy: 'quantity' | 'coins';
  target: number;
  onReached: 'keep' | 'reset' | 'raise' | 'double' | 'hide';
  enabled: boolean;
  inBar: boolean;
  mechanic: ChallengeMechanic;
  mystery: boolean;
  revealAt: number;
  timeLimit: number;
  rival: string;
  rivalGiftId: number;
  rivalImage: string;
  stages: string[];
}

export interface GiftChallengeList {
  resetOnNewStream: boolean;
  items: GiftChallengeConfig[];
}

/** What the host keeps for each challenge. */
export interface GiftChallengeState {
  value: number;
  target: number;
  base: number;
  completions: number;
  done: boolean;
  movedAt: number;
  /**
   * A number here, while the settings hold a string under the same name. The view carries both, as
   * `rivalValue` and `rival`.
   */
  rival: number;
  startedAt: number;
  fails: number;
  winner: '' | 'a' | 'b';
}

/** A challenge with its live figures, as the statistics carry it. */
export interface GiftChallengeView extends Omit<GiftChallengeConfig, 'rival'> {
  /** The rival gift's name. */
  rival: string;
  value: number;
  rivalValue: number;
  baseTarget: number;
  completions: number;
  done: boolean;
  movedAt: number;
  startedAt: number;
  /**
   * The stored state has only `startedAt`; it holds no end time.
   */
  endsAt: number;
  fails: number;
  winner: '' | 'a' | 'b';
}
