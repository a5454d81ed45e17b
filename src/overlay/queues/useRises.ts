import { useState } from 'react';

/**
 * How often a figure has risen since it came to be seen. `scene` names what it tells of: for something else the count
 * begins anew.
 */
export function useRises(value: number, scene = ''): number {
  const [seen, setSeen] = useState({ value, scene, rises: 0 });
  if (seen.value === value && seen.scene === scene) return seen.rises;
  const rises = seen.scene === scene ? seen.rises + (value > seen.value ? 1 : 0) : 0;
  setSeen({ value, scene, rises });
  return rises;
}
