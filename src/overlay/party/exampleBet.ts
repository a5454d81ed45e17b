interface BetLimits {
  minBet: number;
  /** 0 for no limit. */
  maxBet: number;
}

/** What viewers are told to write: a bet that the game takes. */
export const exampleBet = ({ minBet, maxBet }: BetLimits): number =>
  Math.max(minBet, Math.min(100, maxBet || Number.POSITIVE_INFINITY));
