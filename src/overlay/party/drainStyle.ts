import type { CSSProperties } from 'react';

/**
 * For an element with the class `pk-drain`: the share of the time that is left, and, while it carries `data-run`, how
 * long it takes to run out. Without an end it is full.
 */
export function drainStyle(endsAt: number, totalMs: number, now = Date.now()): CSSProperties {
  if (endsAt <= 0 || totalMs <= 0) return { '--pk-left': 1 } as CSSProperties;
  const left = Math.max(0, endsAt - now);
  return { '--pk-left': Math.min(1, left / totalMs), '--pk-left-ms': `${left}ms` } as CSSProperties;
}
