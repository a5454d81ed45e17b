/*
 * Turns each batch of new hits into flying figures and a callout, and clears both again by timers.
 * The hits go to onHits first, even when the root is missing or paused; only after that check is
 * anything put into state.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { isPaused } from '@/core/time/frameLoop';
import type { BossHitRecord, BossState } from '../rules';
import { bossDamagePops, type DamagePop } from './hitPops';
import { useNewBossHits } from './useNewBossHits';

const popsMs = 1400;
const calloutMs = 3200;
const mostPops = 14;

interface MomentOptions {
  root: RefObject<HTMLElement | null>;
  showDamage: boolean;
  showCallout: boolean;
  /** For what moves by the hits. */
  onHits: (hits: readonly BossHitRecord[]) => void;
}

/** What new hits let fly and say for a while. */
export function useBossMoments(boss: BossState, { root, showDamage, showCallout, onHits }: MomentOptions) {
  const [pops, setPops] = useState<readonly (DamagePop & { key: number })[]>([]);
  const [callout, setCallout] = useState<BossHitRecord | null>(null);
  const lastKey = useRef(0);

  useNewBossHits(boss, hits => {
    onHits(hits);
    // What nobody sees isn't made up for later.
    if (!root.current || isPaused(root.current)) return;
    if (showDamage) {
      // The counter never starts over while the view lives, so figures of different batches keep
      // different React keys.
      const fresh = bossDamagePops(hits).map(pop => ({ ...pop, key: ++lastKey.current }));
      setPops(last => [...last, ...fresh].slice(-mostPops));
    }
    const crit = hits.findLast(hit => hit.crit && hit.by);
    if (showCallout && crit) setCallout(crit);
  });

  // Each new batch restarts the timer, so under steady hits old figures stay until 1400 ms after
  // the last batch; mostPops limits them meanwhile.
  useEffect(() => {
    if (pops.length === 0) return;
    const timer = setTimeout(() => setPops([]), popsMs);
    return () => clearTimeout(timer);
  }, [pops]);
  useEffect(() => {
    if (!callout) return;
    const timer = setTimeout(() => setCallout(null), calloutMs);
    return () => clearTimeout(timer);
  }, [callout]);
  return { pops, callout };
}
