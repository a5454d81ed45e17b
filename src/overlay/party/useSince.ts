import { type CSSProperties, useState } from 'react';

/**
 * For what plays once from a moment on: drawn late, it joins in where it is by then. The animations of the element and
 * all in it take `var(--pk-since)` as their delay. Another moment needs another `key`.
 */
export function useSince(at: number): CSSProperties {
  const [style] = useState(() => ({ '--pk-since': `${Math.min(0, at - Date.now())}ms` }) as CSSProperties);
  return style;
}
