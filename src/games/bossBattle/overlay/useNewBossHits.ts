import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { BossHitRecord, BossState } from '../rules';

/** Hands over the hits that come while the view is there, as they come together. Another battle begins with none. */
export function useNewBossHits(
  { round, hitSeq, hits }: Pick<BossState, 'round' | 'hitSeq' | 'hits'>,
  onHits: (hits: BossHitRecord[]) => void,
): void {
  const seen = useRef({ round, hitSeq });
  const tell = useEffectEvent((after: number) => onHits(hits.filter(({ seq }) => seq > after)));
  useLayoutEffect(() => {
    const before = seen.current;
    seen.current = { round, hitSeq };
    if (round === before.round && hitSeq > before.hitSeq) tell(before.hitSeq);
  }, [round, hitSeq]);
}
