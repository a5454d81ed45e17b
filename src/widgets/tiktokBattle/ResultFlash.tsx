import { useState } from 'react';
import type { BattleResult } from '@/core/model/battles/battleEvent';
import { useStillAt } from '@/core/time/motion';
import { useReached } from '@/overlay/time/useReached';
import { battleResultWords } from './battleWords';
import { flashMs } from './rules';

/** How it ended, large over everything, for the first seconds. Whoever comes later sees only what is left of them. */
export function ResultFlash({ result, finishedAt }: { result: BattleResult; finishedAt: number }) {
  const isOver = useReached(finishedAt + flashMs);
  const stillAt = useStillAt();
  const [begunAt] = useState(Date.now);
  if (isOver) return null;
  const passed = Math.max(0, (stillAt ?? begunAt) - finishedAt);
  return (
    <div className="tb-flash" data-result={result} data-own-color="">
      <b style={{ animationDelay: `${-passed}ms` }}>{battleResultWords()[result]}</b>
    </div>
  );
}
