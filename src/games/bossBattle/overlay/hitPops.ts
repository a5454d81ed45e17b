import { formatCompact, formatNumber } from '@/core/model/text/numbers';
import type { BossHitRecord } from '../rules';

/** A figure that flies off the boss. */
export interface DamagePop {
  text: string;
  kind: 'crit' | 'gift' | 'like' | 'rest';
  image?: string;
  /** From the middle of the boss, in frame units. */
  x: number;
  y: number;
}

const mostPlainHits = 5;
const mostHits = 6;

/** A number from 0 to 1 that is the same for a hit on every overlay. */
export function bossHitJitter(seq: number, salt: number): number {
  const value = Math.sin((seq + 1) * 12.9898 + salt * 78.233) * 43758.5453;
  return value - Math.floor(value);
}

/** Of hits that come together the critical ones and the latest are seen; one figure sums up the others. */
export function bossDamagePops(hits: readonly BossHitRecord[]): DamagePop[] {
  const plain = hits.filter(({ crit }) => !crit);
  const shown = [...hits.filter(({ crit }) => crit), ...plain.slice(-mostPlainHits)].slice(-mostHits);
  const pops: DamagePop[] = shown.map(({ seq, kind, crit, damage, image }) => ({
    text: `-${formatNumber(damage)}`,
    kind: crit ? 'crit' : kind === 'like' ? 'like' : 'gift',
    ...(kind === 'gift' && image && { image }),
    x: (bossHitJitter(seq, 1) - 0.5) * 120,
    y: -8 - bossHitJitter(seq, 2) * 40,
  }));
  const rest = sumOf(hits) - sumOf(shown);
  return rest > 0 ? [...pops, { text: `+${formatCompact(rest)}`, kind: 'rest', x: 0, y: 12 }] : pops;
}

const sumOf = (hits: readonly BossHitRecord[]): number => hits.reduce((sum, { damage }) => sum + damage, 0);
