import { useMemo, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { useRepeat } from '@/overlay/time/useRepeat';
import type { LootRound, LootRules } from './rules';
import { firstSampleRound, goOnWithSample } from './sampleRound';

const everyMs = 1200;

/** Rounds for a preview, in which one coin after another is grabbed; null while it isn't `active`. */
export function useSampleRound(active: boolean, { coinCount: coins, command }: LootRules): LootRound | null {
  const stillAt = useStillAt();
  const setup = useMemo(() => ({ coins, command }), [coins, command]);
  const begin = () => ({ setup, round: firstSampleRound(setup, Date.now()) });
  const [played, setPlayed] = useState(begin);
  // Whoever changes the number of coins wants to see them at once.
  if (active && played.setup !== setup) setPlayed(begin());
  useRepeat(
    () => setPlayed(({ round }) => ({ setup, round: goOnWithSample(round, setup, Date.now()) })),
    everyMs,
    { active },
  );
  const still = useMemo(() => (stillAt === null ? null : firstSampleRound(setup, stillAt)), [stillAt, setup]);
  return active ? (still ?? played.round) : null;
}
