import { useEffect, useRef, useState } from 'react';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { useOnChange } from '@/overlay/queues/useOnChange';
import type { ChallengeLook } from './settings';

/** What a view has shown of a challenge: whatever is above it is news. */
export interface KnownFigures {
  total: number;
  completions: number;
}

export const figuresOf = ({ value, rivalValue = 0, completions }: GiftChallengeView): KnownFigures => ({
  total: value + rivalValue,
  completions,
});

export interface ChallengeHits {
  /** How often it has been hit. */
  hits: number;
  /** The number of the celebration that runs, else 0. */
  party: number;
}

const partyMs = 1700;

/** Tells when the challenge is hit and when it is completed. `from` is what was shown of it elsewhere. */
export function useChallengeHits(
  view: GiftChallengeView,
  { celebrate }: Pick<ChallengeLook, 'celebrate'>,
  from?: KnownFigures,
  demoAt?: number,
): ChallengeHits {
  const { total, completions } = figuresOf(view);
  const known = useRef(from ?? { total, completions });
  const [hits, setHits] = useState(0);
  const [party, setParty] = useState({ number: 0, runs: false });
  const hit = () => setHits(count => count + 1);
  const begin = () => setParty(({ number }) => ({ number: number + 1, runs: true }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: only other figures are news
  useEffect(() => {
    const before = known.current;
    known.current = { total, completions };
    if (total > before.total) hit();
    if (celebrate && completions > before.completions) begin();
  }, [total, completions]);

  useOnChange(demoAt, () => {
    hit();
    if (celebrate) begin();
  });

  useEffect(() => {
    if (!party.runs) return;
    const timer = setTimeout(() => setParty(({ number }) => ({ number, runs: false })), partyMs);
    return () => clearTimeout(timer);
  }, [party]);

  return { hits, party: party.runs ? party.number : 0 };
}
