import { useState } from 'react';

/** Whether a hit came while the view was there. The one that it found is old news. */
export function useIsNewSinceMount(id: number | null): boolean {
  const [first] = useState(id);
  return id !== null && id !== first;
}
