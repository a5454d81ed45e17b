interface BetSetup {
  /** Only bets of points have a range. */
  stakes: string;
  minBet: number;
  /** 0 for no limit. */
  maxBet: number;
  /** What a player bets who names no amount. */
  defaultBet: number;
}

export type BetRangeError = 'max-below-min' | 'default-below-min';

/** Why nobody, or nobody without an amount, could join a game set up like this. */
export function betRangeError({ stakes, minBet, maxBet, defaultBet }: BetSetup): BetRangeError | null {
  if (stakes !== 'points') return null;
  if (maxBet > 0 && maxBet < minBet) return 'max-below-min';
  const usual = maxBet > 0 ? Math.min(defaultBet, maxBet) : defaultBet;
  return usual < minBet ? 'default-below-min' : null;
}
