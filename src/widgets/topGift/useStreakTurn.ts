import { useEffect, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { whileSeen } from '@/overlay/time/whileSeen';

/**
 * Whether it is the combo's turn: each is shown for so long, the gift first. A new gift begins the round anew. Without a
 * time it is always the gift's.
 */
export function useStreakTurn(everyMs: number | null, round: number): boolean {
  const [turn, setTurn] = useState({ round, streak: false });
  const isStill = useStillAt() !== null;
  const runs = everyMs !== null && !isStill;
  useEffect(() => {
    if (!runs) return;
    setTurn({ round, streak: false });
    return whileSeen(() => {
      const timer = setInterval(() => setTurn(({ streak }) => ({ round, streak: !streak })), everyMs);
      return () => clearInterval(timer);
    });
  }, [runs, everyMs, round]);
  return runs && turn.round === round && turn.streak;
}
